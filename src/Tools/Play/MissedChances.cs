using Orvane.AI;

namespace Tools.Play;

/// <summary>
/// Notes where the players of a game passed over the obvious: a win that nothing could prevent in the action under way, an enemy in
/// reach in a turn that they spent on standing still, and damage that would have cost nothing.
/// </summary>
public sealed class MissedChances(GameModel game)
{
    public const string CertainWin = "certain win";
    public const string TargetInReach = "target in reach while standing still";
    public const string FreeDamage = "free damage";

    public static readonly IReadOnlyList<string> Kinds = [CertainWin, TargetInReach, FreeDamage];

    private static readonly AIStaticValues NoSearch = new() { MonteCarloWarmUpIterationCount = 0, MonteCarloInterationCount = 0 };

    private readonly AIGameStateFactory _factory = new(game);
    private readonly List<(int Player, string What, int Step)> _missed = [];
    private (int Player, int Step)? _certainWin;
    private int? _targetInReach;
    private bool _hasPlayedCard, _isFreeDamage;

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
            _missed.Add((answer.OwnerPlayerId, TargetInReach, step));

        _certainWin = answer is EndActionPAD ? null : _certainWin;
        _hasPlayedCard = answer is StartFightWithCardPAD or StartSchemeWithCardPAD || _hasPlayedCard && answer is not StartYourTurnPAD;
        _targetInReach = answer is StartYourTurnPAD || _hasPlayedCard ? null : _targetInReach;
        LookAhead();
    }

    /// <summary>A line for each chance, with the command that leads to it.</summary>
    public void Tell(GameSetting setting, TextWriter output)
    {
        foreach (var (player, what, step) in _missed)
            output.WriteLine($"{setting.KindOf(player)} missed a {what}: {setting.Command} --until {step}");
    }

    private static bool StandsStill(Fighter fighter) => fighter.PlacesOnBoard.SequenceEqual(fighter.PositionAtTheBeginningOfTurn);

    private void LookAhead()
    {
        var (player, step) = (game.GetFirstExpectedOwnerId(), game.Timeline.DoneActions.Count);
        _isFreeDamage = game.GetFirstExpected() is SelectFighterToDealDamageEAD damage && damage.Fighters.Any(IsEnemyWhoGainsNothing);
        if (game.GetPlayerWithId(player) is null || AkcjeAutomatyczne.AutomaticPAD(game, player) is not null
            || PlainAnswers.For(game) is not null)
            return;

        if (!_hasPlayedCard && AkcjeAutomatyczne.ExpectedOf(game, player).Any(action => action is StartFightWithCardEAD))
            _targetInReach ??= step;
        if (new AIAlghoritmerSkirmora(game, _factory.GenerateAIGameState(game), player, NoSearch).FindCertainWin() is not null)
            _certainWin = (player, step);

        // Beowulf's wounds enrage him.
        bool IsEnemyWhoGainsNothing(FighterID fighter) => game.Players[fighter.PlayerID].IsOpponentTo(player)
            && game.GetFighterOfId(fighter)!.FighterCharacter != FighterCharacterType.Beowulf;
    }
}
