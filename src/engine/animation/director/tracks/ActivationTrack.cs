/*
 * Sets the bound object's Active in the mixer alone, from the clips' weights; the behaviours are
 * empty and only carry those weights.
 */
namespace Vantrel.Animation;

/// <summary>Switches an object on inside its clips and off outside; at the end it stands as it was.</summary>
public sealed class ActivationTrack : SequenceTrack<ActivationTrack.Clip>
{
    public override Type BindingType => typeof(SceneObject);

    public override TrackMixer CreateMixer(int inputCount) => new Mixer();

    public sealed class Clip : SequenceClip
    {
        public override ClipBehaviour CreateBehaviour(Director director) => new Behaviour();
    }

    sealed class Behaviour : ClipBehaviour;

    sealed class Mixer : TrackMixer
    {
        bool? before;

        protected internal override void OnFrame()
        {
            if (Binding is not SceneObject target || target == null) return;
            // Taken once, before the first change, so later frames don't overwrite it with the
            // track's own setting.
            before ??= target.Active;
            var isInside = false;
            for (var i = 0; i < Inputs.Count; i++) isInside |= Inputs[i].Weight > 0;
            target.Active = isInside;
        }

        protected internal override void OnDestroyed()
        {
            // Stays null if no frame reached the object, and then there is nothing to put back.
            if (before is { } active && Binding is SceneObject target && target != null) target.Active = active;
        }
    }
}
