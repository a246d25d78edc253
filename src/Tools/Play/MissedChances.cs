using Orvane.AI;

namespace Tools;

/// <summary>
/// Notes where the players of a game passed over the obvious: a win that nothing could prevent in the action under way, an enemy in
/// reach in a turn that they spent on standing still, and damage that would have cost nothing. To stand still can be right when the
/// enemy has a card that parries the blow, so that is told apart.
/// </summary>
public sealed class MissedChances(GameModel game)
{
    public const string CertainWin = "certain win";
    public const string SureHit = "sure hit while standing still";
    public const string DoubtfulHit = "hit while standing still that could be parried";
    public const string FreeDamage = "free damage";

    public static readonly IReadOnlyList<string> Kinds = [CertainWin, SureHit, DoubtfulHit, FreeDamage];

    private static readonly AIStaticValues NoSearch = new() { MonteCarloWarmUpIterationCount = 0, MonteCarloInterationCount = 0 };

    private readonly AIGameStateFactory _factory = new(game);
    private readonly List<(int Player, string What, int Step)> _missed = [];
    private (int Player, int Step)? _certainWin;
    private int? _targetInReach;
    private bool _isSureHit, _hasPlayedCard, _isFreeDamage;

    /// <summary>What the player missed, and at which step.</summary>
    public IEnumerable<(string What, int Step)> Of(int player) =>
        _missed.Where(chance => chance.Player == player).Select(chance => (chance.What, chance.Step));

    /// <summary>Is to be called after each answer.</summary>
    public void Watch()
    {
        var answer = game.Timeline.DoneActions[^1].PAD;
        if (answer is SkipPAD_Core && _isFreeDamage)
            _missed.Add((answer.OwnerPlayerId, FreeDamage, game.Timeline.DoneActions.Count - 1));
        if (answer is EndActionPAD && _certainWin is { } win)
            _missed.Add((win.Player, CertainWin, win.Step));
        if (answer is EndYourTurnPAD && _targetInReach is { } step && game.Players[answer.OwnerPlayerId].GetAllFighters().All(StandsStill))
            _missed.Add((answer.OwnerPlayerId, _isSureHit ? SureHit : DoubtfulHit, step));

        _certainWin = answer is EndActionPAD ? null : _certainWin;
        _hasPlayedCard = answer is StartFightWithCardPAD or StartSchemeWithCardPAD || _hasPlayedCard && answer is not StartYourTurnPAD;
        if (answer is StartYourTurnPAD || _hasPlayedCard)
            (_targetInReach, _isSureHit) = (null, false);
        LookAhead();
    }

    /// <summary>A line for each chance, with the command that leads to it.</summary>
    public void Tell(GameSetting setting, TextWriter output)
    {
        foreach (var (player, what, step) in _missed)
            output.WriteLine($"{setting.KindOf(player)} missed a {what}: {setting.Command} --until {step}");
    }

    private static bool StandsStill(Fighter fighter) => fighter.PlacesOnBoard.SequenceEqual(fighter.PositionAtTheBeginningOfTurn);

    /// <summary>Whether one of the attacks beats every defence that the target has, by what is printed on them.</summary>
    private bool CanHit(IEnumerable<CardID> attacks, Fighter attacker, Fighter target)
    {
        var defences = game.Players[target.fighterID.PlayerID].cardInHand;
        return BestOf(attacks, CardType.Attack, attacker) > BestOf(defences, CardType.Defense, target);

        int BestOf(IEnumerable<CardID> cards, CardType type, Fighter fighter) => cards.Select(game.CardManager.GetCardWithIdOrNULL)
            .OfType<Card>().Where(card => card.IsTypeOf(type, game) && card.FighterType.HasFlag(fighter.Type))
            .Select(card => card.PrintedValue).DefaultIfEmpty(0).Max();
    }

    private void LookAhead()
    {
        var (player, step) = (game.GetFirstExpectedOwnerId(), game.Timeline.DoneActions.Count);
        _isFreeDamage = game.GetFirstExpected() is SelectFighterToDealDamageEAD damage && damage.Fighters.Any(IsEnemyWhoGainsNothing);
        if (game.GetPlayerWithId(player) is null || AkcjeAutomatyczne.AutomaticPAD(game, player) is not null
            || PlainAnswers.For(game) is not null)
            return;

        if (!_hasPlayedCard && AkcjeAutomatyczne.ExpectedOf(game, player).OfType<StartFightWithCardEAD>().FirstOrDefault() is { } attack)
        {
            _targetInReach ??= step;
            _isSureHit |= game.Players[player].GetAllFighters().Any(fighter => fighter.PlacesOnBoard.Count > 0
                && game.GetDefendersInRange(fighter.fighterID).Any(target => CanHit(attack.Cards, fighter, game.GetFighterOfId(target)!)));
        }

        if (new AIAlghoritmerSkirmora(game, _factory.GenerateAIGameState(game), player, NoSearch).FindCertainWin() is not null)
            _certainWin = (player, step);

        // Beowulf's wounds enrage him.
        bool IsEnemyWhoGainsNothing(FighterID fighter) => game.Players[fighter.PlayerID].IsOpponentTo(player)
            && game.GetFighterOfId(fighter)!.FighterCharacter != FighterCharacterType.Beowulf;
    }
}
