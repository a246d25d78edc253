namespace Client;

/// <summary>The column of engravings that rises at the right edge. One that has left at the top comes in below with another hero.</summary>
public sealed class FloatingBackgroundController : Component
{
    private const float Width = 280, Spacing = 320, FloatingSpeed = 10, StartAbove = 70;
    private const int MinImagesBetweenSameHero = 3;

    /// <summary>From the top down.</summary>
    private readonly List<Image> _illustrations = [];
    private readonly Queue<PlayerCharacterType> _recent = new();
    private IReadOnlyList<PlayerCharacterType> _heroes = [];
    private Random _chance = null!;
    private float _risen = StartAbove;

    public static FloatingBackgroundController Build(SceneObject window, IReadOnlyList<PlayerCharacterType> heroes, Random chance) =>
        SceneObject.New<FloatingBackgroundController>("Column", window, column =>
        {
            var o = column.Pin(right: 0, top: 0, bottom: 0, width: Width).Object;
            column._heroes = heroes;
            column._chance = chance;
            Ui.Picture(o, "Ground", "", Color.Hex("140D0C"));
            Ui.Picture(o, "Edge", "", Theme.Ink).Pin(left: -8, top: 0, bottom: 0, width: 10);
            Ui.Picture(o, "Rim", "", Color.Hex("8A5A32")).Pin(left: -6, top: 0, bottom: 0, width: 5);
        });

    protected override void AfterUpdates()
    {
        _risen += FloatingSpeed * Time.Delta;
        if (_risen >= Spacing && _illustrations.Count > 0)
        {
            _risen -= Spacing;
            _illustrations.Add(WithNextHero(_illustrations[0]));
            _illustrations.RemoveAt(0);
        }

        while (_illustrations.Count * Spacing - _risen < Rect!.Size.Y + Spacing / 4)
            _illustrations.Add(WithNextHero(BuildIllustration()));
        for (var i = 0; i < _illustrations.Count; i++)
            _illustrations[i].Object.Parent!.Rect!.AnchoredPosition = new Vector2(3, _risen - i * Spacing);
    }

    private Image BuildIllustration()
    {
        var frame = Ui.Area(Object, "Illustration").Pin(top: 0, width: 252, height: 306);
        Ui.Picture(frame, "Frame", "sheet", MenuLook.Grey(0.75f)).Stretch(-Theme.ShadowMargin);
        var picture = Ui.Cover(frame, "Picture", null).Stretch(10);
        picture.Rect!.Pivot = new Vector2(0.72f, 0.5f); // where the hero stands in his engraving
        picture.Color = MenuLook.Grey(0.55f);
        return picture;
    }

    private Image WithNextHero(Image picture)
    {
        var legal = _heroes.Except(_recent).ToList();
        var hero = legal[_chance.Next(legal.Count)];
        _recent.Enqueue(hero);
        if (_recent.Count > MinImagesBetweenSameHero)
            _recent.Dequeue();
        picture.Sprite = SpritesManager.GetHeroBackgroundIllustration(hero, 0);
        return picture;
    }
}
