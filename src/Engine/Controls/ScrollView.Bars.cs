namespace Engine;

// The bar beside it: it shows which part is seen, and moves it.
public partial class ScrollView
{
    private static readonly List<ScrollView> Shown = [];

    private bool _isTellingBar;

    [Configured]
    public Scrollbar? VerticalBar
    {
        get;
        set
        {
            field?.Changed -= FollowBar;
            field = value;
            field?.Changed += FollowBar;
        }
    }

    /// <summary>Once the frame is laid out: a list that has just been filled must not be drawn with the bar of an empty one.</summary>
    internal static void ShowAllBars()
    {
        for (var i = 0; i < Shown.Count; i++)
            Shown[i].ShowBar(Shown[i].Normalized);
    }

    internal static void Reset() => Shown.Clear();

    private void ShowBar(Vector2 now)
    {
        if (VerticalBar is null)
            return;
        var (view, content) = Boxes();
        _isTellingBar = true;
        VerticalBar.Set(now.Y, content.Height <= view.Height ? 1 : view.Height / content.Height);
        _isTellingBar = false;
    }

    private void FollowBar(float value)
    {
        if (_isTellingBar)
            return;
        Stop();
        Normalized = Normalized with { Y = value };
    }
}

/// <summary>Follows the layout of the frame.</summary>
internal sealed class ScrollPart : IFramePhase
{
    public void Run(Phase phase) => ScrollView.ShowAllBars();
}
