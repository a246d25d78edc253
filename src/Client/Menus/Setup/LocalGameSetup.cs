namespace Client;

/// <summary>Who sits where in a local game. It begins as the player left it, and remembers every change at once.</summary>
public sealed class LocalGameSetup
{
    private static readonly PlayerSlotData Cleared = PlayerSlotData.Empty(PlayerType.AIEasy);

    private readonly PlayerSlotData[] _places = [Cleared, Cleared, Cleared, Cleared];

    public LocalGameSetup()
    {
        var prefs = GlobalPrefs_core.Instance;
        Mode = prefs.GetPrefferedGameModeData() == RuleVariantTeamPlay.Enabled ? RuleVariantTeamPlay.Enabled : RuleVariantTeamPlay.Disabled;
        EngineLog.Write(LogKind.Note, $"Zapisany preferowany gameMode: {prefs.GetPrefferedGameModeData()}");
        var stored = prefs.GetPlayerSlotPreferredData();
        foreach (var (player, place) in Seating.PlacesOf(Mode).Index())
            _places[place] = MadePlayable(stored.ElementAtOrDefault(player) ?? Cleared, isHuman: player == 0);
    }

    public RuleVariantTeamPlay Mode { get; private set; }

    /// <summary>From left to right; places that the mode leaves empty hold a cleared seat.</summary>
    public IReadOnlyList<PlayerSlotData> Places => _places;

    private IEnumerable<PlayerSlotData> Players => Seating.PlacesOf(Mode).Select(place => _places[place]);

    /// <summary>The person keeps his hero, and so does the opponent who stood opposite.</summary>
    public void SetMode(RuleVariantTeamPlay mode)
    {
        if (mode == Mode)
            return;
        var human = Players.First();
        Mode = mode;
        _places[0] = _places[1] = _places[3] = Cleared;
        _places[Seating.PlacesOf(mode)[0]] = human;
        Save();
    }

    /// <summary>Who had that hero gets a random one.</summary>
    public void SetHero(int place, PlayerSlotData choice)
    {
        for (var other = 0; other < _places.Length; other++)
        {
            if (_places[other].ChosenHero() == choice.ChosenHero())
                _places[other] = PlayerSlotData.Empty(_places[other].PlayerType);
        }

        _places[place] = choice with { PlayerType = _places[place].PlayerType };
        Save();
    }

    public void StepStrength(int place)
    {
        var next = _places[place].PlayerType switch
        {
            PlayerType.AIEasy => PlayerType.AIMedium,
            PlayerType.AIMedium => PlayerType.AIHard,
            PlayerType.AIHard => PlayerType.AIEasy,
            var person => person,
        };
        EngineLog.Write(LogKind.Note, $"{next} from playerValue {Array.IndexOf(Enum.GetValues<PlayerType>(), next)}");
        _places[place] = _places[place] with { PlayerType = next };
        Save();
    }

    /// <summary>Different heroes for all, and never the same line-up again.</summary>
    public void RandomizeHeroes(Random chance)
    {
        var heroes = HeroDataHelper.GetAvailableHeroList().ToArray();
        var before = Players.Select(seat => seat.ChosenHero()).ToList();
        do
            chance.Shuffle(heroes);
        while (heroes.Take(before.Count).SequenceEqual(before));
        foreach (var (place, hero) in Seating.PlacesOf(Mode).Zip(heroes))
            _places[place] = new(hero, HeroSelectionType.NotRandom, _places[place].PlayerType, HeroDataHelper.GetPlayableSkin(hero));
        Save();
    }

    public List<PlayerCharacterType> GetHeroesOfOthers(int place) =>
        [.. _places.Where((_, other) => other != place).Select(seat => seat.ChosenHero())
            .Where(hero => hero != PlayerCharacterType.Invalid)];

    public NewGameViewData ToViewData() => new()
    {
        RuleVariantTeamPlay = Mode,
        PlayerSlotDatas = AsFour(new(default, default, default, default))
    };

    private List<PlayerSlotData> AsFour(PlayerSlotData nobody) => [.. Players.Concat([nobody, nobody]).Take(Seating.Places)];

    /// <summary>What was stored may be damaged, or name a pack that can't be played any more.</summary>
    private PlayerSlotData MadePlayable(PlayerSlotData seat, bool isHuman)
    {
        var type = isHuman ? PlayerType.Human : seat.PlayerType is PlayerType.AIMedium or PlayerType.AIHard
            ? seat.PlayerType
            : PlayerType.AIEasy;
        var hero = seat.ChosenHero();
        return HeroDataHelper.IsAvailable(hero) && !_places.Any(other => other.ChosenHero() == hero)
            ? new(hero, HeroSelectionType.NotRandom, type, HeroDataHelper.GetPlayableSkin(hero, seat.SkinType))
            : PlayerSlotData.Empty(type);
    }

    private void Save()
    {
        GlobalPrefs_core.Instance.SetPreferredPlayersSlotsData(AsFour(Cleared));
        GlobalPrefs_core.Instance.SetPrefferedGameModeData(Mode);
        EngineLog.Write(LogKind.Note, $"Wysłany do zapamiętania preferowany gameMode: {Mode}");
    }
}
