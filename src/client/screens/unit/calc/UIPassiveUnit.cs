/*
 * Stands in for a battle unit wherever passives ask about one, so that their effect on an outfit
 * can be shown outside battle. Setup takes the outfit and its bare status; SetEquipments,
 * SetPassives and SetArk supply the rest in any order, and each calls RequireRecalc. The caller
 * then repeats CalcStatus until it returns true. While the passives run, they question the getters
 * here, and the ProcLog methods carry their results into Buff. SetNpcAndSupport belongs before
 * Setup if skills are wanted, and Destroy ends the unit's use.
 */
using Tessary.Battle;
using Tessary.Battle.Log;
using Tessary.Master;

namespace Tessary.UI.Calc;

public sealed class PassiveUnitBuff(UIPassiveUnit unit, UIPassiveManager manager) : UnitBuffBase(unit, manager);

/// <summary>An outfit with its equipment, passives and ark, as far as passives can ask about it.</summary>
public sealed partial class UIPassiveUnit : ILuaUnit, IPassiveUnit
{
    /// <summary>
    /// One list shared by all units, so whoever receives it from GetOpponentUnitList must not add
    /// to it.
    /// </summary>
    static readonly List<BattleUnit> nobody = [];

    readonly UIPassiveManager manager;
    UnitDressInfo dressInfo;
    UnitDressMst dressMst;
    int characterID;
    PassiveUnitBuff Buff;

    EquipId EquipId;
    EquipType EquippedWeaponType, EquippedArmorType;
    ElementType EquippedWeaponElem;
    ElementType[]? EquippedAccessoryElem;

    public UIPassiveUnit(UIPassiveManager manager, int uniqueID, int index)
    {
        this.manager = manager;
        UniqueID = uniqueID;
        Index = index;
        // Present from the start because RequireRecalc, which the setters call, works on it.
        Buff = new(this, manager);
    }

    public int UniqueID { get; }

    /// <summary>Its place in the party.</summary>
    public int Index { get; }

    /// <summary>Nobody for a unit that is shown by itself.</summary>
    public IReadOnlyList<ILuaUnit?> PartyUnits { get; set; } = [];

    public string UnitName { get; private set; } = "";
    public bool IsNpc { get; private set; }
    public bool IsSupport { get; private set; }
    public int NpcID { get; private set; }
    public int ArkID { get; private set; }
    public int ArkLevel { get; private set; }
    public bool IsOperationUnit => false;

    /// <param name="dressInfo">Its status counts without equipment.</param>
    public void Setup(UnitDressInfo dressInfo, bool setSkill)
    {
        this.dressInfo = dressInfo;
        dressMst = MasterUtil.GetUnitDressMst(dressInfo.UnitDressID);
        UnitName = dressMst.NAMEValue() ?? "";
        characterID = UnitUtil.GetCharacterId(dressInfo.UnitDressID, 0);
        // Passives compare and change MP in battle units, so the conversion happens once here, and
        // the steps of CalcStatus start from the converted value.
        NakedStatus = InBattleUnits(dressInfo.Param) with { UniqueID = UniqueID };
        BattleStatus.Status = UnitStatus = NakedStatus;
        // Drops the buffs of the former outfit but leaves the phase alone; a calculation starts
        // only with one of the setters that call RequireRecalc.
        Reset();
        if (setSkill) SetupSkills();
    }

    /// <summary>Sets it up as a battle would: the outfit at its level, with its passives and what it wears.</summary>
    public void SetupWhole(UnitDressInfo dressInfo, bool setSkill = false)
    {
        // Has to come before Setup, which copies dressInfo.Param into NakedStatus: ReadPassives
        // works that status out through the ref parameter.
        var passives = ReadPassives(ref dressInfo);
        Setup(dressInfo, setSkill);
        SetEquipments(dressInfo.equipInfo.EquippedId);
        SetPassives(passives);
    }

    /// <summary>Also works the outfit's own status out, without equipment.</summary>
    public static List<ProcessParam> ReadPassives(ref UnitDressInfo dressInfo)
    {
        var passives = new List<ProcessParam>();
        var levels = new Dictionary<int, int>();
        UnitUtil.CalcUnitStatus(ref dressInfo, dressInfo.UnitDressID, dressInfo.Lv,
            new() { unitOnly = true, getAbilitySkill = true, passives = passives, passiveLevels = levels },
            dressInfo.equipInfo);
        // Needs the levels that CalcUnitStatus has put into the dictionary, so the two calls can't
        // change places. Both add to the same list.
        UnitUtil.GetUnitEquippedAutoSkillsPassives(passives, dressInfo, levels);
        return passives;
    }

    public void SetNpcAndSupport(bool isNpc, bool isSupport, int npcId)
    {
        // Neither rebuilds the skills nor asks for a new calculation; SetupSkills reads these
        // values when Setup runs.
        IsNpc = isNpc;
        IsSupport = isSupport;
        NpcID = npcId;
    }

