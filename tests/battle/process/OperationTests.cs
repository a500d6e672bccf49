/*
 * Runs each operation listed in ProcOpeInfo once in a fresh battle and checks the number that
 * comes out. Operations feeds the theory, which builds a Duel, looks up the operation in cases,
 * runs its Outcome and compares the result with Least and Most. The helpers below the theory turn
 * an effect into one int: some prepare a unit and return the Duel for chaining, others measure a
 * change. Arguments are evaluated before a helper runs, so buffs given in an argument are in place
 * before the first measurement is taken.
 */
using Tessary.Battle.Log;
using static Tessary.Battle.Common.ProcOpeType;
using static Tessary.Battle.Common.ProcTrigger;
using static Vantrel.Tests.Duel;

namespace Vantrel.Tests;

/// <summary>
/// Each operation at work in a real battle: what is done, and between which numbers the outcome lies.
/// </summary>
public sealed class OperationTests : BattleTest
{
    /// <summary>
    /// Shares are in ten-thousandths, so Half is 5000 and means 50%.
    /// </summary>
    const int All = ProcessWork.Pct100, Half = All / 2;
    /// <summary>
    /// Ember is the magic that Ren brings into the battle; the cost cases name it by this id.
    /// </summary>
    const int Ember = 20101, Fire = (int)ElementType.Fire, Poison = (int)BadStatusType.Poison;
    /// <summary>
    /// The foe counts as Soul from the start, so Killer works on it at once. Dragon it gets only
    /// through AddCharType.
    /// </summary>
    const int Soul = 2009, Dragon = 2010;

    /// <summary>
    /// Without Most the outcome must be exactly Least. A range is for outcomes with the damage
    /// spread of 0.9 to 1 or with a few steps of slack.
    /// </summary>
    sealed record Case(Func<Duel, int> Outcome, int Least, int? Most = null);

    /// <summary>
    /// Fixed damage has no spread, so thousand takes exactly 1000 wherever a case needs an exact
    /// number. The poison lasts 100 steps.
    /// </summary>
    static readonly Made thousand = new(FixDmg, 1000, 1000), poison = new(AddStat, Poison, 100);

