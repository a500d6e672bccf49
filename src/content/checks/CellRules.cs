/*
 * Lists, by table name, the columns whose cells must have a set form, each paired with its
 * CellForm. There is no logic here: a caller looks a table up in Of and goes through its pairs.
 * The forms are members of CellForms, some used as they are, such as Item, and some made with
 * arguments, such as Row with the table it points to. They are made once, while the static fields
 * are initialised, and shared from then on. PARAM of a mission isn't listed, since its form
 * depends on MISSION_TYPE in the same row; FeatCheck deals with it.
 */
using static Vantrel.Content.Checks.CellForms;

namespace Vantrel.Content.Checks;

/// <summary>Which cells the game reads strictly, and which rows they speak of.</summary>
static class CellRules
{
    /// <summary>
    /// This has to stand above Of. Static fields are initialised in the order in which they are
    /// written, and Of puts this array into five entries while it is built. Below Of, it would
    /// still be null at that time, and ARENA_POINT_SHOP_MST, EVENT_SHOP_MST, FRIEND_POINT_SHOP_MST,
    /// RED_CRYSTAL_SHOP_MST and ZEL_SHOP_MST would have null for their rules. The five share this
    /// one array, so a pair added here counts for each of them; a shop with a column of its own
    /// needs its own array.
    /// </summary>
    static readonly (string, CellForm)[] exchange = [("ITEM_INFO", ExchangeGood), ("CATALYST", Item)];

