/*
 * Finds by reflection the concrete classes that implement IDescribed, and checks that each has an
 * id and names its fields when it describes itself. NameList stands where a reader or writer of
 * saves would: it notes the names that Describe passes and hands the values back. A new field
 * fails the test until it is described or listed as an exception.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace GameLogic.Tests;

public sealed class StateTypesTests
{
    private static IEnumerable<Type> Described => typeof(GameModel).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IDescribed)) && type is { IsAbstract: false, IsInterface: false });

    [Fact]
    public void Every_class_that_a_game_may_hold_can_be_saved() =>
        Assert.All(Described, type => Assert.True(StateTypes.All.IdOf(type) > 0));

    /// <summary>A field that is forgotten there is lost with each saved game, and with it what it means for the rules.</summary>
    [Fact]
    public void Every_saved_field_is_described()
    {
        // An entry begins with the class that was examined, which can be a subclass of the one
        // that declares the field.
        string[] foundAgain =
        [
            "BoardSkirmora.doors", "CardManager.firstCopies", "GameModel.ActionSystems", "GameModel.choices", "GameModel.choicesOwner",
            "GameModel.lastDone", "GameModel.SafetyLevel", "NewGameData.Seed", "Randomizer.gameModel",
        ];
        var forgotten = Described
            .SelectMany(type => FindFields(type).Except(NameList.Of(type), StringComparer.OrdinalIgnoreCase)
                .Select(field => $"{type.Name}.{field}"))
            .Except(foundAgain);

        Assert.Empty(forgotten);
    }

    private static IEnumerable<string> FindFields(Type? type)
    {
        // GetFields on a subclass leaves out the private fields of its bases, so each level is
        // asked for its own.
        for (; type is not null; type = type.BaseType)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            // The backing field "<Seed>k__BackingField" becomes "Seed" and "_names" becomes
            // "names". The comparison ignores case.
            foreach (var field in type.GetFields(own))
                yield return field.Name.TrimStart('<', '_').Split('>')[0];
        }
    }

    /// <summary>Notes the names that an empty object gives to its fields.</summary>
    private sealed class NameList : StateFields
    {
        private readonly List<string> _names = [];

        public static IReadOnlyList<string> Of(Type type)
        {
            // No constructor runs, so Describe has to cope with fields that are null or zero.
            var fields = new NameList();
            ((IDescribed)RuntimeHelpers.GetUninitializedObject(type)).Describe(fields);
            return fields._names;
        }

        protected override void Name(string name) => _names.Add(name);

        protected override long Integer(long value) => value;

        protected override bool Truth(bool value) => value;

        protected override double Number(double value) => value;

        protected override string? Text(string? value) => value;

        protected override Type? Class(Type? value) => value;

        protected override object? Reference(object? value) => value;

        protected override int BeginList(int count, bool flat) => 0;

        protected override void EndList()
        {
        }
    }
}
