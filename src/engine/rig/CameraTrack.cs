/*
 * Tells a rig director which one or two cameras to show while a sequence plays. Each clip's
 * behaviour carries its resolved camera; the mixer reads the weights in OnFrame and sets the
 * director's Shot, which goes before the director's own choice.
 */
using Vantrel.Animation;

namespace Vantrel.Rig;

/// <summary>
/// Chooses the rig camera that a rig director shows; where clips overlap, the picture passes from one to the other.
/// </summary>
public sealed class CameraTrack : SequenceTrack<CameraTrack.Clip>
{
    public override Type BindingType => typeof(RigDirector);

    public override TrackMixer CreateMixer(int inputCount) => new Mixer();

    public sealed class Clip : SequenceClip
    {
        [Authored]
        public SceneReference<RigCamera> Camera { get; set; }

        public override ClipBehaviour CreateBehaviour(Director director) => new Behaviour(Camera.Resolve(director));
    }

    sealed class Behaviour(RigCamera? camera) : ClipBehaviour
    {
        public RigCamera? Camera => camera;
    }

    sealed class Mixer : TrackMixer
    {
        protected internal override void OnFrame()
        {
            if (Binding is not RigDirector rig || rig == null) return;
            RigShot? shot = null;
            for (var i = 0; i < Inputs.Count; i++)
            {
                var weight = Inputs[i].Weight;
                if (weight <= 0 || ((Behaviour)Inputs[i]).Camera is not { } camera || camera == null) continue;
                // The first weighted clip starts the shot, a later one becomes its second camera:
                // weights 0.3 and 0.7 give a share of 0.7.
                shot = shot is { } former ? new RigShot(former.First, camera, weight) : new RigShot(camera, null, 0);
            }
            // Null when no clip counts, so the director chooses again.
            rig.Shot = shot;
        }

        protected internal override void OnDestroyed()
        {
            if (Binding is RigDirector rig && rig != null) rig.Shot = null;
        }
    }
}
