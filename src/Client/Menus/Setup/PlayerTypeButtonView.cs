namespace Client;

/// <summary>The plaque under a seat: paper for the person, a button with its strength for the computer.</summary>
public sealed class PlayerTypeButtonView : Component
{
    internal static readonly TextStyle Style = TextStyle.Body.Centred with { Font = "Label", OneLine = true };

    private CustomInteractabilityButton_core _strength = null!;
    private SceneObject _person = null!;

    public static PlayerTypeButtonView Build(SceneObject slot, float x, Action clicked) => slot.Add<PlayerTypeButtonView>(view =>
    {
        var strength = Ui.Button(slot, "LKey_AIEasy", icon: "ic_easy", clicked: clicked, style: Style).Named("Strength");
        strength.Object.Get<LinearGroup>()!.Padding = new Padding(14, 34, 0, 0);
        Ui.Icon(strength.Object, "next", 18, Theme.Gold).Pin(right: 14);
        view._strength = Standard.Large.PutPlaque(strength, x);
        view._person = Standard.Large.PutPlaque(Ui.Area(slot, "Person", plaque =>
        {
            Ui.Plate(plaque, Theme.Paper);
            Ui.Text(plaque, "LKey_Human", Style.OnPaper).Stretch();
        }), x);
    });

    public void SetButtonView(PlayerType type)
    {
        _person.SetActive(!type.IsAI());
        _strength.Object.SetActive(type.IsAI());
        _strength.Caption().Say($"LKey_{type}");
        _strength.Object.Child("Icon")!.Get<Image>()!.Sprite = SpritesManager.GetAITypeIcon(type);
    }
}
