using System.Text;

namespace Client.Gallery;

/// <summary>Puts icons into the text of the label on its object: "[feather]" stands for a picture as high as the letters.</summary>
internal sealed class InlineIcons : Component
{
    private const char Marker = '\u200A';
    private const string Room = "  "; // on each side; the marker itself has no width

    private readonly List<(int Place, Image Image)> _icons = [];
    private Label _label = null!;

    [Configured] public string Text { get; set; } = "";

    protected override void Created()
    {
        _label = Object.Get<Label>()!;
        var shown = new StringBuilder();
        for (var i = 0; i < Text.Length; i++)
        {
            var end = Text[i] == '[' ? Text.IndexOf(']', i) : -1;
            if (end < 0)
            {
                shown.Append(Text[i]);
                continue;
            }

            shown.Append(Room);
            _icons.Add((shown.Length, Ui.Icon(Object, Text[(i + 1)..end], 1, Theme.Scheme)));
            shown.Append(Marker).Append(Room);
            i = end;
        }

        _label.Text = shown.ToString();
        _label.LaidOut += PlaceIcons;
    }

    private void PlaceIcons()
    {
        var laid = _label.Laid;
        foreach (var (place, image) in _icons)
        {
            var rect = image.Rect!;
            rect.SizeDelta = new Vector2(laid.UsedSize * 1.1f);
            var centre = laid.PenCentre(place) + new Vector2(0, laid.UsedSize / 3);
            rect.LocalPosition = new Vector3(centre, 0);
        }
    }
}
