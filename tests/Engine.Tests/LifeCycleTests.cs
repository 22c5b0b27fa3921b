/*
 * Runs small object trees in a headless host and lets the hooks of a Hooked component switch,
 * create, move or unload things while the engine is in the middle of its own work. Destroy and
 * Unload are followed by host.Frame() before the result is checked, because the taking down is
 * completed in a frame. Most expectations are about who was called, how often and in which order.
 */
using System.Collections;

namespace Varrow.Engine.Tests;

/// <summary>What hooks may do to the tree in which they are called.</summary>
public class LifeCycleTests
{
    private sealed class Hooked : Component
    {
        public Action<SceneObject>? Created { get; set; }
        public Action<SceneObject>? Disabled { get; set; }
        public Action<SceneObject>? Destroyed { get; set; }

        protected override void OnCreate() => Created?.Invoke(Object);
        protected override void OnDisable() => Disabled?.Invoke(Object);
        protected override void OnDestroy() => Destroyed?.Invoke(Object);
    }

    [Fact]
    public void Who_switches_itself_on_while_it_is_created_runs_with_all_its_parts()
    {
        using var host = new HeadlessHost();
        Hooked? second = null, below = null;
        // Created is set inside the builder, so OnCreate has to come after the builder has
        // returned. Otherwise the hook would be empty, nothing would switch the inactive panel on,
        // and the parts would not run.
        var made = new Template<Hooked>("panel", (item, first) =>
        {
            first.Created = self => self.SetActive(true);
            second = item.Add<Hooked>();
            below = host.World.Create("below", item).Add<Hooked>();
        })
        { StartsInactive = true }.Create();
        Assert.Equal((true, true, true), (made.IsRunning, second!.IsRunning, below!.IsRunning));
    }

    [Fact]
    public void What_a_template_makes_elsewhere_is_finished_too()
    {
        using var host = new HeadlessHost();
        var shelf = host.World.Create("shelf");
        Hooked? beside = null;
        // The object is made under shelf, outside the tree of the template, yet it has to be
        // running by the time Create returns, without a frame in between.
        new Template("unit", _ => beside = host.World.Create("beside", shelf).Add<Hooked>()).Create();
        Assert.True(beside!.IsRunning);
    }

    [Fact]
    public void A_marked_object_gets_no_more_calls()
    {
        using var host = new HeadlessHost();
        var item = host.World.Create("item");
        var calls = 0;
        host.World.Delayed.After(0.1f, () => calls++, owner: item);
        host.World.Tweens.Value(0, 1, 1, _ => calls++, item);
        // The item is destroyed within the very frame in which the delay of 0.1 s falls due and
        // the tween would move. Neither may call back, although both were registered with the item
        // as owner before.
        host.World.InputRead += () => item.Destroy();
        host.Frame(0.1f);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void Hooks_may_change_the_tree_that_is_taken_down()
    {
        using var host = new HeadlessHost();
        var parent = host.World.Create("parent");
        var destroyed = new List<string>();
        foreach (var name in (string[])["a", "b", "c"])
        {
            // While the children are taken down, "a" adds a sibling and "b" leaves the parent. The
            // walk must neither skip "c" nor call "b" twice, and it must still reach "late", which
            // was not there when it began.
            host.World.Create(name, parent).Add<Hooked>(h => h.Destroyed = self =>
            {
                destroyed.Add(self.Name);
                if (self.Name == "a") host.World.Create("late", parent).Add<Hooked>(late => late.Destroyed = _ => destroyed.Add("late"));
                if (self.Name == "b") self.SetParent(null);
            });
        }
        parent.Destroy();
        host.Frame();
        Assert.Equal(["a", "b", "c", "late"], destroyed);
    }

    [Fact]
    public void A_child_that_is_taken_out_in_time_lives_on()
    {
        using var host = new HeadlessHost();
        var parent = host.World.Create("parent");
        var child = host.World.Create("child", parent).Add<Hooked>();
        // The disable hook of the parent runs before the child is taken down, so moving the child
        // to the root there saves it, and it keeps running.
        parent.Add<Hooked>(h => h.Disabled = _ => child.Object.SetParent(null));
        parent.Destroy();
        host.Frame();
        Assert.False(parent.Exists());
        Assert.Equal((true, true), (child.Exists(), child.IsRunning));
    }

    [Fact]
    public void A_routine_that_switches_its_own_host_off_cleans_up_once()
    {
        using var host = new HeadlessHost();
        var item = host.World.Create("item").Add<Hooked>();
        var calls = new List<string>();
        item.StartRoutine(Steps());
        host.Frame();
        host.Frame();
        Assert.Equal(["off", "cleaned"], calls);

        IEnumerator Steps()
        {
            try
            {
                yield return null;
                // The routine is still executing when its host goes off, so the line after this
                // one runs as well. It ends at the next yield, where the finally block runs once
                // and "wrong" is never reached.
                item.Object.SetActive(false);
                calls.Add("off");
                yield return null;
                calls.Add("wrong");
            }
            finally { calls.Add("cleaned"); }
        }
    }

    [Fact]
    public void A_scene_may_unload_another_one_while_it_goes()
    {
        using var host = new HeadlessHost();
        var scenes = host.World.Scenes;
        // The object made by this loader belongs to the scene, so unloading "home" destroys it,
        // and its hook asks for the second unload in the middle of the first.
        scenes.Register("home", () => host.World.Create("home").Add<Hooked>(h => h.Destroyed = _ => scenes.Unload("battle")));
        scenes.Register("battle", () => { });
        scenes.Load("home");
        scenes.Load("battle", additive: true);
        host.Frame();
        Assert.Equal(2, scenes.Loaded.Count);
        scenes.Unload("home");
        host.Frame();
        host.Frame();
        Assert.Empty(scenes.Loaded);
    }
}
