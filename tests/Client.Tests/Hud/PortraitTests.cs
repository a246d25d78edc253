/*
 * Triggers reactions of the player's own portrait by scripted calls and samples its sprite frame
 * by frame.
 */
namespace Client.Tests.Hud;

public sealed class PortraitTests : HudTest
{
    private static Skeleton Hero => Views.HeroesPanelController.CurrentHeroPanel.Object.GetInChildren<Skeleton>()!;

    [Fact]
    public void The_own_hero_blinks_flinches_when_he_is_hurt_and_makes_a_gesture_when_his_ability_works()
    {
        Open("hud portrait");
        Pass(0.5f);
        var usual = Hero.Sprite!.Name;
        // Five seconds of rest must show exactly two poses, the usual one and the blink.
        Assert.Equal([usual, "pose 2"], PosesWithin(5).Order());

        InputScript.TryCall("hurt");
        Assert.Contains("pose 3", PosesWithin(3));
        Assert.Equal(usual, Hero.Sprite!.Name);

        InputScript.TryCall("ability");
        Assert.Contains("pose 4", PosesWithin(0.5f));
        Pass(3);

        InputScript.TryCall("partner");
        Pass(0.5f);
        // The partner's call leaves the portrait partly transparent.
        Assert.InRange(Hero.Color.A, 0.3f, 0.6f);
    }

    /// <summary>
    /// Steps 60 frames for each second and collects names in a set, so a pose counts once however
    /// long it lasts.
    /// </summary>
    private static HashSet<string> PosesWithin(float seconds)
    {
        HashSet<string> poses = [];
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            EngineHost.Step();
            poses.Add(Hero.Sprite!.Name);
        }

        return poses;
    }
}
