namespace Client;

/// <summary>Dims and crosses out the value of a fight card that does not count.</summary>
public sealed class IgnoreCardValueAnimationController : Component
{
    private const float FadeTime = 0.4f;

    private OpacityGroup _valueGroup = null!;

    public static IgnoreCardValueAnimationController Build(SceneObject card) =>
        SceneObject.New<IgnoreCardValueAnimationController>("Ignored Value", card, view =>
        {
            view.Box(14, 4, 60, 58);
            view._valueGroup = view.Object.Add<OpacityGroup>(group => group.Alpha = 0);
            Ui.Picture(view.Object, "Veil", "plate", Theme.Ink.WithAlpha(0.5f));
            FightLook.Part(view.Object, "Cross", "cross", Theme.Attack.WithAlpha(0.85f)).Stretch(4);
        });

    /// <param name="onFinish">Called at once: nobody waits for the fade.</param>
    public void AnimateIgnoreCardValue(Action? onFinish)
    {
        FightLook.Glide(this, _valueGroup.Alpha, 1, FadeTime, share =>
        {
            _valueGroup.Alpha = share;
            Place.LocalScale = new Vector3(2 - share);
        });
        onFinish?.Invoke();
    }

    /// <summary>The value counts again.</summary>
    public void RefreshValueAlpha()
    {
        Tweens.KillAll(this);
        _valueGroup.Alpha = 0;
    }
}
