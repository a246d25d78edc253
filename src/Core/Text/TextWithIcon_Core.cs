using System.Text;
using System.Text.RegularExpressions;

namespace Core;

/// <summary>
/// A label whose text may hold pictures: "&lt;icon=ic_door_closed&gt;" shows a sprite of its atlases, "&lt;prefab=NAME&gt;" an object of
/// its own.
/// </summary>
/// <remarks>In the shown text a tag is a marker of no width between spaces; the picture stands over the gap.</remarks>
[Cloneable]
public sealed partial class TextWithIcon_Core : Label
{
    private const char Marker = '\u200A';
    private const string IconContainerName = "_ICON_CONTAINER_";
    private const float NarrowestSpace = 0.1f;

    private readonly List<Element> _elements = [];
    private readonly List<int> _places = [];
    private SceneObject? _container;
    [Configured] private string _text = "";

    private enum MatchType { Icon, Prefab }

    [Configured] public float ImageScalingFactor { get; set; } = 1;

    /// <summary>Where the sprites are looked for, in this order.</summary>
    [Configured] public IReadOnlyList<string> SpriteAtlasses { get; set; } = [SpritesManager_core.UIAtlasName];

    /// <summary>More spaces on each side of a picture, when <see cref="DefaultSpacing"/> is on.</summary>
    [Configured] public int IconSpacing { get; set; } = 1;

    [Configured] public bool DefaultSpacing { get; set; }

    /// <summary>Stands before the names of objects.</summary>
    [Configured] public string PrefabPath { get; set; } = "";

    /// <summary>The word before a picture goes to the next line with it.</summary>
    [Configured] public bool ForbidIconAtStartOfLine { get; set; }

    /// <summary>The text with its tags.</summary>
    public new string Text { get => _text; set => SetText(value); }

    public void SetText(string? text)
    {
        _text = text ?? "";
        // A label that wraps breaks these scripts by itself, where its width asks for it.
        if (Horizontal == Wrap.Overflow && GlobalPrefs_core.Instance.IsAsianLanguageExeptKoreanSet)
            _text = SinoJapaneseLines.Break(_text);
        RefreshIcons();
    }

    /// <summary>Reads the tags again, for example because an atlas has changed.</summary>
    public void RefreshIcons()
    {
        var shown = new StringBuilder();
        var count = 0;
        var last = 0;
        _places.Clear();
        foreach (Match tag in Tag().Matches(_text))
        {
            shown.Append(_text, last, tag.Index - last);
            last = tag.Index + tag.Length;
            // A tag without a picture leaves no gap.
            if (TakeElement(count, tag.Groups["kind"].Value, tag.Groups["name"].Value.Trim()) is not { } element)
                continue;
            count++;
            var room = SpacesBeside(ImageScalingFactor * element.Size.X / element.Size.Y);
            var spacing = DefaultSpacing ? Math.Max(IconSpacing, 0) : 0;
            _places.Add(shown.Append(' ', room + spacing).Length);
            shown.Append(Marker).Append(' ', room + (_text.AsSpan(last) is ['.' or ',', ..] ? spacing / 2 : spacing));
        }

        shown.Append(_text, last, _text.Length - last);
        while (_elements.Count > count)
        {
            Objects.Destroy(_elements[^1].Object);
            _elements.RemoveAt(_elements.Count - 1);
        }

        base.Text = shown.ToString();
        PlacePictures();
    }

    public List<Rectangle> GetIconTransforms() => [.. _elements.Select(element => element.Object.Rect!)];

    public void SetIconColor(int icon, Color color)
    {
        if (icon >= 0 && icon < _elements.Count && _elements[icon].Object.Get<Image>() is { } image)
            image.Color = color;
    }

    protected override void Created()
    {
        base.Created();
        LaidOut += OnLaidOut;
        // A cloned label has copies of the icons as children, but they are not in its list.
        if (_container is null && Object.Child(IconContainerName) is { } copied)
        {
            Objects.Destroy(copied);
            RefreshIcons();
        }
    }

