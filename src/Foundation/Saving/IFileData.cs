namespace Varrow.Foundation;

/// <summary>The store behind a saver.</summary>
public interface IFileData
{
    void saveContent(string pKey, string pContent);
    string loadContent(string pKey, string pDefault);

    /// <summary>Returns when what was saved is safe on the disk; throws when it is not.</summary>
    void commit();
}
