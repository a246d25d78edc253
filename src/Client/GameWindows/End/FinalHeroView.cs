namespace Client;

/// <summary>A hero at the end of a game, cheering or beaten.</summary>
public sealed class FinalHeroView : Component
{
    public Image heroIllustration => Object.Get<Image>()!;

    internal static FinalHeroView Build(Herald herald) => herald.AddFigure().Object.Add<FinalHeroView>();

    /// <summary>Without a hero it is hidden.</summary>
    public void SetupFinalHeroView(PlayerCharacterType hero, FinalScreenWindow.GameResult gameResult, SlotOrientation slotOrientation)
    {
        Object.SetActive(hero != PlayerCharacterType.Invalid);
        if (!Object.ActiveSelf)
            return;
        heroIllustration.Sprite = SpritesManager.GetLargeEnding(hero, won: gameResult == FinalScreenWindow.GameResult.Victory);
        heroIllustration.Mirror = slotOrientation == SlotOrientation.LeftSide ? Mirror.X : Mirror.None;
    }
}
