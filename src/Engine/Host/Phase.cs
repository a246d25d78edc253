namespace Engine;

/// <summary>The steps of a frame, in their order.</summary>
public enum Phase
{
    TimeAndInput = 1,
    SceneLoads,
    FirstFrames,
    Events,
    EveryFrame,
    Routines,
    Tweens,
    AfterUpdates,
    Layout,
    Drawing,
    EndOfFrame,
    Removal,
}

/// <summary>A part of the engine that has work in some phases of the frame.</summary>
public interface IFramePhase
{
    void Run(Phase phase);
}

/// <summary>
/// A part of the engine that must know what becomes of scene objects. Told once for each object of a subtree, parents first.
/// </summary>
public interface IObjectLife
{
    void Activated(SceneObject o);
    void Deactivated(SceneObject o);
    void Destroyed(SceneObject o);
    void Reparented(SceneObject o);
}