    /// <summary>
    /// Keyed by operation; a second entry for the same key would silently replace the first. Some
    /// entries fold two results into one number so that both must be right. KBBarrier counts the
    /// first hit tenfold: 0 · 10 + 1000 shows that the first is taken whole and that the rest of
    /// the barrier takes nothing off the second. ReductionPhysDmg adds a halved blow and a whole
    /// spell, 450 + 900 to 500 + 1000. CrtEdit is measured against 1000 defence, where a normal
    /// blow takes 313 to 348 and a critical one 478 to 531.
    /// </summary>
    static readonly Dictionary<ProcOpeType, Case> cases = new()
    {
        [PhysDmg] = new(d => d.Buff(d.Foe, DefEdit, 1000).Hit(), 313, 348),
        [MagDmg] = new(d => d.Buff(d.Foe, DefEdit, 1000).Hit(Spell), 900, 1000),
        [FixDmg] = new(d => d.Buff(d.Foe, ReductionPhysDmg, Half).Hit(new Made(FixDmg, 100, 100)), 100),
        [PctDmg] = new(d => Hurt(d, d.Foe, 803).Buff(d.Foe, MaxHpEdit, 0).Hit(new Made(PctDmg, Half, 10)), 502),
        [SimplePctDmg] = new(d => d.Hit(new Made(SimplePctDmg, 0, 500)), 5000),
        [SimpleDmg] = new(d => Hurt(d, d.Foe, 300).Hit(new Made(SimpleDmg, 5000, 0)), 299),
        [SuddenDeath] = new(d => d.Buff(d.Foe, Endure, 0, 0).Hit(Blow, new(SuddenDeath)), FullHp),
        [PhysMPDmg] = new(d => MpLost(d, new(PhysMPDmg, 200)), 18, 20),
        [MagMPDmg] = new(d => MpLost(d.Buff(d.Own, MagEdit, 1000), new(MagMPDmg, 200)), 36, 40),
        [FixMPDmg] = new(d => MpLost(d, new(FixMPDmg, 7, 7)), 7),
        [PctMPDmg] = new(d => MpLost(d, new(PctMPDmg, 1000, 2000)), 30),
        [GuardBreak] = new(d => Guarding(d).Hit(new(GuardBreak), Blow), 900, 1000),

        [Recover] = new(d => Healed(d.Buff(d.Own, MndEdit, 80), new(Recover, 20, 15000, 0)), 150),
        [PctRecover] = new(d => Healed(d, new(PctRecover, 5, 100)), 1005),
        [Drain] = new(d => Gained(Hurt(d, d.Own, 1).Passive(d.Own, AfterAttack, Drain, 2500), d => d.Hit(thousand), Hp),
            250),
        [HpRecovPower] = new(d => Healed(d.Buff(d.Own, HpRecovPower, Half), new(PctRecover, 100, 0)), 150),
        [MpRecover] = new(d => MpHealed(d, new(MpRecover, 3, 1000)), 13),
        [MpRecovPower] = new(d => MpHealed(d.Buff(d.Own, MpRecovPower, All), new(MpRecover, 3, 0)), 6),
        [EditSp] = new(d => Gained(d, d => d.Do(d.Own, new(EditSp, 5, 0, 1)), Sp), 5000, 5100),
        [SpRecovVal] = new(d => Gained(d.Buff(d.Own, SpRecovVal, 0, All), d => d.Settle(60), Sp), 1990, 2010),
        [SpRecovInterval] = new(d => Gained(d.Buff(d.Own, SpRecovInterval, -All), d => d.Settle(60), Sp), 495, 505),
        [EditEther] = new(d => Gained(d, d => d.Do(d.Own, new(EditEther, 10, 0)), Ether), 10_000),
        [EtherRecovPower] = new(d =>
            Gained(d.Buff(d.Own, EtherRecovPower, 0, Half), d => d.Do(d.Own, new(EditEther, 10, 0)), Ether), 15_000),
        [Resurrect] = new(d =>
            Revived(d, d => d.Hit(d.Battle.PlayerParty.UnitList[1], d.Own, new Made(Resurrect, 300, 0, 30))), 3000),
        [Reraise] = new(d => Revived(d.Buff(d.Own, Reraise, 200, 1, 0, 30), _ => { }), 2000),
        [Endure] = new(d => Hurt(d.Buff(d.Foe, Endure, 0, 1), d.Foe, 500).Hit() + d.Hit(), 499 + 1),

        [AtkEdit] = new(d => Edited(d, AtkEdit, StatusType.Atk, 100, 1600, 4), 1280),
        [DefEdit] = new(d => Edited(d, DefEdit, StatusType.Def, 200, 1600), 232),
        [MagEdit] = new(d => Edited(d, MagEdit, StatusType.Mag, 0, -2500), 750),
        [MndEdit] = new(d => Edited(d, MndEdit, StatusType.Mdef, -50), 0),
        [MaxHpEdit] = new(d => Edited(d, MaxHpEdit, StatusType.Hp, 0, Half), 150_000),
        [MaxMpEdit] = new(d => Edited(d, MaxMpEdit, StatusType.Mp, 5, 0, 2), 107_000),
        [SuperArmor] = new(d => Edited(d, SuperArmor, StatusType.SuperArmor, 30), 30),
        [CastSuperArmor] = new(d => -Speed(d) + Edited(d, CastSuperArmor, StatusType.CastSuperArmor, 30) + Speed(d),
            30),
        [CrtEdit] = new(d => d.Buff(d.Foe, DefEdit, 1000).Buff(d.Own, CrtEdit, 100).Hit(), 478, 531),
        [MagicCritical] = new(d => d.Buff(d.Foe, MndEdit, 1000).Buff(d.Own, CrtEdit, 100).Buff(d.Own, MagicCritical)
            .Hit(Spell), 478, 531),
        [SpdEdit] = new(d => Gained(d, d => d.Buff(d.Own, SpdEdit, 20, 0), Speed), 20),
        [SpdFix] = new(d => d.Buff(d.Own, SpdFix, 7).Own.BuffEffects.GetSpdParam(out _), 7),
        [Targetability] = new(d => d.Buff(d.Own, Targetability, 2).Own.BuffEffects.Targetability, 500),
        [ShorteningCast] = new(d => d.Buff(d.Own, ShorteningCast, 2500).Own.Performance.GetCastSpeed(), 2500),
        [Uncontrol] = new(d => d.Buff(d.Own, Uncontrol, 0).Own.CanUseSkill(null) ? 0 : 1, 1),
        [ReductionMpCost] = new(d => EmberCosts(d.Buff(d.Own, ReductionMpCost, 0, -2, 0, 0)), 8),
        [MpCostElem] = new(d => EmberCosts(d.Buff(d.Own, MpCostElem, Fire, 0, -Half).Buff(d.Own, MpCostElem, 2, -1, 0)),
            5),
        [MpCostID] = new(d => EmberCosts(d.Buff(d.Own, MpCostID, Ember, 3, 0)), 13),

        [AddStat] = new(d => PoisonLasts(d), 55, 65),
        [RemoveStat] = new(d => PoisonLasts(d, new Made(RemoveStat, Poison)), 0),
        [StatusResist] = new(d => PoisonLasts(d.Buff(d.Foe, StatusResist, Poison, 2)), 0),
        [BadStatusTime] = new(d => PoisonLasts(d.Buff(d.Foe, BadStatusTime, Poison, -Half)), 155, 165),
        [AddBadStatusTime] = new(d => PoisonLasts(d, new Made(AddBadStatusTime, Poison, 100)), 115, 125),
        [AddBuffTime] = new(d => LifeOfLast(d.Buff(d.Own, AtkEdit, 1), new(AddBuffTime, 0, 500, 0)), Long + 490,
            Long + 500),
        [RemoveBuff] = new(d => d.Buff(d.Own, AtkEdit, 1000).Do(d.Own, new(RemoveBuff, 0, 0)).Hit(), 900, 1000),

        [ElemResist] = new(d => d.Buff(d.Own, OverrideElement, Fire).Buff(d.Foe, ElemResist, Fire, 75).Hit(), 225, 250),
        [OverrideElement] =
            new(d => d.Buff(d.Foe, ElemResist, Fire, 100).Passive(d.Own, OnCalcAttack, OverrideElement, Fire).Hit(), 1),
        [Killer] = new(d => d.Passive(d.Own, OnCalcAttack, Killer, Soul, 0).Hit(), 1350, 1500),
        [KillerPower] = new(d => d.Passive(d.Own, OnCalcAttack, Killer, Soul, 0)
            .Passive(d.Own, OnCalcAttack, KillerPower, All).Hit(), 2700, 3000),
        [AddCharType] = new(
            d => d.Buff(d.Foe, AddCharType, Dragon).Passive(d.Own, OnCalcAttack, Killer, Dragon, 0).Hit(), 1350, 1500),
        [DmgPower] = new(d => d.Passive(d.Own, OnCalcAttack, DmgPower, All).Passive(d.Foe, OnCalcDamage, DmgPower, Half)
            .Hit(), 2700, 3000),
        [VitDmgPower] = new(d => Gained(d.Passive(d.Own, OnCalcAttack, VitDmgPower, 20, Half), d => d.Hit(),
            d => d.Foe.Status.GetVit()), -180),
        [ReductionPhysDmg] = new(d => d.Buff(d.Foe, ReductionPhysDmg, Half).Hit() + d.Hit(Spell), 1350, 1500),
        [ReductionMagDmg] = new(d => d.Buff(d.Foe, ReductionMagDmg, 7500).Hit(Spell), 225, 250),
        [InvalidDmg] = new(d => d.Buff(d.Foe, InvalidDmg).Hit(), 0),
        [Invincible] = new(d => d.Buff(d.Foe, Invincible).Hit(thousand), 0),
        [InvertDmgHeal] = new(d => Hurt(d, d.Foe, 1).Buff(d.Foe, InvertDmgHeal).Hit(thousand), -1000),
        [HitRate] = new(d => d.Passive(d.Foe, BulletWasHit, HitRate, -All).Hit(), 0),
        [KBBarrier] = new(d => d.Buff(d.Foe, KBBarrier, 1500).Hit(thousand) * 10 + d.Hit(thousand), 1000),
        [AdditionalDmg] = new(d => d.Buff(d.Own, AdditionalDmg, 0, 3, 1000, 1000).Hit(thousand), 1300),
        [TwoHands] = new(d => WithTwoWeapons(d.Buff(d.Own, TwoHands, 7000)).Hit(), 1260, 1400),

        [AutoGuard] = new(d => Guarding(d).Hit(), 540, 600),
        [GuardRate] = new(d => d.Buff(d.Foe, AutoGuard, 0, Half).Buff(d.Foe, GuardRate, All).Hit(), 450, 500),
        [GuardValue] = new(d => Guarding(d).Buff(d.Foe, GuardValue, 0, All).Hit(), 180, 200),
        [MagicGuardable] = new(d => Guarding(d).Hit(Spell) + d.Buff(d.Foe, MagicGuardable).Hit(Spell), 1440, 1600),
        [GuardEndure] = new(d => d.Buff(d.Foe, GuardEndure, 0, Half).Foe.Status.Guard.Max, 75_000),
        [Counter] = new(d => Countered(d.Buff(d.Foe, Counter, All, All), Blow), 1800, 2000),
        [CounterRate] = new(d => Countered(d.Buff(d.Foe, Counter, 0, 0).Buff(d.Foe, CounterRate, All), Blow), 900,
            1000),
        [CounterValue] = new(d => Countered(d.Buff(d.Foe, Counter, All, All).Buff(d.Foe, CounterValue, All), Blow),
            2700, 3000),
        [MagicCounterable] = new(d => Countered(d.Buff(d.Foe, Counter, All, 0),
            Spell) + Countered(d.Buff(d.Foe, MagicCounterable), Spell), 900, 1000),

        [ProcProbability] =
            new(d => d.Passive(d.Own, OnOfsProcLot, ProcProbability, All).Hit(thousand with { Chance = 0 }), 1000),
        [ProcEditParam] = new(d => d.Passive(d.Own, BeforeOfsProcInvoke, ProcEditParam, 1, 0, All, 0).Hit(), 1800,
            2000),
        [ProcReplaceParam] = new(d => d.Passive(d.Foe, BeforeDefProcInvoke, ProcReplaceParam, 1, 1000).Hit(), 90, 100),
        [ChgBulletTarg] = new(d => (int)d.Passive(d.Foe, BeforeCreateBullet, ChgBulletTarg, 2, d.Own.GetUniqueID())
            .Aim(d.Own, d.Foe).TargetSide, (int)TargetSide.Ally),
        [ChgBulletDelOnHit] = new(
            d => d.Passive(d.Own, BeforeCreateBullet, ChgBulletDelOnHit, 1).Aim(d.Own, d.Foe).deleteOnHit ? 1 : 0, 1),
        [Steal] = new(d =>
            Gained(d, d => d.Hit(new Made(Steal)), _ => Progress.WaveBattleInfo.IsStoleFromMonster(1, 1) ? 1 : 0), 1),
        [ZelControl] = new(d =>
            Gained(WithZel(d, 1000), d => d.Do(d.Own, new(ZelControl, -100, -Half)), _ => Progress.TotalGotZel), -550),

        // Those whose effect belongs to the unit's build or to others, who look for the flag.
        [EquipParam] = new(d => Reported(d, new(EquipParam, 10, 2, -2500)).option is LogEditEquip edit
            ? (int)(edit.Mul * 100)
            : 0, 75),
        [EquipPropriety] = new(d => Reported(d, new(EquipPropriety, 10, 1))
            .option is LogEquipPropriety { Enabled: true } may ? (int)may.EquipType : 0, 10),
        [SummonRecovPower] = new(d => 100 * SummonGain(d.Buff(d.Own, SummonRecovPower, All)) / PlainSummonGain, 200,
            202),
        [BreakTime] = new(d => BreakSpent(d.Buff(d.Foe, BreakTime, All)), 60),
        [ScaleCollision] = new(d => (int)(100 * d.Buff(d.Own, ScaleCollision, Half).Aim(d.Own, d.Foe)
            .GetCollisionScale()), 150),
        [UnitDrift] = new(d => Math.Abs(Gained(d, d => d.Buff(d.Own, UnitDrift, 0, 1000).Settle(60),
            d => d.Own.GetPosition().x)), 500, 5000),
        [PreCast] = new(d => -Gained(d.Buff(d.Foe, PreCast, 2).Buff(d.Foe, AtkEdit, 1),
            d => d.Hit(new Made(AddStat, (int)BadStatusType.Silence, 100)),
            d => d.Foe.GetBuff().GetBank(UnitBuffBase.BattleBank).Count(buff => buff.IsAvailable)), 1),

        // Only scripts read these two.
        [Regene] = new(d => Held(d.Buff(d.Own, Regene, 20, 300, 4), BuffFlag.Regene).Sum(), 324),
        [PreCastSpeed] = new(d => Held(d.Buff(d.Own, PreCastSpeed, 2, -30, -Half), BuffFlag.PreCastSpeed).Sum(), -5028),
        [ExpUp] = new(d => d.Hit(new(ExpUp, All), thousand), 1000),
        [ApUp] = new(d => d.Hit(new(ApUp, All), thousand), 1000),
        [ZelUp] = new(d => d.Hit(new(ZelUp, All), thousand), 1000),
    };

