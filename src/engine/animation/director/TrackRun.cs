/*
 * Makes the behaviours and the optional mixer of one track output and steps them for the director.
 * In a frame the director calls Leave before Play, so clips left behind get OnStop before others
 * get OnPlay or OnFrame. Stop ends the clips that still play, while Destroy only passes on
 * OnDestroyed.
 */
namespace Vantrel.Animation;

/// <summary>The behaviours of one track while its director plays.</summary>
sealed class TrackRun
{
    readonly SequenceTrack track;
    readonly ClipBehaviour[] inputs;
    readonly TrackMixer? mixer;

    public TrackRun(Director director, TrackOutput output)
    {
        track = output.Track;
        inputs = new ClipBehaviour[track.Clips.Count];
        for (var i = 0; i < inputs.Length; i++)
        {
            inputs[i] = track.Clips[i].CreateBehaviour(director);
            inputs[i].Director = director;
            inputs[i].Duration = track.Clips[i].Duration;
        }
        mixer = track.CreateMixer(inputs.Length);
        if (mixer is null) return;
        mixer.Inputs = inputs;
        // A binding set on the output wins; otherwise the path is looked up, if the track has both
        // a type and a path.
        mixer.Binding = output.Binding
            ?? (track.BindingType is { } type && track.BindingPath.Length > 0
                ? director.Find(track.BindingPath, type)
                : null);
    }

    /// <summary>Ends the clips that the play head has left.</summary>
    public void Leave(float time)
    {
        for (var i = 0; i < inputs.Length; i++)
            if (inputs[i].IsPlaying && !IsInside(i, time)) Stop(inputs[i]);
    }

    public void Play(float time)
    {
        for (var i = 0; i < inputs.Length; i++)
        {
            var input = inputs[i];
            // Set outside the clip too, where it is 0, because mixers go by the weights of all
            // inputs.
            input.Weight = track.WeightAt(i, time);
            if (!IsInside(i, time)) continue;
            input.Time = time - track.Clips[i].Start;
            if (!input.IsPlaying)
            {
                input.IsPlaying = true;
                input.OnPlay();
            }
            input.OnFrame();
        }
        mixer?.OnFrame();
    }

    public void Stop()
    {
        foreach (var input in inputs)
            if (input.IsPlaying) Stop(input);
    }

    public void Destroy()
    {
        foreach (var input in inputs) input.OnDestroyed();
        mixer?.OnDestroyed();
    }

    /// <summary>
    /// The end is outside: at 3, clip 1-3 is over and clip 3-5 begins, so clips that only touch
    /// don't share a frame.
    /// </summary>
    bool IsInside(int index, float time) => time >= track.Clips[index].Start && time < track.Clips[index].End;

    static void Stop(ClipBehaviour input)
    {
        // Cleared before OnStop, which may stop the director: that comes back through Stop and
        // must not end this clip twice.
        input.IsPlaying = false;
        input.Weight = 0;
        input.OnStop();
    }
}
