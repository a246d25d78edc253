namespace Spare;

/// <summary>What the pointers are doing, for those that get no events.</summary>
public static class OrvaneUIInputModule_core
{
    /// <summary>The mouse with its left button.</summary>
    public static PointerArgs GetPointerData() => EventSystem.MousePointer;

    /// <summary>A finger; none while it is not on the screen.</summary>
    public static PointerArgs? GetPointerData(int id) => EventSystem.FingerPointer(id);
}
