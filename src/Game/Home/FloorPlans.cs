/*
 * Holds the fixed layout of the tower's floors as data, built once when the class is first used
 * and then shared by whoever reads it. Places count from the upper left corner of a 1920 by 800
 * drawing, and FloorPlan.At turns them into places around the middle with y pointing up: (960,
 * 400) becomes (0, 0). RoomPicture creates the parts in the order of the array, so a part listed
 * later lies over an earlier one. The names are keys as well: RoomPicture adds "_room" and
 * "_light" to a plan's name, and MineView looks up its workers by theirs.
 */
namespace Varrow.Game;

/// <summary>The six floors. Places come from the drawings.</summary>
public static class FloorPlans
{
    /// <summary>
    /// The two walls stand 271 to either side of the middle at 960 (689 and 1231), the second with
    /// scale -1; the outer flags and the towers stand 644 to either side. The floor keeps the
    /// default Focus of 960, so RoomPicture shows it without a shift.
    /// </summary>
    public static FloorPlan Rooftop { get; } = new("rooftop",
    [
        Picture("rooftop_wall", 689, 682), Picture("rooftop_wall", 1231, 682, -1),
        new("rooftop_flag", 316, 104), new("rooftop_flag", 1604, 104), new("rooftop_flag", 960, 26, 1.1f) { Skin = "red" },
        Picture("rooftop_tower_left", 316, 424), Picture("rooftop_tower_right", 1604, 424), Picture("rooftop_keep", 960, 361),
        new("rooftop_clock", 960, 423),
        new("rooftop_washing", 620, 340),
        new("rooftop_telescope", 590, 746),
        new("rooftop_chimney", 1212, 704),
        new("rooftop_flowers", 1126, 746),
        new("rooftop_garlic", 1330, 746),
    ]);

    /// <summary>
    /// A tap area is given by its middle and size, apart from the place of its part: the king
    /// stands at y 726, while his area reaches from 361 to 731 and so covers the figure above that
    /// place. Canopy, pillars and throne come before the dog and the king, who would otherwise be
    /// hidden behind them. Focus 1085 moves the framed picture 125 units to the left, before
    /// scaling.
    /// </summary>
    public static FloorPlan Castle { get; } = new("castle",
    [
        new("castle_canopy", 960, 566),
        Picture("castle_pillar", 737, 320), Picture("castle_pillar", 1183, 320),
        new("castle_curtains", 560, 468), new("castle_curtains", 1360, 468),
        Picture("castle_throne", 960, 484),
        new("castle_dog", 962, 530, 1.5f) { Taps = [new(962, 440, 190, 220)] },
        new("castle_armour", 417, 694) { Taps = [new(417, 560, 150, 280)] },
        new("castle_frog", 675, 724),
        new("castle_treasure", 1476, 718),
        new("castle_king", 1214, 726, -1.24f) { Taps = [new(1214, 546, 200, 370)] },
        new("castle_chandelier", 1458, 0),
    ])
    { Focus = 1085, Outside = [new("castle_banner", 214, 312) { Taps = [new(150, 400, 130, 200)] }] };

    /// <summary>
    /// RoomPicture leaves out the parts marked LeavesForBuilders while the floor is worked on, and
    /// puts the builders in the middle instead. Here fire, boot, dishwasher and table go, while the
    /// bar and the things on the walls stay. Focus 760 moves the framed picture 200 units to the
    /// right.
    /// </summary>
    public static FloorPlan Tavern { get; } = new("tavern",
    [
        new("tavern_shelf", 520, 398) { Taps = [new(555, 350, 370, 110)] },
        new("tavern_shelf_top", 558, 274),
        new("tavern_flowers", 1356, 318),
        new("tavern_trophy", 990, 160),
        new("tavern_cups", 872, 309),
        new("tavern_garland", 960, 70),
        new("tavern_fire", 990, 590) { Taps = [new(990, 500, 190, 210)], LeavesForBuilders = true },
        new("tavern_boot", 1306, 600) { LeavesForBuilders = true },
        new("tavern_dishwasher", 599.4f, 640, 1.32f) { Taps = [new(595, 530, 190, 130)], LeavesForBuilders = true },
        new("tavern_bar", 530, 742) { Taps = [new(530, 670, 480, 140)] },
        new("tavern_lamp", 1128, 0),
        new("tavern_table", 1330, 740) { Taps = [new(1330, 680, 200, 150)], LeavesForBuilders = true },
    ])
    { Focus = 760, Outside = [new("tavern_raider", 108, 480) { Taps = [new(108, 490, 190, 170)] }, new("tower_ivy", 1689, 756)] };

