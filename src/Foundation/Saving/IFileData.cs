namespace Varrow.Foundation;

/// <summary>The store behind a saver.</summary>
public interface IFileData
{
    void saveContent(string pKey, string pContent);
    string loadContent(string pKey, string pDefault);

    /// <summary>Has what was saved written to the disk; throws when the disk does not take it.</summary>
    void commit();
}
