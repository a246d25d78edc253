namespace Spare;

/// <summary>Asks for the loader of scenes without making one.</summary>
public static class RunningLoader
{
    extension(SceneLoader_core)
    {
        public static bool IsInstanceActive => Objects.First<SceneLoader_core>() is not null;
    }
}
