/*
 * Wraps a RevealCardAnimationController and switches front and back as whole objects along with
 * its states. SetCovered jumps to either state, while Uncover plays the turn and does nothing
 * until it is run as a routine.
 */
namespace Client;

/// <summary>A card of a fight that may lie on its face. While it does, nothing of its front is in the scene.</summary>
internal sealed class FightCard
{
    private readonly RevealCardAnimationController _reveal;

    public FightCard(SceneObject parent)
    {
        _reveal = RevealCardAnimationController.Build(parent);
        Rect.Object.Pin(width: CardView.DefaultCardWidth, height: CardView.DefaultCardHeight);
    }

    public CardView View => _reveal.CardView;
    public Rectangle Rect => _reveal.Rect!;
    public bool IsCovered { get; private set; }
    public bool IsAnimating => _reveal.IsAnimationPlaying;

    public void SetHero(PlayerCharacterType hero) => _reveal.Back.Sprite = SpritesManager.GetHeroCardBack(hero);

    public void SetCovered(bool covered)
    {
        IsCovered = covered;
        if (covered)
            _reveal.SetAsHidden();
        else
            _reveal.SetAsRevealed(true);
        View.Object.SetActive(!covered);
        _reveal.Back.Object.SetActive(covered);
    }

    public Routine Uncover()
    {
        // The front has to be in the scene before the turn starts, and the back leaves only when
        // it ends. Meanwhile IsCovered is already false, so ask IsAnimating about the turn.
        View.Object.SetActive(true);
        IsCovered = false;
        _reveal.PlayRevealAnimation(() => _reveal.Back.Object.SetActive(false));
        yield return Wait.While(() => IsAnimating);
    }
}
