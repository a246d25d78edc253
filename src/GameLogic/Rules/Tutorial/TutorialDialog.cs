/*
 * Pairs a dialog to be read with the answer that it was read. Text key, screen element and display
 * flags belong to the expected step alone; the answer adds nothing to the owner id, so there is no
 * content in it to compare with the dialog.
 */
namespace Orvane.Logic;

/// <summary>The player reads a dialog.</summary>
public sealed class TutorialDialogEAD(int ownerId, string messageKey, string dialogElementID, bool animated, bool platformSpecific)
    : ExpectedActionData_core(ownerId)
{
    public string MessageKey { get; private set; } = messageKey;
    public string DialogElementID { get; private set; } = dialogElementID;
    public bool Animated { get; private set; } = animated;
    public bool PlatformSpecific { get; private set; } = platformSpecific;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        MessageKey = f.Value(nameof(MessageKey), MessageKey);
        DialogElementID = f.Value(nameof(DialogElementID), DialogElementID);
        Animated = f.Value(nameof(Animated), Animated);
        PlatformSpecific = f.Value(nameof(PlatformSpecific), PlatformSpecific);
    }
}

public sealed class TutorialDialogPAD(int ownerId) : PerformedActionData_core(ownerId);
