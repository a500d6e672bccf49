/*
 * Builds display records for units other than the player's own: non-player characters of the
 * party, and supports, which come from friends or from such characters. A party character is read
 * from the master tables once and then served from its cache, while a support keeps its record but
 * has the contents read again at each request. The list entry that GetNpcFriendData makes for a
 * character has blank skill texts, which GetSupportUnitData fills in through its ref parameter. In
 * each path the outfit must be in the unit before its equipped magics and passives are read.
 */
using Ovrane.Localization;
using Tessary.Master;

namespace Tessary.UI.Data;

public partial class UnitDataHolder
{
    const string QuestOnly = "クエスト限定|This quest only";

    /// <summary>
    /// Kept apart from the supports because the same character can stand in both, and only its
    /// support record takes limit break and equipment from the lead's entry.
    /// </summary>
    static readonly Dictionary<int, UIUnitData> npcUnitDatas = DataHolders.Create<UIUnitData>();
    static readonly Dictionary<int, UIUnitData> supportUnitDatas = DataHolders.Create<UIUnitData>();

    /// <summary>A non-player character of the party.</summary>
    public static UIUnitData GetNpcUnit(int npcId)
    {
        if (npcUnitDatas.TryGetValue(npcId, out var unit)) return unit;
        unit = npcUnitDatas[npcId] = new UIUnitData { id = npcId, isNpc = true };
        UpdateNpcData(unit);
        return unit;
    }

    /// <param name="key">The friend's id or the non-player character's.</param>
    /// <param name="leadUnitInfo">A non-player character fills its skills in.</param>
    public static UIUnitData GetSupportUnitData(int key, bool isNPC, ref FreindLeadUnitInfo leadUnitInfo)
    {
        if (!supportUnitDatas.TryGetValue(key, out var unit))
        {
            var isFriend = DataManager.Instance.FriendLeadUnitInfoList.ContainsKey(key);
            unit = supportUnitDatas[key] = new UIUnitData { id = key, isSupport = true, isFriend = isFriend };
        }
        // Runs for a cached record too, so a changed level, outfit or equipment of the lead shows
        // at the next request.
        if (isNPC) UpdateNpcData(unit, ref leadUnitInfo);
        else UpdateSupportData(unit, leadUnitInfo);
        return unit;
    }

    /// <summary>What a non-player character shows in a list of supports.</summary>
    public static FreindLeadUnitInfo GetNpcFriendData(NpcMst npc)
    {
        var ark = new PackedText(npc.ARK_INFOValue());
        // A plain & runs both reads even if the first fails, so both out variables are set; the
        // ark counts only when its id and level can both be read.
        var hasArk = ark.TryNumber(0, out var arkId) & ark.TryNumber(1, out var arkLv);
        var equip = new PackedText(npc.EQUIP_INFOValue());
        var isEquipped = equip.TryNumber(0, out var weapon) & equip.TryNumber(1, out var armor)
            & equip.TryNumber(2, out var accessory);
        // The limit break follows from the level: 20 gives (20 + 19) / 20 = 1 and 21 gives 2,
        // while level 0 is raised to 1 and 101 is held at 5. Items 5, 6 and 7 become
        // "1:5-2:6-3:7-4:0"; if one can't be read, all positions are 0.
        return new()
        {
            HandleName = npc.NAMEValue()!,
            FriendID = npc.NPC_ID,
            LastAccessDate = "",
            IntroMsg = Wording.Of(QuestOnly),
            UnitDressID = npc.UNIT_DRESS_ID,
            UnitDressLV = npc.LV,
            LimitbreakLV = NpcTestLimitedLv(npc.LV),
            AwakeLV = 1,
            AbilityPieceOpenInfo = "",
            AbilityPieceInfo = "",
            ArkID = hasArk ? arkId : 0,
            ArkLV = hasArk ? arkLv : 0,
            EquipInfo = isEquipped ? $"1:{weapon}-2:{armor}-3:{accessory}-4:0" : "1:0-2:0-3:0-4:0",
            SkillInfo = "",
            PassiveInfo = "",
            GiftInfo = "",
            ArchiveInfo = "",
        };
    }

