namespace Orvane.Logic.ObjectCore;

/// <summary>A small object that tags an entity or attaches optional data to it. Belongs to one entity.</summary>
public abstract class Component_core : IDescribed, ICopied
{
    public virtual Component_core GetCopy() => (Component_core)MemberwiseClone();

    object ICopied.GetCopy() => GetCopy();

    public virtual void Describe(StateFields f)
    {
    }
}

/// <summary>A component that never changes after it was made. Copies of its entity share it, which keeps copies cheap.</summary>
public abstract class FixedComponent_core : Component_core
{
    public sealed override Component_core GetCopy() => this;
}
