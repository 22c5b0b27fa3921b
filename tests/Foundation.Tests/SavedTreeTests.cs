/*
 * Tests saving from end to end: a tree of data leaves, its OneKeyDataSaver, the text in the store,
 * and the way back. Building a Tree also loads it, so a new Tree in a second TestRun over the same
 * store sees what the next start of the game would see. Change, Save and ShouldHoldTheChanges work
 * as a set around it. The damage tests alter a sound text with Mutate and Noise, and BreakableFile
 * plays a disk that fails.
 */
namespace Varrow.Foundation.Tests;

public class SavedTreeTests
{
    /// <summary>Every kind of leaf, a list of each kind, and a group in a group.</summary>
    private sealed class Tree
    {
        public readonly DataGroup Root = new(0);
        public readonly OneKeyDataSaver Saver = OneKeyDataSaver.create("gD", new PrefFileData());

        public readonly BoolData Flag;
        public readonly IntegerData Whole;
        public readonly LongData Large;
        public readonly FloatData Real;
        public readonly StringData Text;
        public readonly ProtectedFloatData Hidden;
        public readonly BigNumberData Big;
        public readonly IntArrayString Ints;
        public readonly LongArrayString Longs;
        public readonly FloatArrayString Reals;
        public readonly BigNumberArrayString Bigs;

        /// <summary>
        /// Ids become part of the keys: Flag is stored as g0.1, and Real, in the inner group, as
        /// g0.4.1. With another id a leaf would no longer find its stored value.
        /// </summary>
        public Tree()
        {
            Flag = Root.addData(new BoolData(1));
            Whole = Root.addData(new IntegerData(2, 7));
            Large = Root.addData(new LongData(3));
            var inner = Root.addData(new DataGroup(4));
            Real = inner.addData(new FloatData(1));
            Text = inner.addData(new StringData(2, "nobody"));
            Hidden = inner.addData(new ProtectedFloatData(3));
            Big = inner.addData(new BigNumberData(4));
            Ints = Root.addData(new IntArrayString(5, -1));
            Longs = Root.addData(new LongArrayString(6, 0));
            Reals = Root.addData(new FloatArrayString(7, 0));
            Bigs = Root.addData(new BigNumberArrayString(8, BigNumberAlpha.Zero));
            Root.setKey("g0").setDataSaver(Saver);
            Saver.setDataEncryption(new GameEncryption(ScrambleKeys.Save));
            // This switch is static and not part of the tree. It stays off except within Save.
            FunData.setCommitEnable(false);
            // The load comes last because it needs the keys, the saver and the encryption.
            Root.load();
        }

        /// <summary>
        /// The values sit at the edges: the largest long, a text with commas, quotes and letters
        /// beyond ASCII, a number of 4001 digits. ShouldHoldTheChanges and the stored first version
        /// expect the same values, so none can be changed alone.
        /// </summary>
        public void Change()
        {
            Flag.setValue(true);
            Whole.setValue(-123456789);
            Large.setValue(long.MaxValue);
            Real.setValue(1.234567e-8f);
            Text.setValue("König, \"Ærik\"; 王");
            Hidden.setValue(-0.25f);
            Big.SetValue(new BigNumberAlpha(1.5f, 4000));
            foreach (var id in new[] { 3, 0, 12 }) Ints.addValue(id);
            Longs.addValue(1L << 40).addValue(-1);
            Reals.addValue(0.5f).addValue(1.234568e+11f);
            Bigs.addValue(new BigNumberAlpha("15000000000000")).addValue(3);
        }

        public void Save()
        {
            FunData.setCommitEnable(true);
            Root.save();
            FunData.setCommitEnable(false);
        }

        /// <summary>
        /// Floats are compared without a tolerance, so their stored form must keep each one
        /// exactly. Lists must keep their order.
        /// </summary>
        public void ShouldHoldTheChanges()
        {
            Assert.True(Flag.getValue());
            Assert.Equal(-123456789, Whole.getValue());
            Assert.Equal(long.MaxValue, Large.getValue());
            Assert.Equal(1.234567e-8f, Real.getValue());
            Assert.Equal("König, \"Ærik\"; 王", Text.getValue());
            Assert.Equal(-0.25f, Hidden.getValue());
            Assert.Equal(new BigNumberAlpha(1.5f, 4000), Big.GetValue());
            Assert.Equal([3, 0, 12], Ints.listValues());
            Assert.Equal([1L << 40, -1], Longs.listValues());
            Assert.Equal([0.5f, 1.234568e+11f], Reals.listValues());
            Assert.Equal([new BigNumberAlpha("15000000000000"), 3], Bigs.listValues());
        }
    }

