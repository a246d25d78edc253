/*
 * Build lays out one row with fixed places for portrait, texts and icons, and leaves the values
 * empty. Setup fills them from a fighter and overwrites each value it sets, so a row can be reused
 * for another fighter or hero. The height is chosen in Build and does not follow the fighter given
 * later.
 */
namespace Client;

/// <summary>One fighter in the hero window: face, name, health, move value and kind of attack. A defeated one is pale.</summary>
internal sealed class FighterStatsRow : Component
{
    private static readonly Color HeartColor = Color.Hex("FF8A7A");

    private Portrait _portrait = null!;
    private Label _name = null!, _health = null!, _moves = null!, _attack = null!;
    private Image _attackIcon = null!;
    private OpacityGroup _group = null!;

    public static FighterStatsRow Build(SceneObject column, bool isHero) => SceneObject.New<FighterStatsRow>("Fighter", column, row =>
    {
        var (o, height) = (row.Object, isHero ? 88 : 76);
        row._group = o.Size(height: height).Add<OpacityGroup>();
        // Plate and frame begin 42 from the left, where the portrait has its centre, so its left
        // half stands out beyond them.
        Ui.Picture(o, "Ground", "plate", Theme.RowGround).Pin(42, 0, 0, 0);
        Ui.Picture(o, "Frame", "frame", Theme.FrameGrey.WithAlpha(0.7f)).Pin(42, 0, 0, 0);
        // As wide as the row is high: 88 for a hero and 76 for others.
        row._portrait = Ui.Portrait(o, height).CentreFrom(HudUi.Left, 42, 0, height);
        row._name = Ui.Text(o, "", TextStyle.Name with { Size = isHero ? 32 : 28 }).Named("Name").Pin(left: 100, width: 184, height: 44);
        Ui.Icon(o, "hearts", 28, HeartColor).Pin(left: 290);
        row._health = Ui.Text(o, "", HudUi.Count with { Align = Align.MiddleLeft }).Named("Health").Pin(left: 322, width: 80, height: 36);
        Ui.Icon(o, "ic_confirm_maneuver", 30).Pin(left: 404);
        row._moves = Ui.Text(o, "", HudUi.Count with { Align = Align.MiddleLeft }).Named("Moves").Pin(left: 437, width: 28, height: 36);
        row._attackIcon = Ui.Icon(o, "ic_melee", 30).Pin(left: 470);
        row._attack =
            Ui.Text(o, "", TextStyle.Ability with { Size = 21, OneLine = true }).Named("Attack").Pin(left: 508, width: 104, height: 32);
    });

    public void Setup(PlayerCharacterType hero, Fighter fighter)
    {
        // A hero shows his own avatar. Dracula's sidekicks have a picture for each fighter index,
        // while those of other heroes are looked up by hero alone.
        var face = fighter.Type == FighterType.Hero ? SpritesManager.GetPlayedHeroAvatarSprite(hero)
            : hero == PlayerCharacterType.DraculaPlayer ? SpritesManager.GetHeroSidekickSpriteForDracula(fighter.fighterID.FighterIndex)
            : SpritesManager.GetHeroSidekickSprite(hero, false);
        _portrait.Show(face, Colors.GetHeroColor(hero));
        _name.SayAsItIs(LocalizationHelper.GetFighterName(hero, fighter.Type));
        // Health below zero is shown as zero: -2 of 14 reads "0/14".
        _health.Text = $"{Math.Max(0, fighter.HitPointsLeft)}/{fighter.MaxHitPoints}";
        _moves.Text = $"{fighter.PrintedMoveValue}";
        _attackIcon.Sprite = SpritesManager.GetHeroInfoAttackTypeIcon(fighter.AttackType);
        // Whatever is not Melee is named as ranged.
        _attack.Say(fighter.AttackType == AttackType.Melee ? "LKey_Melee" : "LKey_Ranged");
        // Set on each call, so a reused row regains full opacity for a living fighter.
        _group.Alpha = fighter.IsAlive ? 1 : 0.45f;
    }
}