    /// <summary>
    /// A form belongs to a table and a column together, since a column name can have another form
    /// elsewhere: CATALYST is Materials(3) in UNIT_DRESS_LIMITBREAK_MST, Item in
    /// UNIT_DRESS_AWAKE_MST and Items in UNIT_DRESS_ABILITY_PIECE_MST. A table without rules has no
    /// key, so a caller has to use TryGetValue or the like, as the indexer would throw. The entries
    /// below are set by key: a table written twice would raise no error, and the later list would
    /// replace the earlier one whole. Names are plain strings, matched by case, so the compiler
    /// doesn't notice a misspelt one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, (string Column, CellForm Form)[]> Of =
        new Dictionary<string, (string, CellForm)[]>
    {
        // The separators here match what other code expects of the cells, so both have to change
        // together. IconCheck.IconsOfOutfit splits CHARACTER_INFO at '@' and each entry at ':',
        // then takes the part at index 1 as a row of CHARACTER_MST: "1:25@2:26" speaks of
        // characters 25 and 26. It splits SKILL_SLOT_INFO at ':' alone, so "101:102" speaks of
        // skills 101 and 102. It silently passes over a part that is no number or has no row,
        // which leaves the complaint to these rules. SKILL_SLOT_INFO of MONSTER_MST has another
        // form, with '-' and 1.
        ["UNIT_DRESS_MST"] =
        [
            ("UNIT_ID", Row("UNIT_MST", isNeeded: true)), ("GROWTH_ID", Row("GROWTH_MST", isNeeded: true)),
            ("CHARACTER_TYPE", Row("CHARACTER_TYPE_MST", isNeeded: true)),
            ("CHARACTER_INFO", RowsIn("CHARACTER_MST", '@', 1)),
            ("PRESET_SKILL", Row("SKILL_MST", isNeeded: true)), ("SKILL_SLOT_INFO", Rows("SKILL_MST", ':')),
            ("PERSONAL_SKILL", Rows("PASSIVE_SKILL_MST", ':')), ("ACCE_OPEN_INFO", Numbers(2, 2)),
            ("LIBERATE_INFO", Item),
            ("COST_UP_INFO", Item), ("CONQUER_QUEST_REWARD_INFO", Item), ("DUPLICATE_GET_ITEM", Items),
            ("AI_RESOURCE_ID", Row("RESOURCE_MST")),
        ],
        ["UNIT_DRESS_LIMITBREAK_MST"] =
        [
            ("UNIT_DRESS_ID", Row("UNIT_DRESS_MST", isNeeded: true)), ("CATALYST", Materials(3)),
            ("SWITCH_NEED", SwitchList), ("SWITCH_EFFECT", SwitchList),
        ],
        ["UNIT_DRESS_AWAKE_MST"] = [("UNIT_DRESS_ID", Row("UNIT_DRESS_MST", isNeeded: true)), ("CATALYST", Item)],
        ["UNIT_DRESS_ABILITY_PIECE_MST"] =
        [
            ("UNIT_DRESS_ID", Row("UNIT_DRESS_MST", isNeeded: true)), ("LIBERATE_INFO", Items), ("CATALYST", Items),
            ("SWITCH_NEED", SwitchList),
            ("SWITCH_COMP", SwitchList), ("SWITCH_INDEX", Numbers(1, 1)),
        ],
        ["UNIT_DRESS_PROFILE_MST"] = [("UNIT_DRESS_ID", Row("UNIT_DRESS_MST", isNeeded: true))],
        ["GROWTH_MST"] = [("EXP_MAP", Numbers(1, int.MaxValue, ',')), ("GROWTH_RATE", Numbers(1, int.MaxValue, ','))],
        ["CHARACTER_MST"] = [("RINDLE_AB_ID", Row("ASSETBUNDLE_MST")), ("UNIT_SS_AB_ID", Row("ASSETBUNDLE_MST"))],
        ["BEAST_MST"] = [("SKILL_ID", Row("SKILL_MST", isNeeded: true))],
        ["SKILL_MST"] =
        [
            ("KILLER_INFO", Numbers(2, 2)), ("TARGET_INFO", Numbers(4, 4)), ("SHOT_RANGE_INFO", Numbers(2, 6)),
            ("SKILL_PARAM", Numbers(1, 1)),
            ("SKILL_ROLE_DETAIL", Numbers(1, 1)), ("SHOT_AFTER_INFO", Numbers(1, 1)),
            ("BULLET_INFO", Rows("BULLET_MST", ':')),
            ("SOUND_INFO", Rows("SOUND_MST", ':')), ("MAIN_RESOURCE_ID", Row("RESOURCE_MST")),
            ("MAIN_STANDBY_RESOURCE_ID", Row("RESOURCE_MST")),
        ],
        ["SKILL_EXPLAIN_MST"] = [("SKILL_ID", Row("SKILL_MST", isNeeded: true))],
        ["PASSIVE_SKILL_MST"] = [("PROCESS_INFO", Processes)],
        ["BULLET_MST"] = [("PARAM", Numbers(4, 5)), ("BULLET_COLLISION", Row("COLLISION_MST", isNeeded: true)),
            ("HIT_DAMAGE", Numbers(1, int.MaxValue))],
        ["BULLET_LV_INFO_MST"] = [("BULLET_ID", Row("BULLET_MST", isNeeded: true)), ("BULLET_PARAM", Numbers(7, 8)),
            ("PROCESS_INFO", Processes)],
        ["COLLISION_MST"] = [("PARAM", Numbers(3, 3))],
        ["PROCESS_MST"] = [("PROCESS_COND", Row("PROCESS_COND_MST"))],
        ["BUFF_MST"] = [("PROCESS_COND", Row("PROCESS_COND_MST"))],
        ["MONSTER_PASSIVE_SKILL_MST"] = [("PROCESS_INFO", Processes)],
        ["VIBRATION_MST"] = [("PARAM", Numbers(4, 4))],
        ["BATTLE_BG_MST"] = [("MOVEABLE_RANGE", Numbers(4, 4)), ("RESOURCE_ID", Row("RESOURCE_MST", isNeeded: true))],
        ["BATTLE_GROUP_MST"] =
        [
            ("MONSTER_ID", Row("MONSTER_MST", isNeeded: true)), ("NORMAL_ITEM_DROP_INFO", Items),
            ("RARE_ITEM_DROP_INFO", Items),
            ("UNIT_SOUL_DROP_INFO", Items),
        ],
        ["MONSTER_MST"] =
        [
            ("CHARACTER_TYPE", Row("CHARACTER_TYPE_MST", isNeeded: true)),
            ("MONSTER_DICT_ID", Row("MONSTER_DICT_MST", isNeeded: true)),
            ("SKILL_SLOT_INFO", RowsIn("SKILL_MST", '-', 1)), ("AI_RESOURCE_ID", Row("RESOURCE_MST")),
            ("AI_ID", Row("AI_MST")), ("PASSIVE_SKILL_INFO", Rows("MONSTER_PASSIVE_SKILL_MST", ':')),
        ],
        ["MONSTER_DICT_MST"] = [("CHARACTER_ID", Row("CHARACTER_MST", isNeeded: true))],
        ["NPC_MST"] = [("CHARACTER_ID", Row("CHARACTER_MST", isNeeded: true)),
            ("PRESET_SKILL", Row("SKILL_MST", isNeeded: true))],
        ["ARK_MST"] = [("MAX_PURITY_GET_ITEM", Item), ("ARK_SS_AB_ID", Row("ASSETBUNDLE_MST"))],
        ["ARK_LV_MST"] = [("ARK_ID", Row("ARK_MST", isNeeded: true)), ("PROCESS_INFO", Processes)],
        ["ARK_PURITY_MST"] = [("ARK_ID", Row("ARK_MST", isNeeded: true)), ("SWITCH_COMP", SwitchList)],
        // A reward whose switch has no row would be paid again and again.
        ["ARK_FRAGMENT_MST"] = [("REWARD", Item), ("SWITCH_NEED", SwitchList), ("SWITCH_COMP", SwitchList)],
        ["ARK_EXPLAIN_MST"] = [("EXPLAIN_OPEN_REWARD", Items), ("SWITCH_ID", Row("SWITCH_MST"))],
        ["UNIT_DRESS_EXPLAIN_MST"] = [("EXPLAIN_OPEN_REWARD", Items), ("SWITCH_ID", Row("SWITCH_MST"))],
        ["QUIZ_MST"] = [("REWARD", Item), ("SWITCH_FIRST", SwitchList), ("SWITCH_COMP", SwitchList)],
        ["ITEM_EQUIP_MST"] = [("PASSIVE_SKILL_INFO", Rows("PASSIVE_SKILL_MST", ':'))],
        ["LAND_MST"] = [("WORLD_ID", Row("WORLD_MST", isNeeded: true))],
        ["AREA_MST"] = [("LAND_ID", Row("LAND_MST", isNeeded: true)), ("SWITCH_NEED", SwitchList),
            ("SWITCH_EFFECT", SwitchList)],
        ["DUNGEON_MST"] =
        [
            ("AREA_ID", Row("AREA_MST")), ("BATTLE_BG_ID", Row("BATTLE_BG_MST")), ("SWITCH_NEED", SwitchList),
            ("SWITCH_DISP", SwitchList),
            ("SWITCH_EFFECT", SwitchList), ("SWITCH_HARDMODE", SwitchList),
        ],
        ["QUEST_MST"] =
        [
            ("DUNGEON_ID", Row("DUNGEON_MST", isNeeded: true)),
            ("QUEST_PHASE_GROUP_ID", Row("QUEST_PHASE_MST", isNeeded: true)),
            ("BATTLE_BG_ID", Row("BATTLE_BG_MST")), ("ADVENTURE_INFO", Rows("ADVENTURE_MST", ':')),
            ("NPC_INFO", RowsIn("NPC_MST", '@', 1)), ("BATTLE_SCRIPT_ID", Row("RESOURCE_MST")),
            ("FIRST_REWARD", Items), ("DROP_ITEM_INFO", Items), ("SWITCH_NEED", SwitchList),
            ("SWITCH_COMP", SwitchList),
        ],
        ["QUEST_PHASE_MST"] =
        [
            ("ADVENTURE_ID", Row("ADVENTURE_MST")), ("BATTLE_GROUP_INFO", Rows("BATTLE_GROUP_MST", ',')),
            ("BATTLE_BG_ID", Row("BATTLE_BG_MST")),
            ("SOUND_ID", Row("SOUND_MST")),
        ],
        ["QUEST_MISSION_MST"] = [("QUEST_ID", Row("QUEST_MST", isNeeded: true)), ("REWARD", Items),
            ("SWITCH_COMP", SwitchList)],
        ["ADVENTURE_MST"] = [("AB_ID", Row("ASSETBUNDLE_MST", isNeeded: true)), ("SWITCH_COMP", SwitchList)],
        ["FUNCTION_MST"] = [("SWITCH_NEED", SwitchList)],
        ["TUTORIAL_MST"] = [("SWITCH_COMP", SwitchList), ("PARAM", SwitchList)],
        ["RESOURCE_MST"] = [("ASSETBUNDLE_ID", Row("ASSETBUNDLE_MST", isNeeded: true))],
        ["SOUND_MST"] = [("RESOURCE_ID", Row("RESOURCE_MST", isNeeded: true))],
        ["LOGIN_BONUS_DETAIL_MST"] = [("LOGIN_BONUS_ID", Row("LOGIN_BONUS_MST", isNeeded: true)),
            ("ATTACH_INFO", Item)],
        ["ARENA_POINT_SHOP_MST"] = exchange, ["EVENT_SHOP_MST"] = exchange, ["FRIEND_POINT_SHOP_MST"] = exchange,
        ["RED_CRYSTAL_SHOP_MST"] = exchange, ["ZEL_SHOP_MST"] = exchange,
        ["GIFT_MST"] = [("GIFT_INFO", Item)],
        ["LIMITED_EVENT_DUNGEON_MST"] = [("DUNGEON_ID", Row("DUNGEON_MST", isNeeded: true)), ("STARTDATE", Date),
            ("ENDDATE", Date)],
    };
}
