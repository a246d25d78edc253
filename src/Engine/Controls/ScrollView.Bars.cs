namespace Engine;

// The bars beside it: they show which part is seen, and move it.
public partial class ScrollView
{
    private static readonly List<ScrollView> Shown = [];

    [Configured] private Scrollbar? _verticalBar;
    private bool _isTellingBars;

    public Scrollbar? VerticalBar
    {
        get => _verticalBar;
        set => SetBar(ref _verticalBar, value, OnVerticalBar);
    }

    /// <summary>Once the frame is laid out: a list that has just been filled must not be drawn with the bar of an empty one.</summary>
    internal static void ShowAllBars()
    {
        for (var i = 0; i < Shown.Count; i++)
            Shown[i].ShowBars(Shown[i].Normalized);
    }

    internal static void Reset() => Shown.Clear();

    private void ShowBars(Vector2 now)
    {
        if (_verticalBar is null)
            return;
        var (view, content) = Boxes();
        _isTellingBars = true;
        _verticalBar?.Set(now.Y, content.Height <= view.Height ? 1 : view.Height / content.Height);
        _isTellingBars = false;
    }

    private void OnVerticalBar(float value) => FollowBar(Normalized with { Y = value });

    private void FollowBar(Vector2 normalized)
    {
        if (_isTellingBars)
            return;
        Stop();
        Normalized = normalized;
    }

    private static void SetBar(ref Scrollbar? field, Scrollbar? bar, Action<float> listener)
    {
        if (field is not null)
            field.Changed -= listener;
        field = bar;
        if (bar is not null)
            bar.Changed += listener;
    }
}

/// <summary>Follows the layout of the frame.</summary>
internal sealed class ScrollPart : IFramePhase
{
    public void Run(Phase phase) => ScrollView.ShowAllBars();
}
