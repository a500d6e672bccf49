/*
 * Holds a clip's animation and speed, and a behaviour that keeps a timer in step with the play
 * head for the track's mixer to use.
 */
namespace Vantrel.Animation;

public sealed class AnimationTrackClip : SequenceClip
{
    [Authored]
    public AnimationClip? Clip { get; set; }

    [Authored]
    public float Speed { get; set; } = 1;

    public override ClipBehaviour CreateBehaviour(Director director) => new Behaviour(this);

    internal sealed class Behaviour(AnimationTrackClip data) : ClipBehaviour
    {
        readonly ClipTimer timer = new();

        bool IsShown => Weight > 0 && data.Clip != null;

        /// <summary>
        /// Starts the timer where the head entered, so the first step isn't measured from 0.
        /// </summary>
        protected internal override void OnPlay() => timer.Time = Time * data.Speed;

        public void Move(Pose pose)
        {
            if (!IsShown) return;
            // Passes the step, not the place: at Time 2 and Speed 1.5 the goal is 3, so a timer at
            // 2.9 moves by 0.1.
            timer.Move(Time * data.Speed - timer.Time);
            pose.Add(data.Clip!, timer.Shown(data.Clip!.Length, data.Clip.Loops), Weight);
        }

        public void Call(SceneObject target)
        {
            if (IsShown) timer.Call(data.Clip!, data.Clip!.Loops, target);
        }
    }
}
