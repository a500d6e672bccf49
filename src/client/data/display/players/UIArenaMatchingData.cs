/*
 * Turns an arena opponent's matching record and unit records, whose numbers come as text, into
 * typed values for display. Create is the way in: ReadUser parses the opponent and the rewards,
 * ReadUnit parses a unit, and the inherited id, empty and name are filled from the result. The
 * packed loot texts go through ReadLoot and ReadSpots, which stop at the first piece they can't
 * read and keep what came before it.
 */
namespace Tessary.UI.Data;

/// <summary>An opponent in the arena, and what a fight with them is about.</summary>
public class UIArenaMatchingData : UIData
{
    public record struct Soul(int Blue, int Red);

    /// <summary>
    /// Amounts holds three values, for one to three stars. Two spots with equal amounts in
    /// different arrays don't compare as equal, because a record struct compares the array by
    /// reference.
    /// </summary>
    public record struct SoulSpot(int SpotId, int[] Amounts);

    public struct UserInfo
    {
        public int UserId;
        public int FriendId;
        public string HandleName;
        public int ArenaLeagueId;
        public int BattleState;
        public int Trophy;
        public Soul WinRewardSoul;
        /// <summary>
        /// What can be taken from the opponent, for one to three stars; the next one from soul spots.
        /// </summary>
        public Soul[] LootRewardSouls;
        public SoulSpot[] LootSoulSpots;
        /// <summary>Null when nothing is won, and in the next one nothing lost.</summary>
        public int[]? WinTrophyPoints;
        public int[]? LoseTrophyPoints;
    }

    /// <summary>
    /// Only the plain numbers are parsed; the packed texts are kept as they came.
    /// </summary>
    public struct UnitInfo
    {
        public int DeckNo;
        public int UnitDressId;
        public int UnitDressLv;
        public int LimitbreakLv;
        public int AwakeLv;
        public string AbilityPieceInfo;
        public string EquipInfo;
        public string PassiveSkillInfo;
        public string MagicInfo;
        public int ArkId;
        public int ArkLv;
    }

    public const int MaxUnitCount = 4;
    /// <summary>
    /// Caps the pairs that ReadLoot takes. ReadSpots reads its three amounts one by one, so a
    /// change here has to be made there too.
    /// </summary>
    public const int MaxWinStars = 3;

    public UserInfo User;
    /// <summary>Blank where the opponent has none.</summary>
    public UnitInfo[] Units = new UnitInfo[MaxUnitCount];

    public static UIArenaMatchingData Create(ArenaMatchingUserInfo matchingUserInfo, ArenaEnemyInfo[] enemyInfoArray)
    {
        var user = ReadUser(matchingUserInfo);
        // The matching record gives no UserId here, so it comes from the first unit, and is 0
        // without units. It is set on the local because UserInfo is a struct that is copied into
        // User below.
        user.UserId = enemyInfoArray is [var first, ..] ? first.UserID : 0;
        // The entry goes by FriendId, not by UserId. A FriendId of 0, which is also what
        // unreadable text gives, marks it as empty.
        var data = new UIArenaMatchingData
        {
            id = user.FriendId,
            empty = user.FriendId == 0,
            name = user.HandleName,
            User = user,
        };
        // Records after the fourth are dropped. With two records, Units[2] and Units[3] keep their
        // defaults: numbers of 0 and null texts.
        for (var i = 0; i < Math.Min(MaxUnitCount, enemyInfoArray.Length); i++)
            data.Units[i] = ReadUnit(enemyInfoArray[i]);
        return data;
    }

    static UserInfo ReadUser(ArenaMatchingUserInfo info)
    {
        // Blue comes first and red second, so "10:5" gives Soul(10, 5).
        var reward = new PackedText(info.WinRewardSoulInfo);
        return new()
        {
            FriendId = Number(info.FriendId),
            HandleName = info.HandleName,
            ArenaLeagueId = Number(info.ArenaLeagueId),
            BattleState = Number(info.BattleState),
            Trophy = Number(info.Trophy),
            WinRewardSoul = new(reward.Number(0), reward.Number(1)),
            LootRewardSouls = ReadLoot(info.StealSoulInfo),
            LootSoulSpots = ReadSpots(info.StealSoulSpotInfo),
            WinTrophyPoints = DataHolder<UIArenaMatchingData>.SplitParamString(info.WinTrophyInfo, UtilityConst.Colon),
            LoseTrophyPoints = DataHolder<UIArenaMatchingData>.SplitParamString(info.LoseTrophyInfo,
                UtilityConst.Colon),
        };
    }

    static UnitInfo ReadUnit(ArenaEnemyInfo info) => new()
    {
        DeckNo = Number(info.DeckNo),
        UnitDressId = Number(info.UnitDressId),
        UnitDressLv = Number(info.UnitDressLv),
        LimitbreakLv = Number(info.LimitbreakLv),
        AwakeLv = Number(info.AwakeLv),
        AbilityPieceInfo = info.AbilityPieceInfo,
        EquipInfo = info.EquipInfo,
        PassiveSkillInfo = info.PassiveSkillInfo,
        MagicInfo = info.MagicInfo,
        ArkId = Number(info.ArkId),
        ArkLv = Number(info.ArkLv),
    };

    /// <summary>Reads the blue souls and the red ones, as in "10:20:30@5:10:15", up to what can't be read.</summary>
    static Soul[] ReadLoot(string? text)
    {
        // Null, or a text without the separator, gives an empty array; parts after the second are
        // ignored.
        if (text?.Split(UtilityConst.Atmark) is not [var blueText, var redText, ..]) return [];
        var blue = new PackedText(blueText);
        var red = new PackedText(redText);
        var souls = new List<Soul>();
        // Pairs the blue and red amounts of the same place and ends at the first gap on either
        // side: "10:20:30@5:10" gives (10, 5) and (20, 10). The result can be shorter than
        // MaxWinStars, so check its length before taking the entry at stars − 1.
        for (var i = 0; i < MaxWinStars && blue.TryNumber(i, out var blues) && red.TryNumber(i, out var reds); i++)
            souls.Add(new(blues, reds));
        return [.. souls];
    }

    /// <summary>Reads the spots with their amounts, as in "3-10:20:30@7-5:10:15", up to what can't be read.</summary>
    static SoulSpot[] ReadSpots(string? text)
    {
        var spots = new List<SoulSpot>();
        foreach (var piece in string.IsNullOrEmpty(text) ? [] : text.Split(UtilityConst.Atmark))
        {
            // A piece must have exactly two parts and a readable id. A bad one ends the loop, so
            // the spots after it are dropped as well.
            if (piece.Split(UtilityConst.Hyphen) is not [var idText, var amountText]
                || !int.TryParse(idText, CultureInfo.InvariantCulture, out var id))
                break;
            var amounts = new PackedText(amountText);
            // All three amounts are needed: "3-10:20:30@7-5:10" gives spot 3 alone, since spot 7
            // lacks its third.
            if (!amounts.TryNumber(0, out var one) || !amounts.TryNumber(1, out var two)
                || !amounts.TryNumber(2, out var three))
                break;
            spots.Add(new(id, [one, two, three]));
        }
        return [.. spots];
    }

    /// <summary>
    /// Null, empty, malformed or overflowing text gives 0, so callers can't tell it from a real 0.
    /// </summary>
    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
