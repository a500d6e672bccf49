namespace Tessary.Battle.Common;

/// <summary>
/// Helpers of the whole battle. Lists are answered in shared buffers: read them before the next call.
/// </summary>
public static partial class BattleUtils
{
    const int MaxValues = 20;
    const uint FractionMask = 0x7FFFFF;

    public static readonly int[] TmpValues = new int[MaxValues];

    public static void Reset()
    {
        SeEnabled = true;
        Clear();
    }

    /// <summary>The state after <paramref name="state"/> of the generator that replays repeat. 0 stays 0.</summary>
    public static uint MakeRand(uint state)
    {
        state ^= state << 13;
        state ^= state >> 17;
        return state ^ state << 15;
    }

    public static float RandToFloat(uint state) => (state & FractionMask) / (float)FractionMask;

    public static int RandomRange(uint state, int min, int max) =>
        Math.Min(min + (int)MathF.Floor(RandToFloat(state) * (max - min)), max - 1);

    public static float RandomRange(uint state, float min, float max) => min + (max - min) * RandToFloat(state);

    public static float RandomValue() => BattleRandom.Fight.Value;

    public static float RandomRange(float min, float max) => BattleRandom.Fight.Range(min, max);

    public static int ConvertDirection(DirectionType dir) => dir == DirectionType.Left ? -1 : 1;

    public static DirectionType ConvertToDirection(int dx) => dx < 0 ? DirectionType.Left : DirectionType.Right;

    public static DirectionType ConvertToDirection(float dx) => dx < 0 ? DirectionType.Left : DirectionType.Right;

    public static DirectionType OppositDir(DirectionType dir) =>
        dir == DirectionType.Left ? DirectionType.Right : DirectionType.Left;

    public static AppearType EntryPatternToAppearType(int entryPattern) => entryPattern switch
    {
        1 => AppearType.Run,
        2 => AppearType.Summon,
        3 => AppearType.None,
        _ => AppearType.Enemy,
    };

    public static int ClampX(int x) => Math.Clamp(x, BattleConstants.LimitMinX, BattleConstants.LimitMaxX);
    public static int ClampZ(int z) => Math.Clamp(z, BattleConstants.LimitMinZ, BattleConstants.LimitMaxZ);
    public static bool IsOnStageX(int x) => ClampX(x) == x;
    public static bool IsOnStageZ(int z) => ClampZ(z) == z;
    public static bool IsOnStage(int x, int z) => IsOnStageX(x) && IsOnStageZ(z);

    public static BattleSkill? GetBattleSkill(ILuaUnit unit, SkillType skillType, int index) =>
        unit.GetSkillHolder().GetSkillOrMagic(skillType, index);

    /// <summary>Reads "1:2:3" into <see cref="TmpValues"/>; what is no number counts as 0.</summary>
    public static int ParseIntArray(string? text)
    {
        if (string.IsNullOrEmpty(text)) return 0;
        var count = 0;
        foreach (var part in text.AsSpan().Split(UtilityConst.Colon))
        {
            _ = int.TryParse(text.AsSpan(part), CultureInfo.InvariantCulture, out TmpValues[count]);
            if (++count == MaxValues) break;
        }
        return count;
    }

    /// <param name="item">"kind:id"</param>
    public static UIItemData? HasItem(string? item) =>
        ParseIntArray(item) == 2 ? HasItem((CmnItemType)TmpValues[0], TmpValues[1]) : null;

    public static UIItemData? HasItem(CmnItemType type, int id) =>
        ItemDataHolder.GetData(id, type) is { possession: >= 1 } item ? item : null;

    /// <summary>The party slot of a character who fights along; −1 for none.</summary>
    public static int GetNpcKey(int npcID) => FindSlot(unit => unit.IsNpc && unit.UnitID == npcID);

    /// <summary>The party slot of an own unit or of the support; −1 for none.</summary>
    public static int GetUnitKey(int unitID, bool isSupport) =>
        FindSlot(unit => !unit.IsNpc && unit.IsSupport == isSupport
            // The slot of a support holds the friend's id, and there is only one.
            && (isSupport || unit.UnitID == unitID));

    public static int GetMonsterKnockdownCount(int switchID)
    {
        var store = DataManager.Instance;
        var own = store.UserMonsterDictInfoList.Find(info => info.UserId == store.UserInfo.UserIDInt);
        return own?.GetKnockDownCount(MasterUtil.GetSwitchMst(switchID).SWITCH_INDEX) ?? 0;
    }

    static int FindSlot(Predicate<UnitInfo> matches)
    {
        if (DataManager.Instance.BattleSetupInfo is not { UserInfo: [var own, ..] }) return -1;
        foreach (var (slot, unit) in own.UserUnit.UnitInfoList)
            if (matches(unit)) return slot;
        return -1;
    }
}
