using System.Text;

namespace Varrow.Foundation;

/// <summary>Makes texts unreadable at a glance. It keeps no secret. The same text always gives the same result.</summary>
public sealed class GameEncryption(byte[] pKey) : IDataEncryption
{
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private readonly byte[] mEncrypKey = pKey;

    public static GameEncryption create(byte[] pKey) => new(pKey);

    public string encryptValue(string? pText) =>
        string.IsNullOrEmpty(pText) ? "" : Convert.ToBase64String(xor(Encoding.UTF8.GetBytes(pText), mEncrypKey));

    /// <summary>Empty, with a line in the log, when the text was not made by <see cref="encryptValue"/>.</summary>
    public string decryptValue(string? pText)
    {
        if (string.IsNullOrEmpty(pText)) return "";
        if (tryDecrypt(pText, out var text)) return text;
        PlatformLog.Error("A scrambled text cannot be read.");
        return "";
    }

    public bool tryDecrypt(string pText, out string pResult)
    {
        pResult = "";
        try
        {
            pResult = Utf8.GetString(xor(Convert.FromBase64String(pText), mEncrypKey));
            return true;
        }
        catch (Exception e) when (e is FormatException or DecoderFallbackException) { return false; }
    }

    /// <summary>Lays the key over the bytes; from the second pass on each pass adds one more byte of the key.</summary>
    public static byte[] xor(byte[] pInput, byte[]? pKey)
    {
        if (pKey == null || pKey.Length == 0) return pInput;
        var output = new byte[pInput.Length];
        var at = 0;
        var pass = 0;
        byte extra = 0;
        for (var i = 0; i < pInput.Length; i++)
        {
            output[i] = (byte)(pInput[i] ^ pKey[at] ^ extra);
            if (++at < pKey.Length) continue;
            at = 0;
            pass = (pass + 1) % pKey.Length;
            extra = pKey[pass];
        }
        return output;
    }
}
