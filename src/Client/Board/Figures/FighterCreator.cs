/*
 * Builds each figure as a scene object with the controller that suits the fighter's type and sets
 * it up on the way; no fighter, or one of another type, gives null.
 */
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

    public FogController? CreateFog(Fog? fog) => fog is { } token ? FogController.Build(token) : null;

    private static T? Make<T>(Fighter? fighter) where T : FighterController, new() =>
        fighter is null ? null : SceneObject.New<T>("Figure", null, figure =>
        {
            // Only Alice as a hero can change size. The whole figure is scaled, so the FigureBody
            // that places the shadow is found on the same object.
            if (fighter.FighterCharacter == FighterCharacterType.Alice && fighter.Type == FighterType.Hero)
                figure.Object.Add<ChangeModelSizeAnimation>(size => size.ModelToScale = figure.Object);
            figure.Setup(fighter, Sides.IsFoe(fighter));
        });
}
