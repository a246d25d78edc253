namespace Client;

/// <summary>A panel that fades in over a window and out again. A new fade takes the place of the one that runs.</summary>
public abstract class MultiplayerUserInfoPanelTemplate_core : Component
{
    private const float FadeSeconds = 0.4f;

    /// <summary>Holds all that is seen. It is switched off while hidden, so that the focus never finds its buttons.</summary>
    protected OpacityGroup _canvasGroup = null!;

    /// <summary>From the start of showing to the start of hiding.</summary>
    public bool IsVisible { get; private set; }

    public virtual void Close()
    {
        IsVisible = false;
        Fade(0).OnComplete(() => _canvasGroup.Hidden());
    }

    protected void ProceedShow()
    {
        IsVisible = true;
        _canvasGroup.Object.SetActive(true);
        Fade(1);
    }

    protected override void BecameInactive()
    {
        IsVisible = false;
        Tweens.KillAll(_canvasGroup);
        _canvasGroup.Hidden().Alpha = 0;
    }

    private Tween Fade(float alpha)
    {
        _canvasGroup.Interactable = _canvasGroup.BlocksPointer = IsVisible;
        Tweens.KillAll(_canvasGroup);
        return Tweens.Fade(_canvasGroup, alpha, FadeSeconds).Ease(Ease.Linear);
    }
}
