namespace Tessary.Battle.Unit;

public abstract partial class BattleUnit
{
    enum ActPhase
    {
        /// <summary>Its timeline, or its film, is yet to begin.</summary>
        Fresh,

        /// <summary>A special for its cut-in; a cast that is over, for another's time stop.</summary>
        Waiting,
        Playing,

        /// <summary>Of a cast: the skill itself comes next.</summary>
        Done,
    }

    /// <summary>
    /// A skill's cast, or the skill itself. It ends with its timeline or with the unit's state, whoever ends that.
    /// </summary>
    sealed class Act : Span
    {
        public readonly ActiveSkill Skill;
        public readonly bool IsCast;
        public ActPhase Phase;

        /// <summary>Steps left in which it can be cut short for another skill; −1 while it can't.</summary>
        public int GroundCancelTime = Closed, SkyCancelTime = Closed;

        readonly BattleUnit unit;

        public Act(BattleUnit unit, in ActiveSkill skill, bool isCast)
        {
            (this.unit, Skill, IsCast) = (unit, skill, isCast);
            var mst = skill.skill!.Mst;
            unit.manager.SkillsUnderWay.Register(unit, skill.skill, skill.puid, isCast);
            unit.Status.LendArmor(isCast ? 0 : mst.Main.SuperArmor, isCast ? mst.Standby.SuperArmor : 0);
        }

        public void CountCancelTimes()
        {
            if (GroundCancelTime >= 0) GroundCancelTime--;
            if (SkyCancelTime >= 0) SkyCancelTime--;
        }

        protected override void OnEnd()
        {
            unit.act = null;
            unit.Status.LendArmor(0, 0);
            unit.manager.SkillsUnderWay.Unregister(unit, Skill.puid);
            if (unit.TimelinePlayer == null || unit.TimelinePlayer.puid != Skill.puid) return;
            unit.Bullets.EndWithAction();
            unit.StopTimeLinePlayer();
        }
    }

    Act? act;

    public int GroundCancelReceptionTime => act?.GroundCancelTime ?? Closed;
    public int SkyCancelReceptionTime => act?.SkyCancelTime ?? Closed;
}
