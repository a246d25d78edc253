using Engine.Platform;

namespace Engine;

/// <summary>All canvases as they stand in this frame, by their order.</summary>
internal sealed class CanvasLayer
{
    private readonly FlatPainter _painter = new();

    public void Collect()
    {
        _painter.Begin(Screen.Width, Screen.Height);
        foreach (var canvas in Canvas.InOrder())
            FlatWalk.Paint(canvas, _painter);
        _painter.EndRun();
        _painter.Quads.NoteTextures();
    }

    public void Note(ChangeMap map) => _painter.Quads.Note(map);

    public void Draw(Drawer drawer, in Box part)
    {
        if (Choose(part) > 0)
            drawer.Flat(_painter.Quads, Screen.Width, Screen.Height);
    }

    /// <summary>How many quads a part needs.</summary>
    internal int Choose(in Box part)
    {
        _painter.Quads.Choose(part);
        return _painter.Quads.ChosenCorners / 4;
    }
}
