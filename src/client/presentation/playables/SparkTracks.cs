/*
 * Ties a bound effect to the clips of a sequence, by the weights that each mixer reads every
 * frame. One track keeps the effect playing while clips have weight and stops it afterwards, the
 * other kicks the triggers that its clips name. The behaviours hold at most a trigger number; the
 * decisions are in the mixers.
 */
using Vantrel.Effects;

namespace Ovrane.Playables;

/// <summary>Plays an effect for as long as a clip lasts.</summary>
public sealed class SparkPlayTrack : SequenceTrack<SparkPlayClip>
{
    public override Type BindingType => typeof(EffectInstance);

    public override TrackMixer CreateMixer(int inputCount) => new SparkPlayMixerBehaviour();
}

public sealed class SparkPlayClip : SequenceClip
{
    public override ClipBehaviour CreateBehaviour(Director director) => new SparkPlayBehaviour();
}

public sealed class SparkPlayBehaviour : ClipBehaviour;

public sealed class SparkPlayMixerBehaviour : TrackMixer
{
    protected override void OnFrame()
    {
        if (Binding is not EffectInstance effect || effect == null) return;
        var greatest = 0f;
        var sum = 0f;
        var playing = 0;
        for (var i = 0; i < Inputs.Count; i++)
        {
            var weight = Inputs[i].Weight;
            greatest = Math.Max(greatest, weight);
            sum += weight;
            if (weight > 0) playing++;
        }
        if (playing > 0 && !effect.IsPlaying) effect.Play();
        // A lone clip never stops the effect, however faint: at 0.2 the rest, 0.8, is greater, but
        // playing is 1. With no clip, 1 > 0 stops it. In a crossfade of 0.4 and 0.6 the rest is 0,
        // so it plays on.
        if (playing != 1 && 1 - sum > greatest && effect.IsPlaying) effect.Stop();
    }

    protected override void OnDestroyed()
    {
        // A sequence torn down in the middle of a clip gets no further frame to stop the effect.
        if (Binding is EffectInstance effect && effect != null && effect.IsPlaying) effect.Stop();
    }
}

/// <summary>Kicks an effect's triggers.</summary>
public sealed class SparkTriggerTrack : SequenceTrack<SparkTriggerClip>
{
    public override Type BindingType => typeof(EffectInstance);

    public override TrackMixer CreateMixer(int inputCount) => new SparkTriggerMixerBehaviour();
}

public sealed class SparkTriggerClip : SequenceClip
{
    [Authored] public int trigger { get; set; }

    public override ClipBehaviour CreateBehaviour(Director director) => new SparkTriggerBehaviour { trigger = trigger };
}

public sealed class SparkTriggerBehaviour : ClipBehaviour
{
    public int trigger { get; init; }
}

public sealed class SparkTriggerMixerBehaviour : TrackMixer
{
    protected override void OnFrame()
    {
        if (Binding is not EffectInstance effect || effect == null) return;
        var greatest = 0f;
        for (var i = 0; i < Inputs.Count; i++)
        {
            var clip = (SparkTriggerBehaviour)Inputs[i];
            // Starting from 0, this passes over clips without weight, and those no heavier than
            // one before them: of 0.7 and 0.3 only the first kicks.
            if (clip.Weight <= greatest) continue;
            greatest = clip.Weight;
            // Runs every frame of the clip, so the check keeps a kicked trigger from being kicked
            // again.
            if (!effect.IsKicked(clip.trigger)) effect.KickTrigger(clip.trigger);
        }
    }
}
