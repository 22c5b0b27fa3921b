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
        Assert.Single(Directory.GetFiles(root, "*", SearchOption.AllDirectories));

        File.WriteAllText(Path.Combine(root, "file"), "");
        await Assert.ThrowsAnyAsync<IOException>(() => new DocumentFolder(Path.Combine(root, "file")).Write("game.json", ""));
    }
}
