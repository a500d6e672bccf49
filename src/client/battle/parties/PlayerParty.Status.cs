/*
 * Turns outfit rows, non-player rows and the set-up's unit data into the status that a unit fights
 * with, and fills its skill slots. The two CreateStatus overloads both start from NewStatus, work
 * out values and passives, and hand them to SetNakedStatus. CreateMember and CreateNpc call them
 * before SetUpUnit, which puts the normal attack into slot 0. The skill methods come after that,
 * since AddSkill numbers a new slot by how many there are.
 */
using Tessary.Master;

namespace Tessary.Battle.Unit;

/// <summary>The numbers and skills that the units of a player come into battle with.</summary>
public sealed partial class PlayerParty
{
    /// <param name="characterIndex">Which of the outfit's looks its armour gives it.</param>
    /// <param name="dress">Gets its values and abilities worked out.</param>
    BattleUnitStatus CreateStatus(
        BattleUnit unit, UnitDressMst row, UnitInfo info, int deckNo, int characterIndex, ref UnitDressInfo dress,
        UnitDressEquipInfo equip)
    {
        // Both collections are filled by the calls below and read by SetNakedStatus, so that call
        // has to come last. The levels are one dictionary shared by the calculation, the equipped
        // passives and the status.
        var passives = new List<ProcessParam>();
        var levels = new Dictionary<int, int>();
        var options = new UnitUtil.CalcUnitStatusParam
        {
            unitOnly = true, getAbilitySkill = true, passiveLevels = levels, characterIndex = characterIndex,
        };
        // Writes into the caller's dress through the ref. Param is read from it further down, and
        // CreateMember passes the same dress on to SetUpAbility afterwards.
        UnitUtil.CalcUnitStatus(ref dress, row.UNIT_DRESS_ID, dress.Lv, options, equip);
        UnitUtil.GetUnitEquippedAutoSkillsPassives(passives, dress, levels);

        // CreateMember makes the unit's body from the same row and look, so body and status agree
        // on the character.
        var characterId = UnitUtil.GetCharacterId(row, characterIndex);
        var status = NewStatus(unit, deckNo, row.NAMEValue(), characterId, dress.Type);
        status.UnitDressName = MakeUnitDressName(status.UnitName, row.DRESS_NAMEValue());
        // For a support unit info.UnitID is the friend's id. It goes to UserID, and the unit's own
        // id comes from the row; FindUnitListIndex searches support units by UserID and relies on
        // this.
        status.UnitID = info.IsSupport ? row.UNIT_ID : info.UnitID;
        if (info.IsSupport) status.UserID = info.UnitID;
        status.UnitDressID = row.UNIT_DRESS_ID;
        status.Level = dress.Lv;
        status.AwakeLevel = dress.AwakeLv;
        status.CharacterIndex = characterIndex;
        status.Gender = (UnitSex)MasterUtil.GetUnitMst(row.UNIT_ID).SEX;
        // A text that is no number leaves SwitchID at 0, because TryParse writes 0 when it fails.
        _ = int.TryParse(row.SWITCH_INFOValue(), out status.SwitchID);
        // A ref, so that the writes reach the status's own log entry. SetUpUnit adds the idx
        // later.
        ref var logged = ref status.logUnit;
        logged.abp = dress.AbilityPieceInfo;
        logged.eqp = equip.EquipInfo;
        logged.psv = equip.PassiveSkillInfo;
        logged.mgc = equip.MagicInfo;

        // The with expression makes a copy: speed, critical rate and the scaled MP below don't
        // flow back into dress.Param.
        var naked = dress.Param with { Spd = row.MOVE_SPEED, Critical = row.CRITICAL_RATE };
        // The status counts MP in fractions of a point, MpUnit to each; Damages.Shares divides by
        // the same number to get whole points again.
        naked.Mp *= BattleUnitStatus.MpUnit;
        status.SetNakedStatus(naked, passives, dress.equipInfo.EquippedId, levels);
        status.SetArk(info.ArkID, info.ArkLv);

        // The player's own switches say nothing about a friend's unit.
        var hasOwnAura = info.IsSupport && dress.LimitbreakLv >= BattleConstants.UnitAuraLimitbreakLv;
        // For an own unit the last argument is false whatever its limit break; only a support unit
        // is judged by that level.
        SetAuraParam(unit, GetAuraText(characterId), info.IsSupport, hasOwnAura);
        return status;
    }

