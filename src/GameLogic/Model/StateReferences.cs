/*
 * Checks a game by acting as its StateFields: FindFault passes the game to Reference, whose call
 * to Describe makes each object report its field names and values to the overrides here. Name
 * keeps the latest field name, by which Integer judges plain numbers, while Told judges values by
 * their type. Overrides that take a value return it unchanged, so the assignments in Describe put
 * back what was there. The first failed check is kept as the answer, which is null if none failed.
 */
namespace Orvane.Logic;

/// <summary>Walks a whole game and finds what names a player, fighter, card, space or enumeration member that doesn't exist.</summary>
internal sealed class StateReferences : StateFields
{
    /// <summary>
    /// Matched as endings, ignoring case, so firstTurnOwnerPlayerId counts as a player too.
    /// </summary>
    private static readonly string[] PlayerNames = ["PlayerID", "OwnerID", "OpponentID"];
    private static readonly string[] SpaceNames = ["Fields", "Places", "FieldID", "PlacesOnBoard", "OfMove", "OfTurn", "SpaceID"];

    /// <summary>
    /// Compares by identity and ends cycles: the Randomizer describes its game, which leads back to
    /// where the walk began.
    /// </summary>
    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    private readonly GameModel _game;
    private string _name = "";
    /// <summary>
    /// Nesting depth; above zero, Integer checks nothing and leaves a value's parts to Told.
    /// </summary>
    private int _insideValues;
    private string? _fault;

    private StateReferences(GameModel game) => _game = game;

    public static string? FindFault(GameModel game)
    {
        var references = new StateReferences(game);
        references.Reference(game);
        return references._fault;
    }

    protected override void Name(string name) => _name = name;

    protected override long Integer(long value)
    {
        if (_insideValues == 0 && value != LogicConsts_core.InvalidId)
        {
            Require(!NameEndsWith(PlayerNames) || IsPlayer((int)value));
            Require(!NameEndsWith(SpaceNames) || IsSpace((int)value));
        }

        return value;
    }

    protected override T Told<T>(T value)
    {
        // A token may have FieldId -1, as NewPlayer creates it. Types not listed here pass.
        Require(value switch
        {
            Enum member => IsMember(member),
            CardID card => card == CardID.Invalid || _game.CardManager.GetCardWithIdOrNULL(card) is not null,
            FighterID fighter => fighter == FighterID.Invalid || fighter == FighterID.SchemeCaster
                || _game.GetFighterOfId(fighter) is not null || IsFogToken(fighter),
            Fog fog =>
                fog.FogId is >= 0 and < LogicConst.FogTokenCount && IsPlayer(fog.PlayerId) && (fog.FieldId == -1 || IsSpace(fog.FieldId)),
            _ => true,
        });
        return value;
    }

    protected override object? Reference(object? value)
    {
        // An action owned by InvalidId is a fault only while it is still expected. Checked before
        // Describe, which would replace the name that a fault reports.
        if (value is ExpectedActionData_core expected)
            Require(expected.OwnerPlayerId != LogicConsts_core.InvalidId || !_game.Timeline.ExpectedActions.Any(open => open.EAD == value));
        if (value is IDescribed described && _seen.Add(value))
            described.Describe(this);
        return value;
    }

    protected override void BeginValue() => _insideValues++;

    protected override void EndValue() => _insideValues--;

    protected override bool Truth(bool value) => value;

    protected override double Number(double value) => value;

    protected override string? Text(string? value) => value;

    protected override Type? Class(Type? value) => value;

    protected override int BeginList(int count, bool flat) => count;

    protected override void EndList()
    {
    }

    // What is no member and no combination of flags is written as a number.
    private static bool IsMember(Enum value) => value.ToString() is var text && (text == "0" || char.IsLetter(text[0]));

    private bool NameEndsWith(string[] endings) => endings.Any(ending => _name.EndsWith(ending, StringComparison.OrdinalIgnoreCase));

    private bool IsPlayer(int id) => id == LogicConsts_core.ControllerActionPlayerID || _game.GetPlayerWithId(id) is not null;

    // While the game is set up, fog tokens are named like fighters.
    private bool IsFogToken(FighterID id) => id.FighterIndex is >= 0 and < LogicConst.FogTokenCount
        && _game.GetPlayerWithId(id.PlayerID)?.HasComponentOfType<InvisibleManFogComponent>() == true;

    /// <summary>
    /// With 30 fields, 29 passes and 30 is a fault.
    /// </summary>
    private bool IsSpace(int id) => id >= 0 && id < _game.Board.Fields.Count;

    private void Require(bool holds) => _fault ??= holds ? null : $"its {_name} is none of this game.";
}
