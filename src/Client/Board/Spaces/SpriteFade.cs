namespace Client;

/// <summary>Fades one sprite of the board. A new fade ends the old one without its last step.</summary>
internal sealed class SpriteFade(SpriteView sprite)
{
    public const float Duration = 0.2f;

    private Tween? _running;

    public SpriteView Sprite => sprite;

    public void To(Color color)
    {
        Stop();
        sprite.Object.SetActive(true);
        var from = sprite.Color;
        Run(t => sprite.Color = Color.Lerp(from, color, t), null);
    }

    /// <summary>Fades to an opacity; at 0 the sprite goes away at the end.</summary>
    public void ToAlpha(float alpha, Action? done = null)
    {
        Stop();
        if (alpha == 0 && !sprite.Object.ActiveSelf)
        {
            sprite.Color = sprite.Color.WithAlpha(0);
            return;
        }

        sprite.Object.SetActive(true);
        var from = sprite.Color.A;
        Run(t => sprite.Color = sprite.Color.WithAlpha(from + (alpha - from) * t), () =>
        {
            if (alpha == 0)
                sprite.Object.SetActive(false);
            done?.Invoke();
        });
    }

    public void Stop()
    {
        _running?.Kill();
        _running = null;
    }

    private void Run(Action<float> step, Action? done)
    {
        var at = 0f;
        _running = Tweens.To(() => at, t => step(at = t), 1, Duration, sprite);
        if (done is not null)
            _running.OnComplete(done);
    }
}
