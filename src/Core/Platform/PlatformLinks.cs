namespace Core;

/// <summary>The maker's pages, as the content folder names them. A page that there is none of has an empty address.</summary>
public sealed record PlatformLinks(
    string Home = "", string CampaignContent = "", string Facebook = "", string Twitter = "", string Discord = "")
{
    public static PlatformLinks Known => Resources.Data<PlatformLinks>("Configuration Data/Links") ?? new();
}
