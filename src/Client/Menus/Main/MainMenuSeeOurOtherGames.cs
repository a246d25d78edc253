namespace Client;

/// <summary>Shows the way to the other games while there are any, with the strongest label of their list.</summary>
public sealed class MainMenuSeeOurOtherGames : Component
{
    private SceneObject _link = null!;
    private Ribbon _badge = null!;

    /// <param name="holder">Stays active while the link is hidden.</param>
    /// <param name="link">The button that opens the list.</param>
    public static MainMenuSeeOurOtherGames Build(SceneObject holder, SceneObject link) => holder.Add<MainMenuSeeOurOtherGames>(view =>
    {
        view._link = link;
        view._badge = Ui.Ribbon(link, "", TextStyle.SmallButton, 64, 30).Pin(top: -26);
    });

    protected override void BecameActive()
    {
        CrosspromotionManager_core.Instance.OnCrosspromotionInfoDownloaded += Show;
        Show(CrosspromotionManager_core.Instance.GetCurrentPromotionInfo(out _));
    }

    protected override void BecameInactive()
    {
        if (CrosspromotionManager_core.IsInstanceActive())
            CrosspromotionManager_core.Instance.OnCrosspromotionInfoDownloaded -= Show;
    }

    private void Show(PromotionInfoList list)
    {
        _link.SetActive(list.PromotionsList.Count > 0 && !PlatformVerifier.IsCurrentPlatformAnyConsolePlatform);
        var strongest = list.PromotionsList.Select(game => game.CrossPromoType).DefaultIfEmpty().Max();
        var key = PromotionInfo.GetLocalizationKeyForCrossPromoType(strongest);
        _badge.Label.Say(key);
        _badge.Object.SetActive(key != "");
    }
}
