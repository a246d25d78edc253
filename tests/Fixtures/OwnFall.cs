using Orvane.Logic;
using Orvane.Logic.Enums;
using Orvane.Logic.ObjectCore;

namespace Fixtures;

/// <summary>Reads from the history of a game whether a player has defeated his own hero.</summary>
public static class OwnFall
{
    /// <param name="step">The place of a step among those that are done.</param>
    /// <returns>
    /// Where the action began in which that happened; none when the step is no such fall, or an opponent has had a hand in it.
    /// </returns>
    public static int? FindStartOfAction(GameModel game, int step, int playerId)
    {
        var steps = game.Timeline.DoneActions;
        if (steps[step] is not { PAD: DefeatFighterPAD, EAD: DefeatFighterEAD { FighterToRemove: var hero, DamageSource: var source } }
            || hero.PlayerID != playerId || game.GetFighterOfId(hero)?.Type != FighterType.Hero)
            return null;
        var isOwnBlow = source.Type == DamageSource.DamageSourceType.Game
            ? IsOwnDraw(step - 1) || source.FighterID == hero
            : source.FighterID.PlayerID == playerId;
        var click = FindLast(step, done => done.WasDoneManually && done.EAD.OwnerPlayerId == playerId);
        var isHurtBefore = steps.Skip(click).Take(step - click).Any(done => done is { PAD: DealDamagePAD, EAD: DealDamageEAD damage }
            && damage.FighterID == hero && damage.DamageSource.Type == DamageSource.DamageSourceType.ConcreteFighter
            && !GameModel.ArePlayersAllies(damage.DamageSource.FighterID.PlayerID, playerId));
        return !isOwnBlow || isHurtBefore
            ? null
            : FindLast(step, done => done.PAD is StartManeuverPAD or StartFightWithCardPAD or StartSchemeWithCardPAD or StartYourTurnPAD
                or EndYourTurnPAD);

        int FindLast(int before, Func<TimelineElement_core, bool> isMeant)
        {
            while (before > 0 && !isMeant(steps[before]))
                before--;
            return before;
        }

        // The fighters are hurt in turn, after one draw or several.
        bool IsOwnDraw(int at)
        {
            var hasDrawn = false;
            for (; steps[at].EAD is DrawCardEAD or DealDamageEAD or DefeatFighterEAD or IncreaseRageEAD; at--)
                hasDrawn |= steps[at].PAD is DrawCardPAD;
            return hasDrawn && steps[at].PAD is not MakeChoiceForStealFromTheRichCardPAD
                && (steps[at].PAD is not DrawCardTriggerPAD || steps[at].EAD.OwnerPlayerId == playerId);
        }
    }
}
