namespace Client;

/// <summary>Asks whether Alice is small or big.</summary>
public sealed class ChooseAliceSizeWindow : TwoTilesWindow
{
    public static ChooseAliceSizeWindow Build(SceneObject parent) => Build<ChooseAliceSizeWindow>(parent);

    public AliceSize GetSelectedAliceSize() => Chosen(AliceSize.Small, AliceSize.Big, AliceSize.NoType);

    public override void Open(bool animating = true)
    {
        SetTitle("LKey_ChooseSize");
        Fill(Left, SpritesManager.GetAliceAbilitySprite(AliceSize.Small), "LKey_SMALL", "LKey_Small Note");
        Fill(Right, SpritesManager.GetAliceAbilitySprite(AliceSize.Big), "LKey_BIG", "LKey_Big Note");
        base.Open(animating);
    }
}
