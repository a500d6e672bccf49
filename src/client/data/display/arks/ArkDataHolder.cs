/*
 * Joins master rows with the player's ArkInfoList into the ark records that screens show. GetData
 * reads the master part once, when an id is first asked for, and UpdateData then adds what changes
 * with the player: level, purity, status and soul cost. Arks of non-player characters and supports
 * lie in two dictionaries of their own under their owner's id. They are filled by
 * UpdateSupportNpcArkData, which needs arkMstId and lv to be set beforehand.
 */
namespace Tessary.UI.Data;

/// <summary>The player's arks by their master ids, and apart from them those of others.</summary>
public class ArkDataHolder : DataHolder<UIArkData>
{
    /// <summary>
    /// Keyed by the character's id and not by the ark's. Character 7 and ark 7 would otherwise
    /// share one record in datas.
    /// </summary>
    static readonly Dictionary<int, UIArkData> npcArkDatas = DataHolders.Create<UIArkData>();
    static readonly Dictionary<int, UIArkData> supportArkDatas = DataHolders.Create<UIArkData>();

    static Dictionary<int, ArkInfo> Owned => DataManager.Instance.UserItem.ArkInfoList;

    /// <summary>
    /// UpdateData is registered as the refresher, so it sets just the fields that depend on the
    /// player and leaves names, skills and other master fields alone.
    /// </summary>
    static ArkDataHolder() => KeepUpToDate(UpdateData);

    /// <summary>All arks of the player that the world still has.</summary>
    public static UIArkData[] All =>
        [.. Owned.Keys.Where(static id => MasterUtil.GetArkMst(id).ARK_ID != 0).Select(static id => GetData(id)!)];

    /// <summary>Null for 0.</summary>
    public static UIArkData? GetData(int arkId)
    {
        if (arkId == 0) return null;
        // Has to come before the lookup, since a record found there is returned without a call of
        // UpdateData.
        DataHolders.Follow();
        if (datas.TryGetValue(arkId, out var ark)) return ark;
        datas[arkId] = ark = new() { id = arkId, order = arkId };
        // Takes the id as an argument because arkMstId is still 0 here; UpdateData sets it, and
        // only for an ark that the player has.
        ReadMaster(ark, arkId);
        var row = MasterUtil.GetArkMst(arkId);
        ark.nameMl = row.NAME_MLValue()!;
        ark.purityGetItem = new(row.MAX_PURITY_GET_ITEMValue());
        ark.skills = [.. GetArkSkillData(arkId)];
        UpdateData(ark);
        return ark;
    }

    /// <summary>
    /// Looks the ark up by id, which is the master id for the player's own arks. A support's record
    /// has the friend's id there and must not be passed in.
    /// </summary>
    static void UpdateData(UIArkData data)
    {
        if (!Owned.TryGetValue(data.id, out var info))
        {
            // Without the ark only possession changes. Level, status and the rest keep what they
            // had, which is 0 in a new record, so callers should check possession first.
            data.possession = 0;
            return;
        }
        data.arkMstId = info.ArkID;
        data.lv = info.Lv;
        data.purity = info.Purity;
        data.createDate = info.CreateDate;
        data.possession = 1;
        data.isNew = SeenBelongings.IsNew(CmnItemType.CmnItemTypeArk, data.id, info.NewRecord);
        // Reads arkMstId and lv, so both must be taken over before this.
        UnitUtil.CalcArkStatus(ref data.param, data.arkMstId, data.lv);
        // The highest level is the one without a master row for the next. With rows up to 50,
        // level 49 finds row 50 and gives false, while level 50 finds no row 51 and gives true.
        // Level 0 never counts as the highest.
        data.isMaxLv = data.lv > 0 && !MasterUtil.TryGetArkLvMst(out _, data.id, data.lv + 1);
        // When no cost is found, the soul type and cost stay as they were.
        if (ArkUtil.TryGetQuestSoulCost(data.id, data.lv, out var soulType, out var soulCost))
        {
            data.soulType = (SoulType)soulType;
            data.soulCost = soulCost;
        }
    }

    public static void SelectArk(UIArkData? ark) => Select(ark);

