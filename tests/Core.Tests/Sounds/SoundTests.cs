/*
 * Checks the sound effects and the music looper by the names of the clips that start, which the
 * constructor collects in _played, and by the volume of the audio source. Clips are added with
 * their length in seconds, and sixty steps make one second, so the step counts decide whether a
 * clip is still playing, fading or over. The slider values come from the global preferences and
 * reach the sources without a further frame. The game's own sounds are registered through a static
 * type, which Dispose takes back.
 */
namespace Core.Tests;

public sealed class SoundTests : ContentTest
{
    private readonly List<string> _played = [];

    public SoundTests()
    {
        Content.AddSound("Sounds/Effects/SOUND_CLICK", 0.5f).AddSound("Sounds/Effects/SOUND_WINDOW_SHOW", 0.2f)
            .AddSound("Sounds/Effects/SOUND_WINDOW_HIDE", 0.2f)
            .AddSound("Sounds/Effects/SOUND_OF_THE_GAME", 0.2f)
            .AddSound("Sounds/Music/1", 10).AddSound("Sounds/Music/2", 10);
        SoundType_core.SoundsOfTheGame = typeof(GameSounds);
        Sounds.Played += _played.Add;
        // Not every sound has a clip here, and the missing ones are reported as faults. These may
        // be reported without failing a test.
        AllowFault("SOUND_INACTIVE_CLICK", "SOUND_POPUP_", "SOUND_WINDOW_REPLACE", "SOUND_ON_ENTER_IN_GAMEPAD", "SOUND_OF_CARDS");
    }

    [Fact]
    public void Sounds_play_by_name_and_by_number_and_tell_their_end()
    {
        ExpectFault("SOUND_POPUP_HIDE"); // it is missed although nobody plays it
        var finished = new List<object>();
        var fx = FxSingleton_core.Instance;
        // The callback gets the sound as it was asked for: a name here, a number below. The second
        // click has no callback and therefore leaves no entry at the end.
        fx.PlayFx(SoundType_core.Click, finished.Add);
        fx.PlayFx(0);
        fx.PlayFx(9, id => finished.Add(id)); // the first of the game's own
        // The game's two sounds have the numbers 9 and 10, so -1 and 11 lie outside. Number 1 lies
        // inside but plays nothing here. None of the three calls its callback.
        foreach (var nothing in new[] { -1, 11, 1 })
            fx.PlayFx(nothing, id => finished.Add(id));
        Assert.Equal(["SOUND_CLICK", "SOUND_CLICK", "SOUND_OF_THE_GAME"], _played);
        Assert.Equal(nameof(SoundType_core.PopupShow), SoundType_core.GetAllSoundNames()[4]);
        // After 20 frames, a third of a second, the sound of 0.2 seconds is over but the click of
        // 0.5 is not. After 40 frames both are.
        EngineHost.Step(20);
        Assert.Equal([9], finished);
        EngineHost.Step(20);
        Assert.Equal([9, "SOUND_CLICK"], finished);
    }

    [Fact]
    public void Windows_that_close_and_open_in_one_frame_make_one_sound()
    {
        // The sound of closing waits for a moment, so that an opening in the same frame can take
        // its place. Alone it is heard within five frames.
        FxSingleton_core.Instance.PlayWindowCloseFx();
        FxSingleton_core.Instance.PlayWindowOpenFx();
        EngineHost.Step(5);
        Assert.Equal(["SOUND_WINDOW_SHOW"], _played);
        FxSingleton_core.Instance.PlayWindowCloseFx();
        EngineHost.Step(5);
        Assert.Equal(["SOUND_WINDOW_SHOW", "SOUND_WINDOW_HIDE"], _played);
    }

    /// <summary>
    /// The gain follows 2v - v * v for a slider value v: 0.5 gives 1 - 0.25, which is 0.75. Below
    /// 0.01 the source is muted as well, although its gain is not quite zero.
    /// </summary>
    [Theory]
    [InlineData(0.005f, 0.01f, true)]
    [InlineData(0.01f, 0.02f, false)]
    [InlineData(0.5f, 0.75f, false)]
    [InlineData(1, 1, false)]
    public void Effects_follow_their_slider(float volume, float gain, bool isMuted)
    {
        var source = FxSingleton_core.Instance.Object.Get<AudioSource>()!;
        GlobalPrefs_core.Instance.SoundFxVolume = volume;
        Assert.Equal(gain, source.Volume, 0.001f);
        Assert.Equal(isMuted, source.Mute);
    }

