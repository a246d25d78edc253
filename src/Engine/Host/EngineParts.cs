namespace Engine;

/// <summary>The one place where the engine's parts join the frame. Called at every start, after a reset.</summary>
internal static class EngineParts
{
    internal static void AddAll()
    {
        // A part joins with its phases, as a listener to the life of objects, and with what clears its static state.
        var events = new EventPart();
        EngineHost.Add(events, Phase.Events);
        EngineHost.Add((IObjectLife)events);
        EngineHost.OnReset(EventSystem.Reset);

        var tweens = new TweenPart();
        EngineHost.Add(tweens, Phase.Tweens);
        EngineHost.Add((IObjectLife)tweens);
        EngineHost.OnReset(Tweener.Reset);

        var layout = new LayoutPart();
        EngineHost.Add(layout, Phase.TimeAndInput, Phase.Layout);
        EngineHost.Add((IObjectLife)layout);
        EngineHost.Add(new ScrollPart(), Phase.Layout);
        EngineHost.OnReset(ScrollView.Reset);
        EngineHost.OnReset(Layout.Reset);
        EngineHost.OnReset(Canvas.Reset);
        EngineHost.OnReset(FontLibrary.Reset);
        EngineHost.OnReset(GlyphSheets.Reset);

        EngineHost.Add(new DrawingPart(), Phase.Drawing);
        EngineHost.Add(new ParticlesPart(), Phase.Tweens);
        EngineHost.OnReset(World.Reset);
        EngineHost.OnReset(Camera.Reset);
        EngineHost.OnReset(WorldPicture.Reset);
    }
}
