using static Client.StatsHelper;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client;

/// <summary>What an action that has just been performed earns a player: achievements, and statistics that grow by one.</summary>
public sealed class Earnings
{
    private const int GazeOfStoneCard = 4, BeastformCard = 2, VanishCard = 13;

    private readonly GameModel _game;
    private readonly Player _player;

    public Earnings(GameModel game, Player player, PerformedActionData_core pad) : this(game, player) => Check(pad);

    private Earnings(GameModel game, Player player)
    {
        _game = game;
        _player = player;
    }

    public List<AchievementId> Achievements { get; } = [];
    public List<int> Statistics { get; } = [];

    /// <summary>The rules keep a scheme's card in the hand until it is finished.</summary>
    private int CardsHeld => _player.cardInHand.Count(card => card != _game.CurrentSchemeInfo?.CardID);

    private PlayerCharacterType Hero => _player.PlayerCharacterType;

    /// <summary>The player's side of a fight in which he attacks.</summary>
    private PlayerFightInfo? OwnAttack =>
        _game.CurrentFightInfo?.Attacker is { } side && side.FighterID.PlayerID == _player.Id ? side : null;

    /// <summary>A game that the player gives up counts as lost.</summary>
    public static Earnings OfSurrender(GameModel game, Player player)
    {
        var earned = new Earnings(game, player);
        earned.CheckEndOfGame(hasWon: false);
        return earned;
    }

    private void Check(PerformedActionData_core pad)
    {
        var isOwn = pad.OwnerPlayerId == _player.Id;
        switch (pad)
        {
            case DrawCardPAD:
                Earn(AchievementId.HandOfTen, CardsHeld >= 10);
                break;
            case StartFightWithCardPAD or StartSchemeWithCardPAD or SelectCardForDefencePAD when isOwn:
                CountPlayedCard();
                break;
            case SelectCardAsFightExtraBoostPAD or SelectCardToBoostManeuverPAD when isOwn:
                Earn(pad is SelectCardToBoostManeuverPAD ? AchievementId.BoostManeuver : AchievementId.BoostAttack);
                CountPlayedCard();
                break;
            case CancelAllOponentFightEffectsPAD:
                Earn(AchievementId.CancelEffects, GameModel.GetEffectTargetPlayerID(AnsweredBy(pad)) == _player.Id && HasCancelledEffect());
                break;
            case SwapJekyllHydePersonalityPAD or SelectJekyllAndHydePersonalityPAD when Hero == JekyllHydePlayer:
                Earn(AchievementId.TenTransformations, CountTransformations() >= 10);
                break;
            case MoveFighterPAD when Hero == BigfootPlayer:
                Earn(AchievementId.BigfootsLongWalk, _game.BattleTrackedStats.BigfootCurentTurnTraveledDistance >= 9);
                break;
            case ProceedSchemePAD when Hero == InvisibleManPlayer && isOwn:
                Earn(AchievementId.VanishInTeamGame, _game.CurrentSchemeInfo?.CardID.IndexAtDeck == VanishCard && _game.Players.Count == 4);
                break;
            case DiscardCardsToIncreaseFightValuePAD
                when Hero == DraculaPlayer && OwnAttack is { SelectedCardID.IndexAtDeck: BeastformCard } side:
                Earn(AchievementId.DraculasGreatBoost, side.CombatValueChangers.Sum(changer => Math.Max(0, changer.BoostValue)) > 3);
                break;
            case MakeOpponentAttackCardPrintedValuePredictionPAD prediction when isOwn:
                Earn(AchievementId.RightPrediction, prediction.predictionStatus == PredictionStatus.Success);
                break;
            case DefeatFighterPAD when AnsweredBy(pad) is DefeatFighterEAD defeat:
                CheckDefeat(defeat);
                break;
            case ConfirmEndGamePAD when AnsweredBy(pad) is ConfirmEndGameEAD end:
                CheckEndOfGame(hasWon: end.LooserTeam != GameModel.GetTeamIDForPlayer(_player.Id));
                break;
        }
    }

    /// <summary>A card may have no effect, or only one that can't be cancelled.</summary>
    private bool HasCancelledEffect()
    {
        var fight = _game.CurrentFightInfo;
        var side = fight?.Attacker?.FighterID.PlayerID == _player.Id ? fight.Defender : fight?.Attacker;
        return side is not null && (side.CombatValueChangers.Any(changer => changer.IsCancelled)
            || _game.CardManager.GetCardWithIdOrNULL(side.SelectedCardID)?.Effects
                .Any(effect => !effect.ExpectedToInvoke.HasComponentOfType<CantBeCancelledTag>()) == true);
    }

