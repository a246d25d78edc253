namespace Engine;

[Flags]
public enum Mirror { None, X, Y, Both }

/// <summary>Anything drawn on a canvas. Drawn colour = colour x tint x opacity of the groups above.</summary>
public abstract class Graphic : Component
{
    /// <summary>Belongs to the game.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Belongs to the states of controls.</summary>
    public Color Tint { get; set; } = Color.White;

    public bool CatchesPointer { get; set; } = true;
    public bool Maskable { get; set; } = true;
    public Mirror Mirror { get; set; }

    /// <summary>Moves the tint to a new one; the newest call wins, 0 seconds act at once.</summary>
    public void CrossFade(Color tint, float seconds) => Tweener.CrossFade(this, tint, seconds);

    /// <summary>Does a point of the window lie on this graphic, masks and groups aside?</summary>
    public virtual bool HitTest(Vector2 world) => false;
}