    [Fact]
    public void A_changed_tree_equals_itself_in_the_next_run()
    {
        using var first = new TestRun();
        var tree = new Tree();
        tree.Change();
        tree.Save();
        // The whole tree goes out in one commit, not one for each leaf.
        Assert.Equal(1, first.Lines.Count(line => line == "Commit Saves!"));

        using var second = new TestRun(first.Store);
        new Tree().ShouldHoldTheChanges();
        Assert.DoesNotContain(second.Lines, line => line.Contains("cannot"));
    }

    [Fact]
    public void A_save_of_the_first_version_loads()
    {
        var store = new MemoryStore();
        // The file's text has to load with today's ids, keys, encryption and number formats; a
        // change to one of them that breaks this test breaks such saves as well.
        store.SetString("gD", File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "FirstVersionSave.txt")).Trim());
        using var run = new TestRun(store);
        new Tree().ShouldHoldTheChanges();
    }

    [Fact]
    public void A_damaged_or_foreign_text_is_refused_and_the_game_stays()
    {
        string sound;
        // The sound text comes from a run with a store of its own, so it is foreign to the run
        // below.
        using (new TestRun())
        {
            var other = new Tree();
            other.Change();
            other.Save();
            sound = other.Saver.getFullDataContent();
        }

        using var run = new TestRun();
        var tree = new Tree();
        tree.Whole.setValue(42);
        tree.Save();
        // A different save is already stored, so a refused text that got through would show as a
        // change.
        var stored = run.Store.GetString("gD");
        var random = new Random(5);
        for (var i = 0; i < 10_000; i++)
        {
            var text = Mutate(sound, random);
            // A mutation may change nothing, as when the start is cut off at position 0. Such a
            // text is sound and would be accepted.
            if (text == sound) continue;
            Assert.False(tree.Saver.saveTextContent(text));
        }
        Assert.Equal(stored, run.Store.GetString("gD"));

        Assert.True(tree.Saver.saveTextContent(sound));
        // Accepting a text does not change the leaves. They are reset, the saver then reads the
        // stored text anew, and only then can the leaves load from it.
        tree.Root.resetData();
        tree.Saver.loadTextContent();
        tree.Root.load();
        tree.ShouldHoldTheChanges();
    }

    /// <summary>Should a damaged text get into the store all the same.</summary>
    [Fact]
    public void Whatever_is_stored_the_game_starts_and_its_next_save_is_whole()
    {
        string sound;
        using (var first = new TestRun())
        {
            var tree = new Tree();
            tree.Change();
            tree.Save();
            sound = first.Store.GetString("gD")!;
        }
        var random = new Random(6);
        for (var i = 0; i < 2000; i++)
        {
            var store = new MemoryStore();
            // The text goes straight into the store, past the check of saveTextContent. One store
            // in four holds pure noise, the others a damaged save.
            store.SetString("gD", i % 4 == 0 ? Noise(random) : Mutate(sound, random));
            using (new TestRun(store))
            {
                var tree = new Tree();
                // Part of a damaged save may have been loaded. Without the reset, Change would add
                // its list values behind those that survived.
                tree.Root.resetData();
                tree.Change();
                tree.Save();
            }
            using (new TestRun(store)) new Tree().ShouldHoldTheChanges();
        }
    }

    [Fact]
    public void The_stored_text_holds_keys_and_values_in_turn()
    {
        using var run = new TestRun();
        var saver = OneKeyDataSaver.create("gD", new PrefFileData());
        saver.setString("g0.1", "1");
        saver.setString("g0.2", "a");
        // Setting a key again replaces its value but keeps its place, and an empty value is
        // written as nothing between two commas.
        saver.setString("g0.1", "");
        saver.commit();
        Assert.Equal("g0.1,,g0.2,a", run.Store.GetString("gD"));

        // The saver also reads this JSON form, and the next commit writes it back as comma text.
        run.Store.SetString("gD", "{\"data\":[{\"a\":\"x\",\"b\":\"1\"},{\"a\":\"y\",\"b\":\"2\"}]}");
        saver.loadTextContent();
        saver.setString("z", "3");
        saver.commit();
        Assert.Equal("x,1,y,2,z,3", run.Store.GetString("gD"));

        // Five parts make two pairs and a rest; the pairs are kept, and the key without a value
        // reads as empty.
        run.Store.SetString("gD", "x,1,y,2,rest");
        saver.loadTextContent();
        Assert.Equal("2", saver.getString("y", ""));
        Assert.Equal("", saver.getString("rest", ""));
    }

    [Fact]
    public void Keys_follow_the_ids_and_an_id_is_used_once()
    {
        using var run = new TestRun();
        var root = DataGroup.create(0);
        var leaf = new IntegerData(5);
        root.addData(new BoolData(1));
        root.addData(new DataGroup(2)).addData(leaf);
        // The key is set after the children are in place and is handed down: g0, then id 2, then
        // id 5.
        root.setKey("g0");
        Assert.Equal("g0.2.5", leaf.getKey());
        // Groups and leaves share one range of ids, so the group's 2 blocks the leaf. The refused
        // leaf is not counted in the size.
        var error = Assert.Throws<InvalidOperationException>(() => root.addData(new IntegerData(2)));
        Assert.Equal("DataGroup.insertData(IntegerData): id 2 is already used.", error.Message);
        Assert.Equal(2, root.size());
        // The id exists but belongs to a group; asking for it as another type gives null.
        Assert.Null(root.getDataById<BoolData>(2));
    }

    [Fact]
    public void A_failing_store_ends_neither_this_save_nor_the_next()
    {
        using var run = new TestRun();
        var file = new BreakableFile { IsBroken = true };
        var saver = OneKeyDataSaver.create("gD", file);
        var root = DataGroup.create(0);
        var leaf = root.addData(new IntegerData(1));
        root.setKey("g0").setDataSaver(saver);
        leaf.setValue(9);
        Assert.Throws<IOException>(root.save);
        // The error reaches the caller, but the commit switch has to be on again, or later saves
        // would write nothing.
        Assert.True(FunData.isEnableCommit());
        file.IsBroken = false;
        // The leaf has not been set again since the failure, so it is this second save that must
        // still bring its value out.
        root.save();
        Assert.Contains("g0.1,", file.Content);
    }

    [Fact]
    public void Frames_add_up_to_seconds_also_after_weeks()
    {
        // At 2,097,152 neighbouring floats are 0.25 apart, so adding 1/60 to a plain float would
        // change nothing. The 600 frames must still add up to exactly 10.
        const float Weeks = 1 << 21;
        var played = new FloatData(1).setValue(Weeks);
        for (var frame = 0; frame < 600; frame++) played.addValue(1 / 60f);
        Assert.Equal(Weeks + 10, played.getValue());
    }

    [Fact]
    public void What_changes_while_saving_is_off_is_saved_later()
    {
        using var run = new TestRun();
        var tree = new Tree();
        tree.Root.setInternalSaveEnable(false);
        tree.Whole.setValue(3);
        tree.Save();
        // The leaf keeps its changed mark while saving is off, and so the later save knows to
        // write it.
        Assert.True(tree.Whole.isDataChanged());
        Assert.Null(run.Store.GetString("gD"));
        tree.Root.setInternalSaveEnable(true);
        tree.Save();
        using var next = new TestRun(run.Store);
        Assert.Equal(3, new Tree().Whole.getValue());
    }

    /// <summary>
    /// Damages a text at a random place: cuts off its end or its start, removes up to eight
    /// characters, inserts noise, or flips one of the low seven bits of a character. The text must
    /// not be empty, as the last kind reads the character at that place.
    /// </summary>
    private static string Mutate(string text, Random random)
    {
        var at = random.Next(text.Length);
        return random.Next(5) switch
        {
            0 => text[..at],
            1 => text[at..],
            2 => text.Remove(at, Math.Min(text.Length - at, random.Next(1, 9))),
            3 => text.Insert(at, Noise(random)),
            _ => $"{text[..at]}{(char)(text[at] ^ 1 << random.Next(7))}{text[(at + 1)..]}",
        };
    }

    private static string Noise(Random random)
    {
        // Holds the separators and signs of both stored forms. The last symbol takes two chars
        // that are drawn singly, so broken surrogate pairs occur as well.
        const string letters = "abcXYZ0189+/=,,,{}\":\\ \n\0é𝄞";
        return new string([.. Enumerable.Range(0, random.Next(1, 60)).Select(_ => letters[random.Next(letters.Length)])]);
    }

    /// <summary>
    /// Saving only sets the text aside, and commit makes it the Content, so a failed commit leaves
    /// the earlier Content in place. Loading returns the default, as if nothing had been stored.
    /// </summary>
    private sealed class BreakableFile : IFileData
    {
        private string beside = "";

        public bool IsBroken { get; set; }
        public string Content { get; private set; } = "";

        public void saveContent(string pKey, string pContent) => beside = pContent;
        public string loadContent(string pKey, string pDefault) => pDefault;

        public void commit()
        {
            if (IsBroken) throw new IOException("disk full");
            Content = beside;
        }
    }
}
