namespace Client;

/// <summary>A part that lies over the whole face of a card, and fades in and out.</summary>
public abstract class CardCover : CardViewElement
{
    private OpacityGroup _group = null!;
    private Tween? _fade;

    /// <summary><see cref="IsOpaque"/> may have changed.</summary>
    internal event Action? Changed;

    /// <summary>It is there, or is coming.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Nothing of what lies under it is seen.</summary>
    public bool IsOpaque => IsShown && _group.Alpha >= 1;

    private protected static T Build<T>(string name, SceneObject card, Action<T> build) where T : CardCover, new() =>
        SceneObject.New<T>(name, card, cover =>
        {
            cover.Rect!.Stretch();
            cover._group = cover.Object.Add<OpacityGroup>(group => group.Alpha = 0);
            build(cover);
            cover.Object.SetActive(false);
        });

    /// <param name="seconds">0 for at once.</param>
    /// <param name="done">Is dropped when another change comes first.</param>
    internal void Show(bool shown, float seconds, Action? done = null)
    {
        _fade?.Kill();
        IsShown = shown;
        var alpha = shown ? 1 : 0;
        if (seconds <= 0 || _group.Alpha == alpha)
        {
            End();
            return;
        }

        Object.SetActive(true);
        Changed?.Invoke();
        _fade = Tweens.Fade(_group, alpha, seconds).OnComplete(End);

        void End()
        {
            _group.Alpha = alpha;
            Object.SetActive(shown);
            Changed?.Invoke();
            done?.Invoke();
        }
    }
}