    BattleUnitStatus CreateStatus(BattleUnit unit, NpcMst row, int deckNo)
    {
        var texts = MasterUtil.GetNpcMstAccessor();
        var status = NewStatus(unit, deckNo, row.NAMEValue(texts), row.CHARACTER_ID, (CharacterType)row.CHARACTER_TYPE);
        // The row's id serves as unit id, which is what FindUnitListIndex compares for a
        // non-player unit.
        status.UnitID = row.NPC_ID;
        status.Gender = (UnitSex)row.SEX;
        status.UnitDressID = row.UNIT_DRESS_ID;
        status.Level = row.LV;
        status.AwakeLevel = 1;

        var passives = new List<ProcessParam>();
        var levels = new Dictionary<int, int>();
        // Ids without a row in the passive table are passed over.
        foreach (var id in SplitIds(row.PASSIVE_SKILL_INFOValue(texts)))
            if (MasterUtil.TryGetPassiveSkillMst(out var passive, id))
                UnitUtil.AddPassiveSkill(passives, passive, MasterUtil.GetPassiveSkillMstAccessor(), levels);
        var values = new UnitDressInfo();
        UnitUtil.CalcNpcStatus(ref values, texts, row);
        var naked = values.Param with { Spd = row.MOVE_SPEED, Critical = row.CRITICAL_RATE };
        naked.Mp *= BattleUnitStatus.MpUnit;
        status.SetNakedStatus(naked, passives, values.equipInfo.EquippedId, levels);
        return status;
    }

    BattleUnitStatus NewStatus(BattleUnit unit, int deckNo, string? name, int characterId, CharacterType type)
    {
        var character = MasterUtil.GetCharacterMst(characterId);
        // The unique id is made from party and place, so the caller must give a place that is
        // free; CreateNpc looks for one with FreePlace.
        var status = new BattleUnitStatus(unit, manager.GetNewUnitUniqueID(PartyType, deckNo))
        {
            Owner = OwnerType.Player,
            UnitName = name ?? "",
            UnitDressName = name ?? "",
            CharacterID = characterId,
            SerialNo = character.SERIAL_NUM,
            AssetBundleID = character.LIST_ICON_AB_ID,
            BreakTime = BattleConstants.PlayerBreakTime,
        };
        status.SetCharType(type);
        return status;
    }

    /// <summary>The outfit's skills and its special, as far as its ability board has taught them.</summary>
    void SetUpAbility(BattleUnitStatus status, in UnitDressInfo dress)
    {
        // Needs status.UnitDressID to be set. A skill at level 0 is left out, and the level check
        // holds for both skill types, since the "or" belongs to the pattern.
        foreach (var id in UnitUtil.GetUnitDressActiveSkillIDs(status.UnitDressID))
        {
            var type = (SkillType)MstManager.Instance.GetSkillMst(id).SkillType;
            var level = dress.GetAbilitySkillLevel(false, id);
            if (level > 0 && type is SkillType.SkillTypeNorm or SkillType.SkillTypeSpecial) AddSkill(status, id, level);
        }
    }

    /// <summary>The magic that the outfit has equipped.</summary>
    void SetupLearningSkill(BattleUnitStatus status, in UnitDressInfo dress)
    {
        // The flags give switch indexes, not skill ids, so each is looked up first; one without a
        // row is skipped.
        foreach (var index in CommonUtil.FlagDecryptor(dress.equipInfo.MagicInfo) ?? [])
            if (SkillDataHolder.GetSkillMstBySwitchIndex(index, out var row)) AddSkill(status, row.SKILL_ID, 1);
    }

    void SetUpNpcSkill(BattleUnitStatus status, NpcMst row)
    {
        // Numbers come in pairs of id and level: 5, 3, 9, 1 adds skill 5 at level 3 and skill 9 at
        // level 1.
        var skills = new PackedText(row.SKILL_INFOValue());
        for (var i = 0; i < skills.Count; i += 2) AddSkill(status, skills.Number(i), skills.Number(i + 1));
        foreach (var id in SplitIds(row.MAGIC_INFOValue())) AddSkill(status, id, 1);
        // Screens read the same list as all that the guest can do.
        foreach (var id in SplitIds(row.SKILL_SLOT_INFOValue()))
            if (status.SkillSlot.Values.All(skill => skill.Mst.SkillId != id)) AddSkill(status, id, 1)?.Hidden = true;
    }

    /// <summary>
    /// With only the normal attack in slot 0, the first skill gets slot 1 and the next slot 2.
    /// Removing a slot in between would make a later number collide.
    /// </summary>
    BattleSkill? AddSkill(BattleUnitStatus status, int skillId, int level) =>
        AddSkill(status, status.SkillSlot.Count, skillId, level);

    static IEnumerable<int> SplitIds(string? text) =>
        (text ?? "").Split(UtilityConst.Connma).Select(part => new PackedText(part).Number(0));
}