    /// <summary>
    /// Comes from the game's own list and not from the keys of cases, so an operation that has no
    /// case fails with a missing key instead of being passed over.
    /// </summary>
    public static TheoryData<ProcOpeType> Operations => [.. ProcOpeInfo.list.Select(row => row.ope)];

    [Theory, MemberData(nameof(Operations))]
    public void ItDoesWhatItSays(ProcOpeType ope)
    {
        // A new battle for each operation, so a case may leave its units fallen, moved or buffed.
        // Ren needs Ember for the cases that read the cost of MagicList[0].
        Spar([new(Ren, Magic: [Ember]), new(Hina)], Drop, Drop);
        var (outcome, least, most) = cases[ope];
        Assert.InRange(outcome(new(Rig)), least, most ?? least);
        // Whatever the operation did, no process may still be marked as running.
        Assert.Null(ProcessWork.current);
    }

    static int Hp(Duel d) => d.Own.Status.GetHp();

    /// <summary>
    /// Full stacks count too, or a gain that fills the gauge would look like a loss. One SP is 1000
    /// here: EditSp by 5 expects 5000, and up to 100 more for what builds up while it settles.
    /// </summary>
    static int Sp(Duel d) => d.Own.Status.SkillList[0].Sp is var sp ? sp.Now + sp.NowStack * sp.Max : 0;

