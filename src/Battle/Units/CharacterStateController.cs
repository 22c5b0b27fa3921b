/*
 * Keeps one of the CHARACTER_STATE numbers for a unit and reports changes through a delegate.
 * Callers set the state here, and the handler then receives the new number. Checks such as isAlive
 * read the same field.
 */
namespace Varrow.Battle;

public delegate void CharacterStateChangeDelegate(int pState);

/// <summary>Holds a unit's state and tells the one who animates it.</summary>
public sealed class CharacterStateController : Component
{
    private int mCurrentState = CHARACTER_STATE.IDLE;

    public event CharacterStateChangeDelegate? mStateChange;

    public int getCurrentState() => mCurrentState;

    public void setCurrentState(int pState)
    {
        // Setting the same state again is silent, so a running animation is not started anew by
        // its handler.
        if (mCurrentState == pState) return;
        mCurrentState = pState;
        mStateChange?.Invoke(pState);
    }

    public bool isState(int pState) => mCurrentState == pState;
    public bool notState(int pState) => mCurrentState != pState;
    public bool isDead() => mCurrentState == CHARACTER_STATE.DIE;
    /// <summary>
    /// A unit in its pool counts as neither alive nor dead.
    /// </summary>
    public bool isAlive() => mCurrentState is not (CHARACTER_STATE.DIE or CHARACTER_STATE.STORE);

    /// <summary>In place of every handler before.</summary>
    public void addStateChangeHandler(CharacterStateChangeDelegate pHandler) => mStateChange = pHandler;
}
