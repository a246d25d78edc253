namespace Client;

/// <summary>Tells which skins of a hero can be played.</summary>
public static class AvailableSkinsProvider
{
    public static List<SkinType> GetAvailableSkins(PlayerCharacterType hero) =>
    [
        .. Enum.GetValues<SkinType>().Where(skin => DLCManagerSkirmora.ToSkirmoraDLC(skin, hero) is not SkirmoraDLC.Invalid and var pack
            && DLCManagerSkirmora.Instance.IsDLCAvailableReleaseWise(pack)),
    ];
}
