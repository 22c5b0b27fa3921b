/*
 * Puts its own handlers in place of the view class's mouseDown: and mouseUp: methods through the
 * Objective-C runtime. TrySet looks both up, the constructor replaces them, and each handler tells
 * the listener before it calls the code that was there. Dispose puts that code back.
 */
using System.Runtime.InteropServices;

namespace Varrow.Desktop;

/// <summary>Hears each click when the window's view gets it.</summary>
internal sealed unsafe partial class MacButtonHook : IDisposable
{
    public const string Runtime = "/usr/lib/libobjc.A.dylib";
    private const string View = "GLFWContentView";

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void Handler(nint view, nint name, nint click);

    private readonly Action<bool> clicked;
    /// <summary>
    /// Holding the handlers here keeps them from being collected: the runtime has only a bare
    /// function pointer, which does not keep a delegate alive.
    /// </summary>
    private readonly List<(nint Method, nint Before, Handler Handler)> replaced = [];

    private MacButtonHook(Action<bool> clicked, nint down, nint up)
    {
        this.clicked = clicked;
        Replace(down, true);
        Replace(up, false);
    }

    /// <param name="clicked">Hears whether the button went down.</param>
    /// <returns>Null when the window has no such view.</returns>
    public static MacButtonHook? TrySet(Action<bool> clicked)
    {
        var view = GetClass(View);
        var (down, up) = (GetMethod(view, GetName("mouseDown:")), GetMethod(view, GetName("mouseUp:")));
        // Both methods are checked before either is replaced, so a failure leaves the class
        // untouched. A missing class gives 0 for both.
        return down == 0 || up == 0 ? null : new MacButtonHook(clicked, down, up);
    }

    public void Dispose()
    {
        foreach (var (method, before, _) in replaced) SetCode(method, before);
    }

    private void Replace(nint method, bool isDown)
    {
        // The handler captures the variable, not its value, so it sees the address assigned below,
        // which is known only once the handler is in place.
        nint before = 0;
        Handler handler = (view, selector, click) =>
        {
            clicked(isDown);
            ((delegate* unmanaged[Cdecl]<nint, nint, nint, void>)before)(view, selector, click);
        };
        before = SetCode(method, Marshal.GetFunctionPointerForDelegate(handler));
        replaced.Add((method, before, handler));
    }

    [LibraryImport(Runtime, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetClass(string name);

    [LibraryImport(Runtime, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint GetName(string name);

    [LibraryImport(Runtime, EntryPoint = "class_getInstanceMethod")]
    private static partial nint GetMethod(nint type, nint name);

    [LibraryImport(Runtime, EntryPoint = "method_setImplementation")]
    private static partial nint SetCode(nint method, nint code);
}
