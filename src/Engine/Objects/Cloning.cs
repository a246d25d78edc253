using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Copies trees of scene objects as they stand.</summary>
internal static class Cloning
{
    private static readonly Dictionary<Type, MemberInfo[]> Configured = [];

    public static SceneObject Copy(SceneObject source, SceneObject? parent, Action<SceneObject>? configure)
    {
        CheckCloneable(source);
        var map = new CloneMap();
        return SceneObject.NewLike(source, parent, copy =>
        {
            // First everything that references may point to, then the state with its references.
            CopyTree(source, copy, map);
            CopyStates(source, map);
            configure?.Invoke(copy);
        });
    }

    private static void CheckCloneable(SceneObject source)
    {
        foreach (var type in source.ComponentArray.Select(component => component.GetType()))
            if (type.Assembly != typeof(Cloning).Assembly && !type.IsDefined(typeof(CloneableAttribute), false))
                throw new InvalidOperationException($"{type.Name} on {source.Name} can't be cloned: build a new one instead.");
        foreach (var child in source.Children)
            CheckCloneable(child);
    }

    private static void CopyTree(SceneObject source, SceneObject copy, CloneMap map)
    {
        copy.SetActive(source.ActiveSelf);
        copy.Layer = source.Layer;
        copy.Place.CopyLocal(source.Place);
        map.Add(source, copy);
        map.Add(source.Place, copy.Place);
        foreach (var component in source.ComponentArray)
            map.Add(component, copy.AddCopy((Component)Activator.CreateInstance(component.GetType())!));
        foreach (var child in source.Children)
            SceneObject.NewLike(child, copy, o => CopyTree(child, o, map));
    }

    private static void CopyStates(SceneObject source, CloneMap map)
    {
        foreach (var component in source.ComponentArray)
        {
            var copy = map.Of(component);
            copy.Enabled = component.Enabled;
            (component as ICopyState)?.CopyTo(copy, map);
            foreach (var member in MembersOf(component.GetType()))
                if (member is FieldInfo field)
                    field.SetValue(copy, CopyValue(field.GetValue(component), map));
                else if (member is PropertyInfo property)
                    property.SetValue(copy, CopyValue(property.GetValue(component), map));
        }

        foreach (var child in source.Children)
            CopyStates(child, map);
    }

    /// <summary>Lists and arrays are copied; what they refer to only when it lies inside the copied tree.</summary>
    private static object? CopyValue(object? value, CloneMap map)
    {
        if (value is null or string or ValueType)
            return value;
        if (value is not IList list
            || !(value is Array || value.GetType().IsGenericType && value.GetType().GetGenericTypeDefinition() == typeof(List<>)))
            return map.Of(value);
        var copy = value is Array ? (IList)((Array)value).Clone() : (IList)Activator.CreateInstance(value.GetType())!;
        for (var i = 0; i < list.Count; i++)
            if (value is Array)
                copy[i] = CopyValue(list[i], map);
            else
                copy.Add(CopyValue(list[i], map));
        return copy;
    }

    private static MemberInfo[] MembersOf(Type type)
    {
        if (Configured.TryGetValue(type, out var known))
            return known;
        var members = new List<MemberInfo>();
        for (var t = type; t is not null && t != typeof(Component); t = t.BaseType)
            foreach (var member in t.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
                | BindingFlags.DeclaredOnly))
                if (member.IsDefined(typeof(ConfiguredAttribute), false))
                    members.Add(member);
        return Configured[type] = [.. members];
    }
}