    [Fact]
    public void Music_fades_goes_on_and_never_repeats_a_track_at_once()
    {
        GlobalPrefs_core.Instance.MusicVolume = 0.8f;
        var music = SceneObject.New("Music", null,
            o => o.Add<MusicLooper_Core>(m => m.AudioClips = [Resources.Clip("Sounds/Music/1")!, Resources.Clip("Sounds/Music/2")!]));
        var source = music.Get<AudioSource>()!;
        EngineHost.Step(60);
        Assert.InRange(source.Volume, 0.05f, 0.2f); // begins softly
        // Five seconds have passed now: the fade in is over, and the fade out of the ten-second
        // track has not begun.
        EngineHost.Step(4 * 60);
        Assert.Equal(SliderGain.At(0.8f), source.Volume);
        EngineHost.Step(4 * 60);
        Assert.InRange(source.Volume, 0.1f, 0.8f); // the last three seconds
        EngineHost.Step(60 * 60);
        // About 69 seconds in all have room for the start of six or seven tracks of ten seconds.
        Assert.InRange(_played.Count, 6, 7);
        // Pairs each track with the next one. With two clips this means that they take turns.
        Assert.DoesNotContain(_played.Zip(_played.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void No_scene_begins_with_the_track_that_was_heard_last()
    {
        // Each looper is new and is destroyed after its first track, so the last track has to be
        // remembered outside of it. With blind picks among two clips, twelve starts would avoid a
        // repetition only once in 2048 runs.
        for (var i = 0; i < 12; i++)
        {
            var music = SceneObject.New("Music", null,
                o => o.Add<MusicLooper_Core>(m => m.AudioClips = [Resources.Clip("Sounds/Music/1")!, Resources.Clip("Sounds/Music/2")!]));
            EngineHost.Step(2);
            Objects.Destroy(music);
        }

        Assert.Equal(12, _played.Count);
        Assert.DoesNotContain(_played.Zip(_played.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void A_client_that_starts_anew_knows_nothing_of_the_music_before()
    {
        for (var i = 0; i < 2; i++)
        {
            // The reset also has to forget the last track; otherwise the second start would avoid
            // the first one's track, and the two would differ. No frame is needed, as the track
            // starts when the object is made.
            CoreComposition.Reset();
            var music = SceneObject.New("Music", null,
                o => o.Add<MusicLooper_Core>(m => m.AudioClips = [Resources.Clip("Sounds/Music/1")!, Resources.Clip("Sounds/Music/2")!]));
            Objects.Destroy(music);
        }

        Assert.Equal(_played[0], _played[1]);
    }

    [Fact]
    public void Music_slider_is_heard_during_a_fade_in_and_the_track_still_fades_out()
    {
        var music = SceneObject.New("Music", null, o => o.Add<MusicLooper_Core>(m => m.AudioClips = [Resources.Clip("Sounds/Music/1")!]));
        var source = music.Get<AudioSource>()!;
        EngineHost.Step(60);
        // The fade in is still running. The slider sets its full gain at once and the fade must
        // not pull it back, yet the fade out near the end, at about nine seconds, has to work as
        // before.
        GlobalPrefs_core.Instance.MusicVolume = 0.3f;
        Assert.Equal(SliderGain.At(0.3f), source.Volume);
        EngineHost.Step(8 * 60);
        Assert.InRange(source.Volume, 0.05f, 0.45f);
        // A fade that is called by hand gives way to the slider in the same manner, here halfway
        // through its one second.
        music.Get<MusicLooper_Core>()!.FadeIn(1);
        EngineHost.Step(30);
        GlobalPrefs_core.Instance.MusicVolume = 0.4f;
        Assert.Equal(SliderGain.At(0.4f), source.Volume);
    }

    [Fact]
    public void Music_that_was_silenced_stays_so_until_it_is_called_back()
    {
        var music = SceneObject.New<MusicLooper_Core>("Music", null, m =>
        {
            m.AudioClips = [Resources.Clip("Sounds/Music/1")!];
            m.FadeDuration = 0.5f;
        });
        var source = music.Object.Get<AudioSource>()!;
        // Called while the looper's own fade in has hardly begun, so the fade out has to win over
        // it.
        music.FadeOut(0.5f);
        EngineHost.Step(60);
        // The new slider value is only kept in mind: the music stays silent now and reaches this
        // value after the next FadeIn.
        GlobalPrefs_core.Instance.MusicVolume = 0.3f;
        Assert.Equal(0, source.Volume);
        EngineHost.Step(10 * 60); // the track ends, and no other begins
        Assert.Single(_played);
        Assert.Equal(0, source.Volume);
        music.FadeIn(0.5f);
        EngineHost.Step(60);
        Assert.Equal(SliderGain.At(0.3f), source.Volume);
    }

    [Fact]
    public void Untuned_sounds_change_their_recording_each_time()
    {
        Content.AddSound("Sounds/Effects/SOUND_OF_CARDS", 0.1f).AddSound("Sounds/Effects/SOUND_OF_CARDS_2", 0.1f)
            .AddSound("Sounds/Effects/SOUND_OF_CARDS_3", 0.1f);
        // Ten frames are longer than a recording of 0.1 seconds, so each one has ended before the
        // next begins. Forty plays are plenty for all three recordings to be heard.
        for (var i = 0; i < 40; i++, EngineHost.Step(10))
            FxSingleton_core.Instance.PlayFx(GameSounds.Cards);
        Assert.Equal(["SOUND_OF_CARDS", "SOUND_OF_CARDS_2", "SOUND_OF_CARDS_3"], _played.Distinct().Order());
        Assert.DoesNotContain(_played.Zip(_played.Skip(1)), pair => pair.First == pair.Second);
    }

    public override void Dispose()
    {
        // The type is static and would otherwise give its sounds, and their numbers, to later
        // tests.
        SoundType_core.SoundsOfTheGame = null;
        base.Dispose();
    }

    /// <summary>
    /// The constants of this class follow the common sounds in the numbering, so the first one gets
    /// number 9. Moving or adding constants shifts the numbers that the tests use.
    /// </summary>
    private static class GameSounds
    {
        public const string First = "SOUND_OF_THE_GAME";
        /// <summary>
        /// The constant names the first recording; the other two are found by the endings _2 and
        /// _3.
        /// </summary>
        [Untuned(Recordings = 3)] public const string Cards = "SOUND_OF_CARDS";
    }
}
