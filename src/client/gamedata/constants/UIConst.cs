/*
 * Gathers fixed values for display: text limits, colours as codes and as Color values, and places
 * of types and leagues in icon sets or sorted lists. The codes and the Color values are separate
 * tables, so a changed shade has to be entered in both. CharacterTypeToIndex follows the values of
 * the enum, while the sort order and the league icons are written out by hand. Indexing one of
 * these dictionaries with a key it lacks throws, as fish do in the sort order.
 */
namespace Tessary.UI;

/// <summary>Limits, colours and orders that the screens share.</summary>
public static partial class UIConst
{
    public const int UserNameMaxLength = 8;

    /// <summary>Longer comments are cut.</summary>
    public const int CommentMaxLength = 16;
    /// <summary>
    /// A pattern for string.Format: the shortened comment takes the place of {0}, and the ellipsis
    /// comes on top of its length.
    /// </summary>
    public const string CommentMaxStr = "{0}…";

    /// <summary>From here on an ark shows the plate of the highest level.</summary>
    public const int ArkMaxLevel = 10;

    // Codes for rich texts. Some differ from the colours, which are for pictures.
    public const string NormalColorStr = "F8F8F8";
    public const string GrayedColorStr = "888888";
    public const string UpColorStr = "80FF53";
    public const string DisabledUpColorStr = "107810";
    public const string DownColorStr = "EA1111";
    public const string AlertColorStr = "EA1111";
    public const string PositiveColorStr = "95F6FF";
    public const string NegativeColorStr = "FF4A4A";
    public const string PositiveYellowColorStr = "FEFF99";

    /// <summary>
    /// Three of these differ from their codes: DownColor and AlertColor have 242 red where EA is
    /// 234, and NegativeColor has 58 green and blue where 4A is 74.
    /// </summary>
    public static readonly Color NormalColor = new Color32(248, 248, 248);
    public static readonly Color GrayedColor = new Color32(136, 136, 136);
    public static readonly Color UpColor = new Color32(128, 255, 83);
    public static readonly Color DisabledUpColor = new Color32(16, 120, 16);
    public static readonly Color DownColor = new Color32(242, 17, 17);
    public static readonly Color AlertColor = new Color32(242, 17, 17);
    public static readonly Color WarnColor = new Color32(242, 242, 17);
    public static readonly Color PositiveColor = new Color32(149, 246, 255);
    public static readonly Color NegativeColor = new Color32(255, 58, 58);
    public static readonly Color PositiveYellowColor = new Color32(254, 255, 153);

    /// <summary>The red part chooses the colour of a gradient.</summary>
    public static readonly Color GrayedGradColor = new Color32(40, 130, 130);
    /// <summary>
    /// Green and blue stay at 130 throughout this group; only red tells the gradients apart, rising
    /// from 40 for grey to 255 for purple.
    /// </summary>
    public static readonly Color LBlueGradColor = new Color32(70, 130, 130);
    public static readonly Color RedGradColor = new Color32(120, 130, 130);
    public static readonly Color OrangeGradColor = new Color32(140, 130, 130);
    public static readonly Color YellowGradColor = new Color32(150, 130, 130);
    public static readonly Color GreenGradColor = new Color32(170, 130, 130);
    public static readonly Color BlueGradColor = new Color32(220, 130, 130);
    public static readonly Color PurpleGradColor = new Color32(255, 130, 130);

    /// <summary>For values that are lower, the same, or higher than before.</summary>
    public static readonly string[] ValueColorStrs = [DownColorStr, NormalColorStr, UpColorStr];
    /// <summary>
    /// The sign of the change plus 1 gives the index: a drop 0, no change 1, a rise 2. This has to
    /// stay below the colours it lists, which would otherwise still be unset when it is filled.
    /// </summary>
    public static readonly Color[] ValueColors = [DownColor, NormalColor, UpColor];

    /// <summary>Places in the set of type icons.</summary>
    public static readonly IReadOnlyDictionary<CharacterType, int> CharacterTypeToIndex =
        Enum.GetValues<CharacterType>().Index().ToDictionary(static pair => pair.Item, static pair => pair.Index);

    /// <summary>Places in sorted lists; fish have none.</summary>
    public static readonly IReadOnlyDictionary<CharacterType, int> CharacterTypeToSortIndex = new[]
    {
        CharacterType.CharacterTypeKnight, CharacterType.CharacterTypeSoldier, CharacterType.CharacterTypeSniper,
        CharacterType.CharacterTypeMagical, CharacterType.CharacterTypeSorcerer, CharacterType.CharacterTypeHealer,
        CharacterType.CharacterTypeBeast, CharacterType.CharacterTypeGod, CharacterType.CharacterTypeSpirit,
        CharacterType.CharacterTypePlant, CharacterType.CharacterTypeInsect, CharacterType.CharacterTypeBird,
        CharacterType.CharacterTypeUndead, CharacterType.CharacterTypeStone, CharacterType.CharacterTypeMachine,
        CharacterType.CharacterTypeDragon,
    }.Index().ToDictionary(static pair => pair.Item, static pair => pair.Index);

    /// <summary>Places in the set of league icons.</summary>
    public static readonly IReadOnlyDictionary<ArenaLeagueID, int> ArenaLeagueIDToIconIndex =
        new Dictionary<ArenaLeagueID, int>
    {
        [ArenaLeagueID.Blank] = 0,
        [ArenaLeagueID.Bronze3] = 17,
        [ArenaLeagueID.Bronze2] = 3,
        [ArenaLeagueID.Bronze1] = 4,
        [ArenaLeagueID.Silver3] = 5,
        [ArenaLeagueID.Silver2] = 6,
        [ArenaLeagueID.Silver1] = 7,
    };

    /// <summary>
    /// Gives the code for rich text, GetColor the value for pictures; for false the two reds differ
    /// slightly.
    /// </summary>
    public static string GetColorString(bool isNormal) => isNormal ? NormalColorStr : AlertColorStr;

    public static Color GetColor(bool isNormal) => isNormal ? NormalColor : AlertColor;

    /// <summary>
    /// The colour comes without its number sign, as in the constants above. A null value leaves
    /// nothing between the tags, and tags within the value are kept as they are.
    /// </summary>
    public static string SetColorCodeString(string colorStr, object? value) => $"<color=#{colorStr}>{value}</color>";

    /// <summary>
    /// Rarities count from 1 and indexes from 0, so 1 gives 0; a rarity of 0 gives -1, which no
    /// array accepts.
    /// </summary>
    public static int RarityToIndex(int rare) => rare - 1;

    /// <summary>
    /// A type other than blue or red gets white instead of an exception.
    /// </summary>
    public static Color GetSoulColor(SoulType type) => type switch
    {
        SoulType.SoulTypeBlue => new Color32(24, 200, 200),
        SoulType.SoulTypeRed => new Color32(240, 16, 24),
        _ => Color.White,
    };
}
