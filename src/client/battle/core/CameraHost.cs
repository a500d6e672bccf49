/*
 * Answers the camera manager's questions from the state of the battle: whom to focus on, where the
 * last blow fell and which figures a view must take in. Camera events go the other way and are
 * passed on to the display or the wave's opening.
 */
namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>What the cameras ask of the battle.</summary>
    sealed class CameraHost(BattleManager battle) : ICameraManagerHost
    {
        /// <summary>
        /// Shared by all hosts as the empty case, so nothing may be added to it.
        /// </summary>
        static readonly List<BattleUnit> nobody = [];

        /// <summary>
        /// Once the battle is judged the view goes to whoever struck last; without such a unit it
        /// stays with the operated one.
        /// </summary>
        public ICameraUnit? GetFocusedCameraUnit() =>
            battle.IsBattleJudgedRaw() && battle.LastAttacker != null ? battle.LastAttacker : battle.OperationUnit;

        public Vector3 GetFocusedPosition(out Vector3 offset) => battle.Spotlight.GetFocusedPosition(out offset);

        public void ShouldBePlayEnemyTimelineCamera() => battle.CameraMoves.PlayBossOpening();

        public void OnCameraEvent(CameraAnimEvent ev)
        {
            if (ev == CameraAnimEvent.CancelAppear) battle.Hud.CancelAppear();
            else if (ev == CameraAnimEvent.EnemyAppear) battle.wave.Opening.BringEnemies();
        }

        /// <summary>
        /// The mean place of the fallen: with two at x = 2 and x = 6 it is x = 4. If none is left,
        /// the unit's target or the unit itself serves, which also avoids a division by zero.
        /// </summary>
        public Vector3 GetLastAttackTargetPosition(ICameraUnit unit)
        {
            var sum = Vector3.Zero;
            var count = 0;
            foreach (var target in battle.Verdict.Fallen)
            {
                if (target == null) continue;
                sum += target.Transform.Position;
                count++;
            }
            return count > 0 ? sum / count : ((BattleUnit)unit).TargetOrSelf.Transform.Position;
        }

        public void CollectFigures(ICameraUnit unit, VirtualCamera.TraceType view, List<CameraFigure> figures)
        {
            var owner = (BattleUnit)unit;
            // In the PlayerCenter view the owner comes with its party's list, so adding it here
            // too would count it twice.
            if (view != VirtualCamera.TraceType.PlayerCenter) Add(owner);
            foreach (var other in view switch
            {
                VirtualCamera.TraceType.PlayerCenter => owner.Party.UnitList,
                VirtualCamera.TraceType.EnemyCenter => owner.GetOpponentParty().UnitList,
                VirtualCamera.TraceType.Target2 => battle.Verdict.Fallen,
                _ => nobody,
            }) Add(other);

            void Add(BattleUnit one)
            {
                // Inactive units are left out, except the fallen, whom the closing camera still
                // has to show.
                if (one != null && (one.Owner.ActiveInHierarchy || battle.Verdict.Fallen.Contains(one)))
                    figures.Add(new(one.GetTransPosition(), one.Collision.Radius, one.Collision.Height));
            }
        }
    }
}
