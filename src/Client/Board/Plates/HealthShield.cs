/*
 * Shows health as a number on two stacked pictures, a ground and a tinted face. Build creates the
 * pictures without sprites, SetSide has to follow to choose them and the colours, and SetHealth
 * can then be called as often as the health changes. The number itself is the only store of the
 * value, and Health reads it from there.
 */
namespace Client;

/// <summary>A fighter's health. Friends carry it on a light shield, foes on a dark star.</summary>
public sealed class HealthShield : Component
{
    public const float Width = 92, Height = 98;

    private const float DigitSize = 48;

    private Image _ground = null!, _face = null!;
    private ImageNumber _number = null!;

    /// <summary>As it can be read.</summary>
    public int Health => _number.GetNumber();

    internal static HealthShield Build(SceneObject parent) => SceneObject.New<HealthShield>("Shield", parent, shield =>
    {
        var size = new Vector2(Width, Height);
        shield.Rect!.SizeDelta = size;
        shield._ground = PlateParts.Picture(shield.Object, "Ground", null, Color.White, size, default);
        shield._face = PlateParts.Picture(shield.Object, "Face", null, Color.White, size, default);
        shield._number = PlateParts.Number(shield.Object, "Health", DigitSize, new(0, 3));
    });

    public void SetSide(bool isFoe)
    {
        var sign = isFoe ? "health_foe" : "health_friend";
        _ground.Sprite = Resources.Sprite("Board", sign);
        _face.Sprite = Resources.Sprite("Board", $"{sign}_face");
        _face.Color = Sides.ColorOf(isFoe);
        _number.Bare = !isFoe;
        // The digits take the colour of the opposite side, because the face beneath them already
        // has that of its own.
        _number.SetColors(Sides.ColorOf(!isFoe));
    }

    public void SetHealth(int health)
    {
        // Damage beyond the last hit point shows as 0, not as a negative number.
        health = Math.Max(0, health);
        // From 10 upwards the digits shrink from 48 to about 39.4.
        _number.SetDefaultTextSize(health > 9 ? DigitSize * 0.82f : DigitSize); // two digits are wider than the shield
        _number.SetNumber(health);
    }
}
