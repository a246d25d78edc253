namespace Client;

/// <summary>Asks whether the hero is Jekyll or Hyde in this turn.</summary>
public sealed class JekyllAndHydePersonalitySelectionWindow : TwoTilesWindow
{
    public static JekyllAndHydePersonalitySelectionWindow Build(SceneObject parent) =>
        Build<JekyllAndHydePersonalitySelectionWindow>(parent);

    public JekyllAndHydePersonality GetSelectedPersonality() =>
        Chosen(JekyllAndHydePersonality.Jekyll, JekyllAndHydePersonality.Hyde, JekyllAndHydePersonality.NoType);

    public override void Open(bool animating = true)
    {
        SetTitle("LKey_Alter Ego");
        Fill(Left, SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(JekyllAndHydePersonality.Jekyll), "LKey_HeroName_Jekyll",
            "LKey_Jekyll Note");
        Fill(Right, SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(JekyllAndHydePersonality.Hyde), "LKey_HeroName_Hyde",
            "LKey_Hyde Note");
        base.Open(animating);
    }
}
