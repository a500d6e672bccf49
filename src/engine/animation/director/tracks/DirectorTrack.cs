/*
 * Drives the bound director from the mixer, giving it the time within the current clip; the
 * behaviours only carry weight and time.
 */
namespace Vantrel.Animation;

/// <summary>Lets another director play its sequence for the length of each clip.</summary>
public sealed class DirectorTrack : SequenceTrack<DirectorTrack.Clip>
{
    public override Type BindingType => typeof(Director);

    public override TrackMixer CreateMixer(int inputCount) => new Mixer();

    public sealed class Clip : SequenceClip
    {
        public override ClipBehaviour CreateBehaviour(Director director) => new Behaviour();
    }

    sealed class Behaviour : ClipBehaviour;

    sealed class Mixer : TrackMixer
    {
        bool isPlaying;

        protected internal override void OnFrame()
        {
            if (Binding is not Director other || other == null) return;
            for (var i = 0; i < Inputs.Count; i++)
            {
                // The first clip with weight, in order of start, gives the time and ends the
                // search, so where two overlap the earlier one leads until its end.
                if (Inputs[i].Weight <= 0) continue;
                // Past its own end it rests.
                if (!isPlaying || other.IsPlaying) other.Drive(Inputs[i].Time);
                isPlaying = true;
                return;
            }
            // Reached only when no clip has weight. The flag limits the stop to a director that
            // this track has driven, and to once for each time it leaves its clips.
            if (isPlaying) other.Stop();
            isPlaying = false;
        }

        protected internal override void OnDestroyed()
        {
            // Covers a teardown in the middle of a clip, after which no frame would stop the other
            // director.
            if (isPlaying && Binding is Director other && other != null) other.Stop();
        }
    }
}