    /// <summary>The limit break that a level tells of: one for every 20 levels.</summary>
    public static int NpcTestLimitedLv(int lv) => Math.Clamp((lv + 19) / 20, 1, 5);

    static void UpdateNpcData(UIUnitData unit)
    {
        var npc = MasterUtil.GetNpcMst(unit.id);
        unit.isNpc = true;
        unit.name = unit.nameShort = npc.NAMEValue()!;
        unit.nowDressID = npc.UNIT_DRESS_ID;
        unit.dressInfo = [ReadNpcDress(npc)];
        // Both calls look up the outfit worn through nowDressID and dressInfo, so they come after
        // those two are set.
        GetEquippedMagics(unit);
        GetEquippedAutoSkills(unit);
    }

    /// <summary>
    /// Starts from the character's own data, then lays the lead's limit break, awakening, ability
    /// board and equipment over it.
    /// </summary>
    static void UpdateNpcData(UIUnitData unit, ref FreindLeadUnitInfo lead)
    {
        UpdateNpcData(unit);
        var outfit = MasterUtil.GetUnitDressMst(unit.nowDressID);
        var dress = unit.dressInfo[0];
        dress.MaxLv = MasterUtil.GetUnitDressLimitbreakMst(lead.UnitDressID, lead.LimitbreakLV).MAX_LV;
        dress.LimitbreakLv = lead.LimitbreakLV;
        dress.AwakeLv = lead.AwakeLV;
        dress.AbilityPieceOpenInfo = lead.AbilityPieceOpenInfo;
        dress.AbilityPieceInfo = lead.AbilityPieceInfo;
        dress.EquipType =
            CommonUtil.SplitSwitchString(outfit.EQUIP_TYPE_INFOValue()) ?? [];
        // The lead gets the character's flag texts before ReadEquipment reads the lead; the other
        // way round, the new equipment would have blank skills. EquippedId is carried over since
        // ReadEquipment doesn't set it.
        lead.SkillInfo = dress.equipInfo.MagicInfo;
        lead.PassiveInfo = dress.equipInfo.PassiveSkillInfo;
        dress.equipInfo = ReadEquipment(lead) with { EquippedId = dress.equipInfo.EquippedId };
        // The outfit was changed as a copy, so it has to be put back into the list.
        unit.dressInfo[0] = dress;
    }

    /// <summary>The character's own skills, and what counts as equipped: its magics, and passives that cost.</summary>
    static void ReadNpcSkills(NpcMst npc, ref UnitDressInfo dress)
    {
        var skills = new PackedText(npc.SKILL_INFOValue());
        // The numbers come in pairs of skill id and level. A last id without a level is passed
        // over, as are pairs with level 0 and skills that don't exist.
        for (var i = 0; i + 1 < skills.Count; i += 2)
        {
            if (skills.Number(i + 1) != 0
                && UISkillDataEx.CreateActiveSkill(skills.Number(i), skills.Number(i + 1)) is { } skill)
                dress.skills!.Add(skill);
        }
        var autoSkills = new List<int>();
        foreach (var id in ReadIds(npc.PASSIVE_SKILL_INFOValue()))
        {
            var row = MasterUtil.GetPassiveSkillMst(id);
            // A passive that needs points or has a cost goes among the equipped ones; one with
            // neither is shown as the character's own skill.
            if (row.NEED_AP != 0 || row.COST != 0) autoSkills.Add(id);
            else if (UISkillDataEx.CreatePassiveSkill(id) is { } skill) dress.skills!.Add(skill);
        }
        // Magics come from two columns, so an id in both is taken once, and ids of other skill
        // types are dropped.
        int[] magics = [.. ReadIds(npc.MAGIC_INFOValue()), .. ReadIds(npc.SKILL_SLOT_INFOValue())];
        dress.equipInfo.MagicInfo = EquippedMagicsToString([.. magics.Distinct().Where(IsMagic)]) ?? "";
        dress.equipInfo.PassiveSkillInfo = EquippedAutoSkillsToString(autoSkills) ?? "";

        static bool IsMagic(int id) => (SkillType)MasterUtil.GetSkillMst(id).SKILL_TYPE
            is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;
    }

