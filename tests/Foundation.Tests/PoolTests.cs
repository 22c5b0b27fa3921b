/*
 * Tests three ways to reuse objects: Pool for plain objects, CustomPool for rows made from a
 * template, and list extensions that treat a List of rows as a pool. Rows are components, so their
 * tests need an open TestRun, while Pool works without one.
 */
namespace Varrow.Foundation.Tests;

public class PoolTests
{
    private sealed class Row : Component;

    private static readonly Template<Row> RowTemplate = new("row");

    [Fact]
    public void Freeing_all_survives_hooks_that_free_others()
    {
        var made = 0;
        var freed = new List<object>();
        var pool = Pool<object>.create(_ => $"unit {made++}");
        // The hook frees the same item again and then another one, all while freeAll is still
        // running. Each of the five must reach the hook only once.
        pool.setOnFreeListener((same, item) =>
        {
            freed.Add(item);
            same.free(item);
            if (same.getAlives().Count > 0) same.free(same.getAlives()[0]);
        });
        pool.createCache(5);
        // Drops what the hook noted while the cache was filled.
        freed.Clear();
        for (var i = 0; i < 5; i++) pool.obtain();
        pool.freeAll();
        Assert.Equal(5, freed.Count);
        Assert.Equal(5, pool.getCache().Distinct().Count());
        Assert.Equal(5, pool.getCacheTotal());
        // The cache works as a stack: its last item is the next one out.
        Assert.Same(pool.getCache()[^1], pool.obtain());
    }

    [Fact]
    public void Rows_are_shown_once_however_often_they_are_released()
    {
        using var run = new TestRun();
        var pool = new CustomPool<Row>(RowTemplate, 2, null);
        Assert.Equal("Pool_row", pool.parent.Name);
        var first = pool.Spawn();
        pool.Release(first);
        // If the second release counted, two of the three spawns below would return the same row.
        pool.Release(first);
        Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => pool.Spawn()).Distinct().Count());
    }

    [Fact]
    public void A_full_pool_hides_the_row_shown_longest()
    {
        using var run = new TestRun();
        var pool = new CustomPool<Row>(RowTemplate, 0, null) { maxAtOnce = 3, siblingPosition = CustomPool<Row>.Push.Last };
        var rows = Enumerable.Range(0, 4).Select(_ => pool.Spawn()).ToArray();
        Assert.False(rows[0].Object.IsActive);
        Assert.Equal(rows[1..], pool.activeList);
        Assert.Same(rows[3].Object, pool.parent.Children[^1]);
    }

    [Fact]
    public void A_list_as_a_pool_hands_out_what_is_switched_off()
    {
        using var run = new TestRun();
        var parent = run.World.Create("list");
        var rows = new List<Row>();
        rows.Prepare(RowTemplate, parent, 1);
        var first = rows.Obtain(parent);
        // Obtain goes by the active state and leaves switching on to the caller; without this line
        // the next call would return the same row.
        first.SetActive(true);
        var second = rows.Obtain(parent);
        Assert.NotSame(first, second);
        Assert.Equal("row_2", second.Object.Name);
        second.SetActive(true);
        // Both rows are on and two is the limit, so the first is handed out again instead of a
        // third being made.
        Assert.Same(first, rows.Obtain(parent, max: 2));
        rows.Free();
        Assert.All(rows, row => Assert.False(row.IsActive()));
    }
}
