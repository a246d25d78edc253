/*
 * Builds the text in one growing UTF-8 buffer while the state describes itself. Name only
 * remembers a field's name; the next value that is written passes through BeginItem, which puts a
 * line break, indent and name, or just a space, in front of it. Two stacks follow the nesting:
 * _holders for the objects that are still open and _flat for the layout of the levels. Open and
 * Close have to pair up, or indents and brackets shift.
 */
using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Orvane.Logic;

/// <summary>
/// The canonical text of a state, a field a line: equal for states that play on alike, in every process and on every machine.
/// Fields without a value and empty lists are left out. ^1 stands for the object that holds this one, ^2 for the next one up.
/// </summary>
public sealed class StateText : StateFields
{
    private readonly List<object> _holders = [];
    private readonly Stack<bool> _flat = new([false]);
    private byte[] _text = ArrayPool<byte>.Shared.Rent(1 << 16);
    private int _length;
    private string? _name;

    private StateText()
    {
    }

    public override bool IsCanonical => true;

    public static string Of(IDescribed state) => Write(state, Encoding.UTF8.GetString);

    /// <summary>Sixteen digits that stand for the whole text.</summary>
    public static string HashOf(IDescribed state) =>
        Write(state, text => Convert.ToHexStringLower(SHA256.HashData(text).AsSpan(0, 8)));

    private static string Write(IDescribed state, Func<ReadOnlySpan<byte>, string> finish)
    {
        var writer = new StateText();
        writer.Reference(state);
        // The callback gets a view of the rented buffer, so it has to finish before the buffer
        // goes back to the pool.
        var result = finish(writer._text.AsSpan(0, writer._length));
        ArrayPool<byte>.Shared.Return(writer._text);
        return result;
    }

    protected override void Name(string name) => _name = name;

    protected override long Integer(long value)
    {
        BeginItem();
        // The longest number, long.MinValue, has 19 digits and a sign.
        MakeRoom(20);
        value.TryFormat(_text.AsSpan(_length), out var written, provider: CultureInfo.InvariantCulture);
        _length += written;
        return value;
    }

    protected override bool Truth(bool value)
    {
        Item(value ? "yes" : "no");
        return value;
    }

    protected override double Number(double value)
    {
        Item(value.ToString("R", CultureInfo.InvariantCulture));
        return value;
    }

    protected override string? Text(string? value)
    {
        // Line breaks of whatever kind become a backslash and an n, which keeps the field on one
        // line and the text alike across platforms.
        if (value is not null)
            Item($"\"{value.ReplaceLineEndings("\\n")}\"");
        else
            Nothing();
        return value;
    }

    protected override Type? Class(Type? value)
    {
        if (value is not null)
            Item(value.Name);
        else
            Nothing();
        return value;
    }

    protected override bool TellsMember<T>(T value)
    {
        Item(value!.ToString()!);
        return true;
    }

    protected override object? Reference(object? value)
    {
        if (value is null)
        {
            Nothing();
            return value;
        }

        // Only objects that are still open are looked for; one that merely stood elsewhere before
        // is written out again in full. The direct holder is last in the list and gives ^1.
        var holder = _holders.LastIndexOf(value);
        if (holder >= 0)
        {
            Item($"^{_holders.Count - holder}");
            return value;
        }

        Item(value.GetType().Name);
        _holders.Add(value);
        Open(flat: false);
        ((IDescribed)value).Describe(this);
        Close();
        _holders.RemoveAt(_holders.Count - 1);
        return value;
    }

    protected override int BeginList(int count, bool flat)
    {
        // No level is opened here, so EndList, which closes one, may only follow a positive count.
        if (count <= 0)
        {
            Nothing();
            return count;
        }

        // Three numbers in a field Hand become Hand [1 2 3] when flat, otherwise Hand 3: with an
        // indented line for each.
        Item(flat ? "[" : $"{count}:");
        Open(flat);
        return count;
    }

    protected override void EndList()
    {
        // Close returns the layout of the level that ends, and only a flat list has a bracket to
        // shut.
        if (Close())
            Add("]");
    }

    protected override void BeginValue()
    {
        Item("(");
        Open(flat: true);
    }

    protected override void EndValue()
    {
        Close();
        Add(")");
    }

    private void Open(bool flat)
    {
        _name = null;
        _flat.Push(flat);
    }

    private bool Close() => _flat.Pop();

    private void Item(string text)
    {
        BeginItem();
        Add(text);
    }

    /// <summary>A field that holds nothing needs no line, but a place in a list does.</summary>
    private void Nothing()
    {
        if (_name is null)
            Item("-");
    }

    private void BeginItem()
    {
        if (_flat.Peek())
        {
            // The first item behind an opening bracket gets no space. A flat level begins with
            // such a bracket, so there is a byte to look at.
            if (_text[_length - 1] is not ((byte)'[' or (byte)'('))
                Add(" ");
        }
        else
        {
            if (_length > 0)
                Add("\n");
            var indent = 2 * (_flat.Count - 1);
            MakeRoom(indent);
            _text.AsSpan(_length, indent).Fill((byte)' ');
            _length += indent;
            if (_name is not null)
            {
                Add(_name);
                Add(" ");
            }
        }

        _name = null;
    }

    private void Add(string text)
    {
        MakeRoom(Encoding.UTF8.GetMaxByteCount(text.Length));
        _length += Encoding.UTF8.GetBytes(text, _text.AsSpan(_length));
    }

    private void MakeRoom(int bytes)
    {
        if (_length + bytes <= _text.Length)
            return;
        // Doubling keeps copies rare; the second figure serves a single text that needs more than
        // that.
        var larger = ArrayPool<byte>.Shared.Rent(Math.Max(_text.Length * 2, _length + bytes));
        _text.AsSpan(0, _length).CopyTo(larger);
        ArrayPool<byte>.Shared.Return(_text);
        _text = larger;
    }
}
