namespace Core;

/// <summary>How a text is set. Variants are made with <c>with</c>.</summary>
public sealed record TextStyle(string Font, float Size)
{
    /// <summary>The least sizes that can be read in a window of 1280 x 720: on a page, and on the game screen.</summary>
    public const int LeastOnPage = 20, LeastInGame = 17;

    /// <summary>Below this share of their width letters look squeezed.</summary>
    private const float Narrowest = 0.8f;

    // Pages and pop-ups.
    public static readonly TextStyle Body = new("Text", 24) { MinSize = LeastOnPage };
    public static readonly TextStyle Message = Body with { Size = 28, Align = Align.MiddleCentre };
    public static readonly TextStyle Fact = Body with { Size = 22 };
    public static readonly TextStyle Caption = Body with { Font = "Label", Size = LeastOnPage, Color = Theme.Quiet };
    public static readonly TextStyle Title = Body with { Font = "Title", Size = 56, Outline = 2, OneLine = true };
    public static readonly TextStyle HeroName = Title with { Size = 72 };
    public static readonly TextStyle Banner = Title with { Size = 44, Align = Align.MiddleCentre };
    public static readonly TextStyle Name = Title with { Size = 32, Outline = 0 };
    public static readonly TextStyle SectionHead = Name with { Color = Theme.Gold };
    public static readonly TextStyle Button = Body with
    {
        Font = "Capitals",
        Capitals = true,
        LetterSpacing = 0.03f,
        Align = Align.MiddleCentre,
        Outline = 1.5f,
        OneLine = true,
    };
    public static readonly TextStyle MainButton = Button with { Size = 30, Outline = 2 };
    public static readonly TextStyle SmallButton = Button with { Size = LeastOnPage };
    public static readonly TextStyle Digits = Body with { Font = "Digits", Align = Align.MiddleCentre, OneLine = true };

    // The game screen.
    public static readonly TextStyle Hint = Message with { Font = "Label", Size = 26, MinSize = LeastInGame };
    public static readonly TextStyle Option = Hint with { Align = Align.MiddleLeft };
    public static readonly TextStyle Ability = Body with { MinSize = LeastInGame };
    public static readonly TextStyle Bubble = Ability with { Font = "Label", Size = 21, Color = Theme.Ink };
    public static readonly TextStyle PlayerName = Ability with { Font = "Label", Size = LeastInGame, OneLine = true };
    public static readonly TextStyle GameButton = Button with { Size = 21, MinSize = LeastInGame };
    public static readonly TextStyle WindowTitle = GameButton with { Size = 28, Outline = 2 };
    public static readonly TextStyle PanelName = GameButton with { Size = 24 };
    public static readonly TextStyle GameCaption = GameButton with { Size = LeastInGame, Outline = 0 };
    public static readonly TextStyle Result = Banner with { Size = 104, Outline = 4 };

    public Color Color { get; init; } = Theme.Cream;
    public Align Align { get; init; } = Align.MiddleLeft;
    public bool Capitals { get; init; }
    public float LetterSpacing { get; init; }

    /// <summary>The width of an ink contour, for text on paint and pictures.</summary>
    public float Outline { get; init; }

    /// <summary>A text that does not fit shrinks to this size, and then its letters grow narrower; 0 keeps both.</summary>
    public int MinSize { get; init; }
    public bool OneLine { get; init; }

    /// <summary>This style in ink, for paper.</summary>
    public TextStyle OnPaper => this with { Color = Theme.Ink, Outline = 0 };
    public TextStyle Centred => this with { Align = Align.MiddleCentre };

    /// <summary>The title font lacks half of the Polish letters, and a word in two fonts is worse than one in a plain font.</summary>
    public static Font FontOf(string name) =>
        Resources.Font(name == "Title" && GlobalPrefs_core.Instance.Language == Language.Polish ? "Capitals" : name);

    public void ApplyTo(Label label)
    {
        label.Font = FontOf(Font);
        label.Size = Size;
        label.Color = Color;
        label.Align = Align;
        label.Capitals = Capitals;
        label.LetterSpacing = LetterSpacing;
        label.Horizontal = OneLine ? Wrap.Overflow : Wrap.Wrap;
        label.BestFit = MinSize > 0 && MinSize < Size;
        label.BestFitMin = MinSize;
        label.BestFitMax = (int)Size;
        label.Narrowest = MinSize > 0 ? Narrowest : 1;
        Objects.Destroy(label.Object.Get<RoundOutline>());
        if (Outline <= 0)
            return;
        var outline = label.Object.Add<RoundOutline>();
        outline.Color = Theme.Ink;
        outline.Distance = new Vector2(Outline);
    }
}
