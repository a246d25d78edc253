namespace Client;

/// <summary>Asks whether the hero is Jekyll or Hyde in this turn.</summary>
public sealed class JekyllAndHydePersonalitySelectionWindow : TwoTilesWindow
{
    public static JekyllAndHydePersonalitySelectionWindow Build(SceneObject parent) =>
        Build<JekyllAndHydePersonalitySelectionWindow>(parent, "LKey_Alter Ego", window =>
        {
            window.Left.ShowKeys(SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(JekyllAndHydePersonality.Jekyll),
                "LKey_HeroName_Jekyll", "LKey_Jekyll Note");
            window.Right.ShowKeys(SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(JekyllAndHydePersonality.Hyde),
                "LKey_HeroName_Hyde", "LKey_Hyde Note");
        });

    public JekyllAndHydePersonality GetSelectedPersonality() =>
        Chosen(JekyllAndHydePersonality.Jekyll, JekyllAndHydePersonality.Hyde, JekyllAndHydePersonality.NoType);
}
