namespace Tessary.Battle.Unit;

/// <summary>What a unit brings into battle: its own values and passives, what it wears, and its ark.</summary>
public sealed partial class BattleUnitStatus
{
    public List<ProcessParam> NakedPassives = [];
    /// <summary>By the passive skill's id.</summary>
    public Dictionary<int, int> PassiveLevels = [];
    public EquipId EquipId;
    public StatusParam EquipStatus;
    public readonly List<ProcessParam> EquipPassives = [];
    /// <summary>What passives make of kinds of equipment.</summary>
    public readonly List<LogEditEquip> EquipEdits = [];
    public StatusParam ArkStatus;
    public readonly List<ProcessParam> ArkPassives = [];
    /// <summary>The share of the damage that each hit of two weapons deals.</summary>
    public float TwoHandsDamageRatio;

    public EquipType EquippedWeaponType { get; set; }

    public ElementType EquippedWeaponElem { get; set; }

    public EquipType EquippedArmorType { get; set; }

    public ElementType[]? EquippedAccessoryElem { get; set; }

    /// <summary>A second weapon stands in the place of the armour.</summary>
    public bool IsTwoHands { get; set; }

    public ElementType SubWeaponElem { get; set; }

    /// <param name="index">0 for the first weapon.</param>
    public ElementType GetNormalAttackElement(int index) =>
        index == 0 ? EquippedWeaponElem : IsTwoHands ? SubWeaponElem : ElementType.None;

    public void SetNakedStatus(
        in StatusParam param, List<ProcessParam>? passives, EquipId? equipId, Dictionary<int, int>? passiveLevels)
    {
        BattleStatus.Status = logUnit.nakedSt = param with { UniqueID = UniqueID };
        BattleStatus.dirty = true;
        Current.Hp = param.Hp;
        Current.Mp = param.Mp;
        Current.Vit = param.Vit;
        NakedPassives = passives ?? [];
        PassiveLevels = passiveLevels ?? [];
        if (equipId is { } worn) EquipId = worn;
        else EquipId.Init();
        ReadEquipmentKinds();
        EquipStatus.Clear();
        ArkStatus.Clear();
        EquipPassives.Clear();
        unitDirtyPhase = UnitPhase;
    }

    /// <param name="arkId">0 for none.</param>
    public void SetArk(int arkId, int arkLv)
    {
        logUnit.arkID = arkId;
        logUnit.arkLv = arkLv;
        logUnit.arkSt = default;
        ArkPassives.Clear();
        UnitUtil.GetArkParam(ref logUnit.arkSt, arkId, arkLv, ArkPassives);
        ArkStatus = logUnit.arkSt with { Mp = logUnit.arkSt.Mp * MpUnit };
        unitDirtyPhase = UnitPhase;
    }

    /// <summary>Sums what the unit wears, and lists the passives of the items unless they are known.</summary>
    public void CalcEquipStatus()
    {
        var passives = EquipPassives.Count == 0 ? EquipPassives : null;
        EquipStatus.Clear();
        Add(out logUnit.wepSt, EquipPos.EquipPosWeapon);
        Add(out logUnit.amrSt, EquipPos.EquipPosArmor);
        Add(out logUnit.acc1St, EquipPos.EquipPosAccessory1);
        Add(out logUnit.acc2St, EquipPos.EquipPosAccessory2);
        EquipStatus.Mp *= MpUnit;

        void Add(out StatusParam item, EquipPos place)
        {
            item = default;
            UnitUtil.AddEquipParameter(ref item, passives, EquipId.GetItemId(place), EquipEdits);
            EquipStatus.Add(item);
        }
    }

    static (EquipType Type, ElementType Element) KindOf(int itemId) =>
        itemId == 0 ? default : ((EquipType)UnitUtil.GetEquipmentType(itemId, out var element), element);

    void ReadEquipmentKinds()
    {
        (EquippedWeaponType, EquippedWeaponElem) = KindOf(EquipId.Weapon);
        var armor = KindOf(EquipId.Armor);
        EquippedArmorType = armor.Type;
        var isWeapon = UIConst.IsWeaponType(armor.Type);
        IsTwoHands = isWeapon && EquipId.Weapon != 0;
        if (IsTwoHands) SubWeaponElem = armor.Element;
        else if (isWeapon) (EquippedWeaponType, EquippedWeaponElem) = armor;
        ElementType[] accessories =
            [.. (EquipId.Accessories ?? []).Where(id => id != 0).Select(id => KindOf(id).Element)];
        EquippedAccessoryElem = accessories.Length > 0 ? accessories : null;
    }
}
