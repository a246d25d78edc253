namespace Client;

/// <summary>
/// The result of a fight in sentences. The winner, the attack's own blow, and what each fighter lost to effects are told once each.
/// </summary>
public sealed class FightResult(GameModel game)
{
    /// <summary>The steps of this fight.</summary>
    private readonly List<TimelineElement_core> _steps = FindSteps(game);

    private FightData? Fight => game.CurrentFightInfo;

    private int Resolution => _steps.FindIndex(step => step.EAD is ResolveFightEAD);

    public Sentence? TellWinner() =>
        FindWinner() is { } winner ? new Sentence("LKey_Combat Winner", NameAt(Resolution, winner.FighterID)) : null;

    /// <summary>What became of the attack.</summary>
    public Sentence? TellBlow()
    {
        if (Fight is not { Attacker: { } attacker, Defender: { } defender } || FindWinner() is not { } winner)
            return null;
        return winner == attacker
            ? new Sentence("LKey_Combat Damage Dealt", NameAt(Resolution, attacker.FighterID), Fight.DealtDamage,
                NameAt(Resolution, defender.FighterID))
            : new Sentence("LKey_Combat No Damage Dealt", NameAt(Resolution, defender.FighterID));
    }

    /// <summary>Sidekicks of one name that fell to the same cause are told together.</summary>
    public IEnumerable<Sentence> TellLosses() => Fight is null ? [] : FindLosses()
        .GroupBy(loss => (loss.Name, loss.ToExhaustion, loss.IsDeadly))
        .SelectMany(alike => alike.Key.IsDeadly ? [TellFallen([.. alike])] : alike.Select(TellHurt));

    public PlayerFightInfo? FindWinner() => Fight is { WinnerID: not -1 } fight ? game.GetFightSideOf(fight.WinnerID) : null;

    private static Sentence TellHurt(Loss loss) =>
        new(loss.ToExhaustion ? "LKey_Combat Also Exhausted" : "LKey_Combat Also Hurt", loss.Name, loss.Lost);

    private static Sentence TellFallen(IReadOnlyList<Loss> fallen)
    {
        var key = fallen[0].ToExhaustion ? "LKey_Combat Fallen Exhausted" : "LKey_Combat Also Fallen";
        return fallen.Count == 1 ? new Sentence(key, fallen[0].Name) : new Sentence(key + Sentence.Several, fallen.Count, fallen[0].Name);
    }

    private static List<TimelineElement_core> FindSteps(GameModel game)
    {
        var steps = game.Timeline.DoneActions;
        var start = steps.Count;
        while (start > 0 && steps[start - 1].PAD is not StartFightWithCardPAD)
            start--;
        return [.. steps.Skip(start)];
    }

    private List<Loss> FindLosses()
    {
        // A step that was cancelled has hurt nobody.
        var hurt = _steps.Select((step, at) => (Damage: step.PAD is DealDamagePAD ? step.EAD as DealDamageEAD : null, At: at))
            .Where(step => step.Damage?.Damage > 0).Select(step => (Damage: step.Damage!, step.At)).ToList();
        var blow = Fight is { DealtDamage: > 0, Defender.FighterID: var struck }
            ? hurt.Find(step => step.At > Resolution && step.Damage.FighterID == struck).Damage
            : null;
        return [.. hurt.Where(step => step.Damage != blow)
            .GroupBy(step => (Name: NameAt(step.At, step.Damage.FighterID), ToExhaustion: IsByTheGame(step.Damage),
                step.Damage.FighterID, Life: CountFalls(step.Damage.FighterID, step.At)))
            .Select(group => new Loss(group.Key.Name, group.Key.ToExhaustion, group.Sum(step => step.Damage.Damage),
                group.Any(step => IsFallOf(step.Damage.FighterID, step.At + 1))))];
    }

    /// <summary>A sidekick who fell may be back before the fight is over, and be hurt again.</summary>
    private int CountFalls(FighterID fighter, int before) => Enumerable.Range(0, before).Count(at => IsFallOf(fighter, at));

    /// <summary>A fighter falls in the step after the damage that was too much for him.</summary>
    private bool IsFallOf(FighterID fighter, int step) =>
        (step < _steps.Count ? _steps[step].EAD : game.GetFirstExpected()) is DefeatFighterEAD fall && fall.FighterToRemove == fighter;

    private static bool IsByTheGame(DealDamageEAD damage) => damage.DamageSource.Type == DamageSource.DamageSourceType.Game;

    /// <summary>Jekyll may have become Hyde since that step, or Hyde Jekyll.</summary>
    private Named NameAt(int step, FighterID fighter)
    {
        var change = _steps.Skip(Math.Max(0, step)).SelectMany(later => later.Results).OfType<ChangeJekyllAndHydePersonalityRAD>()
            .FirstOrDefault(change => change.PlayerId == fighter.PlayerID);
        return change is null
            ? LocalizationHelper.NameFighter(fighter, game)
            : LocalizationHelper.NamePersonality(change.OldPersonality);
    }

    /// <param name="Name">Who was hurt, as he was called then.</param>
    /// <param name="ToExhaustion">By drawing from an empty deck, not by a card.</param>
    /// <param name="Lost">In all.</param>
    /// <param name="IsDeadly">It was this that felled him.</param>
    private sealed record Loss(Named Name, bool ToExhaustion, int Lost, bool IsDeadly);
}
