using Tessary.Master;
using static Tessary.Master.MasterConst;
using KeyIndex = System.Collections.Generic.Dictionary<
    int, System.Collections.Generic.List<Tessary.Util.SecondaryKeyEntry>>;

namespace Tessary.Util;

public static partial class MasterUtil
{
    public static Accessor<UnitMst> GetUnitMstAccessor() => Table<UnitMst>(UnitMstCrc32);
    public static UnitMst GetUnitMst(int unitID) => RowOf(GetUnitMstAccessor(), unitID);

    public static Accessor<UnitDressMst> GetUnitDressMstAccessor() => Table<UnitDressMst>(UnitDressMstCrc32);
    public static UnitDressMst GetUnitDressMst(int unitDressID) => RowOf(GetUnitDressMstAccessor(), unitDressID);
    public static List<UnitDressMst> GetUnitDressMstList() => ListOf(GetUnitDressMstAccessor());

    public static Accessor<UnitDressProfileMst> GetUnitDressProfileMstAccessor() =>
        Table<UnitDressProfileMst>(UnitDressProfileMstCrc32);
    public static UnitDressProfileMst GetUnitDressProfileMst(int unitDressID) =>
        RowOf(GetUnitDressProfileMstAccessor(), unitDressID);

    public static Accessor<UnitDressExplainMst> GetUnitDressExplainMstAccessor() =>
        Table<UnitDressExplainMst>(UnitDressExplainMstCrc32);
    public static UnitDressExplainMst GetUnitDressExplainMst(int unitDressID, int disporder) =>
        RowOf(GetUnitDressExplainMstAccessor(), unitDressID, disporder);
    public static List<UnitDressExplainMst> GetUnitDressExplainMstList(int unitDressID) => GetSomeoneMstList(
        unitDressID, UnitDressExplainMstCrc32, GetUnitDressExplainMstAccessor,
        GetUnitDressExplainMstPrimaryID, GetUnitDressExplainMstSecondaryID);
    public static int GetUnitDressExplainMstPrimaryID(UnitDressExplainMst row) => row.UNIT_DRESS_ID;
    public static int GetUnitDressExplainMstSecondaryID(UnitDressExplainMst row) => row.DISPORDER;

    public static Accessor<UnitDressExplainDetailMst> GetUnitDressExplainDetailMstAccessor() =>
        Table<UnitDressExplainDetailMst>(UnitDressExplainDetailMstCrc32);
    public static List<UnitDressExplainDetailMst> GetUnitDressExplainDetailMstList(int unitDressID) =>
        GetSomeoneMstList(
            unitDressID, UnitDressExplainDetailMstCrc32, GetUnitDressExplainDetailMstAccessor,
            GetUnitDressExplainDetailMstPrimaryID, GetUnitDressExplainDetailMstSecondaryID);
    public static int GetUnitDressExplainDetailMstPrimaryID(UnitDressExplainDetailMst row) => row.UNIT_DRESS_ID;
    public static int GetUnitDressExplainDetailMstSecondaryID(UnitDressExplainDetailMst row) => row.DISPORDER;

    public static Accessor<UnitDressAwakeMst> GetUnitDressAwakeMstAccessor() =>
        Table<UnitDressAwakeMst>(UnitDressAwakeMstCrc32);
    public static UnitDressAwakeMst GetUnitDressAwakeMst(int unitDressID, int awakeLV) =>
        RowOf(GetUnitDressAwakeMstAccessor(), unitDressID, awakeLV);
    public static List<UnitDressAwakeMst> GetUnitDressAwakeMstList(int unitDressId) => RowsAt(
        IndexOf(UnitDressAwakeMstCrc32, PrepareUnitDressAwakeMstEntry), unitDressId, GetUnitDressAwakeMstAccessor());
    public static KeyIndex PrepareUnitDressAwakeMstEntry() => BuildIndex(
        UnitDressAwakeMstCrc32, GetUnitDressAwakeMstAccessor(), row => row.UNIT_DRESS_ID, row => row.AWAKE_LV);

    public static Accessor<UnitDressLimitbreakMst> GetUnitDressLimitbreakMstAccessor() =>
        Table<UnitDressLimitbreakMst>(UnitDressLimitbreakMstCrc32);
    public static UnitDressLimitbreakMst GetUnitDressLimitbreakMst(int unitDressID, int limitbreakLV) =>
        RowOf(GetUnitDressLimitbreakMstAccessor(), unitDressID, limitbreakLV);
    public static List<UnitDressLimitbreakMst> GetUnitDressLimitbreakMstList(int unitDressId) => RowsAt(
        IndexOf(UnitDressLimitbreakMstCrc32, PrepareUnitDressLimitbreakMstEntry), unitDressId,
        GetUnitDressLimitbreakMstAccessor());
    public static KeyIndex PrepareUnitDressLimitbreakMstEntry() => BuildIndex(
        UnitDressLimitbreakMstCrc32, GetUnitDressLimitbreakMstAccessor(),
        row => row.UNIT_DRESS_ID, row => row.LIMITBREAK_LV);

