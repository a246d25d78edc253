namespace Client.Tests.Settings;

public sealed class PreferredSetupTests : ClientFixture
{
    private static readonly GlobalPrefs_core _prefs = GlobalPrefs_core.Instance;

    [Fact]
    public void Last_setup_is_remembered()
    {
        ExpectFault("Exception przy tworzeniu słownika");
        PlayerSlotData[] slots =
        [
            new(PlayerCharacterType.MedusaPlayer, HeroSelectionType.NotRandom, PlayerType.Human, SkinType.Eighties),
            PlayerSlotData.Empty(PlayerType.AIHard),
        ];
        Assert.Empty(_prefs.GetPlayerSlotPreferredData());
        _prefs.SetPreferredPlayersSlotsData(slots);
        Assert.Equal(slots, _prefs.GetPlayerSlotPreferredData());
        Prefs.Set("preferredPlayersLotsPrefsKey1", "nonsense");
        Assert.Empty(_prefs.GetPlayerSlotPreferredData());

        Assert.Equal(SkinType.Basic, _prefs.GetPreferredSkinType(PlayerCharacterType.AlicePlayer));
        _prefs.SetPreferredSkinType(SkinType.Monocolor, PlayerCharacterType.AlicePlayer);
        _prefs.SetPreferredSkinType(SkinType.Invalid, PlayerCharacterType.AlicePlayer);
        Assert.Equal(SkinType.Monocolor, _prefs.GetPreferredSkinType(PlayerCharacterType.AlicePlayer));
    }
}
