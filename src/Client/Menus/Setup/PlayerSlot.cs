namespace Client;

/// <summary>One seat of a local game: its standard opens the choice of heroes, its plaque steps the computer's strength.</summary>
public sealed class PlayerSlot : Component
{
    private Standard _standard = null!;
    private CustomInteractabilityButton_core _playerTypeButton = null!;
    private Image _playerTypeIcon = null!;
    private SceneObject _humanPlaque = null!;

    public CustomInteractabilityButton_core ChooseHeroButton { get; private set; } = null!;

    public static PlayerSlot Build(SceneObject page, int place, float x, Action heroClicked, Action typeClicked) =>
        SceneObject.New<PlayerSlot>($"Slot {place}", page, slot =>
        {
            var (o, size) = (slot.Stretch().Object, Standard.Large);
            slot.ChooseHeroButton = Ui.Pressable(o, "Hero", heroClicked, button =>
            {
                slot._standard = Standard.Build(size.Put(button, x).Object, size, Seating.IsOnTheRight(place));
                button.Object.Add<GrowsWhenPointed>(grows => grows.Target = slot._standard.Figure.Place);
            });
            var strength = Ui.Button(o, "LKey_AIEasy", icon: "ic_easy", clicked: typeClicked, style: PlaqueStyle).Named("Strength");
            strength.Object.Get<LinearGroup>()!.Padding = new Padding(14, 34, 0, 0);
            Ui.Icon(strength.Object, "next", 18, Theme.Gold).Pin(right: 14);
            slot._playerTypeButton = size.PutPlaque(strength, x);
            slot._playerTypeIcon = strength.Object.Child("Icon")!.Get<Image>()!;
            slot._humanPlaque = size.PutPlaque(Ui.Area(o, "Person", plaque =>
            {
                Ui.Plate(plaque, Theme.Paper);
                Ui.Text(plaque, "LKey_Human", PlaqueStyle.OnPaper).Stretch();
            }), x);
        });

    private static TextStyle PlaqueStyle => TextStyle.Body.Centred with { Font = "Label", OneLine = true };

    public void SetupSlot(PlayerSlotData seat)
    {
        _standard.Show(seat.ChosenHero(), seat.SkinType);
        _humanPlaque.SetActive(!seat.PlayerType.IsAI());
        _playerTypeButton.Object.SetActive(seat.PlayerType.IsAI());
        _playerTypeButton.Caption().Say($"LKey_{seat.PlayerType}");
        _playerTypeIcon.Sprite = SpritesManager.GetAITypeIcon(seat.PlayerType);
    }
}
