namespace Spare;

/// <summary>The color of a picture or a text in the world.</summary>
[Cloneable]
public sealed class TweenSpriteColorAnimator : TweenUIAnimator<WorldPicture, Color>
{
    public override string TweenAnimantionNameId => "SpriteColor";
    public override Color Value { get => target.Color; set => target.Color = value; }
}

/// <summary>How much is seen of a group.</summary>
[Cloneable]
public sealed class TweenUICanvasGroupAlphaAnimator : TweenUIAnimator<OpacityGroup, float>
{
    public override string TweenAnimantionNameId => "CanvasGroupAlpha";
    public override float Value { get => target.Alpha; set => target.Alpha = value; }
}

/// <summary>The color of an image.</summary>
[Cloneable]
public sealed class TweenUIColorAnimator : TweenUIAnimator<Image, Color>
{
    public override string TweenAnimantionNameId => "ImageColor";
    public override Color Value { get => target.Color; set => target.Color = value; }
}

/// <summary>The color of a label.</summary>
[Cloneable]
public sealed class TweenUITextColorAnimator : TweenUIAnimator<Label, Color>
{
    public override string TweenAnimantionNameId => "TextColor";
    public override Color Value { get => target.Color; set => target.Color = value; }
}

/// <summary>The scale of an object.</summary>
[Cloneable]
public sealed class TweenUIScaleAnimator : TweenUIAnimator<Place, Vector3>
{
    public override string TweenAnimantionNameId => "UIScale";
    public override Vector3 Value { get => target.LocalScale; set => target.LocalScale = value; }
}

/// <summary>The size of a rectangle, beyond what its anchors give it.</summary>
[Cloneable]
public sealed class TweenUISizeAnimator : TweenUIAnimator<Rectangle, Vector2>
{
    public override string TweenAnimantionNameId => "RectTransformSize";
    public override Vector2 Value { get => target.SizeDelta; set => target.SizeDelta = value; }
}

/// <summary>The volume of a sound.</summary>
[Cloneable]
public sealed class TweenUISoundVolumeAnimator : TweenUIAnimator<AudioSource, float>
{
    public override string TweenAnimantionNameId => "AudioVolume";
    public override float Value { get => target.Volume; set => target.Volume = value; }
}

/// <summary>The least size in a layout.</summary>
[Cloneable]
public sealed class TweenUILayoutElementMinSizeAnimator : TweenUIAnimator<LayoutElement, Vector2>
{
    public override string TweenAnimantionNameId => "LayoutElementMinSize";

    public override Vector2 Value
    {
        get => new(target.MinWidth, target.MinHeight);
        set
        {
            target.MinWidth = value.X;
            target.MinHeight = value.Y;
        }
    }
}

/// <summary>The preferred size in a layout.</summary>
[Cloneable]
public sealed class TweenUILayoutElementPrefferedSizeAnimator : TweenUIAnimator<LayoutElement, Vector2>
{
    public override string TweenAnimantionNameId => "LayoutElementPrefferedSize";

    public override Vector2 Value
    {
        get => new(target.PreferredWidth, target.PreferredHeight);
        set
        {
            target.PreferredWidth = value.X;
            target.PreferredHeight = value.Y;
        }
    }
}
