namespace Client;

/// <summary>The player's hero beside the form of a new room. He and the plaque under him are the button that exchanges him.</summary>
public sealed class HeroAvatarAndNameView : Component
{
    private const float X = 1640;

    private Standard _standard = null!;

    public CustomInteractabilityButton_core Button { get; private set; } = null!;

    public static HeroAvatarAndNameView Build(SceneObject page, Action clicked) =>
        SceneObject.New<HeroAvatarAndNameView>("Own Hero", page, view =>
        {
            var (o, size) = (view.Stretch().Object, Standard.Large);
            view.Button = Ui.Pressable(o, "Hero", clicked, button =>
            {
                view._standard = Standard.Build(size.Put(button, X).Object, size, mirrored: true);
                button.Object.Add<GrowsWhenPointed>(grows => grows.Target = view._standard.Figure.Place);
            });
            size.PutPlaque(Ui.Button(o, "LKey_Choose a Hero", clicked: clicked, style: TextStyle.SmallButton), X);
        });

    public void Setup(PlayerSlotData slot) => _standard.Show(slot.ChosenHero(), slot.SkinType);
}