    public void SetEquipments(EquipId equipped)
    {
        EquipId = equipped;
        EquippedWeaponType = (EquipType)UnitUtil.GetEquipmentType(equipped.Weapon, out EquippedWeaponElem);
        EquippedArmorType = (EquipType)UnitUtil.GetEquipmentType(equipped.Armor, out var secondElem);
        // The armor place can hold a second weapon. It counts as the equipped weapon, with its
        // element, only when the weapon place is empty; with both filled the first one stays.
        // Either way the unit then has no armor type.
        if (UIConst.IsWeaponType(EquippedArmorType))
        {
            if (equipped.Weapon == 0)
            {
                EquippedWeaponType = EquippedArmorType;
                EquippedWeaponElem = secondElem;
            }
            EquippedArmorType = 0;
        }
        // Empty places are dropped, so an index here is not a place: ids 0 and 7 give one element,
        // at index 0. Without accessories the field is null, not an empty array.
        var accessories = Array.FindAll(equipped.Accessories ?? [], static id => id != 0);
        EquippedAccessoryElem = accessories.Length == 0
            ? null
            : Array.ConvertAll(accessories, static id => (ElementType)MasterUtil.GetItemEquipMst(id).ELEM);
        RequireRecalc();
    }

    /// <summary>Keeps the list itself.</summary>
    public void SetPassives(List<ProcessParam> passives)
    {
        // What the caller changes in the list afterwards takes effect with the next run of the
        // first step.
        NakedPassives = passives;
        RequireRecalc();
    }

    public void SetArk(int arkID, int arkLv)
    {
        ArkID = arkID;
        ArkLevel = arkLv;
        // Values and passives of the former ark go first, so that id 0 leaves the unit without one
        // and a new ark doesn't add to the old.
        ArkStatus = default;
        ArkPassives.Clear();
        if (arkID != 0) UnitUtil.GetArkParam(ref ArkStatus, arkID, arkLv, ArkPassives);
        RequireRecalc();
    }

    public bool GetBuffFlag(BuffFlag flag) => Buff.FindFlag(flag, out _) is not null;

    public void Destroy()
    {
        status.Dispose();
        Buff.Dispose();
        BattleStatus.Dispose();
    }

    public int GetUniqueID() => UniqueID;
    public int GetUnitID() => dressMst.UNIT_ID;
    public int GetCharacterID() => characterID;
    public int GetIndex() => Index;
    public int GetLevel() => dressInfo.Lv;
    public UnitSex GetGender() => (UnitSex)MasterUtil.GetUnitMst(dressMst.UNIT_ID).SEX;
    public CharacterType GetCharType() => dressInfo.Type;
    public PartyType GetPartyType() => PartyType.Player;
    public IReadOnlyList<ILuaUnit?> GetAllyUnitList() => PartyUnits;
    public List<BattleUnit> GetOpponentUnitList() => nobody;
    /// <summary>
    /// The unit stands on no battlefield, so questions about place, state, combo or break get fixed
    /// answers: alive, idle and zero.
    /// </summary>
    public IntVector GetPosition() => default;
    public IntVector GetGroundPosition() => default;
    public bool IsAlive() => true;
    public bool IsUnitState(BattleUnit.UnitState state) => state == BattleUnit.UnitState.Idle;
    public LuaUnitStatus GetUnitStatus() => LuaUnitStatus.IDLE;
    public bool IsEtherMax() => false;
    public int GetComboCount() => 0;
    public int GetBreakTime() => 0;
    public BattleSkillHolder GetSkillHolder() => status;
    public EquipType GetEquippedWeaponType() => EquippedWeaponType;
    public EquipType GetEquippedArmorType() => EquippedArmorType;
    /// <summary>
    /// Only the first attack carries the weapon's element.
    /// </summary>
    public ElementType GetNormalAttackElement(int index) => index == 0 ? EquippedWeaponElem : ElementType.None;
    public ElementType[]? GetEquippedAccessoryElements() => EquippedAccessoryElem;
    public UnitBuffBase GetBuff() => Buff;
    public void AddBuffFlag(ProcOpe procOpe, Buff buff, int timelineID) =>
        Buff.AddFlag(procOpe, buff, this, timelineID);
    /// <summary>
    /// Nothing to update for a single buff: CollectEdits and SumUp read Buff as a whole later.
    /// </summary>
    public void OnAddBuff(Buff buff) { }
    public void OnRemoveBuff(Buff buff, bool immediately) { }

    public void EvaluatePassiveProcess(ProcessWork work, PassiveMethod method) =>
        Buff.Evaluate(work, ProcPassiveSituation.Passive, ProcTrigger.Status, method, false);

    public void ProcLogRemoveBuff(LogRemoveBuff log) =>
        Buff.RemoveBuffByGroup(log.RemoveGroup, log.RemoveTarg is 0 or 2, log.RemoveTarg is 1 or 2);

    public void ProcLogBuff(in BattleLog log)
    {
        log.GetBuffParam(out var edit);
        // Added at once, because the next step of CalcStatus already collects from Buff.
        Buff.AddBuffNow(edit, null);
    }

    public void ProcLogEditParam(in BattleLog log) =>
        Buff.GetBuffByUID(log.GetEditParam(out var edit))?.ActivateParam(edit);

    public void ProcLogAddFlag(in BattleLog log, ILuaUnit? related)
    {
        log.GetBuffFlagParam(out var edit, out var param);
        Buff.AddFlag(param.flag, edit, log.procParams, related, param.timelineID, param.processID,
            (ProcTrigger)param.trigger);
    }
}