    static void UpdateSupportData(UIUnitData unit, FreindLeadUnitInfo lead)
    {
        var outfit = MasterUtil.GetUnitDressMst(lead.UnitDressID);
        var dress = new UnitDressInfo
        {
            UnitDressID = lead.UnitDressID,
            Lv = lead.UnitDressLV,
            MaxLv = MasterUtil.GetUnitDressLimitbreakMst(lead.UnitDressID, lead.LimitbreakLV).MAX_LV,
            LimitbreakLv = lead.LimitbreakLV,
            AwakeLv = lead.AwakeLV,
            Name = outfit.NAMEValue()!,
            AbilityPieceOpenInfo = lead.AbilityPieceOpenInfo,
            AbilityPieceInfo = lead.AbilityPieceInfo,
        };
        // Takes the outfit by reference, so it must run before the outfit goes into the unit's
        // list.
        UnitUtil.CalcUnitStatus(ref dress, lead.UnitDressID, lead.UnitDressLV, null, ReadEquipment(lead));
        unit.name = unit.nameShort = outfit.NAME_FULLValue()!;
        unit.nowDressID = lead.UnitDressID;
        unit.dressInfo = [dress];
        GetEquippedMagics(unit);
        GetEquippedAutoSkills(unit);
    }

    /// <summary>
    /// Takes the statuses straight from the character's row, without UnitUtil.CalcUnitStatus, and
    /// writes the same numbers to the outfit's fields and to Param. The skills list has to exist
    /// before ReadNpcSkills adds to it.
    /// </summary>
    static UnitDressInfo ReadNpcDress(NpcMst npc)
    {
        var character = MasterUtil.GetCharacterMst(npc.CHARACTER_ID);
        var type = MasterUtil.GetCharacterTypeMst(npc.CHARACTER_TYPE);
        var dress = new UnitDressInfo
        {
            UnitDressID = npc.UNIT_DRESS_ID,
            Lv = npc.LV,
            Name = npc.NAMEValue()!,
            Type = (CharacterType)type.CHARACTER_TYPE,
            TypeName = type.NAMEValue()!,
            Hp = npc.HP,
            Mp = npc.MP,
            Atk = npc.ATK,
            Def = npc.DEF,
            Matk = npc.MATK,
            Mdef = npc.MDEF,
            Vit = npc.VIT,
            Param = new()
            {
                Hp = npc.HP, Mp = npc.MP, Atk = npc.ATK, Def = npc.DEF, Matk = npc.MATK, Mdef = npc.MDEF, Vit = npc.VIT,
            },
            SerialNum = character.SERIAL_NUM,
            IconBundleId = character.LIST_ICON_AB_ID,
            ImageColorType = character.IMAGE_COLOR_TYPE,
            skills = [],
        };
        UnitUtil.GetNpcEquipInfo(npc.EQUIP_INFOValue(), ref dress.equipInfo.EquippedId);
        ReadNpcSkills(npc, ref dress);
        return dress;
    }

    static UnitDressEquipInfo ReadEquipment(FreindLeadUnitInfo lead) => new()
    {
        UnitDressID = lead.UnitDressID,
        EquipInfo = lead.EquipInfo,
        PassiveSkillInfo = lead.PassiveInfo,
        MagicInfo = lead.SkillInfo,
    };

    /// <summary>
    /// Keeps the order and drops zeros, so "12,0,7" gives 12 and 7; text that splits to null gives
    /// an empty array.
    /// </summary>
    static int[] ReadIds(string? text) =>
        Array.FindAll(CommonUtil.SplitParamString(text, UtilityConst.Connma) ?? [], id => id != 0);
}
