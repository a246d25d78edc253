/*
 * Shows messages one at a time in a single window. Show puts a message in the queue and calls
 * ShowNext, which does nothing while the window is visible; OnHideAnimationEnded calls it again,
 * so the queue empties in order. PutOff moves the shown message behind the waiting ones.
 */
namespace Core;

/// <summary>The game's message pop-up. Each message keeps its own texts, layout and handlers while it waits for its turn.</summary>
public sealed class PopUpWindowWithMessage : PopUpWindowWithMessage_core
{
    public const string StartAgainGameConfirm = "LKey_StartAgainConfirm";

    private readonly Queue<Message> _waiting = new();
    /// <summary>
    /// Not cleared when the window closes, so Holds and PutOff also check IsVisbile and IsClosing
    /// before they rely on it.
    /// </summary>
    private Message? _shown;

    public static new PopUpWindowWithMessage Instance => (PopUpWindowWithMessage)PopUpWindowWithMessage_core.Instance;

    public static PopUpWindowWithMessage Build() => Ui.PopUp<PopUpWindowWithMessage>(null, "", (popUp, body) =>
    {
        popUp.MessageLabel = Ui.Text(body, "", TextStyle.Message).MinHeight(108);
        Ui.PopUpButtons(body, popUp);
    });

    public static void ShowStartAgainGameConfirmPopUp(Action<bool> answered) =>
        ShowByKeys(StartAgainGameConfirm, "LKey_StartAgainTitle", "LKey_Confirm", answered, confirmsLoss: true);

    /// <summary>Before a game is left that can't be continued.</summary>
    public static void ShowLoseGameConfirmPopUp(Action<bool> answered) =>
        ShowByKeys(StartAgainGameConfirm, AbandonKey, AbandonKey, answered, confirmsLoss: true);

    /// <summary>The message is on the screen, or waits for its turn.</summary>
    public bool Holds(string message) => IsVisbile && !IsClosing && _shown?.Text == message || _waiting.Any(next => next.Text == message);

    /// <summary>Lets those that wait go first. A message that only tells something comes again after them.</summary>
    public void PutOff()
    {
        // A message with an answer handler is never put off, nor is one that nothing waits behind.
        if (!IsVisbile || IsClosing || _waiting.Count == 0 || _shown is not { Answered: null } told)
            return;
        // With A shown and B, C waiting, the queue becomes B, C, A.
        _waiting.Enqueue(told);
        Close();
    }

    public override void Show(string message, Action<bool>? confirmHandler = null, MessageOptions? options = null,
        Action? closeHandler = null)
    {
        _waiting.Enqueue(new(message, confirmHandler, closeHandler, options ?? new()));
        ShowNext();
    }

    protected override void OnHideAnimationEnded() => ShowNext();

    private void ShowNext()
    {
        // The visibility test must come first: TryDequeue removes the message, which would be lost
        // if the window were still in use.
        if (IsVisbile || !_waiting.TryDequeue(out var next))
            return;
        _shown = next;
        var options = next.Options;
        // The flag covers title and text only; button captions are handed over as keys either way.
        ShowTexts(options.AlreadyLocalized ? options.Title : LanguageManager.GetLocalized(options.Title),
            options.AlreadyLocalized ? next.Text : LanguageManager.GetLocalized(next.Text));
        // The window is reused, so these settings are written for every message; a skipped one
        // would keep its previous value.
        MessageLabel?.Align = options.Align;
        mainWindowTransform?.Pivot = options.Pivot;
        background?.SetActive(options.HasBackground);
        ConfirmButton?.Caption().Say(options.ConfirmKey);
        ConfirmButton?.Warn(options.ConfirmsLoss);
        CancelButton?.Caption().Say(options.CancelKey);
        CancelButton?.Object.SetActive(next.Answered is not null && options.CanCancel);
        (options.SwitchButtons ? CancelButton : ConfirmButton)?.Object.ToLast();
        _closesOnlyByItsButtons = options.MustBeRead;
        // Adding a null handler changes nothing, so messages without handlers need no check.
        OnCloseWindowWithConfirmOption += next.Answered;
        OnClose += next.Closed;
        ShowWindow(options.Position.X, options.Position.Y);
        options.LastSelected?.Enter(NavigationDirection.DOWN); // once the message is gone
    }

    /// <summary>
    /// Text stays as given, key or finished text, and Holds compares it in that form.
    /// </summary>
    private sealed record Message(string Text, Action<bool>? Answered, Action? Closed, MessageOptions Options);
}
