namespace Core;

/// <summary>Lets a control that is out of use stand back. A window that is locked while it moves does not dim its controls.</summary>
[Cloneable]
public sealed class FadesOutOfUse : Component
{
    private const float Alpha = 0.4f;

    private readonly LastingUse _use = new();
    private OpacityGroup? _group;
    private Control? _control;
    private Tween? _fade;
    private bool? _shownInUse;

    /// <summary>Seen only while the control is in use.</summary>
    [Configured] public Graphic? Glow { get; set; }

    /// <summary>The opacity at rest, for others that fade the control.</summary>
    public float RestingAlpha => IsInUse ? 1 : Alpha;

    private bool IsInUse => _control is { Interactable: true } and not ICustomInteractable { CustomInteractable: false };

    protected override void Created()
    {
        _group = Object.Get<OpacityGroup>() ?? Object.Add<OpacityGroup>();
        _control = Object.Get<Control>();
    }

    protected override void AfterUpdates()
    {
        var inUse = _use.Follow(IsInUse);
        if (inUse == _shownInUse)
            return;
        if (_shownInUse is not null)
        {
            _fade?.Kill();
            _fade = Tweens.Fade(_group!, RestingAlpha, Theme.QuickFade);
        }
        else if (!inUse)
            _group?.Alpha = RestingAlpha;
        Glow?.Enabled = inUse;
        _shownInUse = inUse;
    }
}
