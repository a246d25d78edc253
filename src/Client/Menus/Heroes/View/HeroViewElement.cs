namespace Client;

/// <summary>One piece of the large picture of a hero. No piece depends on another.</summary>
public abstract class HeroViewElement : Component
{
    public abstract void SetupHeroViewElement(HeroViewSetupData data);

    public virtual void ChangeSkin(SkinType skin) { }
}
