using Engine;

namespace Client.Tests.Gallery;

public sealed class GalleryTests : IDisposable
{
    public GalleryTests()
    {
        EngineHost.StartHeadless();
        Composition.Compose();
        Scenes.LoadAsync("gallery");
        EngineHost.Step(2);
    }

    public void Dispose() => EngineHost.Reset();

    [Fact]
    public void A_script_uses_every_control()
    {
        Script.Run(File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Gallery", "controls.txt")), TextWriter.Null);

        Assert.Equal("Ana of the Marsh", Find<InputField>("Values/Name").Text);
        Assert.Equal("secret", Find<InputField>("Values/Password").Text);
        Assert.Equal("••••••", Find<InputField>("Values/Password").Label!.Text);
        var volume = Find<Slider>("Volume/Slider").Value;
        Assert.InRange(volume, 80, 100);
        Assert.Equal($"{volume} %", Find<Label>("Volume/Amount").Text);
        Assert.Equal((true, false, true), (Find<Toggle>("Choices/Hard").IsOn, Find<Toggle>("Choices/Medium").IsOn, Find<Toggle>("Choices/Hints").IsOn));
        Assert.True(Find<Toggle>("List/Viewport/Content/Line 10").IsOn);
        Assert.InRange(Find<ScrollView>("Live/List").Normalized.Y, 0.5f, 0.9f);
        Assert.Equal((3, true), (Find<Dropdown>("Values/Hero").Value, Find<Dropdown>("Values/Hero").IsOpen));
        Assert.True(Look.IsVisible(Look.Find("Dropdown List/Viewport/Content/Item 3: Little Red")!));
        Assert.Equal("", string.Join('\n', EngineHost.ErrorLines));
    }

    [Fact]
    public void A_steady_gallery_allocates_nothing()
    {
        EngineHost.Step(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        EngineHost.Step(200);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static T Find<T>(string path) where T : class => Look.Find(path)?.Get<T>() ?? throw new InvalidOperationException($"no {path}");
}
