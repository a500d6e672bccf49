/*
 * Carries out one process on the work that holds its state: ProcControl performs an operation,
 * BuffControl gives a buff. Both start from the roll in succeeded and the values in parameters,
 * look up the units' works and may still turn succeeded to false. The outcome goes to callback as
 * a ProcessResult, except damage and heals, which stay in the target's work. isFailed links the
 * processes of one work: after a miss, those that are neither damage nor heal fail too, and a
 * damage or heal operation that is carried out clears it.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

// The two things that a process can do: carry out an operation, or give a buff.
public sealed partial class ProcessWork
{
    public bool ProcControl(
        ProcOpeType ope, ProcMethod method, ProcTargStat source, int srcID, ProcTargStat dest, int targID)
    {
        var level = IsSimulated();
        if (level == Collecting) return true;
        // Continuous needs a status trigger to hang on; under any other trigger the effect is
        // handled as Ever.
        if (method == ProcMethod.Continuous && !IsStatusTrigger(procTrigger)) method = ProcMethod.Ever;
        if (ChooseOperation(ope, targID) is not { } operation) return false;

        if (ope is >= ProcOpeType.ProcProbability and <= ProcOpeType.ProcReplaceParam && parentWork != null)
        {
            // Id and kind change together, because GetUnitWork looks the target up by both.
            targID = parentWork.subjUnitId;
            dest = ProcTargStat.TargWork;
        }
        var forced = ProcessUtils.IsDamageOrHealOperation(ope);
        var sourceWork = GetUnitWork(source, srcID, false, false);
        var targWork = GetUnitWork(dest, targID, forced, true);
        if (level == Previewing && !(IsPreviewed(sourceWork) && IsPreviewed(targWork))) return false;

        // A bad status is rolled again here, against the target's resistance, after Run has rolled
        // the process's own chance. Below the maximum, a resistance of 50 leaves 2^-1 = 0.5 and
        // 100 leaves 0.25. At the maximum the chance is 0: the callback reports the resist and no
        // miss is marked. A roll lost here goes on to the miss check instead.
        if (ope == ProcOpeType.AddStat && succeeded)
        {
            var chance = GetBadStatusResistRatio((BadStatusType)parameters[0], targWork);
            if (chance <= 0)
            {
                if (targWork != null) callback?.Invoke(this, sourceWork, targWork, dest, Resisted(), method);
                return succeeded = false;
            }
            succeeded = ProcessUtils.CalcSuccess(chance);
        }
        if (targWork == null || isFailed && !forced) succeeded = false;

        if (succeeded)
        {
            var result = new ProcessResult();
            // Only a default: the operation gets the result by reference and may set another life
            // type, which is read again below.
            result.Edit.Info.LifeType = LifeType.Ever;
            if (ope == ProcOpeType.MaxMpEdit)
            {
                // Scaled in place, so parameters must be filled anew before each run, or the
                // values would be multiplied twice.
                parameters[0] *= BattleUnitStatus.MpUnit;
                parameters[2] *= BattleUnitStatus.MpUnit;
            }
            var done = operation.ProcControl(this, sourceWork, targWork!, ref result, method);
            // For damage and heals the operation's answer isn't asked. Clearing isFailed lets the
            // processes after this hit succeed, even if an earlier one missed.
            if (forced)
            {
                // The hit waits in the target's work until it is pushed.
                isFailed = false;
                return true;
            }
            if (done && succeeded)
            {
                // With a Status life, Life holds the trigger's number instead of a count.
                result.Edit.Info.Life = result.Edit.Info.LifeType == LifeType.Status ? (int)procTrigger : 1;
                callback?.Invoke(this, sourceWork, targWork!, dest, result, method);
                return true;
            }
            succeeded = false;
        }
        if (operation.isMiss && enabledBulletPassive) MarkMiss(targWork, dest, targID);
        return false;
    }

    /// <param name="continuousTrigger">From 1 on, the trigger that ends the buff.</param>
    public bool BuffControl(int buffID, int targID, int continuousTrigger = 0)
    {
        if (IsSimulated() == Previewing) return false;
        if (GetUnitWork(ProcTargStat.TargStat, targID, false, false) is not { } targWork) return false;

        var row = targBuffMst = MstManager.Instance.GetBuffMst(buffID);
        // The buff's own operation decides here, not the one in procParam. A damage or heal buff
        // is given in spite of an earlier miss, but when its own roll fails it sets isFailed for
        // those that follow.
        var forced = ProcessUtils.IsDamageOrHealOperation((ProcOpeType)row.Operation);
        if (isFailed && !forced) succeeded = false;
        if (succeeded) GiveBuff(row, buffID, targWork, continuousTrigger);
        else isFailed |= forced;
        targBuffMst = null;
        return succeeded;
    }

    /// <summary>
    /// A buff that no script made brings its standing operation, used again as it is; anything else
    /// gets a fresh one, filled from this work. Null makes ProcControl fail.
    /// </summary>
    ProcOpe? ChooseOperation(ProcOpeType ope, int targID)
    {
        var standing = buff?.ProcOpe;
        if (buff is { byScript: false }) return procOpe = standing;
        procOpe = ProcOpeInfo.ForOneUse(ope);
        procOpe?.InitFromWork(this, targID);
        return procOpe;
    }

    bool IsPreviewed(ProcUnitWork? work) => simulation == null || simulation.IsTargUnit(work?.BattleUnit);

    ProcessResult Resisted() => new()
    {
        Command = BtlLogType.AddBadStatus,
        ActionID = actionID,
        Value = parameters[0],
        Flags = { Flg = LogFlag.Resisted },
    };

    void MarkMiss(ProcUnitWork? targWork, ProcTargStat dest, int targID)
    {
        // A work nested under a bullet's leaves the marking alone, so a passive's failure doesn't
        // turn the bullet's hit into a miss.
        if (situation != ProcPassiveSituation.Bullet && GetRootWork().situation == ProcPassiveSituation.Bullet) return;
        isFailed = true;
        if (targWork == null) return;
        targWork.miss = true;
        // The copy of a unit's own status goes nowhere.
        var lasting = dest switch
        {
            ProcTargStat.TargStat => GetUnitWork(ProcTargStat.TargWork, targID, false, true),
            ProcTargStat.SubjStat => subjWork,
            _ => null,
        };
        lasting?.miss = true;
    }

    void GiveBuff(BuffMst row, int buffID, ProcUnitWork targWork, int continuousTrigger)
    {
        // Zero counts as no process, so the id falls back from the running process to the buff's
        // operation and then to procParam.
        var processID = currentProcess?.ProcessId ?? buff?.ProcOpe?.processID ?? 0;
        if (processID == 0) processID = procParam.ProcessID;

        if (situation != ProcPassiveSituation.Process)
        {
            // Under an id of its own, or what has changed the process would change the buff once more.
            var ownUID = procOpeUID;
            procOpeUID = ++NewProcOpeUID;
            ProcessUtils.DoProcOnProc(
                this, ProcTrigger.OnOfsBuffControl, ProcTrigger.OnDefBuffControl, currentProcess, subjWork?.unit,
                targWork.unit);
            ProcessUtils.CheckProcessParameter(this, subjWork, targWork, processID);
            procOpeUID = ownUID;
        }

        var byTerrain = buff?.Info.Affiliation == (int)PassiveAffiliation.Terrain;
        var result = new ProcessResult { ProcessID = processID };
        ref var edit = ref result.Edit;
        edit.FromProcParam(procParam);
        edit.BuffID = buffID;
        edit.BuffCategory = row.BuffCategory;
        edit.BuffGroup = row.BuffGroup;
        edit.Info.Affiliation = (int)(byTerrain ? PassiveAffiliation.Terrain : PassiveAffiliation.Buff);
        edit.Info.LifeType = LifeType.Frame;
        // Read after the passives and the parameter check above, so a duration they have changed
        // is the one that counts.
        edit.Info.Life = parameters[0];
        edit.Info.IsDebuff = row.isDebuff;
        // The buff now ends by status: the trigger goes into Mul, while Life keeps the first
        // parameter.
        if (continuousTrigger >= 1)
        {
            edit.Info.LifeType = LifeType.Status;
            edit.Info.RemoveOnDeactivated = true;
            edit.Mul = continuousTrigger;
        }

        callback?.Invoke(this, subjWork, targWork, ProcTargStat.TargStat, result, ProcMethod.Buff);
        // Must follow the callback, as it depends on AddedBuff. byTerrain is true only when there
        // is a buff.
        if (byTerrain && AddedBuff != null) buff!.SetActiveByAddedBuff();
    }
}
