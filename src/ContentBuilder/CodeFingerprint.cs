/*
 * Walks from a delegate through the values it holds and the instructions of the methods it can
 * reach, and hashes the text collected on the way. Of starts with AddValue, which writes plain
 * values and queues methods; its loop then takes methods from _open, and AddBody writes their
 * instructions while AddMember queues what they name, until nothing is left. Everything is
 * appended to one _text, so the order of the visits is part of the result. _seen and _known stop
 * cycles, and they tie an instance to a single recipe.
 */
using System.Collections;
using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder;

/// <summary>
/// A hash of all our code that a recipe can reach, and of the values that it has captured. It changes when the recipe may give
/// something else, and stays when other code changes.
/// </summary>
public sealed class CodeFingerprint
{
    /// <summary>
    /// DeclaredOnly matters because the loops climb the base types themselves; without it inherited
    /// members would come up again at each level.
    /// </summary>
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keyed by the signed value: two-byte codes are negative, such as FE 01, which is -511.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Instructions =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    private readonly StringBuilder _text = new();
    /// <summary>
    /// Compares by reference, so two equal but separate objects are both read, and an object that
    /// points back to itself ends the walk.
    /// </summary>
    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// A token is unique only within its module, hence the pair.
    /// </summary>
    private readonly HashSet<(Module, int)> _known = [];
    /// <summary>
    /// Methods wait here instead of being read in recursion, so long call chains do not deepen the
    /// stack.
    /// </summary>
    private readonly Queue<MethodBase> _open = new();

    public static string Of(Delegate recipe)
    {
        var print = new CodeFingerprint();
        print.AddValue(recipe);
        while (print._open.TryDequeue(out var method))
            print.AddBody(method);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(print._text.ToString())));
    }

    /// <summary>
    /// Foreign code is named in the text but its methods are not followed.
    /// </summary>
    private static bool IsOurs(Type type) => type.Assembly.GetCustomAttribute<AssemblyProductAttribute>()?.Product == "Skirmora";

    /// <summary>
    /// These fields keep delegates that are filled in at first use. If they counted, the hash would
    /// depend on whether a lambda had already run.
    /// </summary>
    private static bool IsCacheOfCompiler(FieldInfo field) => field.Name.StartsWith("<>9", StringComparison.Ordinal);

    private void AddValue(object? value)
    {
        // The separator keeps 1 and 23 apart from 12 and 3; null leaves the separator alone.
        if (value is null or string or Enum || value.GetType().IsPrimitive)
            _text.Append(value).Append(';');
        else if (_seen.Add(value))
            AddParts(value);
    }

    private void AddParts(object value)
    {
        switch (value)
        {
            case Delegate code:
                Reach(code.Method);
                AddValue(code.Target);
                break;
            // Foreign collections are read by their items, since inner fields such as spare
            // capacity can differ while the content is equal. An array reports the assembly of its
            // element type, so arrays of our types must be let in by name.
            case IEnumerable items when !IsOurs(value.GetType()) || value is Array:
                foreach (var item in items)
                    AddValue(item);
                break;
            default:
                ReachVirtuals(value.GetType());
                // Private fields of a base type show up only on that type, so each level is asked.
                for (var type = value.GetType(); type is not null; type = type.BaseType)
                    foreach (var field in type.GetFields(Declared).Where(field => !IsCacheOfCompiler(field)))
                        AddValue(field.GetValue(value));
                break;
        }
    }

    private void Reach(MethodBase? method)
    {
        // Resolving the bare token gives the generic definition, so calls with int and with string
        // lead to one body, read once. Null comes from members that are no methods and types
        // without an initializer.
        if (method?.DeclaringType is { } type && IsOurs(type) && _known.Add((method.Module, method.MetadataToken)))
            _open.Enqueue(method.Module.ResolveMethod(method.MetadataToken)!);
    }

    // Whoever has an object can call these without naming them.
    private void ReachVirtuals(Type? type)
    {
        for (; type is not null && IsOurs(type); type = type.BaseType)
            foreach (var method in type.GetMethods(Declared).Where(method => method.IsVirtual))
                Reach(method);
    }

    private void AddBody(MethodBase method)
    {
        // Abstract methods have no body and add nothing.
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < code.Length;)
        {
            // 0xFE announces a code of two bytes; any other byte is a whole code.
            var instruction = Instructions[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += instruction.Size;
            var operand = code.AsSpan(at, SizeOfOperand(instruction, code.AsSpan(at)));
            at += operand.Length;
            _text.Append(instruction.Value).Append(':');
            AddOperand(method, instruction, operand);
        }
    }

    // Tokens are numbered through the whole program, so what they stand for is taken in their place.
    private void AddOperand(MethodBase method, OpCode instruction, ReadOnlySpan<byte> operand)
    {
        switch (instruction.OperandType)
        {
            case OperandType.InlineString:
                AddText(method.Module.ResolveString(BitConverter.ToInt32(operand)), method.Module.Assembly);
                break;
            case OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok:
                // Tokens in generic code may refer to type parameters, so their arguments are
                // passed along. Constructors throw when asked for generic arguments, so the check
                // comes first.
                var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
                AddMember(
                    method.Module.ResolveMember(BitConverter.ToInt32(operand), method.DeclaringType!.GetGenericArguments(), ofMethod)!);
                break;
            default:
                _text.Append(Convert.ToHexString(operand));
                break;
        }
    }

    // A text may name a file that is built into the program.
    private void AddText(string text, Assembly assembly)
    {
        _text.Append(text);
        // An empty name would throw here, while an unknown one gives null and leaves just the
        // text.
        using var resource = text == "" ? null : assembly.GetManifestResourceStream(text);
        if (resource is not null)
            _text.Append(Convert.ToHexString(SHA256.HashData(resource)));
    }

    private void AddMember(MemberInfo member)
    {
        _text.Append(member.DeclaringType).Append(member);
        Reach(member as MethodBase);
        // A constructed object can be handed to code that calls its overrides unnamed, so they
        // count from here on.
        if (member is ConstructorInfo)
            ReachVirtuals(member.DeclaringType);
        // The starting value of a static field is computed in the type initializer, so a number
        // changed there must change the hash.
        if (member is FieldInfo { IsStatic: true })
            Reach(member.DeclaringType!.TypeInitializer);
    }

    /// <summary>
    /// A switch holds a count and then one jump of four bytes for each target: three targets take 4
    /// + 4 * 3 = 16 bytes.
    /// </summary>
    private static int SizeOfOperand(OpCode instruction, ReadOnlySpan<byte> rest) => instruction.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(rest),
        _ => 4,
    };
}
