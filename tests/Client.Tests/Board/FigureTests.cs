/*
 * Follows figures from a change in the model, or a direct call, to the end of the animation it
 * sets off. Most tests change PlacesOnBoard, call Board.Refresh and then wait with Until, whose
 * result is the time that passed. Falling, turning, leaning and changes of size are read from the
 * nested parts Pose, Lean, Model and Carving. The second class works on a replay whose driving
 * object has been removed, so that only the test changes the heroes.
 */
namespace Client.Tests.Board;

public sealed class FigureTests : BoardTest
{
    [Theory]
    [InlineData(3, 0.6f)]
    [InlineData(10, 1)]
    public void A_figure_is_lifted_travels_and_is_put_down(float distance, float seconds)
    {
        var target = FreeSpace();
        // The figure starts exactly the given distance from its target, so the travel time can be
        // foretold: 3 units take 0.6 seconds and 10 units take 1.
        Sinbad.SetPosition(target.Place.Position + new Vector3(distance, 0, 0));
        MoveInModel(Sinbad, target);
        var highest = 0f;
        // The lift is over when the animation ends, so its peak has to be recorded on the way.
        Sinbad.OnPositionChanged += figure => highest = Math.Max(highest, figure.Place.Position.Y);

        Board.Refresh(true);
        Assert.True(Board.IsBoardAnimating());
        Assert.InRange(Until(() => !Board.IsBoardAnimating()), seconds - 0.05f, seconds + 0.05f);

        Assert.InRange(highest, 1.9f, 2);
        Assert.Equal(target.Place.Position, Sinbad.Place.Position);
        Assert.Equal(Sinbad, Board.GetFighterControllerOnSpace(target));

        // A second refresh with an unchanged model must not start the move again.
        Board.Refresh(true);
        Assert.False(Board.IsBoardAnimating());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(25)]
    public void A_figure_is_heard_once_when_it_is_put_down_also_with_long_frames(float speed)
    {
        List<string> heard = [];
        Sounds.Played += heard.Add;
        MoveInModel(Sinbad, FreeSpace());
        Board.Refresh(true);
        // At 25 times the speed a frame covers much of the move, and the landing may fall inside a
        // single step. It must still be heard, and only once.
        Time.Speed = speed;
        Until(() => !Board.IsBoardAnimating());
        Assert.Single(heard, sound => sound.StartsWith(SoundType.FighterMoveEnd, StringComparison.Ordinal));
    }

    [Fact]
    public void A_new_target_on_the_way_wins()
    {
        MoveInModel(Sinbad, FreeSpace());
        Board.Refresh(true);
        EngineHost.Step(15);
        // The fourth free space differs from the first target whether or not the board already
        // counts Sinbad as standing there.
        var target = FreeSpace(3);
        MoveInModel(Sinbad, target);
        Board.Refresh(true);
        Until(() => !Board.IsBoardAnimating());
        Assert.Equal(target.Place.Position, Sinbad.Place.Position);
    }

    [Fact]
    public void The_defeated_fall_and_are_gone_and_come_back_upright()
    {
        // Taken before the fall, because SpaceID is -1 once the figure is gone.
        var home = Space(Porter.SpaceID);
        var (calls, start) = (0, Time.Now);
        Porter.PlayDissolveAnimation(() => calls++);
        Assert.True(Board.IsBoardAnimating());
        Until(() => MeshesOf(Porter)[0].Dissolve > 0);
        // Angles are read from 0 to 360, so a tilt of -82 degrees comes back as 278.
        Assert.Equal(360 - 82, Porter.Object.Find("Pose")!.Place.LocalAngles.Z, 1); // it lies whole before it turns to dust
        Until(() => calls == 1);
        Assert.InRange(Time.Now - start, 1.95, 2.05);
        Assert.Equal((false, -1, null), (Porter.Object.ActiveSelf, Porter.SpaceID, Board.GetFighterControllerOnSpace(home)));
        // A figure that is already gone has nothing to play, so the callback comes within the
        // call, with no frame stepped.
        Porter.PlayDissolveAnimation(() => calls++);
        Assert.Equal(2, calls);

        // Only the view was dissolved; the model still has Porter at home, and so the refresh
        // brings the figure back.
        Board.Refresh(true);
        Assert.Equal((true, home.SpaceID), (Porter.Object.ActiveSelf, Porter.SpaceID));
        Assert.All(MeshesOf(Porter), mesh => Assert.Equal(0, mesh.Dissolve));
        Assert.Equal(Vector3.Zero, Porter.Object.Find("Pose")!.Place.LocalAngles);
    }

    [Fact]
    public void Whoever_comes_back_while_it_falls_lets_nobody_wait()
    {
        var calls = 0;
        Porter.PlayDissolveAnimation(() => calls++);
        EngineHost.Step(10);
        Board.Refresh(true);
        // The refresh cuts the fall short and must answer the waiting caller at once. The 200
        // frames after it show that the old animation neither calls again nor hides the figure.
        Assert.Equal(1, calls);
        EngineHost.Step(200);
        Assert.Equal((1, true), (calls, Porter.Object.ActiveSelf));
    }

    [Fact]
    public void Figures_turn_to_a_place_the_shorter_way_but_never_their_back_to_the_player()
    {
        var model = Sinbad.Object.Find("Pose/Lean/Model")!;
        Sinbad.LookAt(Sinbad.Place.Position + new Vector3(-1, 0, -1), true);
        Assert.InRange(Until(() => !Board.IsBoardAnimating()), 0.45f, 0.55f);
        // The resting heading is 180. Both limits lie 40 degrees from it, at 220 and 140, even
        // when the place to look at is behind the figure.
        Assert.Equal(220, model.Place.LocalAngles.Y, 1);
        Sinbad.SetPosition(new Vector3(-9, 0, 0));
        Sinbad.LookAt(new Vector3(-9.1f, 0, 1), false);
        // Without animation the turn is complete when the call returns, so no frame is stepped
        // here.
        Assert.Equal(140, model.Place.LocalAngles.Y, 1);
        Board.SetDefaultRotationToAllFighters(false);
        Assert.Equal(180, model.Place.LocalAngles.Y, 1);
    }

