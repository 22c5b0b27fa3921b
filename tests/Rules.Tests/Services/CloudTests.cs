/*
 * Checks the backup of a save: when one counts as newer, how a copy reaches another machine, and
 * what happens to damaged copies. MemoryDocuments plays the drive, and sharing it between two
 * games stands for two machines of the same player. The backup calls answer through a callback,
 * which Finished turns into a plain result by letting the game run on.
 */
namespace Varrow.Rules.Tests;

public class CloudTests
{
    /// <summary>
    /// With equal resets, a lead of 4 stages and 1 in the highest stage is not enough (50 to 46, 52
    /// to 51). A lead of 6 stages or of 2 in the highest is. One reset more wins even from stage 1.
    /// </summary>
    [Theory]
    [InlineData(50, 52, 3, 46, 51, 3, false)]
    [InlineData(52, 52, 3, 46, 51, 3, true)]
    [InlineData(50, 53, 3, 46, 51, 3, true)]
    [InlineData(1, 1, 4, 46, 51, 3, true)]
    public void A_save_is_newer_when_it_is_clearly_ahead(int stage, int highest, int resets, int otherStage, int otherHighest, int otherResets, bool isNewer)
    {
        var save = new ShortDataToCompare(stage, highest, resets);
        Assert.Equal(isNewer, save.IsNewerThan(new ShortDataToCompare(otherStage, otherHighest, otherResets)));
        Assert.True(save.IsNewerThan(null));
    }

    [Fact]
    public void A_copy_is_found_on_another_machine_and_offered_once()
    {
        var documents = new MemoryDocuments();
        int stage;
        using (var game = new GameRun(documents: documents))
        {
            ServicesHelper.instance.Initialize();
            game.Mode.CurrentStageData.jumpStage(30);
            // Read back after the jump and kept outside the block, because the second game is
            // compared with it once the first is closed.
            stage = game.Mode.currentStage;
            Assert.True(Finished(game, FirebaseManager.UploadLocalGameData));
            Assert.False(FirebaseManager.IsCloudAhead());
        }

        // An empty disk with the same documents: the other machine has no save of its own but sees
        // the copy.
        var disk = new Disk();
        using (var game = new GameRun(disk, documents: documents))
        {
            Assert.True(Finished(game, ServicesHelper.instance.CheckCloudData));
            var copy = FirebaseManager.cloudGameData!;
            Assert.Equal(("Player", "01/01/2026 07:00:00", stage), (copy.userName, copy.updatedDate, copy.shortData!.currentStage));
            Assert.True(FirebaseManager.IsCloudAhead());
            // Skipping ends the offer, but the copy taken before can still be imported.
            FirebaseManager.SkipCloudGameData();
            Assert.False(FirebaseManager.IsCloudAhead());
            Assert.True(game.Data.ImportData(copy.gameData));
            Assert.Equal(stage, game.Mode.currentStage);
        }
    }

    [Fact]
    public void A_drive_that_is_full_or_a_damaged_copy_is_no_backup()
    {
        const string damaged = "{\"gameData\":";
        var documents = new MemoryDocuments { IsBroken = true };
        using var game = new GameRun(documents: documents);
        // A failed write is reported as false through the callback and not thrown.
        Assert.False(Finished(game, FirebaseManager.UploadLocalGameData));
        documents.IsBroken = false;
        documents.Files["Varrow Backup/Varrow.json"] = damaged;
        // The download itself succeeds, since the file can be read. That it holds no usable save
        // shows in CanRestore, while a new backup stays possible.
        Assert.True(Finished(game, FirebaseManager.DownloadGameData));
        Assert.Equal((true, false), (FirebaseManager.CanBackUp(), FirebaseManager.CanRestore()));
        Assert.True(Finished(game, FirebaseManager.UploadLocalGameData));
        // The new backup must not destroy the damaged text. It is looked for among the contents,
        // because its name may have changed.
        Assert.Contains(damaged, documents.Files.Values);
    }

    [Fact]
    public void Copies_with_one_wrong_character_are_no_backup_and_each_is_kept()
    {
        const string newest = "Varrow Backup/Varrow.json";
        var documents = new MemoryDocuments();
        using var game = new GameRun(documents: documents);
        var damaged = new HashSet<string>();
        // Each round uploads a good copy and spoils one character at another place, so three
        // different damaged texts arise.
        for (var place = 100; place < 103; place++)
        {
            Assert.True(Finished(game, FirebaseManager.UploadLocalGameData) && FirebaseManager.CanRestore());
            var letters = documents.Files[newest].ToCharArray();
            // Swapping to b where an a already stands makes sure that the text really changes.
            letters[place] = letters[place] == 'a' ? 'b' : 'a';
            damaged.Add(documents.Files[newest] = new string(letters));
            Assert.True(Finished(game, FirebaseManager.DownloadGameData));
            Assert.False(FirebaseManager.CanRestore());
        }
        Assert.True(Finished(game, FirebaseManager.UploadLocalGameData));
        // The three damaged texts must be there together, so setting one aside may not overwrite
        // an earlier one.
        Assert.Superset(damaged, documents.Files.Values.ToHashSet());
    }

    /// <summary>
    /// The answer may come some frames later, so the game plays on for half a second. If none has
    /// come by then, reading Value throws and the test fails.
    /// </summary>
    private static bool Finished(GameRun game, Action<Action<bool>> start)
    {
        bool? result = null;
        start(success => result = success);
        game.Play(0.5f);
        return result!.Value;
    }
}
