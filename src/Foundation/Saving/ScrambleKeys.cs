/*
 * Derives each key from a fixed name by hashing, so that it comes out the same on every run.
 * Reading a property computes the key anew into an array of its own.
 */
using System.Security.Cryptography;
using System.Text;

namespace Varrow.Foundation;

/// <summary>The keys of the text scrambler. Changing one makes everything unreadable that was scrambled with it.</summary>
public static class ScrambleKeys
{
    public static byte[] Save => Make("varrow save", 255);
    public static byte[] Sheets => Make("varrow sheets", 255);
    public static byte[] Settings => Make("varrow settings", 8);
    public static byte[] Server => Make("varrow server", 8);

    private static byte[] Make(string name, int length)
    {
        var key = new byte[length];
        for (var from = 0; from < length; from += SHA256.HashSizeInBytes)
        {
            var block = SHA256.HashData(Encoding.ASCII.GetBytes($"{name} {from}"));
            // Cuts the last block to fit: 255 bytes take seven blocks of 32 and 31 bytes of the
            // eighth.
            block.AsSpan(0, Math.Min(block.Length, length - from)).CopyTo(key.AsSpan(from));
        }
        return key;
    }
}
