/*
 * Applies changes of HP, MP, ether and skill points, whether they come from direct calls or from
 * battle log entries. Direct calls change Status first and then let Hud redraw, so the panel reads
 * the new value. The ProcLog methods sort out the dead and, where a blow can miss, the misses,
 * then scale the logged amount and add sounds and pop-ups. HP is logged unscaled, while MP, skill
 * points and ether are logged in shown points and multiplied by Point.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

// HP, MP and ether, as its panel shows them at once. MP and ether count in thousandths of a shown point.
public abstract partial class BattleUnit
{
    internal const int Point = 1000;

    /// <summary>100 % in the battle's ratios.</summary>
    const float Whole = 10000f;

    public void AddHp(int val)
    {
        Status.AddHp(val);
        Hud.UpdateHp();
    }

    public void DecHp(int val, bool saveLife)
    {
        Status.DecHp(val, saveLife);
        Hud.UpdateHp();
        Hud.PanelDamage();
    }

    public void AddMp(int val)
    {
        Status.AddMp(val);
        Hud.UpdateMp();
    }

    public void DecMp(int val)
    {
        Status.DecMp(val);
        Hud.UpdateMp();
    }

    public void AddEther(int val, int actionID)
    {
        // A unit without a special skill gathers no ether.
        if (Status.SpecialSkill == null) return;
        var power = ProcessWork.CheckEtherPower(this, actionID);
        // The flat bonus goes in before the ratio: val 1000, add 100 and mul 2000 give 1.2 * 1100
        // = 1320.
        Status.AddEther((int)MathF.Round((1 + power.mul / Whole) * (val + power.add)));
        Hud.UpdateEther();
    }

    public void DecEther(int val)
    {
        Status.DecEther(val);
        Hud.UpdateEther();
    }

    public void EditEther(int add, float mul, int actionID)
    {
        if (Status.SpecialSkill == null) return;
        var power = ProcessWork.CheckEtherPower(this, actionID);
        // Here mul is already a ratio, 0.5 for a logged 5000, while power.mul is handed on
        // undivided.
        Status.EditEther(add, mul, power.add, power.mul);
        Hud.UpdateEther();
    }

    public void UpdatePanel()
    {
        Hud.UpdateHp();
        Hud.UpdateMp();
        Hud.UpdateEther();
    }

    public bool IsEtherMax() => Status.IsMax(StatusType.Ether);

    /// <param name="force">Heals the dead, too.</param>
    public void ProcLogRecovery(in BattleLog log, BattleUnit? subject, bool force)
    {
        // While resurrection is forbidden, this bars the players' units unless the state is Win,
        // and their opponents only when it is.
        var hasLost = manager.IsForbidResurrect()
            && manager.IsBattleState(BattleManager.BattleStateType.Win) != IsPlayers;
        // DrawMiss stands last because it also draws: whoever is turned away earlier shows no
        // miss.
        if (!Status.IsAlive && !force || hasLost || DrawMiss(log)) return;
        AddHp(log.Value);
        // A replay doesn't count heals. The whole logged value is counted, under a null id when
        // nobody is named as healer.
        if (!manager.IsPlayback && IsPlayers) Statistics.CollectHeal(UnitIdOf(subject), log.Value);
        PlayTouch(log);
        if (log.GetFlag(LogFlag.Critical)) Hud.DrawCritical(Top);
        Hud.DrawRecovery(log.Value, log.PopDelay, Top, log.HitCount, subject);
        HitCounts.KeepHeals();
    }

    public void ProcLogMpDamage(in BattleLog log)
    {
        const int MpLossColor = 5;
        if (!Status.IsAlive || DrawMiss(log)) return;
        // A logged 30 takes 30000 from Status, while the pop-up shows 30.
        DecMp(log.Value * Point);
        PlayTouch(log);
        Hud.DrawMpDamage(log.Value, 0, Top, 0, MpLossColor);
    }

    public void ProcLogMpRecovery(in BattleLog log)
    {
        if (!Status.IsAlive || DrawMiss(log)) return;
        AddMp(log.Value * Point);
        PlayTouch(log);
        Hud.DrawMpRecovery(log.Value, 0, Top);
    }

    /// <summary>Its skills are counted from 1; 0 means all.</summary>
    public void ProcLogEditSp(in BattleLog log)
    {
        // Slot 2 edits index 1 only; a slot beyond the list edits nothing.
        var slot = log.GetInt(2);
        for (var i = 0; i < Status.SkillList.Count; i++)
            if (slot == 0 || slot == i + 1) Status.SkillList[i].EditSp(log.GetInt(0) * Point, log.GetInt(1) / Whole);
    }

    public void ProcLogEditEther(in BattleLog log) =>
        EditEther(log.GetInt(0) * Point, log.GetInt(1) / Whole, log.GetInt(2));

    /// <summary>It has the same id in all its outfits.</summary>
    internal static int? UnitIdOf(BattleUnit? unit) => unit != null ? unit.Status.UnitID : null;

    /// <summary>The sound and effects of what touches it without a blow.</summary>
    void PlayTouch(in BattleLog log)
    {
        manager.Sounds.PlaySeWithPosition(log.Se, position);
        Effects.ShowHits(log.effs, Vector3.Zero, log.HitDir, 1, true);
    }

    internal bool DrawMiss(in BattleLog log)
    {
        if (log.GetFlag(LogFlag.Miss)) Hud.DrawMiss(Top);
        return log.GetFlag(LogFlag.Miss);
    }

    internal void DrawCancel() => Hud.DrawCancelled(Center);
}
