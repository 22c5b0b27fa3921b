using System.Numerics;

namespace Varrow.Battle;

/// <summary>The badges over one unit: side by side, and each kind once, however many effects are of that kind.</summary>
public sealed class FxIconRow : Component
{
    /// <summary>Units from one badge to the next.</summary>
    private const float Step = 0.37f;

    private readonly List<FxIconBuff> mIcons = [];

    public void Add(FxIconBuff pIcon)
    {
        mIcons.Add(pIcon);
        Arrange();
    }

    public void Remove(FxIconBuff pIcon)
    {
        mIcons.Remove(pIcon);
        Arrange();
    }

    private void Arrange()
    {
        var kinds = 0;
        for (var i = 0; i < mIcons.Count; i++)
            if (IsFirstOfKind(i)) kinds++;
        var x = (1 - kinds) * Step / 2;
        for (var i = 0; i < mIcons.Count; i++)
        {
            var badge = mIcons[i].skeletonAnimation.Object;
            badge.SetActive(IsFirstOfKind(i));
            if (!badge.IsActive) continue;
            badge.LocalPosition = new Vector3(x, 0, 0);
            x += Step;
        }
    }

    private bool IsFirstOfKind(int index)
    {
        for (var i = 0; i < index; i++)
            if (mIcons[i].Icon == mIcons[index].Icon) return false;
        return true;
    }
}
