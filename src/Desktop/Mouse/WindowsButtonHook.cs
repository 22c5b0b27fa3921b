/*
 * Sets a mouse hook on the calling thread and tells the listener of left presses and releases. It
 * must be made on the thread that handles the window's messages, as other threads' messages do not
 * reach it.
 */
using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>Hears each click when the window takes it from its queue.</summary>
internal sealed partial class WindowsButtonHook : IDisposable
{
    private const int MouseMessages = 7, Taken = 0, ButtonDown = 0x201, ButtonUp = 0x202;

    private delegate nint Listener(int code, nint message, nint details);

    /// <summary>
    /// Kept in a field because Windows holds only the function pointer; a collected delegate would
    /// crash the next call.
    /// </summary>
    private readonly Listener listener;
    private readonly nint hook;

    private WindowsButtonHook(Action<bool> clicked)
    {
        listener = (code, message, details) =>
        {
            // Messages merely peeked at arrive with another code and stay queued, so counting them
            // would report a click twice. The code check covers both kinds of message.
            if (code == Taken && message is ButtonDown or ButtonUp) clicked(message == ButtonDown);
            // Each message is passed on, or other hooks would miss it. Windows ignores the first
            // argument, hence 0.
            return CallNext(0, code, message, details);
        };
        hook = SetHook(MouseMessages, Marshal.GetFunctionPointerForDelegate(listener), 0, GetThread());
    }

    /// <param name="clicked">Hears whether the button went down.</param>
    /// <returns>Null when the system refuses.</returns>
    public static WindowsButtonHook? TrySet(Action<bool> clicked)
    {
        var made = new WindowsButtonHook(clicked);
        return made.hook == 0 ? null : made;
    }

    public void Dispose() => Unhook(hook);

    [LibraryImport("user32", EntryPoint = "SetWindowsHookExW")]
    private static partial nint SetHook(int kind, nint listener, nint module, uint thread);

    [LibraryImport("user32", EntryPoint = "CallNextHookEx")]
    private static partial nint CallNext(nint unused, int code, nint message, nint details);

    [LibraryImport("user32", EntryPoint = "UnhookWindowsHookEx")]
    private static partial int Unhook(nint hook);

    [LibraryImport("kernel32", EntryPoint = "GetCurrentThreadId")]
    private static partial uint GetThread();
}