    /// <summary>
    /// From the book to the broom the parts make room for the builders; chart, stars, candles,
    /// shelves and relics stay. The chart's y of 0 is the upper edge of the floor, which At turns
    /// into 400 over the middle.
    /// </summary>
    public static FloorPlan MagicLab { get; } = new("magic_lab",
    [
        new("magic_lab_chart", 960, 0),
        new("magic_lab_stars", 960, 238),
        new("magic_lab_candles", 742, 155),
        new("magic_lab_shelves", 575, 388) { Taps = [new(540, 280, 340, 220)] },
        new("magic_lab_relics", 1370, 608) { Taps = [new(1370, 470, 390, 280)] },
        new("magic_lab_book", 786, 420) { Taps = [new(786, 336, 170, 90)], LeavesForBuilders = true },
        new("magic_lab_telescope", 430, 700) { Taps = [new(430, 580, 260, 250)], LeavesForBuilders = true },
        new("magic_lab_lectern", 766, 723) { LeavesForBuilders = true },
        new("magic_lab_pig", 612, 724, 1.24f) { Taps = [new(618, 630, 200, 190)], LeavesForBuilders = true },
        new("magic_lab_cauldron", 960, 728) { Taps = [new(950, 640, 310, 190)], LeavesForBuilders = true },
        new("magic_lab_plant", 1172, 735) { LeavesForBuilders = true },
        new("magic_lab_broom", 1450, 738) { Taps = [new(1450, 620, 110, 240)], LeavesForBuilders = true },
    ])
    { Outside = [new("magic_lab_steam", 130, 352) { Taps = [new(150, 400, 120, 130)] }] };

    /// <summary>
    /// The forge stays during building work, but its fire goes, which is why they are two parts.
    /// The ivy outside stands 729 to either side of the middle, at 1689 and 231, the second time
    /// with scale -1.
    /// </summary>
    public static FloorPlan Blacksmith { get; } = new("blacksmith",
    [
        new("blacksmith_tools", 929, 158),
        new("blacksmith_rack", 1316, 150) { Taps = [new(1316, 280, 400, 270)] },
        new("blacksmith_forge", 560, 640) { Taps = [new(560, 250, 330, 160)] },
        new("blacksmith_fire", 560, 556) { Taps = [new(560, 470, 240, 170)], LeavesForBuilders = true },
        new("blacksmith_bellows", 394, 646) { Taps = [new(410, 600, 240, 110)] },
        new("blacksmith_armour", 1450, 647, 0.85f) { LeavesForBuilders = true },
        new("blacksmith_anvil", 880, 730) { Taps = [new(850, 620, 230, 220)], LeavesForBuilders = true },
        new("blacksmith_smith", 1132, 734, -1.5f) { Taps = [new(1130, 620, 180, 230)], LeavesForBuilders = true },
        new("blacksmith_barrel", 1328, 712) { Taps = [new(1328, 600, 140, 240)], LeavesForBuilders = true },
        new("blacksmith_grindstone", 1496, 736) { LeavesForBuilders = true },
    ])
    { Focus = 1010, Outside = [new("blacksmith_letterbox", 150, 756) { Taps = [new(150, 690, 110, 150)] }, new("tower_ivy", 1689, 756), new("tower_ivy", 231, 756, -1)] };

    /// <summary>
    /// The names of the three miners must match those in MineView.Workers, or a worker not yet
    /// hired could not be found and hidden. One part may have several tap areas, as the lamps do.
    /// HighestPin is negative here: the tip of a pin stays at least 124 below the middle, 524 from
    /// the top. The sleeper's y of 1150 lies below the floor's height of 800 and becomes -750.
    /// </summary>
    public static FloorPlan Mine { get; } = new("mine",
    [
        new("mine_veins", 430, 408),
        new("mine_lamps", 640, 128) { Taps = [new(640, 170, 70, 100), new(1100, 170, 70, 100), new(1480, 170, 70, 100)] },
        new("mine_fittings", 296, 690),
        new("mine_seam_crystal", 430, 640) { Taps = [new(400, 540, 170, 200)] },
        new("mine_seam_food", 860, 640) { Taps = [new(830, 540, 160, 200)] },
        new("mine_seam_brick", 1488, 637) { Taps = [new(1510, 580, 150, 130)] },
        new("mine_bat", 1246, 92),
        new("mine_miner_crystal", 589, 715, -1.36f) { Taps = [new(589, 605, 170, 230)], LeavesForBuilders = true },
        new("mine_miner_food", 1032, 715, -1.36f) { Taps = [new(1032, 605, 170, 230)], LeavesForBuilders = true },
        new("mine_miner_brick", 1320, 715, 1.36f) { Taps = [new(1320, 605, 170, 230)], LeavesForBuilders = true },
        new("mine_cart", 1172, 742) { LeavesForBuilders = true },
    ])
    { Focus = 520, HighestPin = -124, Outside = [new("mine_fossil", 70, 500) { Taps = [new(105, 490, 190, 130)] }, new("mine_worm", 104, 756) { Taps = [new(140, 740, 130, 110)] }, new("mine_sleeper", 500, 1150)] };

    /// <summary>
    /// Marks the part with IsPicture, which the parts made directly with new do not set here.
    /// </summary>
    private static FloorPart Picture(string name, float x, float y, float scale = 1) => new(name, x, y, scale) { IsPicture = true };
}
