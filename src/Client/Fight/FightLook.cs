namespace Client;

/// <summary>What the views of a fight share: their pictures, and the color, name and sign of each side.</summary>
internal static class FightLook
{
    public static Sprite? Sprite(string name) => Resources.Sprite("Fight", name);

    /// <summary>A picture of the fight's atlas, stretched over its parent.</summary>
    public static Image Part(SceneObject parent, string name, string sprite, Color? color = null) =>
        Ui.Picture(parent, name, Sprite(sprite), color);

    /// <summary>A portrait with a light ground: the pictures of sidekicks bring none.</summary>
    public static Portrait BuildPortrait(SceneObject parent, float size)
    {
        var portrait = Ui.Portrait(parent, size);
        Ui.Picture(portrait.Object, "Ground", "disc-large", Theme.Paper).Stretch(0.08f * size).Object.SiblingIndex =
            portrait.Picture.Object.SiblingIndex;
        return portrait;
    }

    public static void ShowFighter(Portrait portrait, PlayerCharacterType hero, FighterType type, int fighterIndex)
    {
        var face = type == FighterType.Hero ? SpritesManager.GetPlayedHeroAvatarSprite(hero)
            : hero == PlayerCharacterType.DraculaPlayer ? SpritesManager.GetHeroSidekickSpriteForDracula(fighterIndex)
            : SpritesManager.GetHeroSidekickSprite(hero, false);
        portrait.Show(face, Colors.GetHeroColor(hero));
    }

    public static Color ColorOf(FightParticipantType side) => side == FightParticipantType.Attacker ? Theme.Attack : Theme.Defence;

    public static string KeyOf(FightParticipantType side) => side == FightParticipantType.Attacker ? "LKey_ATTACKER" : "LKey_DEFENDER";

    public static Sprite? SignOf(FightParticipantType side) =>
        SpritesManager.GetCardTypeIcon(side == FightParticipantType.Attacker ? CardType.Attack : CardType.Defense, false);

    /// <summary>Lets a value glide to its end. A newer glide of the same owner takes over; the completion runs in either case.</summary>
    public static Tween Glide(object owner, float from, float to, float seconds, Action<float> set, Action? done = null)
    {
        Tweens.KillAll(owner);
        set(from);
        var tween = Tweens.To(() => from, set, to, seconds, owner);
        return done is null ? tween : tween.OnKill(done);
    }
}
