namespace Client;

/// <summary>The rage that a click on the confirm button will spend.</summary>
public sealed class ConfirmButtonRageComponent : Component
{
    public static ConfirmButtonRageComponent Build(SceneObject parent) =>
        Ui.Text(parent, "", HudUi.Count with { Size = 44, Outline = 3 }).Named("Rage").Object.Add<ConfirmButtonRageComponent>();

    public void SetRage(int digit) => Object.Get<Label>()!.Text = $"{digit}";
}
