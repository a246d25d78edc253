using System.Runtime;

namespace Client;

/// <summary>Shortens the start: another core compiles the methods that the last run needed, before this one comes to them.</summary>
public static class CompileAhead
{
    /// <param name="folder">Keeps the list of methods, if it is there. A list of another build is passed over.</param>
    public static void Begin(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile($"{AppDomain.CurrentDomain.FriendlyName}.startup");
    }
}
