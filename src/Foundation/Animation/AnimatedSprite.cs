namespace Varrow.Foundation;

/// <summary>Shows sprites one after another, at most one change per frame of the game.</summary>
public sealed partial class AnimatedSprite : Component, IAnimated
{
    public SpriteRenderer? spriteRenderer;
    public Sprite[] frames = [];

    /// <summary>0 or less stops it.</summary>
    public float secondsPerFrame;

    /// <summary>Told the number of the new frame and how many there are.</summary>
    public Action<AnimatedSprite, int, int>? frameChangeListener;

    private int mCurrentFrame;
    private float mSecondsElapsed;
    private float mTotalSecondsElapsed;

    public void setCurrentFrame(int pFrame)
    {
        mCurrentFrame = pFrame;
        if (spriteRenderer != null && pFrame < frames.Length) spriteRenderer.Sprite = frames[pFrame];
    }

    public void restart()
    {
        mSecondsElapsed = mTotalSecondsElapsed = 0;
        setCurrentFrame(0);
    }

    public void Animate(float delta)
    {
        if (spriteRenderer == null || secondsPerFrame <= 0 || frames.Length == 0) return;
        mSecondsElapsed += delta;
        mTotalSecondsElapsed += delta;
        if (mSecondsElapsed < secondsPerFrame) return;
        mSecondsElapsed -= secondsPerFrame;
        setCurrentFrame((mCurrentFrame + 1) % frames.Length);
        frameChangeListener?.Invoke(this, mCurrentFrame, frames.Length);
    }
}
