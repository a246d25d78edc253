namespace Client;

/// <summary>Makes the figures and the fog tokens of a game.</summary>
public sealed class FighterCreator : Component
{
    public FighterController? CreateFighter(Fighter? fighter) => fighter?.Type switch
    {
        FighterType.Hero => createHero(fighter),
        FighterType.Sidekick => createSidekick(fighter),
        _ => null,
    };

    public FighterController? createHero(Fighter? fighter) => Make<HeroController>(fighter);

    public FighterController? createSidekick(Fighter? fighter) => Make<SidekickController>(fighter);

    public FogController? CreateFog(Fog? fog)
    {
        if (fog is not { } token)
            return null;
        FogController made = null!;
        SceneObject.New($"Fog {token.FogId}", null, o => made = FogController.Build(o, token));
        return made;
    }

    private static T? Make<T>(Fighter? fighter) where T : FighterController, new()
    {
        if (fighter is null)
            return null;
        T figure = null!;
        SceneObject.New("Figure", null, o =>
        {
            figure = o.Add<T>();
            if (fighter.FighterCharacter == FighterCharacterType.Alice && fighter.Type == FighterType.Hero)
                o.Add<ChangeModelSizeAnimation>(size => size.modelToScale = o);
            figure.Setup(fighter, Sides.IsFoe(fighter));
        });
        return figure;
    }
}