    static int Ether(Duel d) => d.Own.GetNowStatus(StatusType.Ether, true);

    /// <summary>
    /// The CastSuperArmor case takes this off before the buff and adds it after, so its 30 comes
    /// out only if the speed stayed as it was.
    /// </summary>
    static int Speed(Duel d) => d.Own.BuffEffects.GetSpdParam(out _);

    /// <summary>
    /// Ember costs 10 MP by itself. A flat -2 gives 8, +3 gives 13, and half off for fire gives 5;
    /// the -1 for element 2 must not count, or it would be 4.
    /// </summary>
    static int EmberCosts(Duel d) => d.Own.Status.MagicList[0].CurrentCost / BattleUnitStatus.MpUnit;

    /// <summary>
    /// The change in value that the deed brings, negative for a loss. The deed has to settle by
    /// itself, as nothing steps in between. For VitDmgPower the bullet's 100 becomes (100 + 20) ·
    /// 1.5 = 180, so the foe's Vit changes by -180.
    /// </summary>
    static int Gained(Duel d, Action<Duel> deed, Func<Duel, int> value)
    {
        var before = value(d);
        deed(d);
        return value(d) - before;
    }

    /// <summary>
    /// Brings the unit down to hpLeft, which must not be above its present HP. With 803 left,
    /// PctDmg takes half of that and 0.1% of the full 100,000: 401.5 + 100, expected as 502.
    /// </summary>
    static Duel Hurt(Duel d, BattleUnit unit, int hpLeft)
    {
        unit.Status.DecHp(unit.Status.GetHp() - hpLeft, false);
        d.Settle();
        return d;
    }

