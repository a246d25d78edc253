namespace Workbench;

/// <summary>Finds a number, a name or another text that something hides.</summary>
internal static class CoverAudit
{
    /// <summary>Cards lie over each other in a hand, and arrows of the tutorial move to and fro over what they point at.</summary>
    public static string? FaultOf(Label text, Graphic cover) =>
        ControlAudit.IsInFrontByDesign(cover.Object, text.Object) || text.Object.GetInParents<CardView>() is not null
        || cover.Object.GetInParents<TutorialArrow>() is not null
            ? null
            : $"{TextAudit.Quote(text)} is hidden by {SceneQuery.PathOf(cover.Object)}";
}
