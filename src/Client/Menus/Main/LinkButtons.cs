namespace Client;

/// <summary>Round buttons that open the maker's pages. A page without an address has no button.</summary>
public static class LinkButtons
{
    public static void Build(SceneObject row, float size, bool withHome = false)
    {
        var links = PlatformLinks.Known;
        Link("globe", "LKey_Link Home", withHome ? PlatformVerifier.GetOrvaneHomeURL() : "");
        Link("three-friends", "LKey_Link Community", links.Facebook);
        Link("trumpet-flag", "LKey_Link News", links.Twitter);
        Link("chat-bubble", "LKey_Link Chat", links.Discord);

        void Link(string icon, string tooltip, string address)
        {
            if (PlatformVerifier.ExternalLinksAllowed && PlatformHelper_core.WebReferersOn && Web.IsAddress(address))
                Ui.RoundButton(row, icon, tooltip, size, () => WebOpener.OpenURL(address));
        }
    }
}
