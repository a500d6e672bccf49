/*
 * Gathers the clips of a track into one pose for the bound object, with a mixer that drives each
 * clip's behaviour through Move and then Call.
 */
namespace Vantrel.Animation;

/// <summary>Plays animation clips on an object, overlapping ones blended.</summary>
public sealed class AnimationTrack : SequenceTrack<AnimationTrackClip>
{
    public override Type BindingType => typeof(SceneObject);

    public override TrackMixer CreateMixer(int inputCount) => new Mixer();

    sealed class Mixer : TrackMixer
    {
        Pose? pose;

        protected internal override void OnFrame()
        {
            if (Binding is not SceneObject target || target == null) return;
            pose ??= new Pose(target);
            for (var i = 0; i < Inputs.Count; i++) ((AnimationTrackClip.Behaviour)Inputs[i]).Move(pose);
            pose.Apply();
            // A second pass, so that Call runs only after every clip has been added and the pose
            // applied.
            for (var i = 0; i < Inputs.Count; i++) ((AnimationTrackClip.Behaviour)Inputs[i]).Call(target);
        }
    }
}
