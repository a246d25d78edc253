namespace Engine;

/// <summary>Something that moves on with the clock: the common base of every kind of animation.</summary>
public abstract class Motion
{
    /// <summary>Place in the list of the tweener; below 0 while nothing moves it on.</summary>
    internal int Slot = -1;

    /// <summary>The frame in which it was started: its step of that frame has length 0.</summary>
    internal int StartFrame;

    internal bool IsRunning => Slot >= 0;

    internal abstract void Step(float delta);

    /// <summary>Ends it without a callback.</summary>
    internal virtual void Drop() => Tweener.Remove(this);

    /// <summary>An object was destroyed. What lives on it ends without a callback.</summary>
    internal abstract void Lose(SceneObject destroyed);
}
