/*
 * Applies the equipped skin from the unit's record to its skeleton and subscribes the unit to the
 * record's change callback, so that a later change runs refreshSkin again.
 */
namespace Varrow.Battle;

// The skin that the player chose
public abstract partial class GameCharacterController
{
    /// <summary>Shows the equipped skin of a hero or a king, now and whenever it changes.</summary>
    public void refreshSkin()
    {
        if (mCharacterData?.getHeroData() is not { } record) return;
        // Removed first, then added: repeated calls leave one subscription, and removing an absent
        // one does nothing.
        listenToSkin(record, false);
        listenToSkin(record, true);
        // Without a matching skin the view keeps its look, but the unit stays subscribed.
        if (record.GetEquipedSkin()?.baseData.skinId is not { } skin || mAnimationController.getAnimation() is not { } skeleton || !skeleton.HasSkin(skin)) return;
        skeleton.InitialSkin = skin;
        skeleton.SetSkin(skin);
    }

    public void onSkinChanged() => refreshSkin();

    protected override void OnDestroy()
    {
        if (mCharacterData != null) listenToSkin(mCharacterData.getHeroData(), false);
    }

    private void listenToSkin(IHeroData record, bool on)
    {
        if (record is HeroData hero) hero.onSkinChanged = on ? hero.onSkinChanged + onSkinChanged : hero.onSkinChanged - onSkinChanged;
        else if (record is LeaderData king) king.onSkinChanged = on ? king.onSkinChanged + onSkinChanged : king.onSkinChanged - onSkinChanged;
    }
}
