/*
 * Writes and reads documents in a temporary folder of its own for each test, which Dispose deletes
 * with all its contents.
 */
namespace Varrow.Engine.Tests;

public sealed class DocumentFolderTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("varrow").FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public async Task A_file_is_made_with_its_folder_and_replaced_as_a_whole()
    {
        var documents = new DocumentFolder(Path.Combine(root, "mine"));
        Assert.Null(await documents.Read("copies/game.json"));
        await documents.Write("copies/game.json", "a longer text");
        await documents.Write("copies/game.json", "ñ");
        Assert.Equal("ñ", await documents.Read("copies/game.json"));
        // Two writes leave one file in the whole tree, so no copy and no half-written file stays
        // behind.
        Assert.Single(Directory.GetFiles(root, "*", SearchOption.AllDirectories));

        File.WriteAllText(Path.Combine(root, "file"), "");
        await Assert.ThrowsAnyAsync<IOException>(() => new DocumentFolder(Path.Combine(root, "file")).Write("game.json", ""));
    }

    /// <summary>On a slow drive the next one comes before the last one is written.</summary>
    [Fact]
    public async Task Files_that_shall_be_kept_get_names_of_their_own()
    {
        var documents = new DocumentFolder(root);
        // The sixteen writes are started in the order of the letters without waiting for each
        // other. The name itself must end up with the last, "p", and each of the others must
        // survive in a file of its own.
        await Task.WhenAll("abcdefghijklmnop".Select(letter => documents.Write("game.json", new string(letter, 1_000_000), keepsOld: true)));
        Assert.Equal('p', (await documents.Read("game.json"))![0]);
        Assert.Equal("abcdefghijklmnop", string.Concat(Directory.GetFiles(root).Select(static file => File.ReadAllText(file)[0]).Order()));
    }
}
