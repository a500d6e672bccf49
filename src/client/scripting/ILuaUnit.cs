using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>A unit's state as scripts see it.</summary>
public enum LuaUnitStatus { IDLE = 0, MOVE = 1, STANDBY = 2, MAIN = 3, DAMAGE = 4, DAMAGESKY = 5, GUARD = 6, DEAD = 7 }

/// <summary>What is done with each passive that a trigger wakes.</summary>
public delegate void PassiveMethod(
    ProcessWork work, Buff buff, ILuaUnit unit, ProcPassiveSituation situation, bool pushDamageOrHeal);

/// <summary>
/// A unit as processes and scripts know it: one in a battle, or one whose passives a screen works out.
/// </summary>
public interface ILuaUnit
{
    string UnitName { get; }
    bool IsOperationUnit { get; }

    int GetUniqueID();
    int GetUnitID();
    int GetCharacterID();
    int GetIndex();
    int GetLevel();
    UnitSex GetGender();
    CharacterType GetCharType();
    PartyType GetPartyType();

    /// <summary>Its party, itself among them; null stands for an empty place.</summary>
    IReadOnlyList<ILuaUnit?> GetAllyUnitList();

    List<BattleUnit> GetOpponentUnitList();

    IntVector GetPosition();
    IntVector GetGroundPosition();
    bool IsAlive();
    bool IsUnitState(UnitState state);
    LuaUnitStatus GetUnitStatus();
    bool IsEtherMax();
    int GetComboCount();
    int GetBreakTime();

    ProcStatus GetStatusParam();
    int GetNowStatus(StatusType type, bool finalStatus);
    int GetMaxStatus(StatusType type, bool finalStatus);
    BattleSkillHolder GetSkillHolder();
    EquipType GetEquippedWeaponType();
    EquipType GetEquippedArmorType();
    ElementType GetNormalAttackElement(int index);
    ElementType[]? GetEquippedAccessoryElements();

    UnitBuffBase GetBuff();
    void AddBuffFlag(ProcOpe procOpe, Buff buff, int timelineID);
    void OnAddBuff(Buff buff);
    void OnRemoveBuff(Buff buff, bool immediately);
    void ProcLogRemoveBuff(LogRemoveBuff log);

    /// <summary>Hands over each of its passives; only a unit outside a battle is asked this way.</summary>
    void EvaluatePassiveProcess(ProcessWork work, PassiveMethod method) { }
}

/// <summary>Whoever holds the units: the battle, or a screen.</summary>
public interface ILuaUnitManager
{
    int NumWaves { get; }

    ILuaUnit? GetUnitByID(int uniqueId);
    ILuaUnit? GetLuaOperationUnit();
    int GetWaveCount();
    float GetWaveElapsedTime();
    float GetWaveLimitTime();
    BattleLogManager? GetLogManager();
    void ProcBattleLog(BattleLog log);
    bool IsForbidResurrect();
    void CleanupBuff(Buff.CleanLevel level);
}
