namespace Core;

// Small signs that tell a state: waiting, something new, nothing here.
public static partial class Ui
{
    public static Image Spinner(SceneObject parent, float size)
    {
        var icon = Icon(parent, "load", size).Named("Spinner");
        icon.Object.Add<Spinner>();
        return icon;
    }

    /// <summary>A hidden red disc with "!" on the upper right corner of a tab or button.</summary>
    public static SceneObject Alert(SceneObject parent) => SceneObject.New("Alert", parent, alert =>
    {
        alert.Pin(right: -12, top: -14, width: 32, height: 32).Hidden();
        Picture(alert, "Edge", "disc-large", Theme.Ink).Stretch(-2);
        Picture(alert, "Disc", "disc-large", Theme.Attack);
        Text(alert, "!", TextStyle.Button with { Outline = 0 }).Stretch();
    });

    /// <summary>What stands in the middle of an empty list: a quiet icon and a quiet line.</summary>
    public static SceneObject EmptyNote(SceneObject parent, string icon, string text) => Column(parent, "Empty", column =>
    {
        Row(column, row => Icon(row, icon, 96, Theme.FrameGrey));
        Text(column, text, TextStyle.Body.Centred with { Color = Theme.Quiet });
    }, gap: 20).Pin(left: 24, right: 24);
}
