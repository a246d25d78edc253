namespace Client;

/// <summary>One player in the summary of a game: his standard, and a plaque that tells who plays him.</summary>
public sealed class SummaryPlayerSlot : Component
{
    private Standard _standard = null!;
    private Image _playerTypeImage = null!;
    private Label _playerTypeText = null!;

    public static SummaryPlayerSlot Build(SceneObject page, float x, Standard.Measures size) =>
        SceneObject.New<SummaryPlayerSlot>("Player", page, slot =>
        {
            slot._standard = Standard.Build(slot.Stretch().Object, x, size, mirrored: x > Page.Size.X / 2);
            size.PutPlaque(Ui.Row(slot.Object, "Plaque", plaque =>
            {
                Ui.Plate(plaque, Theme.Paper);
                slot._playerTypeImage = Ui.Icon(plaque, "ic_easy", 26, Theme.Ink);
                slot._playerTypeText = Ui.Text(plaque, "", PlayerTypeButtonView.Style.OnPaper with { OneLine = false });
                slot._playerTypeText.LineSpacing = 0.85f;
                slot._playerTypeText.WholeWords = true;
            }, gap: 8, Align.MiddleCentre), x).Get<LinearGroup>()!.Padding = new Padding(12, 12, 0, 0);
        });

    public void SetupSummarySlot(PlayerSlotData seat)
    {
        _standard.Show(seat.ChosenHero(), seat.SkinType);
        _playerTypeText.Say(seat.PlayerType == PlayerType.Invalid ? "" : $"LKey_{seat.PlayerType}");
        _playerTypeImage.Sprite = SpritesManager.GetAITypeIcon(seat.PlayerType);
        _playerTypeImage.Object.SetActive(seat.PlayerType.IsAI());
    }
}
