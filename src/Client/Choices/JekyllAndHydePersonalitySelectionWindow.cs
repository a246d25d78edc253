/*
 * Puts Jekyll on the left tile and Hyde on the right one. The pictures, the marks and the answer
 * all rely on this order, so a change to one of them must be made in all three.
 */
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

    /// <summary>
    /// Sets both tiles at each call, so that the mark moves when the personality changes; NoType
    /// marks neither.
    /// </summary>
    public void MarkPresent(JekyllAndHydePersonality personality)
    {
        Left.MarkAsPresent(personality == JekyllAndHydePersonality.Jekyll);
        Right.MarkAsPresent(personality == JekyllAndHydePersonality.Hyde);
    }

    public JekyllAndHydePersonality GetSelectedPersonality() =>
        Chosen(JekyllAndHydePersonality.Jekyll, JekyllAndHydePersonality.Hyde, JekyllAndHydePersonality.NoType);
}
