/*
 * Ties saved nodes into a tree and passes key, saver, change mark and save switch down to the
 * children. A child gets its key and saver from insertData if the group already has them,
 * otherwise from the later setKey and setDataSaver, so children may be added in a constructor. The
 * number of children lives in an IntegerData outside the child list, which shares the group's own
 * key. Loading fills the children that are already there and creates none.
 */
using System.Globalization;

namespace Varrow.Foundation;

/// <summary>A node with children. Its own key holds the number of children; a child's key is the group's key, a dot, the child's id.</summary>
public partial class DataGroup(int id) : FunData(id)
{
    private readonly List<FunData> mChildList = [];
    private readonly IntegerData mChildCount = new(0);

    public static DataGroup create(int pId) => new(pId);

    public T addData<T>(T pData) where T : FunData => insertData(-1, pData);

    public virtual T insertData<T>(int pIndex, T pData) where T : FunData
    {
        // Ids must differ within a group, because a child's key is made from its id and two equal
        // ones would share one stored text.
        if (containsId(pData.getId()))
            throw new InvalidOperationException($"{GetType().Name}.insertData({pData.GetType().Name}): id {pData.getId()} is already used.");
        // A negative index appends. A place in the middle moves the later children in the list but
        // not their keys, which depend on ids only.
        if (pIndex < 0) mChildList.Add(pData);
        else mChildList.Insert(pIndex, pData);
        mChildCount.setValue(mChildList.Count);
        setChildKey(pData);
        pData.setParent(this);
        pData.setDataSaver(getDataSaver());
        return pData;
    }

    /// <summary>Null also when the first child of that id is of another type.</summary>
    public T? getDataById<T>(int pId) where T : FunData => find(pId) as T;

    public T? getDataByIndex<T>(int pIndex) where T : FunData =>
        pIndex >= 0 && pIndex < mChildList.Count ? mChildList[pIndex] as T : null;

    public bool containsId(int pId) => find(pId) != null;
    public int size() => mChildList.Count;
    public List<FunData> getChildDatas() => mChildList;

    public string formatChildKey(int pChildId) => formatChildKey(getKey() ?? "", pChildId);
    public static string formatChildKey(string pParentKey, int pChildId) => string.Create(CultureInfo.InvariantCulture, $"{pParentKey}.{pChildId}");

    public void setChildKey(FunData pChild)
    {
        if (hasKey()) pChild.setKey(formatChildKey(pChild.getId()));
    }

    public override FunData setKey(string pKey)
    {
        // The group's key comes first, since the children's keys are built from it: "game" gives
        // child 2 the key "game.2", and if that is a group, its child 5 gets "game.2.5".
        base.setKey(pKey);
        mChildCount.setKey(pKey);
        foreach (var child in mChildList) setChildKey(child);
        return this;
    }

    public override FunData setDataSaver(DataSaver? pDataSaver)
    {
        base.setDataSaver(pDataSaver);
        mChildCount.setDataSaver(pDataSaver);
        foreach (var child in mChildList) child.setDataSaver(pDataSaver);
        return this;
    }

    public override FunData setDataChanged(bool pChanged)
    {
        base.setDataChanged(pChanged);
        mChildCount.setDataChanged(pChanged);
        foreach (var child in mChildList) child.setDataChanged(pChanged);
        return this;
    }

    public override void setInternalSaveEnable(bool pEnable)
    {
        base.setInternalSaveEnable(pEnable);
        mChildCount.setInternalSaveEnable(pEnable);
        foreach (var child in mChildList) child.setInternalSaveEnable(pEnable);
    }

    public override void postLoad()
    {
        foreach (var child in mChildList) child.postLoad();
    }

    public override void load()
    {
        base.load();
        mChildCount.load();
        foreach (var child in mChildList) child.load();
    }

    /// <summary>Saves the whole subtree with at most one commit, at the end.</summary>
    public override void save()
    {
        var commits = CommitSwitch.Current;
        var commitAtEnd = commits.IsOn;
        // With the switch off, leaves write without committing and nested groups return before
        // their own commit. The finally block puts it back even if a write throws.
        commits.IsOn = false;
        try
        {
            base.save();
            // A load may have put the stored count here; setValue marks a change only if that
            // differs from the list.
            mChildCount.setValue(mChildList.Count);
            mChildCount.save();
            foreach (var child in mChildList) child.save();
            if (!commitAtEnd) return;
            commit();
            PlatformLog.Info("Commit Saves!");
        }
        finally { commits.IsOn = commitAtEnd; }
    }

    public override void deleteData()
    {
        base.deleteData();
        for (var i = mChildList.Count - 1; i >= 0; i--) mChildList[i].deleteData();
        mChildList.Clear();
    }

    /// <summary>
    /// The text under the group's key is the child count, which mChildCount reads for itself.
    /// </summary>
    public override void loadFromString(string pText) { }
    public override string? getSaveString() => null;

    public override void resetData()
    {
        foreach (var child in mChildList) child.resetData();
    }

    private FunData? find(int pId)
    {
        foreach (var child in mChildList)
            if (child.getId() == pId) return child;
        return null;
    }
}
