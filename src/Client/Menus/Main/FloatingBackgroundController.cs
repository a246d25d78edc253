namespace Client;

/// <summary>The column of engravings that rises at the right edge. One that has left at the top comes in below with another hero.</summary>
public sealed class FloatingBackgroundController : Component
{
    private const float Width = 280, Spacing = 320, FloatingSpeed = 10, StartAbove = 70;
    private const int MinImagesBetweenSameHero = 3;

    /// <summary>From the top down.</summary>
    private readonly List<FloatingBackgroundElement> _illustrations = [];
    private readonly Queue<PlayerCharacterType> _recent = new();
    private readonly PlayerCharacterType[] _heroes = [.. new AvailableHeroesVisualsForMenuProvider().GetAvailableHeroes()];
    private SlotOrientation _lastSide = SlotOrientation.LeftSide;
    private Random _chance = null!;
    private float _risen = StartAbove;

    public static FloatingBackgroundController Build(SceneObject window, Random chance) =>
        SceneObject.New<FloatingBackgroundController>("Column", window, column =>
        {
            var o = column.Pin(right: 0, top: 0, bottom: 0, width: Width).Object;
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
            _illustrations.Add(WithNextHero(FloatingBackgroundElement.Build(Object)));
        for (var i = 0; i < _illustrations.Count; i++)
            _illustrations[i].Rect!.AnchoredPosition = new Vector2(3, _risen - i * Spacing);
    }

    private FloatingBackgroundElement WithNextHero(FloatingBackgroundElement element)
    {
        var legal = _heroes.Except(_recent).ToList();
        var hero = legal[_chance.Next(legal.Count)];
        _recent.Enqueue(hero);
        if (_recent.Count > MinImagesBetweenSameHero)
            _recent.Dequeue();
        _lastSide = _lastSide == SlotOrientation.LeftSide ? SlotOrientation.RightSide : SlotOrientation.LeftSide;
        element.SetFloatingElement(hero, _lastSide);
        return element;
    }
}
