namespace Client;

/// <summary>A card of the hand, large over a shade, and the legend of its parts.</summary>
public sealed class CardDetailsView : Component
{
    public event Action? BackgroundClicked, CardClicked;

    /// <summary>As large as a card; its scale fits it to the screen.</summary>
    public Rectangle CardPlace { get; private set; } = null!;

    public static CardDetailsView Build(SceneObject layer) => SceneObject.New<CardDetailsView>("Card Details", layer, view =>
    {
        view.Rect!.Stretch();
        view.CardPlace = SceneObject.New("Card Place", view.Object).Rect!;
    });

    public void SetupFocusedCard(Card? card) => CardClicked?.ToString();

    public void EnableDetailsWindow(bool enabled) => BackgroundClicked?.ToString();

    public void Fit() => CardPlace.LocalScale = new Vector3(0.7f * Rect!.Size.Y / CardView.DefaultCardHeight);
}
