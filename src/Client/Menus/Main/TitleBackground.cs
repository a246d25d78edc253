namespace Client;

/// <summary>What stands behind the main menu: the edge of a board, five heroes on it, and the rising column of engravings.</summary>
public static class TitleBackground
{
    public static SceneObject Build(SceneObject parent) => Ui.Area(parent, "Title", title =>
    {
        var chance = new Random(MenuChance.Shared.Next());
        Ui.Cover(title, "Picture", MenuLook.Picture("Title"));
        Ui.Page(title, page =>
        {
            AnimatedCharactersBackground.Build(page).SetRandomAnimatedAvatars(chance);
            BeyondPage.Build(page, window => FloatingBackgroundController.Build(window, chance));
        });
    });
}
