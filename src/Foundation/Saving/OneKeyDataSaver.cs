using System.Security.Cryptography;
using System.Text;

namespace Varrow.Foundation;

/// <summary>Keeps the whole tree's texts in a list and writes them as one text under one stored key.</summary>
public sealed class OneKeyDataSaver : DataSaver
{
    private const int SealLength = 16;

    private readonly IFileData mFileHandle;
    private readonly string mRootKey;
    private ListSaveKey mDataList = new();
    private bool mDataChanged;

    public OneKeyDataSaver(string pRootKey, IFileData pFile)
    {
        mRootKey = pRootKey;
        mFileHandle = pFile;
        loadTextContent();
    }

    public static OneKeyDataSaver create(string pRootKey, IFileData pFile) => new(pRootKey, pFile);

    public override void setStringValue(string pKey, string pContent)
    {
        mDataChanged = true;
        mDataList.setString(pKey, pContent);
    }

    public override string getStringValue(string pKey, string pDefault) => mDataList.getString(pKey, pDefault);

    public override void commit()
    {
        if (!mDataChanged) return;
        mFileHandle.saveContent(mRootKey, mDataList.formatContent());
        mFileHandle.commit();
        mDataChanged = false;       // only now: after a failed write the next commit tries again
    }

    /// <summary>
    /// The stored text, to be kept elsewhere, closed with a seal that tells a damaged copy from a sound one. The seal
    /// stands where a key without a value would, which every reader skips.
    /// </summary>
    public string getFullDataContent()
    {
        var text = mFileHandle.loadContent(mRootKey, "");
        return text.Length == 0 ? "" : $"{text},{sealOf(text)}";
    }

    /// <summary>Whether a text from elsewhere is a whole, undamaged save.</summary>
    public static bool isIntact(string pText)
    {
        if (ListSaveKey.isJson(pText)) return ListSaveKey.parse(pText).Count > 0;
        var end = pText.Length - SealLength - 1;
        return end > 0 && pText[end] == ',' && pText.AsSpan(end + 1).SequenceEqual(sealOf(pText.AsSpan(0, end)));
    }

    /// <summary>Replaces the stored text. A damaged one is refused and the stored game stays.</summary>
    public bool saveTextContent(string pText)
    {
        if (!isIntact(pText)) return false;
        mFileHandle.saveContent(mRootKey, ListSaveKey.isJson(pText) ? pText : pText[..^(SealLength + 1)]);
        mFileHandle.commit();
        return true;
    }

    /// <summary>Reads the list anew from the stored text.</summary>
    public void loadTextContent() => mDataList = ListSaveKey.parse(mFileHandle.loadContent(mRootKey, ""));

    /// <summary>Empties the list. The stored text stays until a value is written and committed.</summary>
    public void clearData() => mDataList.clearAll();

    private static string sealOf(ReadOnlySpan<char> pText)
    {
        var bytes = new byte[Encoding.UTF8.GetByteCount(pText)];
        Encoding.UTF8.GetBytes(pText, bytes);
        return Convert.ToHexString(SHA256.HashData(bytes).AsSpan(0, SealLength / 2));
    }
}
