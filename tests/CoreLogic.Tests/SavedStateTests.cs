/*
 * Tests writing games and other described objects to bytes and reading them back. The constructor
 * plays four moves, so that the saved game has a past; the tests then compare source and loaded
 * object by StateText, or damage the bytes and expect a refusal with a reason. DescribedTypes
 * gives each class the number it is known by in the data, so writer and reader get the same table.
 */
namespace CoreLogic.Tests;

public sealed class SavedStateTests
{
    private readonly ToyGame _game = new();

    public SavedStateTests()
    {
        _game.Timeline.AddEAD(new TurnEAD(0));
        for (var turn = 0; turn < 4; turn++)
            _game.PerformAction(new AddStonesPAD(turn % 2, 1));
    }

    [Fact]
    public void Saved_game_plays_on_like_its_source()
    {
        Assert.True(StateReader.TryRead<ToyGame>(StateWriter.Write(_game, ToyGame.Types), ToyGame.Types, out var loaded, out _));
        // Has to come before the loaded game is compared or played on.
        loaded.InitializeAfterLoadFromSave();
        Assert.Equal(StateText.Of(_game), StateText.Of(loaded));
        foreach (var game in new[] { _game, loaded })
        {
            Assert.Equal(ActionStatus_core.Ok, game.PerformAction(new AddStonesPAD(0, 2)));
            // First takes back the move just made, then player 1's last one from before the save,
            // which works only if the history was saved too.
            game.UndoAllLastDoneActions(0);
            game.UndoAllLastDoneActions(1);
            game.PerformAction(new AddStonesPAD(1, 3));
        }

        Assert.Equal(StateText.HashOf(_game), StateText.HashOf(loaded));
    }

    [Fact]
    public void One_object_in_two_places_stays_one()
    {
        var shared = new Node { Name = "shared" };
        var node = new Node { Name = "root", Friends = [shared, shared] };
        // Closes a circle: the root holds the shared node twice, and that node points back to the
        // root.
        shared.Friends = [node];
        var types = new DescribedTypes([(64, typeof(Node))]);
        Assert.True(StateReader.TryRead<Node>(StateWriter.Write(node, types), types, out var read, out _));
        Assert.Same(read.Friends[0], read.Friends[1]);
        Assert.Same(read, read.Friends[0].Friends[0]);
        Assert.Equal(new Place(-3, Half: 0.5f), read.Place);
        // The text writes the shared node out at both places, but the way back to the root as ^2,
        // since it would otherwise never end.
        Assert.Equal("""
            Node
              Name "root"
              Friends 2:
                Node
                  Name "shared"
                  Friends 1:
                    ^2
                  Place (-3 0.5)
                Node
                  Name "shared"
                  Friends 1:
                    ^2
                  Place (-3 0.5)
              Place (-3 0.5)
            """, StateText.Of(read));
    }

    /// <summary>Whatever arrives, the answer is a game or a sentence.</summary>
    [Fact]
    public void Damaged_data_is_refused()
    {
        var data = StateWriter.Write(_game, ToyGame.Types);
        // Cuts the data at every seventh length, beginning with no bytes at all. The loop below
        // changes every fifth byte instead; XOR with a value other than 0 makes sure that it
        // really differs.
        for (var length = 0; length < data.Length; length += 7)
            Refuse(data[..length]);
        for (var i = 0; i < data.Length; i += 5)
            Refuse([.. data[..i], (byte)(data[i] ^ 0x15), .. data[(i + 1)..]]);

        // Somebody who makes the checksum right still gets nothing but games of the known classes.
        var random = new Random(1);
        for (var i = 0; i < 3000; i++)
        {
            // The last eight bytes are the checksum, the start of a SHA-256 over the rest. The
            // range makes a new array, so data stays whole for the next round.
            var forged = data[..^8];
            // One to three bytes are overwritten, never the first four. Some forgeries may still
            // be read as a game, so only an exception or a refusal without a reason fails the
            // test.
            for (var change = random.Next(1, 4); change > 0; change--)
                forged[random.Next(4, forged.Length)] = (byte)random.Next(256);
            var sum = System.Security.Cryptography.SHA256.HashData(forged)[..8];
            if (!StateReader.TryRead<ToyGame>([.. forged, .. sum], ToyGame.Types, out _, out var fault))
                Assert.NotEmpty(fault);
        }
    }

    [Fact]
    public void Classes_keep_their_numbers()
    {
        // The number 64 is fine once but not for two classes, and 5 is refused even alone. Writing
        // a class that has no number in the table throws.
        Assert.Throws<ArgumentException>(() => new DescribedTypes([(64, typeof(Node)), (64, typeof(ToyGame))]));
        Assert.Throws<ArgumentException>(() => new DescribedTypes([(5, typeof(Node))]));
        Assert.Throws<InvalidOperationException>(() => StateWriter.Write(new Node(), ToyGame.Types));
    }

    private static void Refuse(byte[] data)
    {
        Assert.False(StateReader.TryRead<ToyGame>(data, ToyGame.Types, out _, out var fault));
        Assert.NotEmpty(fault);
    }

    private sealed class Node : IDescribed
    {
        public string Name { get; set; } = "";
        public IReadOnlyList<Node> Friends { get; set; } = [];
        public Place Place { get; set; } = new(-3, 0.5f);

        /// <summary>
        /// Serves both ways: each call hands over the present value and stores what comes back, so
        /// reading fills the same fields that writing passes on. The order here is their order in
        /// the text.
        /// </summary>
        public void Describe(StateFields f)
        {
            Name = f.Value(nameof(Name), Name);
            Friends = f.List(nameof(Friends), Friends);
            Place = f.Value(nameof(Place), Place);
        }
    }

    private readonly record struct Place(int Number, float Half) : IDescribedValue<Place>
    {
        /// <summary>
        /// A readonly struct can't be filled in place, so it returns a new value made of what the
        /// fields give.
        /// </summary>
        public Place Described(StateFields f) => new(f.Value(nameof(Number), Number), f.Value(nameof(Half), Half));
    }
}
