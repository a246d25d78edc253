namespace Spare;

/// <summary>Tells whether a platform's question about tracking applies. The desktop has none, so nothing is ever asked.</summary>
public sealed class ATTManager_Core : Component
{
    public static bool IsATTEnabled() => true;
}