    /// <summary>The highest limit break of an outfit; 0 when it has none.</summary>
    public static int GetUnitDressMaskLimitbreakLv(int unitDressID)
    {
        var highest = 0;
        foreach (var row in GetUnitDressLimitbreakMstList(unitDressID))
            highest = Math.Max(highest, row.LIMITBREAK_LV);
        return highest;
    }

    public static Accessor<UnitDressAbilityPieceMst> GetUnitDressAbilityPieceMstAccessor() =>
        Table<UnitDressAbilityPieceMst>(UnitDressAbilityPieceMstCrc32);
    public static UnitDressAbilityPieceMst GetUnitDressAbilityPieceMst(int unitDressID, int pieceNo) =>
        RowOf(GetUnitDressAbilityPieceMstAccessor(), unitDressID, pieceNo);
    public static List<UnitDressAbilityPieceMst> GetUnitDressAbilityPieceMstList(int unitDressID) => GetSomeoneMstList(
        unitDressID, UnitDressAbilityPieceMstCrc32, GetUnitDressAbilityPieceMstAccessor,
        GetUnitDressAbilityPieceMstPrimaryID, GetUnitDressAbilityPieceMstSecondaryID);
    public static int GetUnitDressAbilityPieceMstPrimaryID(UnitDressAbilityPieceMst row) => row.UNIT_DRESS_ID;
    public static int GetUnitDressAbilityPieceMstSecondaryID(UnitDressAbilityPieceMst row) => row.PIECE_NO;

    public static Accessor<UnitDressVoiceMst> GetUnitDressVoiceMstAccessor() =>
        Table<UnitDressVoiceMst>(UnitDressVoiceMstCrc32);
    public static List<UnitDressVoiceMst> GetUnitDressVoiceMstList(int unitDressId) => RowsAt(
        IndexOf(UnitDressVoiceMstCrc32, PrepareUnitDressVoiceMstEntry), unitDressId, GetUnitDressVoiceMstAccessor());
    public static KeyIndex PrepareUnitDressVoiceMstEntry() =>
        BuildIndex(UnitDressVoiceMstCrc32, GetUnitDressVoiceMstAccessor(), row => row.UNIT_DRESS_ID);

    /// <summary>The outfits that have voices.</summary>
    public static List<int> GetUnitDressVoiceMstUnitDressIds() =>
        [.. IndexOf(UnitDressVoiceMstCrc32, PrepareUnitDressVoiceMstEntry).Keys];

    public static Accessor<UnitDressCostTuneMst> GetUnitDressCostTuneMstAccessor() =>
        Table<UnitDressCostTuneMst>(UnitDressCostTuneMstCrc32);
    public static List<UnitDressCostTuneMst> GetUnitDressCostTuneMstList() => ListOf(GetUnitDressCostTuneMstAccessor());

    public static Accessor<NpcMst> GetNpcMstAccessor() => Table<NpcMst>(NpcMstCrc32);
    public static NpcMst GetNpcMst(int npcID) => RowOf(GetNpcMstAccessor(), npcID);

    public static Accessor<CharacterMst> GetCharacterMstAccessor() => Table<CharacterMst>(CharacterMstCrc32);
    public static CharacterMst GetCharacterMst(int charaID) => RowOf(GetCharacterMstAccessor(), charaID);

    public static Accessor<AdvCharacterMst> GetAdvCharacterMstAccessor() =>
        Table<AdvCharacterMst>(AdvCharacterMstCrc32);
    public static AdvCharacterMst GetAdvCharacterMst(int advCharaID) => RowOf(GetAdvCharacterMstAccessor(), advCharaID);

    public static Accessor<CharacterTypeMst> GetCharacterTypeMstAccessor() =>
        Table<CharacterTypeMst>(CharacterTypeMstCrc32);
    public static CharacterTypeMst GetCharacterTypeMst(int characterType) =>
        RowOf(GetCharacterTypeMstAccessor(), characterType);

    public static Accessor<GrowthMst> GetGrowthMstAccessor() => Table<GrowthMst>(GrowthMstCrc32);
    public static GrowthMst GetGrowthMst(int growthId) => RowOf(GetGrowthMstAccessor(), growthId);

    public static Accessor<TeamLvMst> GetTeamLvMstAccessor() => Table<TeamLvMst>(TeamLvMstCrc32);
    public static TeamLvMst GetTeamLvMst(int teamLv) => RowOf(GetTeamLvMstAccessor(), teamLv);

    static KeyIndex IndexOf(uint crc, Func<KeyIndex> prepare) =>
        GetSecondaryKeyEntryDict(crc) is { Count: > 0 } index ? index : prepare();
}
