using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Logic;

/// <summary>
/// Writes a state as compact data for saved games and for other devices. An object that stands in several places is written once.
/// </summary>
public sealed class StateWriter : StateFields
{
    /// <summary>First bytes of all data; the last one counts the versions of this format.</summary>
    internal static ReadOnlySpan<byte> Mark => "SKS\x01"u8;
    internal const int ChecksumSize = 8;

    private readonly DescribedTypes _types;
    private readonly Dictionary<object, int> _written = new(ReferenceEqualityComparer.Instance);
    private readonly MemoryStream _data = new();
    private FieldNames _names;

    private StateWriter(DescribedTypes types) => _types = types;

    public static byte[] Write(IDescribed state, DescribedTypes types)
    {
        var writer = new StateWriter(types);
        writer._data.Write(Mark);
        writer.Reference(state);
        writer.Integer(writer._names.Sum);
        Span<byte> checksum = stackalloc byte[SHA256.HashSizeInBytes];
        SHA256.HashData(writer._data.GetBuffer().AsSpan(0, (int)writer._data.Length), checksum);
        writer._data.Write(checksum[..ChecksumSize]);
        return writer._data.ToArray();
    }

    protected override void Name(string name) => _names.Add(name);

    protected override long Integer(long value)
    {
        // Small numbers of either sign take one byte.
        Unsigned((ulong)((value << 1) ^ (value >> 63)));
        return value;
    }

    protected override bool Truth(bool value)
    {
        _data.WriteByte(value ? (byte)1 : (byte)0);
        return value;
    }

    protected override double Number(double value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(double)];
        BinaryPrimitives.WriteDoubleLittleEndian(bytes, value);
        _data.Write(bytes);
        return value;
    }

    protected override string? Text(string? value)
    {
        if (value is null)
        {
            Unsigned(0);
            return value;
        }

        var bytes = Encoding.UTF8.GetBytes(value);
        Unsigned((ulong)bytes.Length + 1);
        _data.Write(bytes);
        return value;
    }

    protected override Type? Class(Type? value)
    {
        Unsigned(value is null ? 0 : (ulong)_types.IdOf(value));
        return value;
    }

    protected override object? Reference(object? value)
    {
        if (value is null)
        {
            Unsigned(0);
        }
        else if (_written.TryGetValue(value, out var place))
        {
            Unsigned((ulong)place + 2);
        }
        else
        {
            Unsigned(1);
            Unsigned((ulong)_types.IdOf(value.GetType()));
            _written.Add(value, _written.Count);
            ((IDescribed)value).Describe(this);
        }

        return value;
    }

    protected override int BeginList(int count, bool flat)
    {
        Unsigned((ulong)(count + 1));
        return count;
    }

    protected override void EndList()
    {
    }

    private void Unsigned(ulong value)
    {
        for (; value >= 0x80; value >>= 7)
            _data.WriteByte((byte)(value | 0x80));
        _data.WriteByte((byte)value);
    }
}

/// <summary>
/// A sum over the names of all fields in their order. Where writer and reader differ in it, the data comes from a version
/// of the game with other fields, and what was read can't be trusted.
/// </summary>
internal struct FieldNames
{
    private uint _sum;

    public readonly uint Sum => _sum;

    public void Add(string name)
    {
        _sum = (_sum * 31) + (uint)name.Length;
        if (name.Length > 0)
            _sum = (_sum * 31) + name[0] + (((uint)name[^1]) << 8);
    }
}
