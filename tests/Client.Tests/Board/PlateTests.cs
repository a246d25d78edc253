/*
 * Checks the plates that show each fighter's health and moves. The model's hit points are changed
 * first, and the plate is then told to play the damage or healing, so a test can see when the
 * shown number catches up. Plates are found by fighter id through the canvas controller, which
 * also tells whether damage is still being played.
 */
namespace Client.Tests.Board;

public sealed class PlateTests : BoardTest
{
    private readonly FighterUICanvasController _plates;

    public PlateTests() => _plates = Objects.First<FighterUICanvasController>()!;

    [Fact]
    public void Plates_follow_their_fighters_and_the_camera_and_go_with_them()
    {
        var plate = PlateOf(Sinbad);
        var camera = Objects.First<PerspectiveCameraController>()!;
        Assert.Equal($"{Sinbad.FighterModel.HitPointsLeft}", plate.HealthText);
        var (place, size) = (plate.Place.Position, plate.Place.LocalScale.X);

        camera.LookAt(Sinbad.Place.Position, 12, true);
        EngineHost.Step(60);
        // Coming closer must enlarge the plate by more than half, so its size follows the camera
        // as well as its place.
        Assert.True(plate.Place.LocalScale.X > size * 1.5f);
        Assert.NotEqual(place, plate.Place.Position);

        place = plate.Place.Position;
        MoveInModel(Sinbad, FreeSpace());
        Board.Refresh(true);
        Until(() => !Board.IsBoardAnimating());
        Assert.NotEqual(place, plate.Place.Position);

        // No places means that the fighter is off the board, and its plate is hidden by the same
        // refresh.
        Sinbad.FighterModel.PlacesOnBoard = [];
        Board.Refresh(true);
        Assert.False(plate.Object.ActiveSelf);
    }

    [Fact]
    public void Damage_is_marked_shaken_and_counted_before_the_game_goes_on()
    {
        FighterController[] hurt = [Sinbad, Porter];
        foreach (var figure in hurt)
            figure.FighterModel.HitPointsLeft -= 2;
        // Both fighters are hurt in one call, and the time measured below is that of the whole
        // animation, not of one blow after another.
        _plates.DealDmageToFighters([.. hurt.Select(figure => figure.FighterModel.fighterID)], 2,
            Objects.First<PerspectiveCameraController>()!);

        Assert.True(_plates.IsAnimating);
        Assert.InRange(Until(() => !_plates.IsAnimating), 1.25f, 1.4f);
        Assert.All(hurt, figure => Assert.Equal($"{figure.FighterModel.HitPointsLeft}", PlateOf(figure).HealthText));
        // The animator must remove itself when it has finished.
        Assert.Null(Objects.First<DealDamageAnimator>());
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0)]
    public void A_blow_is_one_moment_for_eye_and_ear(float combatSpeed)
    {
        GlobalPrefsExtensions.CombatSpeed = combatSpeed;
        double loudest = 0, hurt = 0;
        // The sound starts ahead of its blow, so the moment of impact is its start plus
        // LeadToImpact.
        Sounds.Played += sound => loudest = sound == SoundType.DealDamage ? Time.Now + SoundType.LeadToImpact : loudest;
        _plates.OnFighterHurt += _ => hurt = Time.Now;
        _plates.DealDmageToFighters([Sinbad.FighterModel.fighterID], 2, Objects.First<PerspectiveCameraController>()!);

        Until(() => hurt > 0);
        // Sound and plate may lie at most 0.02 seconds apart, at either combat speed.
        Assert.Equal(loudest, hurt, 0.02);
        Assert.Equal(1, Objects.First<DealDamageAnimator>()!.Object.Get<OpacityGroup>()!.Alpha);
    }

    [Fact]
    public void Healed_points_count_when_they_have_landed()
    {
        var plate = PlateOf(Sinbad);
        var before = plate.HealthText;
        Sinbad.FighterModel.HitPointsLeft += 3;
        var isOver = false;
        plate.AnimateHeal(3, () => isOver = true);
        EngineHost.Step(30);
        // The model already has three points more, but after 30 frames the plate must still show
        // the old number.
        Assert.Equal(before, plate.HealthText);
        Until(() => isOver);
        Assert.Equal($"{Sinbad.FighterModel.HitPointsLeft}", plate.HealthText);
    }

    [Fact]
    public void Marks_of_moves_stand_on_the_named_fighters_only()
    {
        FighterID[] one = [Sinbad.FighterModel.fighterID];
        // Fighters and counts are matched by position: the one id gets the 2.
        _plates.SetMovesLeft(one, [2]);
        _plates.SetAsMoved([Porter.FighterModel.fighterID]);
        Assert.Equal([Sinbad.FighterModel.fighterID], Shown("Moves Left"));
        Assert.Equal([Porter.FighterModel.fighterID], Shown("Moved"));

        // An empty list of counts takes the moves mark away, and null does the same for the moved
        // mark.
        _plates.SetMovesLeft(one, []);
        _plates.SetAsMoved(null);
        Assert.Empty(Shown("Moves Left").Concat(Shown("Moved")));

        FighterID[] Shown(string sign) =>
        [
            .. _plates.FighterInfos.Where(plate => plate.Object.Find(sign)!.ActiveSelf)
                .Select(plate => plate.FighterController.FighterModel.fighterID)
        ];
    }

    private FighterInfoView PlateOf(FighterController figure) => _plates.GetFighterInfoView(figure.FighterModel.fighterID)!;
}
