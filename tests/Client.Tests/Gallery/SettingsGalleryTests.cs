namespace Client.Tests.Gallery;

public sealed class SettingsGalleryTests : IDisposable
{
    public SettingsGalleryTests()
    {
        EngineHost.StartHeadless();
        Composition.Compose();
        Scenes.LoadAsync("settings");
        EngineHost.Step(2);
    }

    public void Dispose() => EngineHost.Reset();

    [Fact]
    public void Texts_sprites_and_sounds_of_the_game_are_found()
    {
        var played = new List<string>();
        Sounds.Played += played.Add;
        Script.Run(["click Buttons/Victory", "click Buttons/Card"], TextWriter.Null);

        Assert.Equal(["SOUND_END_GAME_WIN_SINDBAD", "SOUND_DRAW_CARD"], played.Where(sound => sound.StartsWith("SOUND_")));
        Assert.Equal(["Continue", "Kontynuuj", "続ける"], Find("Texts/Continue").Children.Select(cell => cell.Get<Label>()!.Text));
        Assert.All(Find("Texts/Pictures").Children, picture => Assert.NotNull(picture.Get<Image>()!.Sprite));
        Assert.Equal("", string.Join('\n', EngineHost.ErrorLines));
    }

    private static SceneObject Find(string path) => Look.Find(path) ?? throw new InvalidOperationException($"{path} is missing.");
}
