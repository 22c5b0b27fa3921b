using System.Runtime.InteropServices;

namespace Varrow.Engine;

/// <summary>Memory that goes back to the machine in the moment it is not needed any more. For pictures: they are large and short-lived.</summary>
public sealed unsafe class NativeBytes(int length) : IDisposable
{
    private byte* first = (byte*)NativeMemory.Alloc((nuint)length);

    public Span<byte> Span => first != null ? new Span<byte>(first, length) : throw new ObjectDisposedException(nameof(NativeBytes));

    public void Dispose()
    {
        NativeMemory.Free(first);
        first = null;
    }
}
