using System.Collections;

namespace Varrow.Foundation;

public partial class DataGroup
{
    public int getLastChildAdded() => mChildCount.getValue();

    public void deleteDataById(int pId) => delete(find(pId));

    public void deleteDataByIndex(int pIndex) => delete(getDataByIndex<FunData>(pIndex));

    /// <summary>
    /// Saves one changed child per frame, then commits. Children that come meanwhile wait for the next save. A child that is a
    /// group counts as changed only when it was marked itself: changes below do not mark it.
    /// </summary>
    public virtual Routine saveSync(Component pHost) => pHost.StartRoutine(saveStepwise());

    private void delete(FunData? pChild)
    {
        if (pChild == null) return;
        pChild.deleteData();
        mChildList.Remove(pChild);
    }

    private IEnumerator saveStepwise()
    {
        base.save();
        var count = mChildList.Count;
        var shouldCommit = count != mChildCount.getValue();
        if (shouldCommit)
        {
            mChildCount.setValue(count);
            mChildCount.save();
        }
        for (var i = 0; i < Math.Min(count, mChildList.Count); i++)
        {
            if (!mChildList[i].isDataChanged()) continue;
            shouldCommit = true;
            mChildList[i].save();
            yield return null;
        }
        if (shouldCommit) commit();
    }
}
