namespace Varrow.Battle;

/// <summary>Moves everything that was thrown, at every fixed step. There is one; it sleeps while nothing flies.</summary>
public class PhysicHandler : Component, IFixedUpdate
{
    private readonly List<ThrowingPhysicObject> momentumObjects = [];

    public static PhysicHandler instance =>
        World.Current.FindSingleton<PhysicHandler>() ?? World.Current.Create("PhysicHandler").Add<PhysicHandler>();

    protected override void OnCreate()
    {
        if (!World.ClaimSingleton(this)) return;
        World.Scenes.KeepAcrossLoads(Object);
    }

    protected override void OnDestroy() => World.LeaveSingleton(this);

    public virtual void FixedUpdate(float step) => UpdatePhysic(1);

    /// <summary>One step at a speed of the game. A throw whose object is gone goes too.</summary>
    public virtual void UpdatePhysic(float pSpeed)
    {
        for (var i = momentumObjects.Count - 1; i >= 0; i--)
        {
            var thrown = momentumObjects[i];
            if (thrown.stopped || thrown.IsReplaced || !thrown.objTransform.Exists())
            {
                momentumObjects.RemoveAt(i);
                continue;
            }
            try { thrown.UpdatePhysic(pSpeed); }
            catch (Exception e) { World.Log.Exception(e, thrown.objTransform); }
        }
        Object.SetActive(momentumObjects.Count > 0);
    }

    /// <summary>An object that flies already follows its new throw.</summary>
    public void Run(ThrowingPhysicObject pObject)
    {
        foreach (var thrown in momentumObjects) thrown.IsReplaced |= thrown.objTransform == pObject.objTransform;
        pObject.IsReplaced = false;
        if (!momentumObjects.Contains(pObject)) momentumObjects.Add(pObject);
        Object.SetActive(true);
    }
}
