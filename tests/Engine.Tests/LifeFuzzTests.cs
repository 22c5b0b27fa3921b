/*
 * Draws random changes to a tree of objects and checks the order in which each Part hears its
 * hooks. Change makes one change; the hooks it causes end up in Hear, which checks them against
 * Before and may call Change again from within the hook. The world's own random source, seeded for
 * each round, decides everything, so a failing seed can be run again.
 */
namespace Varrow.Engine.Tests;

/// <summary>Random changes to a tree, also out of the hooks that they cause.</summary>
public sealed class LifeFuzzTests : IDisposable
{
    private const int Seeds = 500, Steps = 40, MostObjects = 40, DeepestHook = 3;

    private sealed class Part : Component, IUpdate
    {
        public Action<Part, string> Told { get; set; } = (_, _) => { };
        /// <summary>
        /// The hook heard last. "nothing" stands for a part that has not been created, after which
        /// only "create" is allowed.
        /// </summary>
        public string Last { get; set; } = "nothing";

        protected override void OnCreate() => Told(this, "create");
        protected override void OnEnable() => Told(this, "enable");
        protected override void OnStart() => Told(this, "start");
        protected override void OnDisable() => Told(this, "disable");
        protected override void OnDestroy() => Told(this, "destroy");
        public void Update(float delta) => Told(this, "update");
    }

    /// <summary>What may come right before each hook.</summary>
    private static readonly Dictionary<string, string> Before = new()
    {
        ["create"] = "nothing", ["enable"] = "create disable", ["start"] = "enable", ["update"] = "enable start update",
        ["disable"] = "enable start update", ["destroy"] = "create disable",
    };

    private HeadlessHost host = new();
    private readonly List<SceneObject> items = [];
    private readonly List<Part> parts = [];
    private int depth;

    public void Dispose() => host.Dispose();

    [Fact]
    public void Hooks_come_in_their_order_whatever_they_do()
    {
        for (var seed = 1; seed <= Seeds; seed++)
        {
            host.Dispose();
            host = new HeadlessHost(new WorldServices { Seed = seed });
            parts.Clear();
            items.Clear();
            items.Add(host.World.Create("root"));
            for (var step = 0; step < Steps; step++)
            {
                Change();
                if (Draw(3) == 0) host.Frame();
                // Hear asserts inside hooks, where the world may catch what is thrown, so caught
                // exceptions are brought up here after each step.
                host.ThrowCaught();
                foreach (var part in parts)
                    Assert.True(part.IsRunning == (!part.IsDestroyed && part.Enabled && part.Object.IsActiveInScene), $"seed {seed}, step {step}: {part.Object} runs: {part.IsRunning}");
            }
        }
    }

    private int Draw(int below) => host.World.Random.Int(0, below);

    private void Hear(Part part, string hook)
    {
        Assert.True(Before[hook].Contains(part.Last), $"{part.Object}: {hook} after {part.Last}");
        // This is set before any nested change, because that change may call a further hook on the
        // same part, which has to be judged against this one.
        part.Last = hook;
        if (depth >= DeepestHook || Draw(4) != 0) return;
        depth++;
        Change();
        depth--;
    }

    private void Change()
    {
        // Nothing is removed from either list, so destroyed objects and parts are drawn as well.
        // The guards below sort out what does not apply to them, and the step then changes
        // nothing.
        SceneObject item = items[Draw(items.Count)], other = items[Draw(items.Count)];
        var part = parts.Count > 0 ? parts[Draw(parts.Count)] : null;
        switch (Draw(8))
        {
            case 0 or 1 when item.Exists() && items.Count < MostObjects:
                new Template("item", Fill) { StartsInactive = Draw(3) == 0 }.Create(item);
                break;
            case 2 or 3 when !item.IsDestroyed: item.SetActive(!item.IsActive); break;
            case 4: item.Destroy(); break;
            // An object must not be put below itself or one of its descendants, which would close
            // a circle. IsBelow also answers true when both are the same.
            case 5 when item.Exists() && other.Exists() && !IsBelow(other, item): item.SetParent(other); break;
            case 6 when part != null: part.Enabled = !part.Enabled; break;
            case 7 when part != null: part.Object.Remove(part); break;
        }
    }

    private void Fill(SceneObject item)
    {
        items.Add(item);
        // Told has to be set before OnCreate runs. A part that missed its "create" would still
        // have "nothing" as Last, and its "enable" would fail.
        for (var i = 0; i < 2; i++) parts.Add(item.Add<Part>(p => p.Told = Hear));
        if (Draw(2) == 0) parts.Add(host.World.Create("child", item).Add<Part>(p => p.Told = Hear));
    }

    private static bool IsBelow(SceneObject? item, SceneObject top) => item != null && (item == top || IsBelow(item.Parent, top));
}
