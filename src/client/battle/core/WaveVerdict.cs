namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>
    /// How a wave was decided, and by whom: the last to fall tells it, or a script. A continue takes it back.
    /// </summary>
    internal sealed class WaveVerdict(BattleManager battle)
    {
        public BattleStateType Outcome { get; private set; }

        /// <summary>Who has dealt the deciding blow, or poses for the winners in their place.</summary>
        public BattleUnit? LastAttacker { get; set; }

        public BattleUnit? LastDieUnit { get; private set; }

        /// <summary>Of the deciding blow, whichever side it was.</summary>
        public BattleUnit? Striker { get; private set; }

        public BattleUnit? Struck { get; private set; }

        /// <summary>All whom that blow has felled.</summary>
        public List<BattleUnit> Fallen { get; } = [];

        public int SkillPuid { get; private set; }

        /// <summary>Its special brings a camera of its own.</summary>
        public bool HasCamera { get; private set; }

        /// <summary>It has yet to be shown.</summary>
        public bool IsNew { get; private set; }

        public bool ForbidsResurrection { get; set; }

        /// <summary>No continue takes this defeat back.</summary>
        public bool IsFinal { get; set; }

        /// <summary>The quest is cleared with this wave.</summary>
        public bool ClearsQuest { get; set; }

        /// <summary>Nothing takes it back any more.</summary>
        public bool IsAccepted { get; set; }

        public DecidingBlow Blow => field ??= new(battle, this);

        /// <summary>What comes first counts.</summary>
        public void Judge(BattleStateType outcome)
        {
            if (Outcome == BattleStateType.Battle) Outcome = outcome;
        }

        /// <summary>It turns out to be another.</summary>
        public void Correct(BattleStateType outcome) => Outcome = outcome;

        /// <summary>A unit has died of damage.</summary>
        public void OnFall(BattleUnit target, BattleUnit? attacker, int skillPuid)
        {
            if (battle.IsBattleJudged()) return;
            if (attacker != null) attacker.killCount++;
            if (target.Revival.IsPromised || !target.Party.IsLastAttack()) return;
            Judge(target.Party == battle.PlayerParty ? BattleStateType.Lose : BattleStateType.Win);
            if (battle.IsArena || Outcome == BattleStateType.Win)
            {
                target.Death.EndsWave = true;
                LastAttacker = attacker;
                LastDieUnit = target;
            }
            IsNew = ForbidsResurrection = battle.wave.HoldsGauges = true;
            Striker = attacker;
            Struck = target;
            SkillPuid = skillPuid;
            HasCamera = battle.Specials.IsOfSpecial(skillPuid);
            // The picture of the two may stand still from now on.
            attacker.IfExists?.EndFadeIn();
            target.EndFadeIn();
        }

        public void ShowBlow()
        {
            if (!IsNew) return;
            IsNew = false;
            Blow.Show();
        }

        /// <summary>The last to fall stands again, before anybody has been told of the end.</summary>
        public void TakeBack()
        {
            if (!battle.IsBattleJudgedRaw() || IsAccepted
                || battle.stateType is not (StateType.Main or StateType.LastAttack))
                return;
            battle.msm.StopSM(DecidingBlow.FadeMachine);
            foreach (var unit in battle.GetWinParty(negative: false).UnitList)
            {
                if (!unit.Stands) continue;
                unit.Visibility.ComeIntoView();
                unit.Rindle.SetDeathAlpha(1, FadeFrames);
            }
            battle.wave.Verdict = new(battle);
            battle.wave.HoldsGauges = false;
            battle.ResetFlg(StateFlg.Paused | StateFlg.LastAttack);
            battle.CameraMng.ResetLastAttack();
            battle.CameraMoves.Stop();
            battle.CameraMng.ResetCamera();
            battle.battleTimer.Start();
            battle.PlayBgm(1);
            battle.nextStateType = battle.stateType == StateType.Main ? StateType.None : StateType.Main;
        }
    }
}
