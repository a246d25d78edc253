namespace Client;

/// <summary>The fan of the hero's cards, under his sheet. Where it leads to them it is a button.</summary>
public sealed class HeroCardbacksViewElement : HeroViewElement
{
    private Image _backs = null!;
    private SceneObject? _button;

    /// <param name="stage">Takes the fan.</param>
    /// <param name="clicked">Leads to the cards.</param>
    public static HeroCardbacksViewElement Build(SceneObject stage, Action? clicked) =>
        SceneObject.New<HeroCardbacksViewElement>("Cards", stage, fan =>
        {
            var o = fan.At(1606, 870, 225, 172).Object;
            fan._backs = Ui.Picture(o, "Backs", null);
            fan._backs.KeepAspect = true;
            if (clicked is null)
                return;
            var button = Ui.Pressable(o, "Show Cards", clicked, _ => { }).Stretch().Tooltip("LKey_Decklist");
            button.Object.Add<GrowsWhenPointed>(grow => grow.Target = fan._backs.Place);
            fan._button = button.Object;
        });

    public override void SetupHeroViewElement(HeroViewSetupData data)
    {
        _backs.Sprite = SpritesManager.GetChooseHeroCarbacks(data.HeroSelectionType, data.PlayerCharacterType);
        _button?.SetActive(!data.IsRandom);
    }
}