    /// <summary>For each side of a picture that is so many type sizes wide. A font with narrow spaces needs more of them.</summary>
    private int SpacesBeside(float width)
    {
        var space = MathF.Max((MeasureWidth("i i") - MeasureWidth("ii")) / Size, NarrowestSpace);
        return Math.Max((int)(0.5f + 1.5f * width), (int)MathF.Ceiling(width / 2 / space));
    }

    private void OnLaidOut()
    {
        if (ForbidIconAtStartOfLine && FindIconAtStartOfLine() is { } place)
            SetText(_text.Insert(place, "\n"));
        else
            PlacePictures();
    }

    private Element? TakeElement(int index, string kind, string name)
    {
        var old = index < _elements.Count ? _elements[index] : null;
        Element? element = null;
        if (kind == "prefab")
        {
            if (Resources.Template(PrefabPath + name) is { } template)
            {
                var made = Objects.Instantiate(template, Container);
                element = new(made, made.Rect!.Size, MatchType.Prefab);
            }
        }
        else if (SpriteAtlasses.Select(atlas => SpritesManager_core.GetSprite(name, atlas))
            .FirstOrDefault(found => found is not null) is { } sprite)
        {
            var image = old?.Kind == MatchType.Icon ? old.Object.Get<Image>()! : SceneObject.New<Image>(name, Container,
                i =>
                {
                    i.KeepAspect = true;
                    i.CatchesPointer = false;
                });
            image.Sprite = sprite;
            element = new(image.Object, sprite.Size, MatchType.Icon);
        }

        if (element is null)
            return null;
        if (old is null)
            _elements.Add(element);
        else
        {
            if (old.Object != element.Object)
                Objects.Destroy(old.Object);
            _elements[index] = element;
        }

        return element;
    }

    private SceneObject Container => _container ??= SceneObject.New(IconContainerName, Object, o =>
    {
        o.Rect!.SizeDelta = default;
        o.Add<LayoutElement>(e => e.Ignore = true);
    });

    private void PlacePictures()
    {
        if (!IsOn)
            return;
        var laid = Laid;
        var height = laid.UsedSize * ImageScalingFactor;
        for (var i = 0; i < _elements.Count; i++)
        {
            var (o, size, kind) = _elements[i];
            var centre = laid.PenCentre(_places[i]) + new Vector2(0, laid.UsedSize / 3);
            o.Rect!.Position = Rect!.ToWorld(new Vector3(centre, 0));
            if (kind == MatchType.Icon)
                o.Rect.SizeDelta = new Vector2(height * size.X / size.Y, height);
            else
                o.Rect.LocalScale = new Vector3(height / size.Y);
        }
    }

    /// <summary>The place before the word that has to go to the next line together with a picture; none when all is well.</summary>
    private int? FindIconAtStartOfLine()
    {
        var laid = Laid;
        var shown = base.Text;
        for (var line = 1; line < laid.LineCount; line++)
        {
            var first = laid.LineStart(line);
            while (first < shown.Length && shown[first] == ' ')
                first++;
            var icon = _places.IndexOf(first);
            if (icon < 0)
                continue;
            // Left over the spaces, then over the word before the tag.
            var place = Tag().Matches(_text)[icon].Index - 1;
            while (place > 0 && _text[place] == ' ')
                place--;
            while (place > 0 && _text[place] is not (' ' or '\n'))
                place--;
            if (place > 0 && _text[place] == ' ')
                return place + 1;
        }

        return null;
    }

    [GeneratedRegex(@"<\s*(?<kind>prefab|icon)\s*=(?<name>[a-z A-Z0-9\\_/]+)>")]
    private static partial Regex Tag();

    private sealed record Element(SceneObject Object, Vector2 Size, MatchType Kind);
}
