namespace GameLogic.Tests.Cards;

/// <summary>
/// Decides for both players of a card's scene. A choice is taken as soon as it is offered: "hero>5" moves a fighter, "fog0>5" a
/// token, "hit Jackalope" and "place 5" pick a fighter or a space, "card 3" and "value 3" a card or a value, "options 0 2" options of
/// a card, and the name of an answer ("SwapValues", "skip") that answer. Whatever is not told ends as soon as it can.
/// </summary>
internal sealed class Script : IDecider
{
    public List<string> Choices { get; set; } = [];

    /// <summary>Who fights or plays the scheme, and against whom.</summary>
    public (Fighter First, Fighter Second) Roles { get; set; }

    /// <summary>The numbers of the card that starts and of the one that answers; -1 for none.</summary>
    public (int First, int Second) Cards { get; set; }

    /// <summary>The kinds of all that was asked.</summary>
    public HashSet<Type> Questions { get; } = [];

    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        Questions.UnionWith(expected.Select(action => action.GetType()));
        foreach (var action in expected)
        {
            if (ChooseRole(action) is { } answer)
                return answer;
        }

        foreach (var action in expected)
        {
            if (Choices.Count > 0 && Choose(game, action) is { } chosen)
                return chosen;
        }

        // One fighter or token stops before the whole movement ends: the next one may be meant to move.
        var ending = expected.FirstOrDefault(action => action is FinishCurrentFogMovementEAD or FinishCurrentFighterMoveEAD)
                     ?? expected.FirstOrDefault(action => action is FinishCurrentMovementEAD)
                     ?? expected.First(action => action is not ChangePlayerTypeEAD_core);
        return ending is SelectOptionsFromListEAD or SelectCardAsFightExtraBoostEAD
            ? new SkipPAD_Core(ending.OwnerPlayerId)
            : OfferedAnswers.PickTo(ending, game, _ => 0);
    }

    private PerformedActionData_core? ChooseRole(ExpectedActionData_core action) => action switch
    {
        SelectFighterAsAttackerEAD => new SelectFighterAsAttackerPAD(Roles.First.fighterID, action.OwnerPlayerId),
        SelectFighterForSchemeEAD => new SelectFighterForSchemePAD(Roles.First.fighterID, action.OwnerPlayerId),
        SelectFighterAsDefenderEAD => new SelectFighterAsDefenderPAD(Roles.Second.fighterID, action.OwnerPlayerId),
        SelectCardForDefenceEAD e => Cards.Second < 0
            ? new SkipPAD_Core(action.OwnerPlayerId)
            : new SelectCardForDefencePAD(e.Cards.First(card => card.IndexAtDeck == Cards.Second), action.OwnerPlayerId),
        _ => null,
    };

    /// <summary>The answer that the next choice means, if this action offers it.</summary>
    private PerformedActionData_core? Choose(GameModel game, ExpectedActionData_core action)
    {
        var choice = Choices[0];
        if (choice.Split('>') is [var mover, var target])
            return Move(game, action, mover, int.Parse(target));
        if (choice == "skip")
            return action.CanBeSkipped == SkipStateType_core.CanBeSkipped ? Take(new SkipPAD_Core(action.OwnerPlayerId)) : null;
        if (choice.StartsWith("options "))
            return action is SelectOptionsFromListEAD
                ? Take(new SelectOptionsFromListPAD(action.OwnerPlayerId, [.. choice.Split(' ').Skip(1).Select(int.Parse)]))
                : null;

        if (action is SelectCardToDiscardEAD discard)
        {
            CardID[] cards = [.. discard.CardList.Where(card => choice.Split(' ').Contains($"{card.IndexAtDeck}"))];
            return choice.StartsWith("card ") && cards.Length > 0 ? Take(new SelectCardToDiscardPAD(cards, action.OwnerPlayerId)) : null;
        }

        // All answers that the action offers, by the words of their fields.
        for (var i = 0; i < 30; i++)
        {
            var roll = i;
            if (action is not (SelectOptionsFromListEAD or MoveFighterEAD or MoveFogEAD)
                && OfferedAnswers.PickTo(action, game, sides => Math.Min(roll, sides - 1)) is { } answer
                && Words(game, answer).Contains(choice))
                return Take(answer);
        }

        return null;
    }

    private PerformedActionData_core? Move(GameModel game, ExpectedActionData_core action, string mover, int target)
    {
        var owner = action.OwnerPlayerId;
        return action switch
        {
            SelectFighterToStartMoveEAD e when e.Fighters.Any(IsMover) => new SelectFighterToStartMovePAD(e.Fighters.First(IsMover), owner),
            MoveFighterEAD e when IsMover(game.CurrentMovementData!.CurrentFighterData!.fighterID) && e.Fields.Contains(target) =>
                Take(new MoveFighterPAD(target, owner)),
            SelectFogToMoveEAD e when e.Fogs.Any(fog => $"fog{fog.FogId}" == mover) =>
                new SelectFogToMovePAD(e.Fogs.First(fog => $"fog{fog.FogId}" == mover), owner),
            MoveFogEAD e when $"fog{game.CurrentFogMovementData!.CurrentFogData!.Fog.FogId}" == mover && e.Fields.Contains(target) =>
                Take(new MoveFogPAD(target, owner)),
            _ => null,
        };

        bool IsMover(FighterID id) => CardScene.NameOf(game.GetFighterOfId(id)!) == mover;
    }

    private static IEnumerable<string> Words(GameModel game, PerformedActionData_core answer)
    {
        foreach (var field in answer.GetType().GetProperties())
        {
            switch (field.GetValue(answer))
            {
                case FighterID fighter when game.GetFighterOfId(fighter) is { } found:
                    yield return $"hit {CardScene.NameOf(found)}";
                    break;
                case CardID card:
                    yield return $"card {card.IndexAtDeck}";
                    break;
                case int number:
                    yield return $"place {number}";
                    yield return $"value {number}";
                    break;
                case Enum value:
                    yield return value.ToString();
                    break;
            }
        }
    }

    private T Take<T>(T answer)
    {
        Choices.RemoveAt(0);
        return answer;
    }
}