    /// <summary>
    /// Guards for certain and takes 40% off, so a plain blow does 540 to 600. GuardValue by 100%
    /// doubles the cut to 80%, which leaves 180 to 200.
    /// </summary>
    static Duel Guarding(Duel d) => d.Buff(d.Foe, AutoGuard, All, 4000);

    static Duel WithTwoWeapons(Duel d)
    {
        // The flag alone changes nothing that is already worked out; battleDirty has the status
        // calculated anew in the steps that follow. With TwoHands at 7000 a blow then does 1.4
        // times the plain one, twice 70%.
        d.Own.Status.IsTwoHands = d.Own.Status.battleDirty = true;
        d.Settle();
        return d;
    }

    static Duel WithZel(Duel d, int zel)
    {
        // Put in before Gained looks, so only the operation's own change is counted. The flat part
        // goes first: (1000 - 100) · 0.5 leaves 450, a change of -550. The other way round it
        // would be -600.
        Progress.AddGotZel(zel);
        return d;
    }

    /// <summary>
    /// Hit returns the HP lost, so a heal comes out negative and is turned round. Starting from 1
    /// HP leaves room below the maximum. Recover gives (80 + 20) · 1.5 = 150, and PctRecover 5 + 1%
    /// of 100,000 = 1005.
    /// </summary>
    static int Healed(Duel d, Made heal) => -Hurt(d, d.Own, 1).Hit(d.Own, d.Own, heal);

