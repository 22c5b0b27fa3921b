using System.Numerics;

namespace Varrow.Battle;

/// <summary>One place of the player's side. It brings its unit back some time after its death.</summary>
public sealed class AlliesEquipSlot(int pSlotIndex, GameManager pGameManager, bool pKingSlot)
{
    private static readonly Vector3 OutOfSight = new(10000, 10000, 0);

    private readonly List<GameCharacterController> mManageList = [];
    private readonly GameManager mGameManager = pGameManager;
    private readonly int mSlotIndex = pSlotIndex;
    private readonly bool mKingSlot = pKingSlot;
    private CharacterData? mAllies;
    private int mCounter;
    private int mCurrentSlotAlloc;
    private int mMaxSlotQuantity;
    private float mSecondsElapsed;

    /// <summary>Changed in the middle of a battle: the next unit comes without waiting.</summary>
    private bool mJustSwitch;

    /// <summary>Chosen while the others fight already: everybody shall see who comes.</summary>
    private bool mJoinsFight;

    public GameCharacterController? getCharacter() => mManageList.Count > 0 ? mManageList[0] : null;
    public CharacterData? getData() => mAllies;
    public int getSlotIndex() => mSlotIndex;
    public bool isKingSlot() => mKingSlot;

    /// <param name="pAllies">Null for an empty place.</param>
    /// <param name="pNewGame">Whoever stood here has left the field already.</param>
    /// <param name="pMax">How many units at once; below 0 for one.</param>
    public void equipAllies(CharacterData? pAllies, bool pNewGame, int pMax)
    {
        var places = pMax * (pAllies?.getSlot() ?? 1);
        mMaxSlotQuantity = places < 0 ? 1 : places;
        if (!pNewGame && mAllies != null)
        {
            if (mAllies == pAllies) return;
            mJustSwitch = true;
            dismissUnits();
            mAllies = pAllies;
            mSecondsElapsed = 0;
            return;
        }
        mAllies = pAllies;
        mJustSwitch = false;
        mJoinsFight = !pNewGame;
        mSecondsElapsed = getRespawnTime() * mMaxSlotQuantity;
        mCurrentSlotAlloc = 0;
        mCounter = 0;
        mManageList.Clear();
    }

    /// <summary>The clock stands while the unit lives.</summary>
    public void update(float pSecondsElapsed)
    {
        if (!needSpawn()) return;
        mSecondsElapsed += pSecondsElapsed;
        while (needSpawn() && mSecondsElapsed >= getRespawnTime())
        {
            mSecondsElapsed -= getRespawnTime();
            spawnAllies();
        }
    }

    public void spawnAllies()
    {
        mManageList.Add(mGameManager.spawnAllies(this, mCounter > 0 || mJoinsFight));
        mCounter++;
        mCurrentSlotAlloc += mAllies!.getSlot();
        mJustSwitch = false;
    }

    /// <summary>True when it was one of this place's units that left.</summary>
    public bool onQuantityChanged(GameCharacterController pAllies, bool pAdd)
    {
        if (pAdd || !mManageList.Remove(pAllies)) return false;
        mCurrentSlotAlloc -= pAllies.getData().getSlot();
        return true;
    }

    public bool needSpawn() => mAllies != null && mMaxSlotQuantity - mCurrentSlotAlloc >= mAllies.getSlot();

    public float getRespawnTime() => mJustSwitch || mAllies == null ? 0 : mAllies.getRespawnTime();

    /// <summary>0 to 1.</summary>
    public float getCooldownProgress()
    {
        if (!needSpawn()) return 1;
        var wait = getRespawnTime();
        return wait > 0 ? mSecondsElapsed / wait : 1;
    }

    public float getCooldownSeconds() => needSpawn() ? getRespawnTime() - mSecondsElapsed : 1;

    private void dismissUnits()
    {
        // Each death comes back as a change of quantity and takes the unit off the list.
        for (var i = mManageList.Count - 1; i >= 0; i--)
        {
            var unit = mManageList[i];
            unit.onDeath(null);
            unit.setInsideGameView(false).Object.Position = OutOfSight;
        }
    }
}
