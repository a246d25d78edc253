namespace Engine;

/// <summary>Finds the components that handle an event and calls them.</summary>
internal static class Delivery
{
    // Handlers may send events themselves, so each delivery has a list of its own.
    private static readonly Stack<List<Component>> Spare = new();

    /// <summary>Does any component on the object that is on handle this kind?</summary>
    internal static bool Handles(SceneObject o, EventKind kind)
    {
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
            if (Handles(components[i], kind) && components[i].IsOn)
                return true;
        return false;
    }

    /// <summary>The object itself or the nearest one above it that handles this kind.</summary>
    internal static SceneObject? Nearest(SceneObject? from, EventKind kind)
    {
        for (var o = from; Objects.Exists(o); o = o.Parent)
            if (Handles(o, kind))
                return o;
        return null;
    }

    /// <summary>Calls every handler on the object; those that a handler adds join next time.</summary>
    internal static void Tell(SceneObject? o, EventKind kind, object args)
    {
        if (!Objects.Exists(o) || !o.ActiveInHierarchy)
            return;
        var handlers = Spare.TryPop(out var spare) ? spare : [];
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
            if (Handles(components[i], kind))
                handlers.Add(components[i]);
        foreach (var handler in handlers)
        {
            if (!Objects.Exists(handler) || !handler.IsOn)
                continue;
            try
            {
                Call(handler, kind, args);
            }
            catch (Exception e)
            {
                EngineHost.Report(e, handler);
            }
        }
        handlers.Clear();
        Spare.Push(handlers);
    }

    private static bool Handles(Component c, EventKind kind) => kind switch
    {
        _ when c is EventTrigger trigger => trigger.Handles(kind),
        EventKind.PointerEnter => c is IPointerEnter,
        EventKind.PointerExit => c is IPointerExit,
        EventKind.PointerDown => c is IPointerDown,
        EventKind.PointerUp => c is IPointerUp,
        EventKind.PointerClick => c is IPointerClick,
        EventKind.PotentialDrag => c is IPotentialDrag,
        EventKind.BeginDrag => c is IBeginDrag,
        EventKind.Drag => c is IDrag,
        EventKind.EndDrag => c is IEndDrag,
        EventKind.Scroll => c is IScroll,
        EventKind.Select => c is ISelect,
        EventKind.Deselect => c is IDeselect,
        EventKind.UpdateSelected => c is IUpdateSelected,
        EventKind.Submit => c is ISubmit,
        EventKind.Cancel => c is ICancel,
        _ => false,
    };

    private static void Call(Component c, EventKind kind, object args)
    {
        if (c is EventTrigger trigger)
        {
            trigger.Raise(kind, args);
            return;
        }
        switch (kind)
        {
            case EventKind.PointerEnter: ((IPointerEnter)c).OnPointerEnter((PointerArgs)args); break;
            case EventKind.PointerExit: ((IPointerExit)c).OnPointerExit((PointerArgs)args); break;
            case EventKind.PointerDown: ((IPointerDown)c).OnPointerDown((PointerArgs)args); break;
            case EventKind.PointerUp: ((IPointerUp)c).OnPointerUp((PointerArgs)args); break;
            case EventKind.PointerClick: ((IPointerClick)c).OnPointerClick((PointerArgs)args); break;
            case EventKind.PotentialDrag: ((IPotentialDrag)c).OnPotentialDrag((PointerArgs)args); break;
            case EventKind.BeginDrag: ((IBeginDrag)c).OnBeginDrag((PointerArgs)args); break;
            case EventKind.Drag: ((IDrag)c).OnDrag((PointerArgs)args); break;
            case EventKind.EndDrag: ((IEndDrag)c).OnEndDrag((PointerArgs)args); break;
            case EventKind.Scroll: ((IScroll)c).OnScroll((PointerArgs)args); break;
            case EventKind.Select: ((ISelect)c).OnSelect((SelectArgs)args); break;
            case EventKind.Deselect: ((IDeselect)c).OnDeselect((SelectArgs)args); break;
            case EventKind.UpdateSelected: ((IUpdateSelected)c).OnUpdateSelected((SelectArgs)args); break;
            case EventKind.Submit: ((ISubmit)c).OnSubmit((SelectArgs)args); break;
            case EventKind.Cancel: ((ICancel)c).OnCancel((SelectArgs)args); break;
        }
    }
}
