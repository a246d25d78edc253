namespace Workbench;

/// <summary>Finds a text that is missing, cut or too small.</summary>
internal static class TextAudit
{
    /// <summary>The smallest letters that can be read, in a window of 1280 x 720 or more.</summary>
    private const float LeastPixels = 12.9f;

    /// <summary>Lines are higher than their letters: so much of the type size may hang over.</summary>
    private const float Leading = 0.5f;

    /// <summary>On a card of its natural size, where rule texts have 23 at most.</summary>
    private const float LeastOnCard = 14;

    public static string? FaultOf(CardText text) => SceneQuery.IsVisible(text.Object) && text.TextSize < LeastOnCard
        ? $"the text of \"{text.Object.GetInChildren<Label>()!.Text}\" is too long for its card"
        : null;

    public static string? FaultOf(Label label)
    {
        if (string.IsNullOrWhiteSpace(label.Text) || !SceneQuery.IsVisible(label.Object))
            return null;
        var text = Quote(label);
        if (label.Text.Contains(LanguageManager.BetaPrefix))
            return $"{text} is missing from the texts";
        if (IsPrint(label.Object))
            return TearsWord(label) || label.Laid.Size.X > label.Rect!.Size.X + 2 ? $"{text} is cut" : null;
        var pixels = label.Laid.UsedSize * Math.Abs(label.Place.WorldScale.Y);
        var least = LeastPixels * Math.Min(1, Math.Min(Screen.Width / 1280f, Screen.Height / 720f));
        return IsCut(label) ? $"{text} is cut" : pixels < least ? $"{text} is too small, {pixels:0.#} pixels" : null;
    }

    public static string Quote(Label label) =>
        $"\"{(label.Text.Length > 40 ? label.Text[..40] + "..." : label.Text).ReplaceLineEndings(" ")}\"";

    /// <summary>Cards and the plates of pieces are seen at any size and anywhere.</summary>
    private static bool IsPrint(SceneObject o) =>
        o.GetInParents<CardView>() is not null || o.GetInParents<SymbolicCardView>() is not null
        || o.GetInParents<FighterUICanvasController>() is not null;

    private static bool IsCut(Label label)
    {
        if (label.Object.GetInParents<InputField>()?.Label == label)
            return false;
        var laid = label.Laid;
        var over = laid.Size - label.Rect!.Size;
        var losesLines = label.Vertical == Cut.Truncate && label.MeasureHeight(label.Text, label.Rect.Size.X) > laid.Size.Y + 1
            && !label.BestFit;
        return over.X > 2 || over.Y > laid.UsedSize * Leading || losesLines || TearsWord(label)
            || label.Object.GetInParents<ScrollView>() is null && ScreenAudit.ReachesOutOfWindow(LettersOf(label));
    }

    private static bool TearsWord(Label label) => Enumerable.Range(1, Math.Max(0, label.Laid.LineCount - 1)).Select(label.Laid.LineStart)
        .Any(start => start < label.Text.Length && IsInWord(label.Text[start - 1]) && IsInWord(label.Text[start]));

    // East Asian scripts break between any two signs.
    private static bool IsInWord(char letter) => char.IsLetter(letter) && letter < '\u2E80';

    private static Box LettersOf(Label label)
    {
        var pens =
            Enumerable.Range(0, label.Text.Length).Select(i => label.Place.ToWorld(new Vector3(label.Laid.PenCentre(i), 0))).ToList();
        return Box.Between(pens.Min(pen => pen.X), pens.Min(pen => pen.Y), pens.Max(pen => pen.X), pens.Max(pen => pen.Y));
    }
}
