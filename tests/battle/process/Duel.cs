using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Battle.Data;
using ProcessMst = Tessary.Battle.Data.ProcessMst;

namespace Vantrel.Tests;

/// <summary>A process that isn't in the tables.</summary>
public sealed record Made(ProcOpeType Ope, params int[] Values)
{
    public ProcTrigger When { get; init; } = ProcTrigger.BulletProcess;
    public ProcMethod Method { get; init; } = ProcMethod.Process;
    public ProcTargStat To { get; init; } = ProcTargStat.TargWork;
    public int Chance { get; init; } = ProcessWork.Pct100;
}

/// <summary>
/// Two units of a quiet battle with round numbers: 100,000 HP, 100 MP, attack and magic of 1000, no defence. So a
/// plain hit takes 900 to 1000. Every process is of category 1, and its first parameter has the meaning 1.
/// </summary>
public sealed class Duel
{
    public const int FullHp = 100_000, FullMp = 100 * BattleUnitStatus.MpUnit, Long = 6000;

    public static readonly Made Blow = new(ProcOpeType.PhysDmg, ProcessWork.Pct100);
    public static readonly Made Spell = new(ProcOpeType.MagDmg, ProcessWork.Pct100);

    readonly BattleRig rig;
    int lastRow = 900_000;
    Action again;

    public Duel(BattleRig rig)
    {
        this.rig = rig;
        rig.Until(() => Battle.EnemyParty.UnitList.TrueForAll(unit => unit.nowState == BattleUnit.UnitState.Idle));
        Own = Battle.PlayerParty.UnitList[0];
        Foe = Battle.EnemyParty.UnitList[0];
        foreach (var unit in Battle.AllUnits)
        {
            unit.Status.UnitStatus = unit.Status.UnitStatus with
            {
                Hp = FullHp, Mp = FullMp, Vit = FullHp, Atk = 1000, Matk = 1000,
                Def = 0, Mdef = 0, Critical = 0, ResistElem = default, ResistStat = default,
                // Nobody is knocked out of standing ready.
                SuperArmor = 1,
            };
            Renew(unit);
        }
        Settle();
    }

    /// <summary>Lets a unit whose own values were changed start anew with them.</summary>
    public static void Renew(BattleUnit unit)
    {
        unit.Status.battleDirty = true;
        unit.Status.CalcBattleStatus(false);
        unit.Status.Fill();
    }

    public BattleManager Battle => rig.Battle;

    public BattleUnit Own { get; }

    public BattleUnit Foe { get; }

    /// <summary>The last one made.</summary>
    public BulletController Bullet { get; private set; }

    /// <summary>Lets the log reach the units, and their statuses follow.</summary>
    public void Settle(int steps = 3) => rig.Step(steps);

    /// <summary>
    /// What the foe loses by a bullet of the own unit with these processes; by a plain blow without any.
    /// </summary>
    public int Hit(params Made[] processes) => Hit(Own, Foe, processes);

    public int Hit(BattleUnit from, BattleUnit to, params Made[] processes)
    {
        var before = to.Status.GetHp();
        ProcessUtils.DoBulletProcess(Battle, Aim(from, to, processes), to, null);
        Settle(40);
        return before - to.Status.GetHp();
    }

    public BulletController Aim(BattleUnit from, BattleUnit to, params Made[] processes)
    {
        var skill = from.Status.NormalAttack!.Mst.Clone();
        skill.Element = 0;
        skill.ElementFromWeapon = false;
        if (processes is [var first, ..] && first == Spell) skill.SkillType = (int)SkillType.SkillTypeMagic;
        Bullet = BulletManager.Instance.MakePreview(new TLBulletClip(), from,
            new() { skillMst = skill, skillLv = 1, target = to })!;
        Bullet.BulletLvMst = new()
        {
            Bullet = Bullet.BulletMst!,
            Guard = true,
            VitDamage = 100,
            ProcessInfos =
            [
                .. from made in processes.DefaultIfEmpty(Blow)
                   select new BulletLvMst.ProcessInfo
                   {
                       ProcessID = Row(made).ProcessId, Probability = made.Chance, Parameters = made.Values,
                   },
            ],
        };
        return Bullet;
    }

    /// <summary>Gives the unit a buff that does the operation when it comes.</summary>
    public Duel Buff(BattleUnit unit, ProcOpeType ope, params int[] values)
    {
        var row = MstManager.Instance.GetBuffMst(++lastRow);
        row.BuffId = lastRow;
        row.BuffGroup = lastRow;
        row.Operation = (int)ope;
        row.Trigger = (int)ProcTrigger.OnAddedBuff;
        row.SourceType = (int)ProcTargStat.BuffSubjWork;
        row.DestType = (int)ProcTargStat.TargStat;
        return Do(unit, new((ProcOpeType)row.BuffId, [Long, .. values]) { Method = ProcMethod.Buff });
    }

    /// <summary>The unit does it to itself, without a bullet.</summary>
    public Duel Do(BattleUnit unit, Made process)
    {
        var id = Row(process).ProcessId;
        again = () => ProcessUtils.ExecProcess(Battle, unit, unit, id, process.Values);
        return Again();
    }

    /// <summary>The unit does or gets the last thing once more.</summary>
    public Duel Again()
    {
        again();
        Settle();
        return this;
    }

    /// <summary>Gives the unit a passive that does the operation to itself.</summary>
    public Duel Passive(BattleUnit unit, ProcTrigger when, ProcOpeType ope, params int[] values) =>
        Passive(unit, new(ope, values) { When = when, To = ProcTargStat.SubjWork });

    public Duel Passive(BattleUnit unit, Made process)
    {
        var param = new ProcessParam { Probability = process.Chance, Params = process.Values, LocalID = 1 };
        param.FromProcessMst(Row(process));
        ProcessUtils.DoAutoActivateProcess(unit, [param], 0);
        return this;
    }

    public ProcessMst Row(Made made)
    {
        var row = MstManager.Instance.GetProcessMst(++lastRow);
        row.ProcessId = lastRow;
        row.Operation = (int)made.Ope;
        row.Method = (int)made.Method;
        row.Trigger = (int)made.When;
        row.SourceType = (int)ProcTargStat.SubjWork;
        row.DestType = (int)made.To;
        row.Categories = [1];
        row.CondParam = [1];
        row.ParamBehaviour = [1];
        return row;
    }
}