    /// <summary>
    /// In whole MP, with parts of one dropped. PctMPDmg with 10% and 20% takes 30 of the full 100.
    /// </summary>
    static int MpLost(Duel d, Made hit) =>
        -Gained(d, d => d.Hit(hit), d => d.Foe.Status.GetMp()) / BattleUnitStatus.MpUnit;

    static int MpHealed(Duel d, Made heal)
    {
        // Empties the MP first, since a full unit could gain nothing. MpRecover then gives 3 + 10%
        // of 100 = 13.
        d.Own.Status.DecMp(FullMp);
        return Gained(d, d => d.Do(d.Own, heal), d => d.Own.Status.GetMp()) / BattleUnitStatus.MpUnit;
    }

    /// <summary>
    /// The final value and not the change. The flat part is added first, then the share, then the
    /// last flat part: (1000 + 100) · 1.16 + 4 = 1280 for attack. Defence starts at 0, so 200 ·
    /// 1.16 = 232, and MndEdit by -50 stops at 0.
    /// </summary>
    static int Edited(Duel d, ProcOpeType ope, StatusType type, params int[] values) =>
        d.Buff(d.Own, ope, values).Own.GetMaxStatus(type, true);

    static int Revived(Duel d, Action<Duel> help)
    {
        // With 1 HP left a plain blow fells the unit for certain.
        Hurt(d, d.Own, 1).Hit(d.Foe, d.Own);
        // Lets the fall run its course before help comes. Reraise has done its work by the end, so
        // its help is empty.
        d.Settle(200);
        help(d);
        d.Settle(200);
        // A unit that stayed down would give 0. Resurrect with 300 brings back 3% of 100,000,
        // which is 3000.
        return Hp(d);
    }