    [Theory]
    [InlineData(-13)]
    [InlineData(13)]
    public void In_a_corner_a_figure_turns_and_leans_towards_the_middle_until_it_falls(float x)
    {
        var (lean, carving) = (Sinbad.Object.Find("Pose/Lean")!, Sinbad.Object.Find("Pose/Lean/Model/Carving")!);
        Sinbad.SetPosition(new Vector3(x, 0, -6));
        EngineHost.Step();
        // Face and head are taken as directions in the world. Multiplying by the negated sign of x
        // makes a turn towards the middle positive in either corner: at x = 13, a face.X of -0.5
        // gives 0.5.
        var face = Vector3.Transform(-Vector3.UnitZ, carving.Place.Rotation);
        var head = Vector3.Transform(Vector3.UnitY, lean.Place.Rotation);
        Assert.InRange(-face.X * Math.Sign(x), 0.3f, 0.8f);
        Assert.InRange(-head.X * Math.Sign(x), 0.1f, 0.3f);

        Sinbad.PlayDissolveAnimation(null);
        Until(() => MeshesOf(Sinbad)[0].Dissolve > 0);
        // The lean must be gone by the time the dissolving starts, or the fallen figure would lie
        // askew.
        Assert.Equal(0, lean.Place.LocalAngles.Z, 3);
    }

    [Fact]
    public void A_second_game_on_the_board_has_its_own_figures()
    {
        var before = Board.FighterControllers.Count;
        Board.Setup(Game, Objects.First<FighterCreator>());
        EngineHost.Step();
        var all = new List<FighterController>();
        // The board's own list could be right while figures of the first setup still stand in the
        // scene, so both are counted.
        Objects.FindAll(all);
        Assert.Equal((before, before), (Board.FighterControllers.Count, all.Count));
    }

    private static List<MeshView> MeshesOf(FighterController figure)
    {
        var meshes = new List<MeshView>();
        figure.Object.GetAllInChildren(meshes, true);
        return meshes;
    }
}

/// <summary>Heroes who change their form during the game.</summary>
public sealed class FigureFormTests : BoardTest
{
    public FigureFormTests() : base("replay:Alice,JekyllHyde,Marmoreal,4")
    {
        // The game stands still from here on.
        Objects.Destroy(SceneQuery.Find("Replay"));
        EngineHost.Step(60);
    }

    [Fact]
    public void Alice_and_Jekyll_look_as_the_rules_have_them()
    {
        var alice = Board.GetFighters(FighterCharacterType.Alice, FighterType.Hero)[0];
        var doctor = Board.GetFighters(FighterCharacterType.JekyllHyde, FighterType.Hero)[0];
        // The personality belongs to the player, here the second one named in the scene, while
        // Alice's size belongs to her fighter.
        var mind = Game.Players[1].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!;
        var size = alice.FighterModel.GetFirstComponentOfType<AliceSizeComponent>()!;

        // Small goes with scale 0.6 and "Alice Model", Big with scale 1 and "Alice Big Model"; the
        // doctor's model is named after the personality.
        foreach (var (aliceSize, scale, personality) in ((AliceSize, float, JekyllAndHydePersonality)[])
            [(AliceSize.Small, 0.6f, JekyllAndHydePersonality.Hyde), (AliceSize.Big, 1, JekyllAndHydePersonality.Jekyll)])
        {
            size.Size = aliceSize;
            mind.Personality = personality;
            alice.RefreshView();
            doctor.RefreshView();
            Assert.Equal(scale, alice.Place.LocalScale.X);
            Assert.Equal($"Prefabs/Models/Basic/{(aliceSize == AliceSize.Big ? "Alice Big" : "Alice")} Model", ModelOf(alice));
            Assert.Equal($"Prefabs/Models/Basic/{personality} Model", ModelOf(doctor));
        }
    }

    [Fact]
    public void Alice_grows_in_three_quarters_of_a_second_and_a_change_of_mind_lets_nobody_wait()
    {
        var alice = Board.GetFighters(FighterCharacterType.Alice, FighterType.Hero)[0];
        int first = 0, second = 0;
        Change(AliceSize.Big, false, null);
        // She is already big, so there is nothing to animate and the callback comes at once.
        Change(AliceSize.Big, true, () => first++);
        Assert.Equal(1, first);

        Change(AliceSize.Small, true, () => first++);
        EngineHost.Step(10);
        Change(AliceSize.Big, true, () => second++);
        // The new change replaces the one under way, whose callback is made at that moment: first
        // rises from 1 to 2 while second still waits.
        Assert.Equal((2, 0), (first, second));
        // Growing back takes the full three quarters of a second, although shrinking had run for
        // only ten frames.
        Assert.InRange(Until(() => second == 1), 0.7f, 0.8f);
        Assert.Equal(1, alice.Place.LocalScale.X, 3);

        // The game goes on meanwhile and must agree.
        void Change(AliceSize size, bool animated, Action? done)
        {
            alice.FighterModel.GetFirstComponentOfType<AliceSizeComponent>()!.Size = size;
            alice.ChangeModelSizeAnimation!.SetSize(size, animated, done);
        }
    }

    private static string ModelOf(FighterController figure) => figure.Object.Find("Pose/Lean/Model/Carving")!.Get<MeshView>()!.Mesh!.Name;
}
