/*
 * Provides the lookup names of settings as compile-time strings, so that callers needn't type them
 * out. Each constant's text is the same as its own identifier, which makes the identifier part of
 * the data contract and not just a label in the code. The class holds no setting values and does
 * no lookup.
 */
namespace Tessary;

/// <summary>Keys of the define master.</summary>
public static class DefineMstConst
{
    /// <summary>
    /// The compiler takes the text from the identifier, not from the constant's value, so naming
    /// itself here is not circular. Renaming the member changes the key as well, and a table that
    /// still has the old name no longer matches.
    /// </summary>
    public const string DEFINE_ADDITION_DIA_BLUE_SOUL = nameof(DEFINE_ADDITION_DIA_BLUE_SOUL);
    public const string DEFINE_ADDITION_DIA_RED_SOUL = nameof(DEFINE_ADDITION_DIA_RED_SOUL);
    public const string DEFINE_ARENA_MATCHING_EXTRACT_CNT = nameof(DEFINE_ARENA_MATCHING_EXTRACT_CNT);
    public const string DEFINE_ARK_TUNE_ITEM_INFO = nameof(DEFINE_ARK_TUNE_ITEM_INFO);
    /// <summary>
    /// Names in a group like this differ only at the end. Should nameof point to a sibling, it
    /// would still compile, and two members would share one key.
    /// </summary>
    public const string DEFINE_BGM_AREA_MAP = nameof(DEFINE_BGM_AREA_MAP);
    public const string DEFINE_BGM_ARENA_BATTLE = nameof(DEFINE_BGM_ARENA_BATTLE);
    public const string DEFINE_BGM_ARENA_TOP = nameof(DEFINE_BGM_ARENA_TOP);
    public const string DEFINE_BGM_BATTLE_WIN = nameof(DEFINE_BGM_BATTLE_WIN);
    public const string DEFINE_BGM_HOME = nameof(DEFINE_BGM_HOME);
    public const string DEFINE_BGM_RESULT = nameof(DEFINE_BGM_RESULT);
    public const string DEFINE_COST_GROWTH_LIMIT = nameof(DEFINE_COST_GROWTH_LIMIT);
    public const string DEFINE_COST_UP_USE_CNT = nameof(DEFINE_COST_UP_USE_CNT);
    /// <summary>
    /// This is the text of a key, not a number of seconds. Adding 60 to it compiles, but gives
    /// "DEFINE_CYCLE_AREA_MARGIN_SEC60"; the value has to be looked up and converted first.
    /// </summary>
    public const string DEFINE_CYCLE_AREA_MARGIN_SEC = nameof(DEFINE_CYCLE_AREA_MARGIN_SEC);
    public const string DEFINE_CYCLE_EVENT_DUNGEON_MARGIN_SEC = nameof(DEFINE_CYCLE_EVENT_DUNGEON_MARGIN_SEC);
    public const string DEFINE_CYCLE_FRIEND_MARGIN_SEC = nameof(DEFINE_CYCLE_FRIEND_MARGIN_SEC);
    public const string DEFINE_CYCLE_GACHA_MARGIN_SEC = nameof(DEFINE_CYCLE_GACHA_MARGIN_SEC);
    public const string DEFINE_CYCLE_HOME_MARGIN_SEC = nameof(DEFINE_CYCLE_HOME_MARGIN_SEC);
    public const string DEFINE_CYCLE_SHOP_MARGIN_SEC = nameof(DEFINE_CYCLE_SHOP_MARGIN_SEC);
    public const string DEFINE_DECK_CORRECT_UNIT = nameof(DEFINE_DECK_CORRECT_UNIT);
    public const string DEFINE_DEVICE_REGISTER_CNT = nameof(DEFINE_DEVICE_REGISTER_CNT);
    public const string DEFINE_DIAMOND_POSSESSION_LIMIT = nameof(DEFINE_DIAMOND_POSSESSION_LIMIT);
    public const string DEFINE_DUNGEON_EVENT_AREA_ID = nameof(DEFINE_DUNGEON_EVENT_AREA_ID);
    public const string DEFINE_ENCOUNT_SPIRIT_INFO = nameof(DEFINE_ENCOUNT_SPIRIT_INFO);
    public const string DEFINE_FRIEND_CNT_ADD_COST = nameof(DEFINE_FRIEND_CNT_ADD_COST);
    public const string DEFINE_FRIEND_CNT_ADD_UNIT = nameof(DEFINE_FRIEND_CNT_ADD_UNIT);
    public const string DEFINE_FRIEND_POINT_GIFT = nameof(DEFINE_FRIEND_POINT_GIFT);
    public const string DEFINE_FRIEND_POINT_HELPER = nameof(DEFINE_FRIEND_POINT_HELPER);
    public const string DEFINE_FRIEND_POINT_OTHERS = nameof(DEFINE_FRIEND_POINT_OTHERS);
    public const string DEFINE_FRIEND_POINT_POSSESSION_LIMIT = nameof(DEFINE_FRIEND_POINT_POSSESSION_LIMIT);
    public const string DEFINE_GIFT_RECEIVE_CNT = nameof(DEFINE_GIFT_RECEIVE_CNT);
    /// <summary>
    /// Being const, these can serve as case labels, attribute arguments and default parameters,
    /// which static readonly fields can't.
    /// </summary>
    public const string DEFINE_INITIAL_COMMENT = nameof(DEFINE_INITIAL_COMMENT);
    public const string DEFINE_INITIAL_GIFT_ID = nameof(DEFINE_INITIAL_GIFT_ID);
    public const string DEFINE_INITIAL_LEARNING_MAGIC = nameof(DEFINE_INITIAL_LEARNING_MAGIC);
    public const string DEFINE_INITIAL_QUEST_ID = nameof(DEFINE_INITIAL_QUEST_ID);
    public const string DEFINE_INITIAL_WORLD_ID = nameof(DEFINE_INITIAL_WORLD_ID);
    public const string DEFINE_MAIL_RECEIVE_CNT = nameof(DEFINE_MAIL_RECEIVE_CNT);
    public const string DEFINE_OPTION_BATTLE_DEFAULT = nameof(DEFINE_OPTION_BATTLE_DEFAULT);
    public const string DEFINE_OPTION_SOUND_DEFAULT = nameof(DEFINE_OPTION_SOUND_DEFAULT);
    public const string DEFINE_REINFORCEMENT_NORM_DISP_CNT = nameof(DEFINE_REINFORCEMENT_NORM_DISP_CNT);
    public const string DEFINE_REINFORCEMENT_RES_CNT = nameof(DEFINE_REINFORCEMENT_RES_CNT);
    public const string DEFINE_SWITCHING_TIME_OF_THE_DAY = nameof(DEFINE_SWITCHING_TIME_OF_THE_DAY);
    public const string DEFINE_TUTORIAL_GACHA_DETAIL_ID = nameof(DEFINE_TUTORIAL_GACHA_DETAIL_ID);
    public const string DEFINE_TUTORIAL_UNIT_ID = nameof(DEFINE_TUTORIAL_UNIT_ID);
    public const string DEFINE_UNIT_DECK_CNT = nameof(DEFINE_UNIT_DECK_CNT);
    public const string DEFINE_UNIT_DECK_MAX_UNIT_CNT = nameof(DEFINE_UNIT_DECK_MAX_UNIT_CNT);
    public const string DEFINE_UNIT_TUNE_ITEM_INFO = nameof(DEFINE_UNIT_TUNE_ITEM_INFO);
    public const string DEFINE_ZEL_POSSESSION_LIMIT = nameof(DEFINE_ZEL_POSSESSION_LIMIT);
    /// <summary>
    /// From here on the names no longer follow the alphabet. That is harmless, because a key is its
    /// text and not its position, unlike an enum member numbered by order; a new one can stand
    /// anywhere.
    /// </summary>
    public const string DEFINE_STATUS_BAR_LIMIT = nameof(DEFINE_STATUS_BAR_LIMIT);
    public const string DEFINE_SKILL_COST_LIMIT = nameof(DEFINE_SKILL_COST_LIMIT);
    public const string DEFINE_MAIL_AUTO_DELETE_DAYS = nameof(DEFINE_MAIL_AUTO_DELETE_DAYS);
    public const string DEFINE_ARENA_POINT_POSSESSION_LIMIT = nameof(DEFINE_ARENA_POINT_POSSESSION_LIMIT);
    /// <summary>
    /// Constants are copied into the assemblies that use them, so after a change those must be
    /// built again. The compiler notices a removed member, but not a key that the table lacks.
    /// </summary>
    public const string DEFINE_ARENA_TIMEOUT_MIN = nameof(DEFINE_ARENA_TIMEOUT_MIN);
}
