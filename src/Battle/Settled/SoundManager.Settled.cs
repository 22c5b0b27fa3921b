/*
 * Starts music by file name, and stops the leaving source together with the main one, over
 * FADE_OUT or at once.
 */
namespace Varrow.Battle;

public sealed partial class SoundManager
{
    public void PlayMusic(string fileName, bool fade) => PlayMusic(GetSound(fileName, true), fade);

    public void StopMusic(bool fade)
    {
        leavingMusic.Stop(fade ? FADE_OUT : 0);
        mMusicSource.Stop(fade ? FADE_OUT : 0);
    }
}
