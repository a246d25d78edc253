namespace Client.Cards;

/// <summary>Name and rule text of a card: the parts lie below each other, all in the largest size at which they fit.</summary>
public sealed class CardText : Component
{
    private const float LargestName = 30, LargestInTwoLines = 23, SmallestName = 16, LargestText = 23, SmallestText = 12, Step = 0.5f;
    private const float Gap = 0.3f, Rule = 5;

    private Label cardNameText = null!;
    private Image ruleStart = null!;
    private Rectangle rule = null!;
    private SceneObject noEffect = null!;
    private float top;

    internal void Build(Label name, Image start, Rectangle line, SceneObject nothing) => (cardNameText, ruleStart, rule, noEffect) = (name, start, line, nothing);

    /// <summary>One line where it fits, else two smaller ones.</summary>
    public void SetName(string name, Color typeColor)
    {
        cardNameText.Text = name;
        (cardNameText.Size, ruleStart.Color) = (LargestName, typeColor);
        var width = Rect!.Size.X;
        var size = LargestName * width / MathF.Max(width, cardNameText.PreferredWidth);
        if (size < LargestInTwoLines + 2)
        {
            for (size = LargestInTwoLines; size > SmallestName; size -= Step)
            {
                cardNameText.Size = size;
                if (cardNameText.Laid.LineCount <= 2)
                    break;
            }
        }

        cardNameText.Size = MathF.Floor(size / Step) * Step;
        var laid = cardNameText.Laid;
        top = 0.34f * cardNameText.Size - laid.BaseLine(laid.LineCount - 1);
        rule.AnchoredPosition = new Vector2(0, -top);
        top += Rule;
    }

    /// <summary>Gives every part its place and size.</summary>
    public void Arrange(IReadOnlyList<CardDescriptionElement> elements)
    {
        noEffect.SetActive(elements.Count == 0);
        var room = Rect!.Size.Y - top;
        // Halves the span of sizes until the largest that fits is left.
        float size = SmallestText, tooLarge = LargestText + Step;
        while (tooLarge - size > Step)
        {
            var middle = MathF.Round((size + tooLarge) / 2 / Step) * Step;
            (size, tooLarge) = Measure(elements, middle) <= room ? (middle, tooLarge) : (size, middle);
        }

        Measure(elements, size);
        var y = top;
        foreach (var element in elements)
        {
            element.Rect!.AnchoredPosition = new Vector2(0, -y);
            element.Rect.SetSize(new Vector2(Rect.Size.X, element.GetHeight()));
            y += element.GetHeight() + Gap * size;
        }
    }

    private static float Measure(IReadOnlyList<CardDescriptionElement> elements, float size)
    {
        var height = -Gap * size;
        foreach (var element in elements)
        {
            element.SetTextSize(size);
            height += element.GetHeight() + Gap * size;
        }

        return height;
    }
}
