/*
 * Fits a card's name and rule text into a fixed area. SetName has to run before Arrange: it sizes
 * the name, puts the rule under it and leaves in _top the distance from the upper edge at which
 * the rule text begins. Arrange then searches the one size at which all elements fit into the
 * remaining height, and stacks them.
 */
namespace Client;

/// <summary>Name and rule text of a card: the parts lie below each other, all in the largest size at which they fit.</summary>
public sealed class CardText : Component
{
    private const float LargestName = 30, LargestInTwoLines = 23, SmallestName = 16, LargestText = 23, SmallestText = 12, Step = 0.5f;
    private const float Gap = 0.3f, Rule = 5;

    private Label _cardNameText = null!;
    private Image _ruleStart = null!;
    private SceneObject _noEffect = null!;
    private float _top;

    /// <summary>The size that the rule text got; the largest on a card without one.</summary>
    public float TextSize { get; private set; } = LargestText;

    internal static CardText Build(SceneObject area) => area.Add<CardText>(text =>
    {
        var width = area.Rect!.Size.X;
        text._cardNameText = CardParts.Text(area, "Name", LargestName, "Title", align: Align.UpperLeft).OnCard(0, 0, width, 60);
        text._cardNameText.LineSpacing = 0.9f;
        text._ruleStart = Ui.Picture(area, "Rule", "", Color.White).OnCard(0, 0, 36, 2.6f);
        Ui.Picture(text._ruleStart.Object, "Line", "", Theme.FrameGrey.WithAlpha(0.35f)).OnCard(40, 0.3f, width - 40, 2);
        text._noEffect = Ui.Icon(area, "crossed-swords", 38, Theme.FrameGrey.WithAlpha(0.8f))
            .Place(new Vector2(0.5f, 0.36f), default, new Vector2(38)).Object;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Ui.Picture(text._noEffect, "Line", "", Theme.FrameGrey.WithAlpha(0.7f))
                .Place(new Vector2(0.5f), new Vector2(side * 76, 0), new Vector2(90, 1.4f));
    });

    /// <summary>One line where it fits, else two smaller ones.</summary>
    public void SetName(string name, Color typeColor)
    {
        _cardNameText.Text = name;
        _cardNameText.Size = LargestName;
        _ruleStart.Color = typeColor;
        var width = Rect!.Size.X;
        // Shrinks in proportion to the excess width, never above 30: a name 400 wide in an area of
        // 305 gets 30 * 305 / 400, about 22.9. That is below 25, so two lines are tried.
        var size = LargestName * width / MathF.Max(width, _cardNameText.PreferredWidth);
        if (size < LargestInTwoLines + 2)
        {
            for (size = LargestInTwoLines; size > SmallestName; size -= Step)
            {
                _cardNameText.Size = size;
                if (_cardNameText.Laid.LineCount <= 2)
                    break;
            }
        }

        // Rounded down to half steps, so that a fitted line does not grow too wide again. If no
        // size gave two lines, the loop ends at 16.
        _cardNameText.Size = MathF.Floor(size / Step) * Step;
        var laid = _cardNameText.Laid;
        // Baselines count upwards and _top downwards, hence the minus; the rule lies 0.34 of the
        // size below the last one.
        _top = 0.34f * _cardNameText.Size - laid.BaseLine(laid.LineCount - 1);
        _ruleStart.Rect!.AnchoredPosition = new Vector2(0, -_top);
        _top += Rule;
    }

    /// <summary>Gives every part its place and size.</summary>
    public void Arrange(IReadOnlyList<CardDescriptionElement> elements)
    {
        _noEffect.SetActive(elements.Count == 0);
        var room = Rect!.Size.Y - _top;
        // Halves the span of sizes until the largest that fits is left.
        float size = SmallestText, tooLarge = LargestText + Step;
        while (tooLarge - size > Step)
        {
            // Rounding keeps to half steps: 12 and 23.5 give 18. The smallest size is never
            // tested, so it is used even where the text is too tall.
            var middle = MathF.Round((size + tooLarge) / 2 / Step) * Step;
            (size, tooLarge) = Measure(elements, middle) <= room ? (middle, tooLarge) : (size, middle);
        }

        // The last size tried may have been too large, so the elements are set once more.
        Measure(elements, size);
        TextSize = size;
        var y = _top;
        foreach (var element in elements)
        {
            element.Rect!.AnchoredPosition = new Vector2(0, -y);
            element.Rect.SetSize(new Vector2(Rect.Size.X, element.GetHeight()));
            element.FillLastLine();
            y += element.GetHeight() + Gap * size;
        }
    }

    private static float Measure(IReadOnlyList<CardDescriptionElement> elements, float size)
    {
        // Starts at minus one gap because the loop adds one after each element, including the
        // last.
        var height = -Gap * size;
        foreach (var element in elements)
        {
            element.SetTextSize(size);
            height += element.GetHeight() + Gap * size;
        }

        return height;
    }
}
