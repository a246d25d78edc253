using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Orvane.Logic;

/// <summary>
/// The visitor that every type of the state shows its fields to. Derived classes write a text, or write and read saved data;
/// this class only tells the types apart.
/// </summary>
public abstract class StateFields
{
    /// <summary>Whether states that play on alike have to look alike: passing notes of the engine are left out then.</summary>
    public virtual bool IsCanonical => false;

    /// <summary>A number, a truth value, a text, an enumeration value, a class or a small value type.</summary>
    [return: NotNullIfNotNull(nameof(value))]
    public T Value<T>(string name, T value)
    {
        Name(name);
        return Item(value);
    }

    /// <summary>The same for a value that may be missing.</summary>
    public T? Value<T>(string name, T? value) where T : struct
    {
        Name(name);
        return Items<T>(value is { } present ? [present] : null) is [var item] ? item : null;
    }

    /// <summary>An object of any class of the game that describes itself. One object in two places stays one object.</summary>
    [return: NotNullIfNotNull(nameof(value))]
    public T? Object<T>(string name, T? value) where T : class
    {
        Name(name);
        return Item(value);
    }

    /// <summary>A list of values or of objects.</summary>
    [return: NotNullIfNotNull(nameof(list))]
    public IReadOnlyList<T>? List<T>(string name, IReadOnlyList<T>? list)
    {
        Name(name);
        return Items(list);
    }

    /// <summary>The same for a list that its owner edits.</summary>
    [return: NotNullIfNotNull(nameof(list))]
    public List<T>? Editable<T>(string name, List<T>? list)
    {
        var items = List<T>(name, list);
        return items is null ? null : items as List<T> ?? [.. items];
    }

    /// <inheritdoc cref="List{T}"/>
    [return: NotNullIfNotNull(nameof(array))]
    public T[]? Array<T>(string name, T[]? array)
    {
        Name(name);
        return (T[]?)Items(array);
    }

    /// <summary>A list of lists.</summary>
    [return: NotNullIfNotNull(nameof(lists))]
    public IReadOnlyList<IReadOnlyList<T>>? Lists<T>(string name, IReadOnlyList<IReadOnlyList<T>>? lists)
    {
        Name(name);
        var count = BeginList(lists?.Count ?? -1, flat: false);
        if (count <= 0)
            return count < 0 ? null : [];
        var items = lists is null ? new IReadOnlyList<T>[count] : null;
        for (var i = 0; i < count; i++)
        {
            var inner = Items(lists?[i]);
            if (items is not null)
                items[i] = inner ?? throw new StateDataException("A list inside a list is missing.");
        }

        EndList();
        return lists ?? items!;
    }

    protected abstract void Name(string name);

    protected abstract long Integer(long value);

    protected abstract bool Truth(bool value);

    protected abstract double Number(double value);

    protected abstract string? Text(string? value);

    protected abstract Type? Class(Type? value);

    /// <summary>Writes an enumeration value by its name. False: it is told as an integer.</summary>
    protected virtual bool TellsMember<T>(T value) => false;

    /// <summary>Sees every enumeration value that was told as an integer, and every small value type, once it is complete.</summary>
    protected virtual T Told<T>(T value) => value;

    protected abstract object? Reference(object? value);

    /// <summary>Opens a list and answers its length, -1 for none; one with items is closed again. A flat list holds values only.</summary>
    protected abstract int BeginList(int count, bool flat);

    protected abstract void EndList();

    protected virtual void BeginValue()
    {
    }

    protected virtual void EndValue()
    {
    }

    private IReadOnlyList<T>? Items<T>(IReadOnlyList<T>? list)
    {
        var count = BeginList(list?.Count ?? -1, typeof(T).IsValueType || typeof(T) == typeof(string) || typeof(T) == typeof(Type));
        if (count <= 0)
            return count < 0 ? null : list ?? [];
        if (list is not null)
        {
            for (var i = 0; i < count; i++)
                Item(list[i]);
        }
        else
        {
            var items = new T[count];
            for (var i = 0; i < count; i++)
                items[i] = Item<T>(default!);
            list = items;
        }

        EndList();
        return list;
    }

    private T Item<T>(T value)
    {
        // The comparisons of value types are decided when the code is compiled for T.
        if (typeof(T) == typeof(int))
            return As<int, T>((int)Integer(As<T, int>(value)));
        if (typeof(T) == typeof(bool))
            return As<bool, T>(Truth(As<T, bool>(value)));
        if (typeof(T).IsEnum)
            return Told(Member(value));
        if (typeof(T) == typeof(long))
            return As<long, T>(Integer(As<T, long>(value)));
        if (typeof(T) == typeof(short))
            return As<short, T>((short)Integer(As<T, short>(value)));
        if (typeof(T) == typeof(byte))
            return As<byte, T>((byte)Integer(As<T, byte>(value)));
        if (typeof(T) == typeof(float))
            return As<float, T>((float)Number(As<T, float>(value)));
        if (typeof(T) == typeof(double))
            return As<double, T>(Number(As<T, double>(value)));
        if (typeof(T).IsValueType)
            return Told(Struct(value));
        if (typeof(T) == typeof(string))
            return (T)(object?)Text((string?)(object?)value)!;
        if (typeof(T) == typeof(Type))
            return (T)(object?)Class((Type?)(object?)value)!;
        return Reference(value) switch
        {
            null => default!,
            T found => found,
            var other => throw new StateDataException($"A {other.GetType().Name} stands where a {typeof(T).Name} belongs."),
        };
    }

    private T Member<T>(T value)
    {
        if (TellsMember(value))
            return value;
        return Unsafe.SizeOf<T>() switch
        {
            1 => As<byte, T>((byte)Integer(As<T, byte>(value))),
            2 => As<short, T>((short)Integer(As<T, short>(value))),
            4 => As<int, T>((int)Integer(As<T, int>(value))),
            _ => As<long, T>(Integer(As<T, long>(value))),
        };
    }

    private T Struct<T>(T value)
    {
        if (value is not IDescribedValue<T> described)
            throw new InvalidOperationException($"{typeof(T)} doesn't describe itself: it needs {nameof(IDescribedValue<>)}.");
        BeginValue();
        var result = described.Described(this);
        EndValue();
        return result;
    }

    private static TTo As<TFrom, TTo>(TFrom value) => Unsafe.As<TFrom, TTo>(ref value);
}

/// <summary>Saved data can't be read; the message tells why.</summary>
public sealed class StateDataException(string message) : Exception(message);
