namespace Client;

/// <summary>What stands behind the main menu: the edge of a board, five heroes on it, and the rising column of engravings.</summary>
public static class TitleBackground
{
    /// <summary>From the back to the front.</summary>
    private static readonly (float X, float Y, float Scale, float Brightness)[] Holders =
        [(895, 745, 0.56f, 0.8f), (1290, 745, 0.56f, 0.8f), (730, 856, 0.64f, 1), (1460, 856, 0.64f, 1), (1093, 862, 0.76f, 1)];

    public static SceneObject Build(SceneObject parent) => Ui.Area(parent, "Title", title =>
    {
        var heroes = new AvailableHeroesVisualsForMenuProvider().GetAvailableHeroes().ToArray();
        var chance = new Random(MenuChance.Shared.Next());
        chance.Shuffle(heroes);
        // In the middle, his axe would hide the face behind it.
        if (heroes[Holders.Length - 1] == PlayerCharacterType.BeowulfPlayer)
            Array.Reverse(heroes, 2, 3);
        Ui.Cover(title, "Picture", MenuLook.Picture("Title"));
        Ui.Page(title, page =>
        {
            foreach (var (index, (x, y, scale, brightness)) in Holders.Index())
            {
                var figure = MenuFigure.Build(page, x, y, scale, mirrored: x > 1100);
                figure.Picture.Color = MenuLook.Grey(brightness);
                figure.Breath = index * 0.37f;
                figure.Show(heroes[index]);
            }

            BeyondPage.Build(page, window => FloatingBackgroundController.Build(window, heroes, chance));
        });
    });
}
