namespace Client;

/// <summary>Keeps the dialog on its object in the middle of the screen's width, unless it would hide what is kept free.</summary>
internal sealed class CentredDialog : Component
{
    private TutorialCharacterDialog _dialog = null!;
    private TutorialSight _sight = null!;

    public static void AddTo(TutorialCharacterDialog dialog, TutorialSight sight) => dialog.Object.Add<CentredDialog>(keeper =>
    {
        keeper._dialog = dialog;
        keeper._sight = sight;
    });

    protected override void AfterUpdates()
    {
        if (!_dialog.IsOpen)
            return;
        Rect!.AnchoredPosition = Rect.AnchoredPosition with { X = 0 };
        _sight.Look();
        _dialog.GiveWay(_sight, mayRise: false);
    }
}
