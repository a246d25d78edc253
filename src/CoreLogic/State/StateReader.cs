/*
 * Turns the bytes of a saved state back into objects. TryRead first has the mark, version byte and
 * checksum tested over the whole array, then reads the root; its Describe leads to the overrides
 * here in the order in which the fields were written, and nested objects come in through
 * Reference. Values passed to Integer, Text and the like are ignored, and what they return is
 * taken from _position onwards. Behind the root stands a sum of field names that must match the
 * one gathered while reading, and then the data must be used up.
 */
using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Logic;

/// <summary>
/// Reads what <see cref="StateWriter"/> wrote. Damaged, cut or invented data gives a message; it never makes objects
/// outside the closed list of classes, and never more of them than real games need.
/// </summary>
public sealed class StateReader : StateFields
{
    public const int MaxBytes = 8 << 20;
    private const string OtherFormat = "The saved data comes from another version of the game.";
    private const int MaxItems = 1_000_000;
    private const int MaxDepth = 64;

    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly NullabilityInfoContext _nullability = new();
    private readonly DescribedTypes _types;
    private readonly byte[] _data;
    private readonly int _end;
    /// <summary>
    /// Objects in the order in which their data begins. A later mention is an index into this list,
    /// so the order has to match the writer's numbering.
    /// </summary>
    private readonly List<object> _read = [];
    private int _position = StateWriter.Mark.Length;
    private int _items;
    private int _depth;
    /// <summary>
    /// A mutable struct: were the field readonly, Add would change only a copy and the sum would
    /// stay 0.
    /// </summary>
    private FieldNames _names;

    /// <summary>The field being read; none inside a list.</summary>
    private string? _field;
    private Type _holder = typeof(object);

    private StateReader(byte[] data, DescribedTypes types)
    {
        _data = data;
        _types = types;
        _end = data.Length - StateWriter.ChecksumSize;
    }

    /// <param name="fault">Why the data can't be read, for a player's eyes.</param>
    public static bool TryRead<T>(byte[] data, DescribedTypes types, [NotNullWhen(true)] out T? state,
        [NotNullWhen(false)] out string? fault)
        where T : class
    {
        state = null;
        fault = FaultOfWhole(data);
        if (fault is not null)
            return false;
        try
        {
            var reader = new StateReader(data, types);
            var read = reader.Reference(null) as T ?? throw new StateDataException("It holds something else.");
            var names = reader._names.Sum;
            if (reader.Integer(0) != names)
                throw new StateDataException("It comes from another version of the game.");
            if (reader._position != reader._end)
                throw new StateDataException("Something follows behind its end.");
            state = read;
            return true;
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            // Descriptions may trip over nonsense in ways of their own: whatever they raise, the data is at fault.
            fault = $"The saved data can't be read. {(problem as StateDataException)?.Message}".TrimEnd();
            return false;
        }
    }

    /// <summary>Data that can't be read and yet is as it was written comes from another version of the game.</summary>
    public static bool IsFromOtherVersion(byte[] unread) => FaultOfWhole(unread) is null or OtherFormat;

    protected override void Name(string name)
    {
        _names.Add(name);
        _field = name;
    }

    /// <summary>
    /// Undoes the writer's zigzag, where the lowest bit holds the sign: stored 4 gives 2 ^ 0 = 2,
    /// stored 3 gives 1 ^ -1 = -2.
    /// </summary>
    protected override long Integer(long value)
    {
        var stored = Unsigned();
        return (long)(stored >> 1) ^ -(long)(stored & 1);
    }

    protected override bool Truth(bool value) => Take(1)[0] != 0;

    protected override double Number(double value) => BinaryPrimitives.ReadDoubleLittleEndian(Take(sizeof(double)));

    /// <summary>
    /// The stored number is the byte count plus one, so 0 means null and 1 an empty text.
    /// </summary>
    protected override string? Text(string? value)
    {
        var length = Unsigned();
        return length == 0 ? Nothing<string>() : Encoding.UTF8.GetString(Take(length - 1));
    }

    protected override Type? Class(Type? value)
    {
        var id = Unsigned();
        return id == 0 ? Nothing<Type>() : Find(id);
    }

