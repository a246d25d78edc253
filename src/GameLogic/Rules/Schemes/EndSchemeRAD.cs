/*
 * Records the scheme that ended, so that undoing the result can make it the current one again.
 */
namespace Orvane.Logic;

/// <summary>A scheme ended.</summary>
public sealed class EndSchemeRAD(SchemeInfo schemeInfo) : ResultActionData_core
{
    public SchemeInfo SchemeInfo { get; private set; } = schemeInfo;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SchemeInfo = f.Object(nameof(SchemeInfo), SchemeInfo);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_EndSchemeRAD(EndSchemeRAD rad)
    {
        // A copy, because the rules for choosing a fighter write FighterID into CurrentSchemeInfo
        // and would change the record too.
        CurrentSchemeInfo = rad.SchemeInfo.GetCopy();
        return ActionStatus_core.Ok;
    }
}
