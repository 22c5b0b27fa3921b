using System.Numerics;

namespace Varrow.Engine;

/// <summary>Keeps its object on a bone, after all late updates.</summary>
public class BoneFollower : Component, IFollower
{
    private SkeletonData? foundIn;
    private string foundName = "";
    private int found;

    public SkeletonBase? Skeleton { get; set; }
    public string Bone { get; set; } = "";

    /// <summary>Turns with the bone too.</summary>
    public bool FollowsRotation { get; set; }

    /// <summary>Its own scale becomes that of the bone.</summary>
    public bool FollowsScale { get; set; }

    public virtual void Follow()
    {
        if (!Skeleton.Exists() || Skeleton.Data == null) return;
        if (foundIn != Skeleton.Data || foundName != Bone)
        {
            foundIn = Skeleton.Data;
            foundName = Bone;
            found = foundIn.FindBone(Bone);
        }
        if (found < 0) return;
        Object.Position = new Vector3(Skeleton.BonePosition(found), Object.Depth);
        if (FollowsRotation) Object.Rotation = Skeleton.BoneRotation(found);
        if (FollowsScale) Object.LocalScale = Skeleton.BoneScale(found);
    }
}