    /// <summary>What the ark teaches, without entries that can't be read.</summary>
    public static List<ArkSkillData> GetArkSkillData(int arkId)
    {
        var skills = new List<ArkSkillData>();
        var text = MasterUtil.GetArkMst(arkId).LEARNING_SKILL_INFOValue();
        // An ark without a text gives an empty list, not null.
        foreach (var piece in text?.Split(UtilityConst.Connma) ?? [])
        {
            // Four numbers in fixed order: "5:2:1:300" opens at level 5 and purity 2 and teaches
            // skill 300 of type 1. If one of them can't be read, the whole entry is left out.
            var entry = new PackedText(piece);
            if (!entry.TryNumber(0, out var openLv) || !entry.TryNumber(1, out var openPurity)
                || !entry.TryNumber(2, out var type) || !entry.TryNumber(3, out var skillId))
                continue;
            var (name, requireAP) = ReadSkill((SkillType)type, skillId);
            skills.Add(new()
            {
                openLv = openLv,
                openPurity = openPurity,
                type = (SkillType)type,
                skillId = skillId,
                name = name,
                requireAP = requireAP,
            });
        }
        return skills;
    }

    /// <summary>What the ark gives at another level.</summary>
    public static void GetArkLevelParam(UIArkData data, int lv, ref StatusParam param) =>
        UnitUtil.CalcArkStatus(ref param, data.arkMstId, lv);

    /// <summary>Null without an ark. A character keeps the first one that it was asked for with.</summary>
    public static UIArkData? GetNpcArkData(int npcId, int arkId, int arkLv)
    {
        // Checked before the lookup, so that a character asked for without an ark gets null even
        // if one is already kept for it.
        if (arkId < 1 || arkLv < 1) return null;
        if (!npcArkDatas.TryGetValue(npcId, out var ark))
        {
            ark = npcArkDatas[npcId] = new() { id = npcId, arkMstId = arkId, lv = arkLv, isNpc = true };
            UpdateSupportNpcArkData(ark);
        }
        return ark;
    }

    /// <summary>Null without an ark.</summary>
    public static UIArkData? GetSupportArkData(int friendId, int arkId, int arkLv)
    {
        if (arkId < 1 || arkLv < 1) return null;
        if (!supportArkDatas.TryGetValue(friendId, out var ark))
            ark = supportArkDatas[friendId] = new() { id = friendId, isSupport = true };
        // A new record always passes, as its arkMstId is 0 and arkId is at least 1 here. Later
        // calls calculate again only when the friend brings another ark or level.
        if (ark.arkMstId != arkId || ark.lv != arkLv)
        {
            ark.arkMstId = arkId;
            ark.lv = arkLv;
            UpdateSupportNpcArkData(ark);
        }
        return ark;
    }

    /// <summary>Describes an ark that isn't the player's. It costs no souls.</summary>
    public static void UpdateSupportNpcArkData(UIArkData data)
    {
        // The master id is in arkMstId, because id names the owner.
        ReadMaster(data, data.arkMstId);
        // The given level is shown as the highest one, yet isMaxLv stays false.
        data.maxLv = data.lv;
        data.isMaxLv = false;
        data.possession = 1;
        data.purity = 0;
        data.soulType = 0;
        data.soulCost = 0;
        // A new array drops all marks of decks that the record had.
        data.ownerPartyUnits = new uint[3];
        UnitUtil.CalcArkStatus(ref data.param, data.arkMstId, data.lv);
    }

    /// <summary>
    /// Fills the fields that own arks and those of others have in common. Skills, nameMl and the
    /// item for purity are read in GetData only.
    /// </summary>
    static void ReadMaster(UIArkData data, int arkId)
    {
        var row = MasterUtil.GetArkMst(arkId);
        data.name = row.NAMEValue()!;
        data.nameShort = row.NAME_SHORTValue()!;
        data.rare = (Rare)row.RARE;
        data.maxPurity = row.MAX_PURITY;
        data.serialNum = row.SERIAL_NUM;
        data.iconBundleId = row.LIST_ICON_AB_ID;
    }

    /// <summary>
    /// A skill of another type, or one that its holder doesn't have, gets an empty name and 0
    /// points. Its entry still stays in the ark's list.
    /// </summary>
    static (string Name, int NeedAP) ReadSkill(SkillType type, int skillId) => type switch
    {
        >= SkillType.SkillTypeNorm and <= SkillType.SkillTypeCast
            when SkillDataHolder.GetData(skillId, false) is { } skill => (skill.name, skill.SkillMst.NEED_AP),
        SkillType.SkillTypePassive
            when PassiveSkillDataHolder.GetData(skillId, false) is { } skill =>
                (skill.name, skill.AutoSkillMst.NEED_AP),
        _ => ("", 0),
    };
}
