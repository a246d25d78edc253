/*
 * Carries a simulated game from one decision to the next. Performe ends the current phase, lets
 * the matching decision play the move, and hands over to PlayWhatFollows. That loop plays the
 * steps that need no choice until a player has to decide or the game has ended. Steps add their
 * own follow-ups to Phases, so the same loop picks those up too.
 */
namespace Orvane.AI;

// How a move is played, and what follows by itself until somebody has to decide again.
public sealed partial class AIGameState
{
    /// <param name="move">One of those that the current phase offers.</param>
    public void Performe(AIMoveTypeSkirmora move)
    {
        var phase = Phases.EndCurrentGameState();
        Decisions.Of(phase.GameState).Performe(this, phase, move);
        PlayWhatFollows();
    }

    private void PlayWhatFollows()
    {
        while (!GameEnded)
        {
            var phase = Phases.CurrentGameState;
            // The order of the enum matters here: values from Effect upwards play themselves,
            // lower ones wait for a move.
            if (phase.GameState >= GameState.Effect)
            {
                PlayStep(Phases.EndCurrentGameState());
            }
            else if (phase.GameState == GameState.Action && IsDefeated(phase.VertexOwner))
            {
                // Whoever falls in his own turn has nobody left for the rest of it.
                Phases.EndCurrentGameState();
                Phases.AddAsCurrent(GameState.EndTurn, phase.VertexOwner);
                Turn.movesLeft = 0;
            }
            else
            {
                return;
            }
        }
    }

    private void PlayStep(GameStateStruct step)
    {
        int player = step.VertexOwner;
        switch (step.GameState)
        {
            case GameState.Effect:
                Cards.Effects[step.Argument].PerformeIfInForce(this, player);
                break;
            case GameState.StartTurn:
                StartTurn(player);
                break;
            // Once the attacker is off the board no case matches, and the step, already ended,
            // passes without a move.
            case GameState.RobinSpecial when Fighter(Battle.Attacker.Fighter).IsOnBoard:
                AskToMove(player, new ManeuverHelper(Bits.Of(Battle.Attacker.Fighter), 1, LogicConst.RobinHoodSpecialAbilityMoveRange));
                break;
            case GameState.SeductionDamage:
                // Each of the player's sidekicks beside the fighter adds 1, so two deal 2; with
                // none the damage is 0 and DealDamage returns at once.
                DealDamage(step.Argument, Bits.Count(Beside(step.Argument) & SpacesOf(StandingSidekicks(player))));
                break;
            case GameState.FinishFight:
                FinishFight();
                break;
            case GameState.FinishScheme:
                PutCardOnDiscard(step.Argument);
                break;
        }
    }

    private void StartTurn(int player)
    {
        Turn.turnOwner = (sbyte)player;
        Turn.movesLeft = TurnOwnerController.ActionsPerTurn;
        for (var other = 0; other < PlayerCount; other++)
        {
            foreach (var fighter in FightersOf(other))
                Fighter(fighter).startFieldID = Fighter(fighter).currentFieldID;
        }

        var hero = HeroOf(player);
        // Action goes in before the abilities, because the phase added last is current and gets
        // decided first.
        Phases.AddAsCurrent(GameState.Action, player);
        switch (Player(player).Character)
        {
            case FighterCharacterType.Medusa:
                AskToDealDamage(player, GetEnemyInZone(hero), Cards.Decks[player].AbilityDamage);
                break;
            case FighterCharacterType.Dracula:
                // Beside is not narrowed to enemies, so Dracula's own neighbouring fighters can be
                // chosen as well.
                AskToDealDamage(player, Beside(hero), Cards.Decks[player].AbilityDamage, GameState.DraculaSpecial);
                break;
            case FighterCharacterType.JekyllHyde:
                Phases.AddAsCurrent(GameState.Personality, player);
                break;
            case FighterCharacterType.InvisibleMan when Player(player).HasVanished:
                var freeFog = FogOf(player) & ~Occupied;
                Place(hero, Bits.First(freeFog != 0 ? freeFog : ~Occupied));
                // The loop above noted his space before he was put back, so it has to be noted
                // again.
                Fighter(hero).startFieldID = Fighter(hero).currentFieldID;
                Player(player).HasVanished = false;
                break;
        }
    }

    /// <summary>The cards are put away only now, so their effects still saw the discard piles without them.</summary>
    private void FinishFight()
    {
        ref var battle = ref Battle;
        var attackCard = battle.Attacker.WasCardReturned ? InvalidID : battle.Attacker.Card;
        // The card pushed last ends on top: normally the attack card, after an exchange the boost
        // card. A returned card becomes InvalidID, which PutCardOnDiscard skips, as it does a
        // missing boost.
        PutCardOnDiscard(battle.WasCardExchanged ? attackCard : battle.BoostCard);
        PutCardOnDiscard(battle.WasCardExchanged ? battle.BoostCard : attackCard);
        PutCardOnDiscard(battle.Defender.WasCardReturned ? InvalidID : battle.Defender.Card);
        battle.IsOn = false;
    }
}
