using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>Reads each click as it comes in from the screen's server, before the window's library sees it.</summary>
internal sealed unsafe partial class X11ButtonHook : IDisposable
{
    private const byte Press = 4, Release = 5, Left = 1;

    /// <summary>Turns a packet of the server into an event of the library.</summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate int Reader(nint display, nint result, Packet* packet);

    /// <summary>A click, as the protocol lays it out.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    private struct Packet
    {
        [FieldOffset(0)] public byte Kind;
        [FieldOffset(1)] public byte Button;
        [FieldOffset(24)] public short X;
        [FieldOffset(26)] public short Y;
    }

    private readonly nint display;
    private readonly Reader reader;
    private readonly nint before;

    private X11ButtonHook(nint display, Action<bool, int, int> clicked)
    {
        this.display = display;
        reader = (from, result, packet) =>
        {
            // The highest bit marks clicks that another program sent.
            if (packet->Button == Left) clicked((packet->Kind & 0x7F) == Press, packet->X, packet->Y);
            return ((delegate* unmanaged[Cdecl]<nint, nint, Packet*, int>)before)(from, result, packet);
        };
        before = Replace(Marshal.GetFunctionPointerForDelegate(reader));
    }

    /// <param name="clicked">Hears whether the button went down, and where: in pixels from the upper left corner.</param>
    /// <returns>Null when the window has another kind of screen.</returns>
    public static X11ButtonHook? TrySet(Action<bool, int, int> clicked) => GetDisplay() is var display and not 0 ? new X11ButtonHook(display, clicked) : null;

    public void Dispose() => Replace(before);

    /// <returns>What read both kinds until now.</returns>
    private nint Replace(nint with)
    {
        SetReader(display, Press, with);
        return SetReader(display, Release, with);
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    public static partial nint GetDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial nint SetReader(nint display, int kind, nint reader);
}
