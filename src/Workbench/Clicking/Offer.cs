namespace Workbench;

/// <summary>Something on the screen that is marked or enabled, and how much the clicking player likes it.</summary>
/// <param name="Point">Where a click reaches it, in pixels of the window.</param>
public sealed record Offer(Component Target, Vector2 Point, float Liking)
{
    /// <summary>Below this liking an offer leads away from the game: a look at a window, a step back.</summary>
    public const float Stroll = 0.3f;

    public override string ToString() => Target is CardContainer slot ? $"card {slot.CardView.CardID}" : SceneQuery.PathOf(Target.Object);
}

/// <summary>What the clicking player holds.</summary>
public interface IDevice
{
    void Take(Offer offer);

    /// <summary>Does something where nothing is asked.</summary>
    void Fidget();

    /// <summary>Leaves whatever has opened over the game.</summary>
    void Escape();
}
