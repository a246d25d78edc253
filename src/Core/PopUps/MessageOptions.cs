namespace Core;

/// <summary>How the message pop-up shows a message and what its buttons say. What is not named stays as usual.</summary>
public sealed record MessageOptions
{
    public string Title { get; init; } = "";

    /// <summary>Title and message are finished texts, not keys.</summary>
    public bool AlreadyLocalized { get; init; } = true;

    public string ConfirmKey { get; init; } = PopUpWindow.DefaultConfirmLocalizationKey;
    public string CancelKey { get; init; } = PopUpWindow.DefaultCancelLocalizationKey;
    public bool CanCancel { get; init; } = true;

    /// <summary>Only a press on its own button closes it. For what is told once, and must not go away through a habit.</summary>
    public bool MustBeRead { get; init; }

    /// <summary>Whoever confirms loses something: the button is red.</summary>
    public bool ConfirmsLoss { get; init; }

    /// <summary>Cancel stands on the right.</summary>
    public bool SwitchButtons { get; init; }

    public Align Align { get; init; } = Align.MiddleCentre;
    public bool HasBackground { get; init; } = true;
    public Vector2 Position { get; init; } = PopUpWindow.defaultAnchorPosition;
    public Vector2 Pivot { get; init; } = PopUpWindow.defaultPivot;

    /// <summary>Gets the gamepad's focus back afterwards.</summary>
    public SelectableComponent? LastSelected { get; init; }
}
