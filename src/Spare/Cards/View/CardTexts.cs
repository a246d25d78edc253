namespace Spare;

/// <summary>Finds and fades the effects on a card, and covers its front.</summary>
public static class CardTexts
{
    extension(CardDescriptionView text)
    {
        /// <summary>The first element of exactly this kind.</summary>
        public CardDescriptionElement? GetCardDescriptionElementType(DescriptionElementType type) =>
            text.CardDescriptionElements.FirstOrDefault(element => element.Object.ActiveSelf && element.Type == type);

        /// <summary>-1 when no element has all of the given marks.</summary>
        public int GetIndexOfElementOfTyoe(DescriptionElementType type) =>
            text.CardDescriptionElements.ToList().FindIndex(element => element.Object.ActiveSelf && (element.Type & type) == type);

        public void SetStateToAllDescriptions(CardDescriptionGraphicsState state, bool animate)
        {
            foreach (var element in text.CardDescriptionElements)
                element.SetState(state, animate);
        }

        public void FadeOutDescription(bool visible) =>
            text.SetStateToAllDescriptions(visible ? CardDescriptionGraphicsState.Default : CardDescriptionGraphicsState.Hidden, true);
    }

    extension(RevealCardAnimationController reveal)
    {
        /// <summary>The chips and a running reveal stay as they are.</summary>
        public void SetMaskAsHidden() => reveal.setMaskAsRevealed(false);
    }
}
