namespace Client;

/// <summary>The yellow frame, glow and tick of a chosen tile.</summary>
public static class ChosenMark
{
    private const float Unchosen = 0.8f;

    /// <summary>A toggle that is a picture: marked while it is on, a little darker while it is not.</summary>
    /// <param name="parent">Takes the tile.</param>
    /// <param name="name">Of the tile.</param>
    /// <param name="group">The tiles of which one is chosen.</param>
    /// <param name="chosen">What follows.</param>
    /// <param name="picture">Builds it.</param>
    /// <param name="hasTick">Not where a tick says that something is done.</param>
    public static CustomInteractabilityToggle_core Tile(SceneObject parent, string name, ToggleGroup group, Action? chosen,
        Func<SceneObject, Image> picture, bool hasTick = true) =>
        Ui.Switch(parent, name, false, group, on =>
        {
            if (on)
                chosen?.Invoke();
        }, toggle =>
        {
            var body = Ui.Area(toggle.Object, "Body");
            var looks = toggle.Object.Add<TwoLooks>(l => l.When = () => toggle.IsOn);
            looks.Add(Ui.Picture(body, "Glow", "glow", Theme.Chosen.WithAlpha(0.7f)).Stretch(-Theme.ShadowMargin - 6));
            looks.Add(picture(body), MenuLook.Grey(Unchosen), Color.White);
            looks.Add(Ui.Picture(body, "Frame", "chosen", Theme.Chosen).Stretch(-7));
            toggle.Object.Add<GrowsWhenPointed>(grows => grows.Target = body.Place);
            if (!hasTick)
                return;
            looks.Add(Ui.Picture(body, "Edge", "disc-large", Theme.Ink).Pin(right: -12, top: -12, width: 36, height: 36));
            var disc = Ui.Picture(body, "Disc", "disc-large", Theme.Chosen).Pin(right: -9, top: -9, width: 30, height: 30);
            looks.Add(disc);
            looks.Add(Ui.Icon(disc.Object, "check-mark", 21, Theme.Ink));
        });
}
