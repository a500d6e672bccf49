/*
 * Turns a recorded arena battle into the same setup that a live one uses. A byte log is read by a
 * recorder, its parties become sides in UserInfo, and the recorder is kept in loadedData once that
 * has worked. Parties that are already decoded can go straight to InitForArenaPlayback, which
 * leaves loadedData alone.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle;

public sealed partial class BattleSetupInfo
{
    /// <summary>The log of a replay.</summary>
    public BattleLogRecorder? loadedData;

    /// <summary>Changes nothing unless the log can be read.</summary>
    public BtlLogData.Result InitForArenaWatch(byte[] bytes, uint crc)
    {
        var recorder = new BattleLogRecorder();
        var result = recorder.LoadInMemory(bytes, crc);
        if (result != BtlLogData.Result.Ok) return result;
        InitForArenaPlayback(recorder.parties);
        loadedData = recorder;
        return result;
    }

    /// <summary>
    /// Sides are appended in the order of the log and nothing is cleared first, so this expects an
    /// object that holds no sides yet.
    /// </summary>
    public void InitForArenaPlayback(List<BtlLogParty> parties)
    {
        BattleType = BattleType.PlaybackArena;
        UserInfo.AddRange(parties.Select(ToUserInfo));
        PhaseList = ArenaPhases();
    }

    /// <summary>
    /// Units are keyed by slot, but levels and gear by dress: two units in one dress would share
    /// the later one's entries.
    /// </summary>
    static PublicUserInfo ToUserInfo(BtlLogParty party)
    {
        var units = new PublicUserUnit();
        foreach (var unit in party.units)
        {
            units.UnitInfoList[unit.idx] = new()
            {
                UnitID = MasterUtil.GetUnitDressMst(unit.dress).UNIT_ID,
                UnitDressID = unit.dress,
                Level = unit.lv,
                ArkID = unit.arkID,
                ArkLv = unit.arkLv,
                Visible = true,
                UnitIndex = unit.idx,
            };
            units.UnitDressInfoList[unit.dress] = new()
            {
                UnitDressID = unit.dress, Lv = unit.lv, AwakeLv = unit.awkLv, AbilityPieceInfo = unit.abp,
            };
            units.UnitDressEquipInfoList[unit.dress] = new()
            {
                UnitDressID = unit.dress, EquipInfo = unit.eqp, PassiveSkillInfo = unit.psv, MagicInfo = unit.mgc,
            };
        }
        return new()
        {
            UserID = party.user,
            HandleName = party.handle,
            LeagueID = party.league,
            NumTrophies = party.trophy,
            UserUnit = units,
            BeastID = party.beastID,
            BeastLv = party.beastLv,
        };
    }
}
