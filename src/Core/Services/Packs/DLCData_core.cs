namespace Core;

public enum PurchaseContentType_core { Invalid, BaseGame, Expansion, SeasonPass, MapPack }

public enum DLCReleaseStatus_core { Invalid, NotReleased, Released, InBeta, SecretTests, ForSeasonPassUsers }

public enum SaleStatus_core { Invalid, Normal, OnSale, Soon, SoonWithDate, FreeWithDescription, AvailableToPrepurchase }

/// <summary>One content pack as the service sees it.</summary>
public sealed record DLCData_core
{
    public PurchaseContentType_core Category { get; init; }

    /// <summary>The pack's number in the game's own enumeration.</summary>
    public int Name { get; init; }
    public SaleStatus_core SaleStatus { get; init; }

    /// <summary>Where the service leaves it open, the state that is built into the game holds.</summary>
    public DLCReleaseStatus_core ReleaseStatus { get; init; }
    public string? Description { get; init; }
    public float SalePercent { get; init; }
    public string? CurrentPrice { get; init; }
    public string? PriceWithoutSale { get; init; }
    public string? URLLinkPage { get; init; }
    public string? URLLinkStore { get; init; }
}

/// <summary>The catalogue of content packs, with the token by which the service makes itself known.</summary>
public sealed record DLCDataList_core(IReadOnlyList<DLCData_core?>? DLCList = null, string? secretServer = "")
{
    internal List<DLCData_core> GetPacks() => [.. (DLCList ?? []).OfType<DLCData_core>()];
}
