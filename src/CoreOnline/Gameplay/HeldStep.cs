namespace CoreOnline;

/// <summary>A step that was done on this device, and that the server doesn't have.</summary>
/// <param name="Place">Among the done steps of the game.</param>
/// <param name="IsConfirmed">The player has pressed a button for it, and counts on it.</param>
public sealed record HeldStep(PerformedActionData_core Answer, int Place, PerformType_Core How, bool IsConfirmed)
{
    /// <summary>A choice that he hasn't made up his mind about.</summary>
    public bool IsOpenChoice => !IsConfirmed && How == PerformType_Core.Manually;
}
