/*
 * Draws one seat as stacked discs, whose different insets leave rings in sight, and lets Show
 * switch between portrait and chair.
 */
namespace Client;

/// <summary>One seat in a room's row: its hero's portrait, the die, or an empty chair.</summary>
public sealed class RoomAvatar : Component
{
    private Image _rim = null!, _hero = null!, _chair = null!;

    public static RoomAvatar Build(SceneObject parent, float size) => SceneObject.New<RoomAvatar>("Seat", parent, view =>
    {
        var o = view.Size(size, size).Object;
        Ui.Picture(o, "Edge", "disc-large", Theme.Ink).Stretch(-2);
        view._rim = Ui.Picture(o, "Rim", "disc-large", Theme.FrameGrey);
        Ui.Picture(o, "Ground", "disc-large", Theme.Ink).Stretch(4);
        view._chair = Ui.Icon(o, "ic_empty_seat", size * 0.55f, Theme.FrameGrey);
        // An inset of 2 covers the ground, which is inset by 4, so the rim looks thinner around a
        // portrait than around a chair.
        view._hero = Ui.Picture(o, "Hero", null).Stretch(2);
    });

    public void Show(CharacterAndTeamInRoom? seat)
    {
        // A random choice passes even while the hero type is still Invalid; a null seat matches
        // neither pattern.
        _hero.Sprite = seat is { HeroSelectionType: HeroSelectionType.Random } or { PlayerCharacterType: not PlayerCharacterType.Invalid }
            ? SpritesManager.GetHeroRegularAvatarSprite(seat.PlayerCharacterType, seat.HeroSelectionType)
            : null;
        _hero.Object.SetActive(_hero.Sprite is not null);
        _chair.Object.SetActive(_hero.Sprite is null);
        _rim.Color = _hero.Sprite is null ? Theme.FrameGrey : Theme.Paper;
    }
}
