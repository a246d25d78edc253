namespace Client;

/// <summary>The picture of another game, with its label. Until the picture has come, a dark plate stands in its place.</summary>
public sealed class PromotionalListElement : Component
{
    public static readonly Vector2 Size = new(880, 495);

    public PromotionInfo PromotionInfo { get; private set; } = null!;

    public static PromotionalListElement Build(SceneObject parent, PromotionInfo game, Action<PromotionalListElement> clicked) =>
        SceneObject.New<PromotionalListElement>("Game", parent, element =>
        {
            var o = element.Size(Size.X, Size.Y).Object;
            element.PromotionInfo = game;
            Ui.Picture(o, "Frame", "sheet", Color.White).Stretch(-Theme.ShadowMargin - 10).CatchesPointer = true;
            Ui.Cover(o, "Picture", null).Object.Add<DownloadImageFromURL>().SetupURL(game.MainImageURL ?? "");
            if (PromotionInfo.GetLocalizationKeyForCrossPromoType(game.CrossPromoType) is not "" and var label)
                Ui.Ribbon(o, label, TextStyle.MainButton, 220, 60).Pin(top: -26);
            o.Add<Button>(button => button.Transition = Transition.None).Clicked += () => clicked(element);
        });
}
