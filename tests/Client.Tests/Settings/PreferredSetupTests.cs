namespace Client.Tests.Settings;

public sealed class PreferredSetupTests : ClientFixture
{
    private static readonly GlobalPrefs_core Preferences = GlobalPrefs_core.Instance;

    [Fact]
    public void Last_setup_is_remembered()
    {
        ExpectFault("Exception przy tworzeniu słownika");
        PlayerSlotData[] slots =
        [
            new(PlayerCharacterType.MedusaPlayer, HeroSelectionType.NotRandom, PlayerType.Human, SkinType.Eighties),
            PlayerSlotData.Empty(PlayerType.AIHard),
        ];
        Assert.Empty(Preferences.GetPlayerSlotPreferredData());
        Preferences.SetPreferredPlayersSlotsData(slots);
        Assert.Equal(slots, Preferences.GetPlayerSlotPreferredData());
        Prefs.Set("preferredPlayersLotsPrefsKey1", "nonsense");
        Assert.Empty(Preferences.GetPlayerSlotPreferredData());

        Assert.Equal(SkinType.Basic, Preferences.GetPreferredSkinType(PlayerCharacterType.AlicePlayer));
        Preferences.SetPreferredSkinType(SkinType.Monocolor, PlayerCharacterType.AlicePlayer);
        Preferences.SetPreferredSkinType(SkinType.Invalid, PlayerCharacterType.AlicePlayer);
        Assert.Equal(SkinType.Monocolor, Preferences.GetPreferredSkinType(PlayerCharacterType.AlicePlayer));
    }
}
