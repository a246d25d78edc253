namespace Client;

// How a figure travels, turns and shakes.
public abstract partial class FighterController
{
    private const float MoveRaiseHeight = 2, RiseDropTime = 0.3f, MoveTimePerUnit = 0.1f;
    private const float ModelRotationAnimationDuration = 0.5f, ShakeTime = 0.4f, ShakeMagnitude = 4, CarryingAngle = 9;

    /// <summary>Away from the player, in degrees. Seen from above, a face shows its profile long before it is turned by 90.</summary>
    internal const float MostTurned = 40;

    private const string ModelRotationAnimationName = "modelRotation", StepAnimationName = "step";

    private RoutineHandle _move, _shake;

    /// <summary>How far the piece stands to the right of the middle of its space.</summary>
    private float _aside;

    /// <summary>
    /// Puts the figure on the space of its fighter: a figure that stands on the board travels there, any other is put down.
    /// </summary>
    public void RefreshSpaceId(SpaceController space, bool animated)
    {
        if (FighterModel.PlacesOnBoard.Count == 0)
            return;
        var target = FighterModel.PlacesOnBoard[0];
        if (SpaceID != -1 && animated && Object.ActiveInHierarchy)
        {
            if (SpaceID == target)
                return;
            ForgetStep();
            SpaceID = target;
            IsModelAnimating = true;
            Stop(_move);
            _move = Start(Move(space.Place.Position));
            return;
        }

        Stop(_move);
        ForgetStep();
        SpaceID = target;
        Body?.Squash(0);
        Body?.Sway(default);
        SetPosition(space.Place.Position);
        IsModelAnimating = false;
    }

    /// <summary>Looks at the player again, from the middle of the space.</summary>
    public void SetDefaultModelRotation(bool animating)
    {
        SetModelRotation(defaultYRotation, animating);
        StepAside(0, animating);
    }

    /// <summary>In degrees about the vertical axis; 180 looks at the player.</summary>
    public void SetModelRotation(float y, bool animating)
    {
        if (Body is not { Model: var model })
            return;
        ValueTween.StopName(model, ModelRotationAnimationName);
        IsModelAnimating = false;
        if (!animating || !Object.ActiveInHierarchy)
        {
            Turn(y);
            return;
        }

        IsModelAnimating = true;
        var from = model.Place.LocalAngles.Y;
        var way = Rotations.Wrap(y - from + 180) - 180;
        var painted = from;
        ValueTween.Value(model, 0f, 1f, ModelRotationAnimationDuration, t =>
        {
            model.Place.LocalAngles = new Vector3(0, from + way * t, 0);
            if (t < 1 && MathF.Abs(from + way * t - painted) < 15)
                return;
            painted = from + way * t;
            Body.Turned();
        }, () => IsModelAnimating = false, ease: Ease.InOutCubic, name: ModelRotationAnimationName);

        void Turn(float degrees)
        {
            model.Place.LocalAngles = new Vector3(0, degrees, 0);
            Body.Turned();
        }
    }

    /// <summary>Turns to a point, but never so far that the player sees the back of a head.</summary>
    public void LookAt(Vector3 point, bool animating)
    {
        var way = point - Place.Position;
        if (way.X == 0 && way.Z == 0)
            return;
        // To who stands behind it, a piece looks over the shoulder that is nearer to the middle of the board.
        var aside = way.Z > 2 * MathF.Abs(way.X) ? -Place.Position.X : way.X;
        var fromPlayer = MathF.Atan2(-aside, -way.Z) * 180 / MathF.PI;
        SetModelRotation(defaultYRotation + Math.Clamp(fromPlayer, -MostTurned, MostTurned), animating);
    }

    /// <summary>Moves the piece on its space, so that it and whoever stands before or behind it are both seen.</summary>
    /// <param name="right">From the middle of the space; negative: to the left.</param>
    /// <param name="animating">False: at once.</param>
    internal void StepAside(float right, bool animating)
    {
        ValueTween.StopName(Object, StepAnimationName);
        if (!animating || !Object.ActiveInHierarchy)
            Step(right);
        else if (right != _aside)
            ValueTween.Value(Object, _aside, right, ModelRotationAnimationDuration, Step, ease: Ease.InOutCubic, name: StepAnimationName);

        void Step(float to)
        {
            if (to == _aside)
                return;
            var way = new Vector3(to - _aside, 0, 0);
            _aside = to;
            SetPosition(Place.Position + way);
        }
    }

    public void ShakeModel()
    {
        if (!Object.ActiveInHierarchy)
            return;
        IsModelAnimating = true;
        Stop(_shake);
        _shake = Start(Shake());
    }

    private void ForgetStep()
    {
        ValueTween.StopName(Object, StepAnimationName);
        _aside = 0;
    }

    private Routine Move(Vector3 end)
    {
        SoundType.Play(SoundType.FighterMoveStart);
        var start = Place.Position;
        var duration = Math.Max(2 * RiseDropTime, MoveTimePerUnit * Vector3.Distance(start, end));
        // The piece leans into the direction in which it travels.
        var way = Vector3.Normalize((end - start) with { Y = 0 } + new Vector3(0, 1e-4f, 0)) * CarryingAngle;
        var hasSounded = false;
        for (var time = 0f; time < duration; time += Time.Delta)
        {
            var share = Math.Clamp(time / duration, 0, 1);
            var left = duration - time;
            // A piece that is lifted again in mid-air starts from its present height.
            var height = left < RiseDropTime
                ? end.Y + MoveRaiseHeight * EaseIn(left / RiseDropTime)
                : float.Lerp(start.Y, end.Y + MoveRaiseHeight, EaseOut(Math.Min(1, time / RiseDropTime)));
            SetPosition(new Vector3(float.Lerp(start.X, end.X, share), height, float.Lerp(start.Z, end.Z, share)));
            Body?.Sway(way * EaseOut(Math.Min(1, Math.Min(time, left) / RiseDropTime)));
            if (left <= SoundType.LeadToImpact && !hasSounded)
            {
                hasSounded = true;
                SoundType.Play(SoundType.FighterMoveEnd);
            }

            yield return Wait.NextFrame;
        }

        if (!hasSounded) // a long frame has passed that moment
            SoundType.Play(SoundType.FighterMoveEnd);
        SetPosition(end);
        Body?.Sway(default);
        IsModelAnimating = false;
        Start(Land());
    }

    // Landing: a puff of dust and a short squash.
    private Routine Land()
    {
        const float time = 0.22f;
        BoardDust.At(Place.Position);
        for (var t = 0f; t < time; t += Time.Delta)
        {
            Body?.Squash(0.16f * MathF.Sin(MathF.PI * t / time) * (1 - t / time * 0.5f));
            yield return Wait.NextFrame;
        }

        Body?.Squash(0);
    }

    // Struck: it gives way and sways.
    private Routine Shake()
    {
        yield return Wait.NextFrame;
        var angles = Place.LocalAngles;
        for (var t = 0f; t <= ShakeTime; t += Time.Delta)
        {
            Place.LocalAngles = angles with { Z = MathF.Sin(t / ShakeTime * MathF.Tau) * ShakeMagnitude };
            Body?.Squash(0.14f * MathF.Sin(MathF.PI * Math.Min(1, 2 * t / ShakeTime)));
            yield return Wait.NextFrame;
            IsModelAnimating = false;
        }

        Body?.Squash(0);
        Place.LocalAngles = angles with { Z = 0 };
    }

    private static float EaseIn(float t) => t * t;

    private static float EaseOut(float t) => t * (2 - t);
}