    protected override object? Reference(object? value)
    {
        // 0 is null, 1 a new object whose class id and fields follow, and n from 2 on the object
        // at index n - 2.
        var place = Unsigned();
        if (place == 0)
            return Nothing<object>();
        if (place > 1)
            return place - 2 < (ulong)_read.Count
                ? _read[(int)(place - 2)]
                : throw new StateDataException("It names an object that it doesn't hold.");

        var type = Find(Unsigned());
        // Class draws on the same table of types, so a known id alone doesn't show that an object
        // can be made of it.
        if (type.IsAbstract || !type.IsAssignableTo(typeof(IDescribed)))
            throw new StateDataException($"It holds a {type.Name} of its own.");
        CountItems(1);
        if (++_depth > MaxDepth)
            throw new StateDataException("Its objects stand too deep inside each other.");
        // No constructor or initialiser runs, so the object holds only defaults until Describe
        // fills it.
        var made = RuntimeHelpers.GetUninitializedObject(type);
        // Entered before its fields are read: a field inside may point back to this object, and
        // the writer numbers it at the same moment.
        _read.Add(made);
        var holder = _holder;
        _holder = type;
        ((IDescribed)made).Describe(this);
        _holder = holder;
        _field = null;
        _depth--;
        return made;
    }

    protected override int BeginList(int count, bool flat)
    {
        // Every item takes at least a byte, so a list can't be longer than the rest of the data.
        var stored = Unsigned();
        // The stored number is the count plus one, hence the one more that is allowed; 0 stands
        // for a null list, which is returned as -1.
        if (stored > (ulong)(_end - _position) + 1)
            throw new StateDataException("A list in it is longer than the data.");
        CountItems((int)stored);
        // Has to come before _field is cleared, as the null check needs the list's own field.
        if (stored == 0)
            Nothing<object>();
        _field = null;
        return (int)stored - 1;
    }

    protected override void EndList()
    {
    }

    private static string? FaultOfWhole(byte[] data)
    {
        if (data.Length > MaxBytes)
            return "The saved data is far too large for a game.";
        if (data.Length < StateWriter.Mark.Length + StateWriter.ChecksumSize || !data.AsSpan().StartsWith(StateWriter.Mark[..^1]))
            return "This is no saved game.";
        if (data[StateWriter.Mark.Length - 1] != StateWriter.Mark[^1])
            return OtherFormat;
        var body = data.Length - StateWriter.ChecksumSize;
        return SHA256.HashData(data.AsSpan(0, body)).AsSpan(0, StateWriter.ChecksumSize).SequenceEqual(data.AsSpan(body))
            ? null
            : "The saved data is damaged.";
    }

    /// <summary>Nothing may stand only in fields that are declared so.</summary>
    private T? Nothing<T>() where T : class
    {
        // Without a field name, as for list items and the root, null is refused. A field for which
        // no property is found passes.
        if (_field is null || (_holder.GetProperty(_field, Members) is { } property
            && _nullability.Create(property).ReadState == NullabilityState.NotNull))
            throw new StateDataException($"The {_field ?? "item of a list"} of a {_holder.Name} is missing.");
        return null;
    }

    private Type Find(ulong id) =>
        (id <= int.MaxValue ? _types.Find((int)id) : null) ?? throw new StateDataException("It holds a class that the game doesn't know.");

    private void CountItems(int count)
    {
        _items += count;
        if (_items > MaxItems)
            throw new StateDataException("It holds more than a game can.");
    }

    private ReadOnlySpan<byte> Take(ulong count)
    {
        // Compared unsigned and before the cast to int, so that a huge count can't wrap round to a
        // small or negative one.
        if (count > (ulong)(_end - _position))
            throw new StateDataException("It ends too early.");
        var taken = _data.AsSpan(_position, (int)count);
        _position += (int)count;
        return taken;
    }

    /// <summary>
    /// Seven bits a byte, lowest first, and a set top bit means that more follow: 0xAC 0x02 gives
    /// 44 + (2 &lt;&lt; 7) = 300. Ten bytes are the limit.
    /// </summary>
    private ulong Unsigned()
    {
        ulong value = 0;
        for (var shift = 0; shift < 64; shift += 7)
        {
            var part = Take(1)[0];
            value |= (ulong)(part & 0x7F) << shift;
            if (part < 0x80)
                return value;
        }

        throw new StateDataException("A number in it has no end.");
    }
}
