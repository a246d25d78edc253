/*
 * Draws the sign of a hero's ability and keeps it in step with the game. Setup for a player picks
 * the sprite from the game's state, raises StateChanged if the same hero's sign or voyage count
 * differs, and hands the sprite to Show, which swaps it at once, or to Change, which goes through
 * black under a glowing halo. Both compare it with targetSpriteForAnimation, so a repeated refresh
 * does not restart a change. ShowExtrasOf remembers the hero and switches Sinbad's badge and
 * Beowulf's rage display.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client;

/// <summary>The sign of a hero's ability, with what makes its state visible: voyages, size, rage, basket, personality, fog.</summary>
public sealed class HeroSpecialAbilityIcon : Component
{
    /// <summary>
    /// Seconds for half a change: Change spends the time once on darkening and once on brightening,
    /// so 0.3 makes 0.6 in all.
    /// </summary>
    private const float AliceAnimationTime = 1, JekyllAndHydeAnimationTime = 0.3f, InvisibleManAnimationTime = 0.6f;
    /// <summary>
    /// HighlightTime is a whole fade, while BasketTime is again half a change.
    /// </summary>
    private const float HighlightTime = 0.4f, BasketTime = 0.5f;

    private Image _specialAbilityIcon = null!, _halo = null!;
    private OpacityGroup _kingArthurSpecialAbilityIconActive = null!;
    private BeowulfSpecialAbilityIcon _beowulfSpecialAbilityIcon = null!;
    private Label _sinbadAdditionalMovesIcon = null!;
    private GlobalBubbleTooltipTrigger _heroAbilityTooltipTrigger = null!;
    private PlayerCharacterType _hero;
    /// <summary>
    /// The latest animated change. Show completes it, and a new Change kills it.
    /// </summary>
    private Tween? _change;

    /// <summary>The ability of the hero who is shown has worked: its sign or its number is another.</summary>
    public event Action? StateChanged;

    /// <summary>What it shows, or is changing to.</summary>
    public Sprite? targetSpriteForAnimation { get; private set; }

    public static HeroSpecialAbilityIcon Build(SceneObject parent, float size) =>
        SceneObject.New<HeroSpecialAbilityIcon>("Ability", parent, icon =>
        {
            var o = icon.Object.Pin(width: size, height: size);
            // The negative margin lets the halo reach half a size beyond the icon on each side. It
            // stays clear until Change lights it.
            icon._halo = Ui.Picture(o, "Halo", "halo", Color.Clear).Stretch(-size / 2);
            icon._specialAbilityIcon = Ui.Picture(o, "Icon", SpritesManager.GetHeroAbilitySprite(KingArthurPlayer, false));
            icon._kingArthurSpecialAbilityIconActive = HudUi.Group(o, "King Arthur").FadedOut();
            HudUi.Rays(icon._kingArthurSpecialAbilityIconActive.Object, 1.6f * size, Theme.Chosen);
            Ui.Picture(icon._kingArthurSpecialAbilityIconActive.Object, "Lit",
                SpritesManager.GetHeroAbilitySprite(KingArthurPlayer, true));
            icon._beowulfSpecialAbilityIcon = BeowulfSpecialAbilityIcon.Build(o, size);
            icon._sinbadAdditionalMovesIcon = BuildBadge(o, "Voyages", size);
            icon._heroAbilityTooltipTrigger = GlobalBubbleTooltipTrigger.AddTo(o, Pivot.Bottom);
            icon.ShowExtrasOf(Invalid);
        });

    /// <summary>A number at the upper right of an icon.</summary>
    internal static Label BuildBadge(SceneObject icon, string name, float size)
    {
        // For a size of 100 the disc is 44 wide with its centre 13 from the top and right edges,
        // and the text has size 29 unless TextStyle.LeastInGame is larger.
        var badge = Ui.Picture(icon, name, "disc-large", Theme.Ink).CentreFrom(HudUi.TopRight, 0.13f * size, 0.13f * size, 0.44f * size);
        Ui.Picture(badge.Object, "Ring", "ring-large", Theme.Cream);
        return Ui.Text(badge.Object, "", HudUi.Count with { Size = Math.Max(TextStyle.LeastInGame, 0.29f * size) }).Stretch(-2);
    }

    /// <summary>Only the hero's sign, without the state of a game.</summary>
    public void Setup(PlayerCharacterType hero, bool active)
    {
        if (hero == Invalid)
            return;
        // This also forgets the hero, so the next Setup for a player counts as a first showing and
        // raises no StateChanged.
        ShowExtrasOf(Invalid);
        Show(SpritesManager.GetHeroAbilitySprite(hero, active));
    }

    public void Setup(Player? player)
    {
        if (player is null || GameplayHelper.Instance is not { GameModel: var game } helper)
            return;
        // The comparison must come before ShowExtrasOf, which overwrites _hero.
        var (hero, isSameHero) = (player.PlayerCharacterType, player.PlayerCharacterType == _hero);
        var (size, personality) = (helper.GetFighterSize(player), helper.GetJekyllAndHydePersonality(player));
        var sprite = hero switch
        {
            AlicePlayer => SpritesManager.GetAliceAbilitySprite(size),
            BeowulfPlayer => SpritesManager.GetBeowulfSpecialAbilitySprite(BeowulfSpecialAbilityIcon.Clamp(helper.GetFighterRage(player))),
            JekyllHydePlayer when personality != JekyllAndHydePersonality.NoType =>
                SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(personality),
            InvisibleManPlayer => SpritesManager.GetInvisibleManAbilitySprite(helper.GetIsOnTheFog(player)),
            LittleRedPlayer => SpritesManager.GetLittleRedBasketSpecialbilitySprite(game.GetLittleRedBasketItem(player)),
            _ => SpritesManager.GetHeroAbilitySprite(hero, false),
        };
        var voyages = hero == SinbadPlayer ? $"{game.CardManager.GetDiscardedCardsWithComponent<VoyageCardTag>(player).Count}" : "";
        // Both comparisons need the old values, so this stands before Show, Change and the new
        // badge text. A hero who was not shown before, or whose heroes are defeated, raises
        // nothing.
        if (isSameHero && !player.AreHeroesDefeated() && (sprite != targetSpriteForAnimation || voyages != _sinbadAdditionalMovesIcon.Text))
            StateChanged?.Invoke();
        // The basket is changed with animation only if Little Red was already on show; otherwise
        // her sign simply appears.
        if (hero == LittleRedPlayer && isSameHero)
            Change(sprite, BasketTime);
        else
            Show(sprite);

        ShowExtrasOf(hero);
        _sinbadAdditionalMovesIcon.Text = voyages;
        if (hero == BeowulfPlayer)
            _beowulfSpecialAbilityIcon.SetRageValue(helper.GetFighterRage(player));
        // A light that was forced earlier goes out here, unless the current attack is King
        // Arthur's and carries his ability.
        SetKingsArthurSpecialAbilityIconIfNeeded(player, false);
        // The size is asked first, and the personality counts only if the size is neither Big nor
        // Small. Without a key the icon stops catching the pointer.
        SetTooltip((size, personality) switch
        {
            (AliceSize.Big, _) => "LKey_BIG",
            (AliceSize.Small, _) => "LKey_SMALL",
            (_, JekyllAndHydePersonality.Jekyll) => "LKey_HeroName_Jekyll",
            (_, JekyllAndHydePersonality.Hyde) => "LKey_HeroName_Hyde",
            _ => null,
        });
    }

    /// <summary>The icon goes dark, and comes back changed.</summary>
    public void ForceSetPlayerAbilityIconWithAnimation(Sprite? sprite, PlayerCharacterType hero)
    {
        // Change records the new target at once, so a later Setup with the same sprite finds no
        // difference. The event therefore has to be raised here.
        if (sprite is not null && sprite != targetSpriteForAnimation)
            StateChanged?.Invoke();
        Change(sprite, hero switch
        {
            InvisibleManPlayer => InvisibleManAnimationTime,
            JekyllHydePlayer => JekyllAndHydeAnimationTime,
            _ => AliceAnimationTime,
        });
    }

    /// <summary>King Arthur's icon is lit while his ability boosts his attack.</summary>
    public void SetKingsArthurSpecialAbilityIconIfNeeded(Player? player, bool forceShow) =>
        _kingArthurSpecialAbilityIconActive.FadeActive(
            forceShow || (player?.PlayerCharacterType == KingArthurPlayer
                && GameplayHelper.Instance?.GameModel.CurrentFightInfo?.Attacker is { } attack
                && attack.FighterID.PlayerID == player.Id && attack.ContainsAny(CombatValueChangerSourceType.KingsArthurAbility)),
            HighlightTime);

    public void StartBeowulfRageAnimation(Player? player)
    {
        if (player?.PlayerCharacterType != BeowulfPlayer || GameplayHelper.Instance is not { } helper)
            return;
        // Switches the rage display on before its flames start, and sets _hero, so that the Setup
        // below takes Beowulf for the same hero and can raise StateChanged.
        ShowExtrasOf(BeowulfPlayer);
        _beowulfSpecialAbilityIcon.SetRageValueWithFiresAnimatin(helper.GetFighterRage(player));
        Setup(player);
    }

    private void ShowExtrasOf(PlayerCharacterType hero)
    {
        _hero = hero;
        // The label lies inside the badge's disc, so the parent is switched to take disc and ring
        // along.
        _sinbadAdditionalMovesIcon.Object.Parent!.SetActive(hero == SinbadPlayer);
        _beowulfSpecialAbilityIcon.Object.SetActive(hero == BeowulfPlayer);
    }

    private void SetTooltip(string? key)
    {
        _specialAbilityIcon.CatchesPointer = key is not null;
        if (key is not null)
            _heroAbilityTooltipTrigger.Setup(key, false);
    }

    /// <summary>A change to the same sprite that is under way is left to end.</summary>
    private void Show(Sprite? sprite)
    {
        if (sprite == targetSpriteForAnimation)
            return;
        // Completing comes before the assignment: it leaves the icon white and the halo clear, and
        // the new sprite then has the last word over the one of the ended change.
        _change?.Complete();
        _specialAbilityIcon.Sprite = targetSpriteForAnimation = sprite;
    }

    private void Change(Sprite? sprite, float half)
    {
        if (sprite is null || sprite == targetSpriteForAnimation)
            return;
        targetSpriteForAnimation = sprite;
        // Killed and not completed, so that the tint goes on from its present shade and the
        // abandoned sprite is not put in.
        _change?.Kill();
        // Keeps the present alpha, so that a halo caught in mid-glow does not jump.
        _halo.Color = HudUi.Gold.WithAlpha(_halo.Color.A);
        // With a half of 0.5 the icon is black at 0.5 s, where the sprite is swapped unseen, and
        // white again at 1 s. The halo is brightest at 0.5 s and gone at 1 s.
        _change = new Sequence()
            .Append(Tweens.Tint(_specialAbilityIcon, Color.Black, half).OnComplete(() => _specialAbilityIcon.Sprite = sprite))
            .Append(Tweens.Tint(_specialAbilityIcon, Color.White, half))
            .Insert(0, Tweens.Alpha(_halo, 1, half))
            .Insert(half, Tweens.Alpha(_halo, 0, half));
    }
}