    private void CheckDefeat(DefeatFighterEAD defeat)
    {
        if (defeat.DamageSource is not { Type: DamageSource.DamageSourceType.ConcreteFighter } source
            || source.FighterID.PlayerID != _player.Id || !_player.IsOpponentTo(defeat.FighterToRemove.PlayerID))
            return;
        var isHero = _game.GetFighterOfId(defeat.FighterToRemove)?.Type == FighterType.Hero;
        Statistics.Add(isHero ? DefeatedHeroesStatID : DefeatedSidekicksStatID);
        Earn(AchievementId.DefeatInFirstRound,
            _game.Timeline.GetDoneTimelineElementOfExpectedType<StartYourTurnEAD>(-1).Count <= _game.Players.Count);
        Earn(AchievementId.SmallAliceDefeats, OwnAttack is { } attack
            && _game.GetFighterOfId(attack.FighterID)?.GetFirstComponentOfType<AliceSizeComponent>()?.Size == AliceSize.Small);
        Earn(AchievementId.KingArthurDefeatsMedusa,
            Hero == KingArthurPlayer && isHero && _game.GetPlayerCharacterTypeByPlayerID(defeat.FighterToRemove.PlayerID) == MedusaPlayer);
        Earn(AchievementId.GazeOfStone, Hero == MedusaPlayer && isHero && OwnAttack?.SelectedCardID.IndexAtDeck == GazeOfStoneCard);
    }

    private void CheckEndOfGame(bool hasWon)
    {
        var isOnline = _game.GameNetworkMode == GameNetworkMode.Online;
        var result = hasWon ? BattleResultType.Won : BattleResultType.Lost;
        Statistics.Add(GetStatIDForBattlesSummary(isOnline ? BattleType.Online : BattleType.Local, result));
        Statistics.Add(GetStatIDForCertainHero(Hero, result));
        Statistics.Add(GetBattlesAtMapStatIDByMapType(_game.MapType));
        if (!hasWon)
            return;

        Earn(AchievementId.Win);
        Earn(_game.Players.Count == 4 ? AchievementId.OnlineTeamWin : AchievementId.OnlineWin, isOnline);
        Earn(AchievementId.WinWithEmptyDeck, _player.Deck.CardsOnDrawPile.Count == 0);
        Earn(AchievementId.WinWithEmptyHand, CardsHeld == 0);
        Earn(AchievementId.BeowulfWinsAtHome, Hero == BeowulfPlayer && _game.MapType == MapType.Zovevu);
        Earn(AchievementId.WinWithWildBasket, Hero == LittleRedPlayer && GetEndGameBasketItem() == LittleRedBasketItem.Wild);
        Earn(AchievementId.WinWithAllOutlaws, Hero == RobinHoodPlayer && _player.IsEverySidekickAlive());
    }

    /// <summary>The card of the last fight has not reached the discard pile when the game ends, and counts as if it had.</summary>
    private LittleRedBasketItem GetEndGameBasketItem()
    {
        if (_game.GetFightSideOf(_player.Id) is not { } side)
            return _game.GetLittleRedBasketItem(_player);
        return _game.CardManager.GetCardWithIdOrNULL(side.SelectedCardID)?.GetComponentsOfType<LittleRedBasketSymbolCardComponent>() switch
        {
            [var only] => only.BasketItem,
            { Count: > 1 } => LittleRedBasketItem.Wild,
            _ => LittleRedBasketItem.Invalid,
        };
    }

    /// <summary>Those that the player chooses count like those that cards force: the cards alone never make ten.</summary>
    private int CountTransformations() => _game.Timeline.DoneActions.SelectMany(step => step.Results)
        .OfType<ChangeJekyllAndHydePersonalityRAD>()
        .Count(change => change.PlayerId == _player.Id && change.OldPersonality != change.NewPersonality);

    private void CountPlayedCard()
    {
        Statistics.Add(CardsPlayedStatID);
        if (Hero == SinbadPlayer)
            Statistics.Add(CardsPlayedAsSinbadStatID);
    }

    private void Earn(AchievementId achievement, bool isEarned = true)
    {
        if (isEarned)
            Achievements.Add(achievement);
    }

    private ExpectedActionData_core? AnsweredBy(PerformedActionData_core pad) => _game.Timeline.GetLastDoneActionWithCertainPAD(pad)?.EAD;
}
