namespace Client;

/// <summary>Lets Alice grow and shrink.</summary>
public sealed class ChangeModelSizeAnimation : Component
{
    public enum ModelSize { Invalid, Small, Big }

    private const float smallModelScale = 0.6f, bigModelScale = 1, animDuration = 0.75f;
    private const string animName = "modelSizeAnimation";

    private Action? onAnimationFinishedParameter;
    private Particles? particles;

    internal SceneObject modelToScale { get; set; } = null!;

    /// <summary>Called after every animated change, behind the caller's own callback.</summary>
    public Action? OnAnimationFinished { get; set; }
    public bool IsAnimating { get; private set; }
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
        if (size == ModelSize.Invalid || size == CurrentSize)
        {
            callback?.Invoke();
            return;
        }

        CurrentSize = size;
        ValueTween.StopName(modelToScale, animName);
        if (IsAnimating)
            onAnimationFinished();
        var target = getScaleForModelSize(size);
        if (!animated)
        {
            Apply(target);
            callback?.Invoke();
            return;
        }

        IsAnimating = true;
        onAnimationFinishedParameter = callback;
        var start = modelToScale.Place.LocalScale.X;
        ValueTween.Value(modelToScale, 0f, 1f, animDuration, t => Apply(start + (target - start) * t * t), onAnimationFinished,
            ease: Ease.Linear, name: animName);
        PlayParticles();
        SoundType.Play(SoundType.AliceSizeChange);
    }

    public void PlayParticles()
    {
        particles ??= SceneObject.New<Particles>("Sparks", Object, sparks =>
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
        particles.Play();
    }

    private static float getScaleForModelSize(ModelSize size) => size == ModelSize.Small ? smallModelScale : bigModelScale;

    private void Apply(float scale)
    {
        modelToScale.Place.LocalScale = new Vector3(scale);
        modelToScale.Get<FigureBody>()?.PlaceShadow();
    }

    private void onAnimationFinished()
    {
        IsAnimating = false;
        var callback = onAnimationFinishedParameter;
        onAnimationFinishedParameter = null;
        callback?.Invoke();
        OnAnimationFinished?.Invoke();
    }
}
