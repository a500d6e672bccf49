/*
 * Writes a battle unit's own state into a BattleUnitSave and puts it back on a live unit. Save
 * fills the identity, place, flags, captives and bullet works, after which BattleUnitSave.Save has
 * the status add its share to the same record. Restore works on a unit already in the party, found
 * there or just added by BattlePartySave.Load, and passes the record on to the status near its
 * end. The two methods agree only by array position, so a slot moved in one must move in the
 * other.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

// What a unit itself puts into the resume file; its status adds the rest.
public abstract partial class BattleUnit
{
    /// <summary>
    /// These bits are stored as they are in upar[0], so renumbering one changes the meaning of
    /// files already written. An NPC that exists and is dead gives 1 + 8 + 128 = 137.
    /// </summary>
    [Flags]
    public enum SaveFlg
    {
        IsExist = 1,
        HideFlg = 2,
        IsExiled = 4,
        IsNpc = 8,
        IsSupport = 16,
        IsDead = 128,
        HasFallen = 256,
    }

    public void Save(BattleUnitSave dst)
    {
        // IsExist and HideFlg are opposites, so exactly one is set. Restore reads HideFlg, while
        // BattlePartySave takes an NPC's visibility from IsExist before the unit is made.
        var flags = Flag(IsExist, SaveFlg.IsExist) | Flag(!IsExist, SaveFlg.HideFlg)
            | Flag(Presence.IsExiled, SaveFlg.IsExiled)
            | Flag(IsNpc, SaveFlg.IsNpc) | Flag(IsSupport, SaveFlg.IsSupport)
            | Flag(IsDead, SaveFlg.IsDead) | Flag(Death.HasGivenBooty, SaveFlg.HasFallen);
        dst.bas = [Status.UniqueID, Status.UnitID, Status.UnitDressID, (int)nowState, DeckIndex];
        dst.loc = [position.x, position.y, position.z, Direction == DirectionType.Right ? 1 : 0];
        var (figure, shadow) = Visibility.Save();
        // Two places are for a drift, which its buffs know.
        dst.upar =
        [
            flags, killCount, Performance.ActionCount, BuffEffects.Targetability, Performance.NumSkillUsed,
            Visibility.ShadowType, 0, 0, figure, shadow,
        ];
        dst.exi = [.. Presence.Captives];
        dst.bwk = [.. BulletWorks.OfWave.Select(BulletWorkSave.Save)];
        dst.bwkq = [.. BulletWorks.OfQuest.Select(BulletWorkSave.Save)];

        static int Flag(bool isSet, SaveFlg flag) => isSet ? (int)flag : 0;
    }

    /// <summary>Its state is only named, not entered: the battle puts it to work again.</summary>
    public void Restore(BattleUnitSave src)
    {
        Status.UniqueID = src.UniqueID;
        nowState = (UnitState)src.bas[3];
        Status.UnitTriggers.NewUnitStatus = BattleAIBaseLuaExecuter.ConvertUnitStatus(nowState, false);
        Mind.Script.IfExists?.SetOwnUnit();
        SetPosition(new IntVector(src.loc[0], src.loc[1], src.loc[2]));
        ChangeDirection(src.loc[3] == 1 ? DirectionType.Right : DirectionType.Left, true);

        // An NPC with NpcAdded set keeps the presence it already has; any other unit takes the
        // saved one.
        if (!IsNpc || !NpcAdded) Presence.IsAway = src.Has(SaveFlg.HideFlg);
        Presence.IsExiled = src.Has(SaveFlg.IsExiled);
        Death.HasGivenBooty = src.Has(SaveFlg.HasFallen);
        Death.Restore(src.Has(SaveFlg.IsDead));
        Initializing = false;
        var upar = src.upar;
        killCount = upar[1];
        Performance.ActionCount = upar[2];
        BuffEffects.Targetability = upar[3];
        Performance.NumSkillUsed = upar[4];
        Visibility.ShadowType = upar[5];
        Visibility.Restore(upar[8], upar[9]);
        // The existing lists are emptied and filled again rather than replaced, so whoever holds
        // one sees the restored contents.
        Refill(Presence.Captives, src.exi);
        Refill(BulletWorks.OfWave, src.bwk.Select(work => work.Load()));
        Refill(BulletWorks.OfQuest, src.bwkq.Select(work => work.Load()));
        Status.RestoreInfo(src);

        // Has to follow the lines above, since it tests the exile flag they have just restored.
        if (IsNpc) Visibility.Plan(!HideFlg && !Presence.IsExiled && IsAlive());

        static void Refill<T>(List<T> list, IEnumerable<T> items)
        {
            list.Clear();
            list.AddRange(items);
        }
    }
}
