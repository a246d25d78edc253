/*
 * Scales a figure's scene object between 0.6 and 1, at once or by a tween with sparks and a sound.
 * Both SetSize overloads end in the one that takes a ModelSize, which records the new size, closes
 * a running change and then applies or animates the scale. EndAnimation closes an animated change,
 * whether its tween ran out or a newer call cut it short. ModelToScale must be set before the
 * first change.
 */
namespace Client;

/// <summary>Lets Alice grow and shrink.</summary>
public sealed class ChangeModelSizeAnimation : Component
{
    public enum ModelSize { Invalid, Small, Big }

    private const float SmallModelScale = 0.6f, BigModelScale = 1, AnimDuration = 0.75f;
    private const string AnimName = "modelSizeAnimation";

    private Action? _onAnimationFinishedParameter;
    private Particles? _particles;

    internal SceneObject ModelToScale { get; set; } = null!;

    /// <summary>Called after every animated change, behind the caller's own callback.</summary>
    public Action? OnAnimationFinished { get; set; }
    public bool IsAnimating { get; private set; }
    /// <summary>
    /// The size last asked for; during a tween the scale is still on its way to it. It starts as
    /// Big, so a first request for Big changes nothing.
    /// </summary>
    public ModelSize CurrentSize { get; private set; } = ModelSize.Big;

    public static ModelSize AliceSizeToModelSize(AliceSize size) => size switch
    {
        AliceSize.Small => ModelSize.Small,
        AliceSize.Big => ModelSize.Big,
        _ => ModelSize.Invalid,
    };

    public void SetSize(AliceSize size, bool animated, Action? callback = null) => SetSize(AliceSizeToModelSize(size), animated, callback);

    /// <summary>Calls back at the end; at once when nothing changes. A change that a newer one overtakes is over at that moment.</summary>
    public void SetSize(ModelSize size, bool animated, Action? callback = null)
    {
        // A second request for the size that is still being animated ends here too: its callback
        // runs at once while the tween goes on.
        if (size == ModelSize.Invalid || size == CurrentSize)
        {
            callback?.Invoke();
            return;
        }

        CurrentSize = size;
        // The old tween stops before its callback runs, or it would go on writing its own scale
        // against the new one.
        ValueTween.StopName(ModelToScale, AnimName);
        if (IsAnimating)
            EndAnimation();
        var target = GetScaleForModelSize(size);
        if (!animated)
        {
            Apply(target);
            callback?.Invoke();
            return;
        }

        IsAnimating = true;
        _onAnimationFinishedParameter = callback;
        // Starting from the present scale avoids a jump when a change is reversed midway. The
        // squared t makes the slow start, hence the linear ease: from 1 to 0.6, half the time
        // gives 1 - 0.4 * 0.25 = 0.9.
        var start = ModelToScale.Place.LocalScale.X;
        ValueTween.Value(ModelToScale, 0f, 1f, AnimDuration, t => Apply(start + (target - start) * t * t), EndAnimation,
            ease: Ease.Linear, name: AnimName);
        PlayParticles();
        SoundType.Play(SoundType.AliceSizeChange);
    }

    public void PlayParticles()
    {
        _particles ??= SceneObject.New<Particles>("Sparks", Object, sparks =>
        {
            sparks.Place.LocalPosition = new Vector3(0, 1, 0);
            sparks.Burst = 30;
            sparks.Rate = 10;
            sparks.Duration = 0.5f;
            sparks.Speed = 2.4f;
            sparks.Size = 0.3f;
            sparks.PlayOnStart = false;
            sparks.Sprite = Resources.Sprite("Board", "particle_spark");
            sparks.Colors = new Gradient(Color.Hex("8FC3EE"), Color.Hex("FFF4DB00"));
        });
        _particles.Play();
    }

    private static float GetScaleForModelSize(ModelSize size) => size == ModelSize.Small ? SmallModelScale : BigModelScale;

    private void Apply(float scale)
    {
        ModelToScale.Place.LocalScale = new Vector3(scale);
        // The shadow's offset depends on the figure's scale, so it is placed anew at each step.
        ModelToScale.Get<FigureBody>()?.PlaceShadow();
    }

    private void EndAnimation()
    {
        IsAnimating = false;
        var callback = _onAnimationFinishedParameter;
        // Cleared before the call, so that a callback which starts another change doesn't lose the
        // callback of that change.
        _onAnimationFinishedParameter = null;
        callback?.Invoke();
        OnAnimationFinished?.Invoke();
    }
}
