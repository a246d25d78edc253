/*
 * Keeps a fog token over its space. RefreshSpaceId either snaps the token there or starts Glide,
 * and both move the root through SetPosition, so OnPositionChanged fires for each step. EveryFrame
 * moves just the cloud child, so bobbing and sinking never disturb the glide or the shadow.
 * SpaceID is -1 until the first refresh and again after deactivation, which makes the next refresh
 * snap.
 */
namespace Client;

/// <summary>A token of the Invisible Man's fog. It floats over its space and glides to the next one; nobody waits for it.</summary>
public sealed class FogController : Component
{
    private const float MoveTimePerUnit = 0.1f, FogHeight = 1.35f, BobTime = 3.4f, BobHeight = 0.06f, SinkDepth = 1.9f, SinkTime = 0.4f;

    private readonly Vector3 _fogSize = new(0.5f);
    private SceneObject _cloud = null!;
    private RoutineHandle _glide;
    private float _sunk;

    public event Action<FogController>? OnPositionChanged, OnFogEnabled, OnFogDisabled;

    public bool IsModelAnimating { get; private set; }

    /// <summary>The token as the rules know it now.</summary>
    public Fog FogModel { get; internal set; }
    public int SpaceID { get; private set; } = -1;
    public bool IsModelVisible { get; private set; } = true;

    internal static FogController Build(Fog fog) => SceneObject.New<FogController>($"Fog {fog.FogId}", null, token =>
    {
        var o = token.Object;
        token.FogModel = fog;
        var picture = BoardSprite.Standing(o, "Cloud", "fog", BoardLayers.Standing);
        picture.Place.LocalScale = new Vector3(2);
        token._cloud = picture.Object;
        var shadow = BoardSprite.Lying(o, "Shadow", "space_shadow", BoardLayers.PieceShadow, Color.White.WithAlpha(0.7f));
        // The factor 2 cancels the root scale of 0.5 that RefreshSpaceId sets, so the shadow ends
        // up 1.35 units below the token, level with the space.
        shadow.Place.LocalPosition = new Vector3(0.3f, -FogHeight, 0.2f) * 2;
        shadow.Place.LocalScale = new Vector3(1.4f);
    });

    public void Show()
    {
        if (IsModelVisible)
            return;
        IsModelVisible = true;
        Object.SetActive(true);
    }

    public void Hide()
    {
        if (!IsModelVisible)
            return;
        IsModelVisible = false;
        Object.SetActive(false);
    }

    public void RefreshSpaceId(SpaceController space, bool animated)
    {
        var end = space.Place.Position + new Vector3(0, FogHeight, 0);
        if (SpaceID != -1 && animated && Object.ActiveInHierarchy)
        {
            // A repeated animated refresh for the same space must not restart a glide that is
            // under way.
            if (SpaceID == FogModel.FieldId)
                return;
            SpaceID = FogModel.FieldId;
            IsModelAnimating = true;
            // Two running glides would both write the position. The new one starts from wherever
            // the token is now.
            Stop(_glide);
            _glide = Start(Glide(end));
            return;
        }

        Stop(_glide);
        SpaceID = FogModel.FieldId;
        IsModelAnimating = false;
        Place.LocalScale = _fogSize;
        // Comes last, so that listeners already see the new SpaceID and IsModelAnimating as false.
        SetPosition(end);
    }

    public void SetPosition(Vector3 position)
    {
        Place.Position = position;
        OnPositionChanged?.Invoke(this);
    }

    protected override void BecameActive() => OnFogEnabled?.Invoke(this);

    protected override void BecameInactive()
    {
        SpaceID = -1;
        OnFogDisabled?.Invoke(this);
    }

    // Where somebody stands it lies around his feet, and his face stays free.
    protected override void EveryFrame()
    {
        var isTaken = GameplayHelper.Instance?.Views?.BoardController.GetFighterControllerOnSpace(SpaceID) is not null;
        // Moves between 0 and 1 in 0.4 s either way: a frame of 0.1 s changes it by 0.25.
        _sunk = Math.Clamp(_sunk + (isTaken ? 1 : -1) * Time.Delta / SinkTime, 0, 1);
        // The time is wrapped to one period before the cast to float, which keeps the wave smooth
        // in long sessions. FogId shifts the phase, so tokens don't bob in step.
        var bob = MathF.Sin((float)(Time.Now / BobTime % 1) * MathF.Tau + FogModel.FogId * 2) * BobHeight;
        _cloud.Place.LocalPosition = new Vector3(0, bob - _sunk * SinkDepth, 0);
    }

    private Routine Glide(Vector3 end)
    {
        SoundType.Play(SoundType.FighterMoveStart);
        var start = Place.Position;
        // Five units take 0.5 s. With no distance the loop is skipped, so nothing is divided by
        // zero.
        var duration = MoveTimePerUnit * Vector3.Distance(start, end);
        var hasSounded = false;
        for (var t = 0f; t < duration; t += Time.Delta)
        {
            SetPosition(Vector3.Lerp(start, end, t / duration));
            if (duration - t <= SoundType.LeadToImpact && !hasSounded)
            {
                hasSounded = true;
                SoundType.Play(SoundType.FighterMoveEnd);
            }

            yield return Wait.NextFrame;
        }

        // A long frame can jump past the window before arrival, and an empty glide has none.
        if (!hasSounded)
            SoundType.Play(SoundType.FighterMoveEnd);
        SetPosition(end);
        IsModelAnimating = false;
        Place.LocalScale = _fogSize;
    }
}
