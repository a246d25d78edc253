/*
 * Puts small on the left tile and big on the right one, and reads the answer back in the same
 * order, with NoType while neither tile is on.
 */
namespace Client;

/// <summary>Asks whether Alice is small or big.</summary>
public sealed class ChooseAliceSizeWindow : TwoTilesWindow
{
    public static ChooseAliceSizeWindow Build(SceneObject parent) => Build<ChooseAliceSizeWindow>(parent, "LKey_ChooseSize", window =>
    {
        window.Left.ShowKeys(SpritesManager.GetAliceAbilitySprite(AliceSize.Small), "LKey_SMALL", "LKey_Small Note");
        window.Right.ShowKeys(SpritesManager.GetAliceAbilitySprite(AliceSize.Big), "LKey_BIG", "LKey_Big Note");
    });

    public AliceSize GetSelectedAliceSize() => Chosen(AliceSize.Small, AliceSize.Big, AliceSize.NoType);
}
