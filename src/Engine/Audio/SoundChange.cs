namespace Varrow.Engine;

public enum SoundAction : byte { Start, Adjust, Stop }

/// <summary>What happened to a voice in this frame. A voice that is not looped ends by itself, without a stop.</summary>
/// <param name="Voice">A number of its own for everything that was ever started.</param>
/// <param name="Volume">0 to 1.</param>
/// <param name="Pan">-1 left, 1 right.</param>
/// <param name="Pitch">Speed: 1 as recorded.</param>
public readonly record struct SoundChange(
    SoundAction Action, int Voice, SoundClipInfo Clip, int Version, bool Loop, float Volume, float Pan, float Pitch);
