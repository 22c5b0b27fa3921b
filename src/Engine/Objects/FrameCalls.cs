namespace Varrow.Engine;

/// <summary>A component that takes part in a phase of the frame. Lower priorities come first, then creation order.</summary>
public interface IFrameCall
{
    int Priority => 0;
}

/// <summary>Called at every fixed step of scaled time.</summary>
public interface IFixedUpdate : IFrameCall { void FixedUpdate(float step); }

/// <summary>Advances skeletons, animators and frame sprites; their events are delivered here, before the updates.</summary>
public interface IAnimated : IFrameCall { void Animate(float delta); }

public interface IUpdate : IFrameCall { void Update(float delta); }

/// <summary>Called after tweens and routines.</summary>
public interface ILateUpdate : IFrameCall { void LateUpdate(float delta); }

/// <summary>Takes its place from a bone or another object, after all late updates.</summary>
public interface IFollower : IFrameCall { void Follow(); }

/// <summary>Adds what it shows to the draw list, once at the end of the frame.</summary>
public interface IPainter : IFrameCall { void Paint(DrawList list); }
