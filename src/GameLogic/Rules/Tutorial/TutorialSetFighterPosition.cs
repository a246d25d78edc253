/*
 * Puts a fighter on a space chosen by the script. The answer describes him by character, type and
 * index instead of by id, and the model looks him up before placing him. PlaceByScript does the
 * placing and also serves the scripted move.
 */
namespace Orvane.Logic;

/// <summary>The script puts a hero or a sidekick on a space.</summary>
public sealed class TutorialSetFighterPositionEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class TutorialSetFighterPositionPAD(
    int ownerId, FighterCharacterType fighterCharacterType, FighterType fighterType, int heroIndexOnList, int targetID)
    : PerformedActionData_core(ownerId)
{
    public FighterCharacterType fighterCharacterType { get; private set; } = fighterCharacterType;
    public FighterType fighterType { get; private set; } = fighterType;
    public int heroIndexOnList { get; private set; } = heroIndexOnList;
    public int targetID { get; private set; } = targetID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        fighterCharacterType = f.Value(nameof(fighterCharacterType), fighterCharacterType);
        fighterType = f.Value(nameof(fighterType), fighterType);
        heroIndexOnList = f.Value(nameof(heroIndexOnList), heroIndexOnList);
        targetID = f.Value(nameof(targetID), targetID);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TutorialSetFighterPositionPAD(TutorialSetFighterPositionPAD pad)
    {
        var player = GetPlayerOfType(pad.fighterCharacterType.ToPlayerCharacterType());
        // Any type other than Hero looks among the sidekicks. A missing player leaves the list
        // null, which the next check turns into WrongFighter.
        var fighters = pad.fighterType == FighterType.Hero ? player?.Heroes : player?.SideKicks;
        // An index outside the list gives null instead of throwing: index 1 with a single hero
        // ends in WrongFighter, before anything has moved.
        if (fighters?.ElementAtOrDefault(pad.heroIndexOnList) is not { } fighter)
            return ActionStatus.WrongFighter;
        PlaceByScript(fighter, pad.targetID);
        return ActionStatus_core.Ok;
    }

    private void PlaceByScript(Fighter fighter, int space)
    {
        // After free moves only the board knows where the fighter set out.
        fighter.PlacesOnBoard = [.. Board.Fields.Where(field => field.fighterId == fighter.fighterID).Select(field => field.Id)];
        // The record is added before PlaceFighter runs, while PlacesOnBoard still holds the spaces
        // he leaves.
        Timeline.AddRADToCurrentAction(
            new ChangedFighterPositionRAD(fighter.PositionAtTheBeginningOfMove, fighter.PlacesOnBoard, [space], fighter.fighterID));
        PlaceFighter(fighter, [space]);
    }
}
