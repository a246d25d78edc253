/*
 * Pairs the step that waits for a hero window to be closed with an answer that adds nothing to the
 * owner id; the dialog id and key travel only with the expected step.
 */
namespace Orvane.Logic;

/// <summary>The player closes the window about a hero.</summary>
public sealed class TutorialCloseHeroInfoEAD(int ownerId, string dialogId, string dialogKey) : ExpectedActionData_core(ownerId)
{
    public string dialogId { get; private set; } = dialogId;
    public string dialogKey { get; private set; } = dialogKey;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        dialogId = f.Value(nameof(dialogId), dialogId);
        dialogKey = f.Value(nameof(dialogKey), dialogKey);
    }
}

public sealed class TutorialCloseHeroInfoPAD(int ownerId) : PerformedActionData_core(ownerId);