    /// <summary>
    /// What the attacker loses to the answer, as a positive number. Counter's second value and
    /// CounterValue add up: 1 + 1 + 1 makes 2700 to 3000, where multiplying would give 3600 to
    /// 4000.
    /// </summary>
    static int Countered(Duel d, Made hit) => -Gained(d, d =>
    {
        d.Own.SetPosition(d.Foe.GetPosition() + new IntVector(1100, 0, 0));
        d.Hit(hit);
        // The answer comes after the hit itself, so it needs steps of its own. MagicCounterable
        // sums two calls, and the first must give 0 because a spell is not countered without it.
        d.Settle(400);
    }, Hp);

    /// <summary>In steps, from the end of the hits on; each has taken 40.</summary>
    static int PoisonLasts(Duel d, Made? then = null)
    {
        d.Hit(poison);
        // A second hit costs another 40 steps. AddBadStatusTime therefore expects 100 + 100 - 80 =
        // 120, give or take 5.
        if (then != null) d.Hit(then);
        // Stays 0 when the poison never took or is already gone, as with StatusResist and
        // RemoveStat. BadStatusTime by -50% doubles the 100 steps, which leaves 160 after the hit.
        var steps = 0;
        for (; d.Foe.Status.IsBadStatus(BadStatusType.Poison); steps++) d.Settle(1);
        return steps;
    }

    static int LifeOfLast(Duel d, Made deed)
    {
        // The newest buff is last in the bank, so the caller must have given it just before.
        var buff = d.Own.GetBuff().GetBank(UnitBuffBase.BattleBank)[^1];
        // The third value becomes the id of that buff, known only now; the first two are kept. The
        // deed needs at least two values.
        d.Do(d.Own, deed with { Values = [deed.Values[0], deed.Values[1], buff.BuffID] });
        // Read from the same buff after the deed: 6000 + 500, less the few steps taken to settle.
        return buff.Info.Life;
    }

    static ProcessResult Reported(Duel d, Made passive)
    {
        // Remains the default if nothing is reported. Its option then matches neither log type,
        // and the case gives 0.
        ProcessResult reported = default;
        // Given under AtGetItem, the only trigger that the evaluation below asks for.
        d.Passive(d.Own, passive with { When = AtGetItem, To = ProcTargStat.SubjStat });
        // Evaluates the unit's passives without a hit and hands their results to the callback,
        // which keeps the last one. EquipParam with -2500 reports a Mul of 0.75, read as 75.
        ProcessUtils.DoEvaluatePassive(
            d.Battle, d.Own, d.Own.Status.BattleStatus, ProcPassiveSituation.Passive,
            (_, _, _, _, result, _) => reported = result, null, [AtGetItem]);
        return reported;
    }

    /// <summary>
    /// Whole points, as the case divides by it: a doubled gain gives 100 · 2 = 200, with up to 202
    /// allowed.
    /// </summary>
    static int PlainSummonGain => (int)BattleConstants.SummonPointByDamage;

    /// <summary>The gauge also fills once in 60 steps, which falls into two of three hits at most.</summary>
    static int SummonGain(Duel d) => Enumerable.Range(0, 3).Min(_ =>
        Gained(d, d => d.Hit(d.Foe, d.Own), d => d.Battle.PlayerParty.SummonPoint.Now));

    /// <summary>The frames of a break that pass in 30 steps.</summary>
    static int BreakSpent(Duel d)
    {
        // Long enough that the break can't run out while it is measured. With BreakTime at 100%
        // the 30 steps must use up 60 frames, two in each step.
        d.Foe.Status.BreakRemain = Long;
        d.Settle(30);
        return Long - (int)d.Foe.Status.BreakRemain;
    }

    /// <summary>
    /// The buff's own values for the flag, without the duration that Duel.Buff puts in front. The
    /// cases add them up to check them at once: 20 + 300 + 4 = 324 and 2 - 30 - 5000 = -5028. If no
    /// buff has the flag, the test fails here.
    /// </summary>
    static int[] Held(Duel d, BuffFlag flag) => [.. d.Own.Status.Buff.FindFlag(flag, out var index)!.GetValues(index)];
}
