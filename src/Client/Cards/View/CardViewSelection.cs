/*
 * Shows the state of a card by a frame, a dark shade and a badge. SetAvailableState stores the
 * state and then updates these parts from it. The shade also depends on IsBeingRead, so both
 * setters go through FadeShade, which works out the target from the two. ShowColor runs on a
 * change of state and, between Created and Destroyed, on a change of the colorblind preference.
 */
namespace Client;

/// <summary>The frame around a card that tells what can be done with it, and the badge of a chosen one.</summary>
public sealed class CardViewSelection : Component
{
    private const float BadgeSize = 90;

    private static readonly Color Discard = Color.Hex("D72A2E"), Shade = Theme.Ink.WithAlpha(0.6f), LightShade = Theme.Ink.WithAlpha(0.25f);

    private Image _frame = null!, _shadeOff = null!, _badge = null!, _sign = null!;
    /// <summary>
    /// The target of the latest tint, not the color on screen at this moment. It starts
    /// transparent, which fits the initial state NONE.
    /// </summary>
    private Color _shade = Shade.WithAlpha(0);
    private bool _isBeingRead;

    public enum CardViewState { NONE, AVAILABLE_TO_SELECT, AVAILABLE_TO_BOOST, DURING_DISCARD, NOT_AVAILABLE, DURING_KEEP }

    public CardViewState CurrentAvailableState { get; private set; }

    /// <summary>The card is marked as one that can be played.</summary>
    public bool IsOffered => CurrentAvailableState is CardViewState.AVAILABLE_TO_SELECT or CardViewState.AVAILABLE_TO_BOOST;

    /// <summary>A card that can't be played is less dark while somebody reads it.</summary>
    internal bool IsBeingRead
    {
        // Changes the look only in the state NOT_AVAILABLE; in other states the value is kept and
        // counts once that state comes.
        set
        {
            _isBeingRead = value;
            FadeShade();
        }
    }

    internal static CardViewSelection Build(SceneObject card) => SceneObject.New<CardViewSelection>("Selection", card, selection =>
    {
        selection.Rect!.Stretch();
        selection._shadeOff = CardParts.Part(selection.Object, "Shade", "veil", selection._shade);
        selection._frame = CardParts.Frame(selection.Object, "Frame", Color.White);
        selection._badge = Ui.Picture(selection.Object, "Badge", "button-round", Color.White)
            .Place(new Vector2(0.5f, 1), new Vector2(0, 14), new Vector2(BadgeSize));
        selection._sign = Ui.Picture(selection._badge.Object, "Sign", "", Color.White).Stretch(20);
        selection._sign.KeepAspect = true;
        // Shade, frame and badge start switched off, as NONE requires, since SetAvailableState
        // returns early when NONE is set first. The sign lies inside the badge and is hidden with
        // it.
        foreach (var part in selection.Object.Children)
            part.SetActive(false);
    });

    public void SetAvailableState(CardViewState state)
    {
        // Setting the same state again must not replay the stamp of the badge.
        if (state == CurrentAvailableState)
            return;
        // Stored first, because FadeShade and ShowColor read the state from here.
        CurrentAvailableState = state;
        FadeShade();
        _frame.Object.SetActive(state is not (CardViewState.NONE or CardViewState.NOT_AVAILABLE));
        ShowColor(GlobalPrefs_core.Instance.ColorblindModeOn);
        _badge.Object.SetActive(state is CardViewState.DURING_DISCARD or CardViewState.DURING_KEEP);
        // A change straight from DURING_DISCARD to DURING_KEEP keeps the badge on, and stamps it
        // again with the other sign.
        if (_badge.Object.ActiveSelf)
            Stamp(state == CardViewState.DURING_KEEP ? "ic_confirm_check" : "ic_confirm_discard");
    }

    protected override void Created() => GlobalPrefs_core.Instance.OnColorblindModePrefsChanged += ShowColor;

    protected override void Destroyed() => GlobalPrefs_core.Instance.OnColorblindModePrefsChanged -= ShowColor;

    /// <summary>Most of a hand gets dark together, so it does not do so at once.</summary>
    private void FadeShade()
    {
        // The shade's alpha is 0 for a card in any other state, 0.25 for an unavailable card that
        // is being read and 0.6 for one that is not.
        var shade = CurrentAvailableState != CardViewState.NOT_AVAILABLE ? Shade.WithAlpha(0) : _isBeingRead ? LightShade : Shade;
        if (shade == _shade)
            return;
        _shade = shade;
        // A tint still under way would pull the color towards its old target.
        Tweens.KillAll(_shadeOff);
        // The shade must be active to be seen fading in from nothing; at the end it stays on only
        // if its target is not transparent.
        _shadeOff.Object.SetActive(true);
        Tweens.Tint(_shadeOff, shade, Theme.QuickFade).OnComplete(() => _shadeOff.Object.SetActive(shade.A > 0));
    }

    /// <summary>
    /// AVAILABLE_TO_SELECT gets the default color. So do NONE and NOT_AVAILABLE, but their frame
    /// and badge are off.
    /// </summary>
    private void ShowColor(bool isColorblind) => _frame.Color = _badge.Color = CurrentAvailableState switch
    {
        CardViewState.AVAILABLE_TO_BOOST => Theme.Chosen,
        CardViewState.DURING_DISCARD => Discard,
        CardViewState.DURING_KEEP => Theme.Olive,
        _ => Theme.Playable,
    };

    private void Stamp(string sign)
    {
        _sign.Sprite = Resources.Sprite(SpritesManager.UIAtlasName, sign);
        // A scaling still under way would disturb the new one, which starts at 0.3 and swings
        // slightly past full size before it settles.
        Tweens.KillAll(_badge.Place);
        _badge.Place.LocalScale = new Vector3(0.3f);
        Tweens.Scale(_badge.Place, Vector3.One, Theme.Move).Ease(Ease.OutBack);
    }
}
