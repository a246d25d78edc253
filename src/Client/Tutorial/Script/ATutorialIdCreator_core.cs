namespace Client;

/// <summary>Composes the id of a guide from what its object shows.</summary>
public abstract class ATutorialIdCreator_core : Component
{
    public abstract string GetTutorialID();

    /// <summary>Whether the object knows yet what it shows.</summary>
    public virtual bool IsObjectInitializated() => true;
}
