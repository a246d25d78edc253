/*
 * Clicks two buttons of the "settings" scene while it listens to the sounds played, and checks
 * that the scene's translated texts and its pictures were found.
 */
using System.Text.RegularExpressions;

namespace Workbench.Tests;

public sealed class SettingsGalleryTests : ClientFixture
{
    public SettingsGalleryTests()
    {
        Open("settings");
    }

    [Fact]
    public void Texts_sprites_and_sounds_of_the_game_are_found()
    {
        var played = new List<string>();
        Sounds.Played += played.Add;
        InputScript.Run(["click Buttons/Victory", "click Buttons/Card"], TextWriter.Null);

        // A last digit is cut off, so that "SOUND_DRAW_CARD_3" counts as "SOUND_DRAW_CARD" and it
        // doesn't matter which variant was played.
        Assert.Equal(["SOUND_END_GAME_WIN_SINDBAD", "SOUND_CLICK", "SOUND_DRAW_CARD", "SOUND_CLICK"],
            played.Where(sound => sound.StartsWith("SOUND_")).Select(sound => Regex.Replace(sound, "_[0-9]$", "")));
        Assert.Equal(["Continue", "Kontynuuj", "続ける"], Find("Texts/Continue").Children.Select(cell => cell.Get<Label>()!.Text));
        Assert.All(Find("Texts/Pictures").Children, picture => Assert.NotNull(picture.Get<Image>()!.Sprite));
    }

    private static SceneObject Find(string path) => SceneQuery.Find(path) ?? throw new InvalidOperationException($"{path} is missing.");
}
