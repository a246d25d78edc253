using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>What the X server has sent, as far as the library under the window doesn't tell it.</summary>
internal static partial class XQueue
{
    private const string Library = "libX11.so.6";
    private const int FirstCoreEvent = 2, GenericEvent = 35;

    private static readonly List<Event> Waiting = [];

    /// <summary>What takes an event of each type as the server sends it into the queue.</summary>
    private static readonly nint[] Converters = new nint[GenericEvent];

    /// <summary>The server's event, as far as it is read here.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct Event
    {
        public const int KeyPress = 2, KeyRelease = 3;

        [FieldOffset(0)] public int Type;
        [FieldOffset(84)] public int KeyCode;
    }

    /// <summary>Does something as if nothing were waiting, nor came meanwhile. Then all waits as before.</summary>
    public static unsafe void HoldBack(nint display, Action deed)
    {
        for (var type = FirstCoreEvent; type < GenericEvent; type++)
            Converters[type] = XESetWireToEvent(display, type, (nint)(delegate* unmanaged[Cdecl]<nint, Event*, byte*, int>)&Keep);
        Event next;
        while (XCheckIfEvent(display, &next, &AcceptAny, 0) != 0)
        {
            if (next.Type == GenericEvent)
                _ = XGetEventData(display, &next); // else the next call frees it
            Waiting.Add(next);
        }

        deed();
        for (var type = FirstCoreEvent; type < GenericEvent; type++)
            _ = XESetWireToEvent(display, type, Converters[type]);
        for (var i = Waiting.Count - 1; i >= 0; i--)
        {
            next = Waiting[i];
            _ = XPutBackEvent(display, &next);
            if (next.Type == GenericEvent)
                XFreeEventData(display, &next);
        }

        Waiting.Clear();
    }

    /// <summary>The character that a key alone writes; empty when it has none.</summary>
    public static unsafe string GetSign(Event* key)
    {
        var sign = stackalloc byte[8];
        return XLookupString(key, sign, 8, 0, 0) == 1 && !char.IsControl((char)*sign) ? ((char)*sign).ToString() : "";
    }

    /// <summary>The codes of keys that bear nothing. Programs that type put their characters there.</summary>
    public static unsafe HashSet<int> FindFreeCodes(nint display)
    {
        _ = XDisplayKeycodes(display, out var first, out var last);
        var signs = XGetKeyboardMapping(display, (byte)first, last - first + 1, out var columns);
        var free = Enumerable.Range(first, last - first + 1)
            .Where(code => new Span<nint>(signs + (code - first) * columns, columns).IndexOfAnyExcept(0) < 0).ToHashSet();
        _ = XFree(signs);
        return free;
    }

    /// <summary>The pointer on the whole screen.</summary>
    public static (int X, int Y) FindPointer(nint display)
    {
        _ = XQueryPointer(display, XDefaultRootWindow(display), out _, out _, out var x, out var y, out _, out _, out _);
        return (x, y);
    }

    /// <summary>A setting that the desktop has left for all programs, as it was at the start of this one.</summary>
    public static string? GetResource(nint display, string program, string name) =>
        Marshal.PtrToStringUTF8(XGetDefault(display, program, name));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe int AcceptAny(nint display, Event* next, nint data) => 1;

    /// <summary>An event has just come. It is no part of the library's own queue yet, and this keeps it out.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe int Keep(nint display, Event* next, byte* sent)
    {
        var type = *sent & 0x7F; // the last bit says that another program made it up
        if (((delegate* unmanaged[Cdecl]<nint, Event*, byte*, int>)Converters[type])(display, next, sent) != 0)
            Waiting.Add(*next);
        return 0;
    }

    [LibraryImport(Library)]
    private static partial nint XESetWireToEvent(nint display, int type, nint convert);

    [LibraryImport(Library)]
    private static unsafe partial int XCheckIfEvent(nint display, Event* next, delegate* unmanaged[Cdecl]<nint, Event*, nint, int> accepts,
        nint data);

    [LibraryImport(Library)]
    private static unsafe partial int XPutBackEvent(nint display, Event* next);

    [LibraryImport(Library)]
    private static unsafe partial int XGetEventData(nint display, Event* next);

    [LibraryImport(Library)]
    private static unsafe partial void XFreeEventData(nint display, Event* next);

    [LibraryImport(Library)]
    private static unsafe partial int XLookupString(Event* key, byte* text, int length, nint sign, nint state);

    [LibraryImport(Library)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(Library)]
    private static partial int XQueryPointer(nint display, nuint window, out nuint root, out nuint child, out int x, out int y,
        out int windowX, out int windowY, out uint held);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XGetDefault(nint display, string program, string option);

    [LibraryImport(Library)]
    private static partial int XDisplayKeycodes(nint display, out int first, out int last);

    [LibraryImport(Library)]
    private static unsafe partial nint* XGetKeyboardMapping(nint display, byte first, int count, out int columns);

    [LibraryImport(Library)]
    private static unsafe partial int XFree(nint* data);
}
