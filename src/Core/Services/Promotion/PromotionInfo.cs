namespace Core;

public enum CrossPromoType { Regular, Sale, New, Soon }

/// <summary>Another game that the menu may show.</summary>
public sealed record PromotionInfo
{
    public string? GameTitle { get; init; }
    public string? Price { get; init; }
    public string? Rating { get; init; }
    public bool OnSale { get; init; }

    /// <summary>A web address or the name of a sprite, as that of the icon.</summary>
    public string? MainImageURL { get; init; }
    public string? IconURL { get; init; }
    public string? PromoURL { get; init; }
    public bool IsStoreURL { get; init; }
    public string? GameDescription { get; init; }
    public CrossPromoType CrossPromoType { get; init; }

    public static string GetLocalizationKeyForCrossPromoType(CrossPromoType type) => type switch
    {
        CrossPromoType.Sale => "LKey_Core_PushSaleTitle",
        CrossPromoType.New => "LKey_Core_New",
        CrossPromoType.Soon => "LKey_Core_Soon",
        _ => "",
    };
}

/// <summary>The service's list of other games.</summary>
public sealed record PromotionInfoList
{
    public required IReadOnlyList<PromotionInfo> PromotionsList { get; init; }
}
