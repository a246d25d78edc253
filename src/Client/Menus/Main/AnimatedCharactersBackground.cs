namespace Client;

/// <summary>Five different heroes who stand behind the main menu and breathe, out of step.</summary>
public sealed class AnimatedCharactersBackground : Component
{
    /// <summary>From the back to the front.</summary>
    private static readonly (float X, float Y, float Scale, float Brightness)[] Places =
        [(895, 745, 0.56f, 0.8f), (1290, 745, 0.56f, 0.8f), (730, 856, 0.64f, 1), (1460, 856, 0.64f, 1), (1093, 862, 0.76f, 1)];

    private readonly List<MenuFigure> _holders = [];

    public static AnimatedCharactersBackground Build(SceneObject page) =>
        SceneObject.New<AnimatedCharactersBackground>("Figures", page, background =>
        {
            var o = background.Stretch().Object;
            foreach (var (index, (x, y, scale, brightness)) in Places.Index())
            {
                var figure = MenuFigure.Build(o, x, y, scale, mirrored: x > 1100);
                figure.Picture.Color = MenuLook.Grey(brightness);
                figure.Breath = index * 0.37f;
                background._holders.Add(figure);
            }
        });

    public void SetRandomAnimatedAvatars(Random chance)
    {
        var heroes = new AvailableHeroesVisualsForMenuProvider().GetAvailableHeroes().ToArray();
        chance.Shuffle(heroes);
        // In the middle, his axe would hide the face behind it.
        if (heroes[_holders.Count - 1] == PlayerCharacterType.BeowulfPlayer)
            Array.Reverse(heroes, 2, 3);
        foreach (var (holder, hero) in _holders.Zip(heroes))
            holder.Show(hero);
    }
}
