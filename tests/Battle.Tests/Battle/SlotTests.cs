/*
 * Drives the slots that keep a side's heroes on the field, through death, replacement and a new
 * game. Field equips a knight and places the king; the knight then stands in slot 1, as slot 0
 * belongs to the tower. Time passes only through the update calls, so a test decides exactly when
 * a slot may spawn.
 */
namespace Varrow.Battle.Tests;

public class SlotTests
{
    private const int Knight = IDs.HERO_KNIGHT, Lion = IDs.HERO_LION;

    [Fact]
    public void A_fallen_hero_is_back_after_fifteen_seconds_and_no_sooner()
    {
        using var field = Field();
        var slot = field.Game.getAlliesEquipManager().getSlotByIndex(1);
        var first = slot.getCharacter()!;
        Assert.Equal((1, false), (slot.getCooldownProgress(), slot.needSpawn()));

        slot.update(100);       // his clock stands while he lives
        first.onDeath(null);
        // The 100 seconds before his death must not count: 14.9 of 15 leave 0.1, and the next 0.2
        // bring him back.
        slot.update(14.9f);
        Assert.Null(slot.getCharacter());
        Assert.Equal(0.1f, slot.getCooldownSeconds(), 0.01f);
        slot.update(0.2f);
        Assert.NotNull(slot.getCharacter());
    }

    [Fact]
    public void Another_hero_takes_the_place_at_once_and_the_same_one_changes_nothing()
    {
        using var field = Field();
        var slot = field.Game.getAlliesEquipManager().getSlotByIndex(1);
        var knight = slot.getCharacter()!;

        slot.equipAllies(field.Game.getHeroById(Knight), false, -1);
        Assert.Same(knight, slot.getCharacter());

        slot.equipAllies(field.Game.getHeroById(Lion), false, -1);
        Assert.True(knight.getCharacterState().isDead());
        // No time passes, so the lion comes without the wait that follows a death.
        slot.update(0);
        Assert.Equal(Lion, slot.getCharacter()!.getData().getId());

        slot.equipAllies(null, false, -1);
        // An emptied slot stays empty however long it waits.
        slot.update(100);
        Assert.Null(slot.getCharacter());
    }

    [Fact]
    public void A_new_game_brings_everybody_at_its_first_step()
    {
        using var field = Field();
        var slots = field.Game.getAlliesEquipManager();
        Assert.Equal(6, slots.getMaxAlliesType());
        field.Game.getPoolsManager().freeAll();
        field.Game.refreshEquip(true);
        // Refreshing only prepares the slots; the units appear at the next update, even one of
        // zero seconds.
        Assert.Null(slots.getSlotByIndex(1).getCharacter());
        slots.update(0);
        Assert.True(slots.getSlotByIndex(0).getCharacter() == field.Game.getMyTower(GameCharacterType.ALLIES));
        Assert.True(slots.getSlotByIndex(1).getCharacter()!.getCharacterState().isAlive());
    }

    private static BattleField Field()
    {
        var field = new BattleField();
        // The hero is equipped before the king is placed. The caller owns the field and disposes
        // it.
        field.Run.Mode.equipHero(0, Knight);
        field.King();
        return field;
    }
}
