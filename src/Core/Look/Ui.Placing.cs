namespace Core;

// Where things stand and how large they are. Each word gives back what it was called on.
public static partial class Ui
{
    /// <summary>The size, in a row or column as well as outside; what is not given stays as it is.</summary>
    public static T Size<T>(this T thing, float width = -1, float height = -1, float flexible = -1) where T : IOnObject
    {
        var element = ElementOf(thing.Object);
        var rect = thing.Object.Rect!;
        if (width >= 0)
            element.MinWidth = element.PreferredWidth = width;
        if (height >= 0)
            element.MinHeight = element.PreferredHeight = height;
        if (flexible >= 0 || width >= 0)
            element.FlexibleWidth = Math.Max(0, flexible);
        if (width >= 0 && rect.AnchorMin.X == rect.AnchorMax.X)
            Fix(rect, Axis.X, width);
        if (height >= 0 && rect.AnchorMin.Y == rect.AnchorMax.Y)
            Fix(rect, Axis.Y, height);
        return thing;
    }

    /// <summary>As wide as its content, but no narrower than this.</summary>
    public static T MinWidth<T>(this T thing, float width) where T : IOnObject
    {
        ElementOf(thing.Object).MinWidth = width;
        return thing;
    }

    public static T MinHeight<T>(this T thing, float height) where T : IOnObject
    {
        ElementOf(thing.Object).MinHeight = height;
        return thing;
    }

    /// <summary>Takes its share of the room that is left in its row or column.</summary>
    public static T Flexible<T>(this T thing, float share = 1) where T : IOnObject
    {
        var element = ElementOf(thing.Object);
        if (thing.Object.Parent?.Get<LinearGroup>()?.Axis == Axis.Y)
            element.FlexibleHeight = share;
        else
            thing.Size(width: 0, flexible: share);
        return thing;
    }

    /// <summary>
    /// Places by distances from the parent's edges. With neither of two opposite edges it is centred, shifted by x (right) or y (up);
    /// with both it spans. It leaves the row or column that it is in.
    /// </summary>
    public static T Pin<T>(this T thing, float? left = null, float? right = null, float? top = null, float? bottom = null,
        float width = -1, float height = -1, float x = 0, float y = 0) where T : IOnObject
    {
        var rect = Free(thing.Object);
        PinAlong(rect, Axis.X, left, right, x);
        PinAlong(rect, Axis.Y, bottom, top, y);
        return thing.Size(width, height);
    }

    /// <summary>In the middle of the game screen, which lies a little above its centre.</summary>
    public static T Middle<T>(this T thing, float width = -1, float height = -1) where T : IOnObject =>
        thing.Pin(width: width, height: height, y: 60);

    /// <summary>Places its upper-left corner, counted from the parent's.</summary>
    public static T Box<T>(this T thing, float x, float y, float width = -1, float height = -1) where T : IOnObject =>
        width < 0 || height < 0
            ? thing.Pin(left: x, top: y, width: width, height: height)
            : thing.At(x + width / 2, y + height / 2, width, height);

    /// <summary>Places its centre, counted from the parent's upper-left corner.</summary>
    public static T At<T>(this T thing, float x, float y, float width = -1, float height = -1) where T : IOnObject
    {
        var rect = thing.Pin(width: width, height: height).Object.Rect!;
        rect.AnchorMin = rect.AnchorMax = Vector2.UnitY;
        rect.AnchoredPosition = new Vector2(x, -y);
        return thing;
    }

    /// <summary>Fills the parent but for a margin; a negative one reaches beyond it.</summary>
    public static T Stretch<T>(this T thing, float margin = 0) where T : IOnObject => thing.Pin(margin, margin, margin, margin);

    /// <summary>Puts a picture at a point of its parent, 0 to 1 from the lower-left corner.</summary>
    public static Image Place(this Image image, Vector2 anchor, Vector2 offset, Vector2 size)
    {
        var rect = image.Rect!;
        rect.AnchorMin = anchor;
        rect.AnchorMax = anchor;
        rect.AnchoredPosition = offset;
        rect.SizeDelta = size;
        return image;
    }

    public static T Named<T>(this T thing, string name) where T : IOnObject
    {
        thing.Object.Name = name;
        return thing;
    }

    public static T Hidden<T>(this T thing) where T : IOnObject
    {
        thing.Object.SetActive(false);
        return thing;
    }

    private static LayoutElement ElementOf(SceneObject o) => o.Get<LayoutElement>() ?? o.Add<LayoutElement>();

    private static Rectangle Free(SceneObject o)
    {
        if (o.Parent?.Get<LayoutGroup>() is not null)
            ElementOf(o).Ignore = true;
        return o.Rect!;
    }

    private static void PinAlong(Rectangle rect, Axis axis, float? low, float? high, float shift)
    {
        var i = axis == Axis.X ? 0 : 1;
        var wasSpanning = rect.AnchorMin[i] != rect.AnchorMax[i];
        var (min, max, position) = (low, high) switch
        {
            ({ } from, { } to) => (0, 1, (from - to) / 2),
            ({ } from, null) => (0, 0, from),
            (null, { } to) => (1, 1, -to),
            _ => (0.5f, 0.5f, shift),
        };
        rect.AnchorMin = rect.AnchorMin.WithElement(i, min);
        rect.AnchorMax = rect.AnchorMax.WithElement(i, max);
        rect.Pivot = rect.Pivot.WithElement(i, (min + max) / 2);
        rect.AnchoredPosition = rect.AnchoredPosition.WithElement(i, position);
        if (low + high is { } margins)
            Fix(rect, axis, -margins);
        else if (wasSpanning)
            Fix(rect, axis, Math.Max(0, GivenSize(rect.Object, axis)));
    }

    private static float GivenSize(SceneObject o, Axis axis) =>
        (axis == Axis.X ? o.Get<LayoutElement>()?.PreferredWidth : o.Get<LayoutElement>()?.PreferredHeight) ?? -1;

    private static void Fix(Rectangle rect, Axis axis, float sizeDelta)
    {
        rect.SetSizeDelta(axis, sizeDelta);
        if (axis == Axis.X)
            rect.Object.Get<SizeFitter>()?.Width = Fit.None;
        else
            rect.Object.Get<SizeFitter>()?.Height = Fit.None;
    }
}
