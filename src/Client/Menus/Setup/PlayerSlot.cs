namespace Client;

/// <summary>One seat of a local game: its standard opens the choice of heroes, its plaque steps the computer's strength.</summary>
public sealed class PlayerSlot : Component
{
    private Standard _standard = null!;
    private PlayerTypeButtonView _playerType = null!;

    /// <summary>With the seat's place, counted from the left.</summary>
    public event Action<int>? OnPlayerSlotClicked, OnPlayerSlotPlayerTypeButtonClicked;

    public CustomInteractabilityButton_core ChooseHeroButton { get; private set; } = null!;

    public static PlayerSlot Build(SceneObject page, int place, float x) => SceneObject.New<PlayerSlot>($"Slot {place}", page, slot =>
    {
        var (o, size) = (slot.Stretch().Object, Standard.Large);
        slot.ChooseHeroButton = Ui.Pressable(o, "Hero", () => slot.OnPlayerSlotClicked?.Invoke(place), button =>
        {
            slot._standard = Standard.Build(size.Put(button, x).Object, size, Seating.IsOnTheRight(place));
            button.Object.Add<GrowsWhenPointed>(grows => grows.Target = slot._standard.Figure.Place);
        });
        slot._playerType = PlayerTypeButtonView.Build(o, x, () => slot.OnPlayerSlotPlayerTypeButtonClicked?.Invoke(place));
    });

    public void SetupSlot(PlayerSlotData seat)
    {
        _standard.Show(seat.ChosenHero(), seat.SkinType);
        _playerType.SetButtonView(seat.PlayerType);
    }
}
