namespace Ovrane.Playables;

/// <summary>Plays the sounds of a sequence.</summary>
public class PlaySound : Component
{
    const float FadeOut = 0.1f;

    /// <returns>Its handle; 0 while there is no sound.</returns>
    public virtual uint Play(uint soundId) => GameSound.PlaySceneSe(soundId, allowLoop: true);

    public virtual void Stop(uint handle) => GameSound.StopSe(handle, FadeOut);
}

/// <summary>A sound for as long as each clip lasts.</summary>
public sealed class SoundPlayTrack : SequenceTrack<SoundPlayClip>
{
    public override TrackMixer CreateMixer(int inputCount) => new SoundPlayMixerBehaviour();
}

public sealed class SoundPlayClip : SequenceClip
{
    [Authored] public uint soundId { get; set; }
    [Authored] public SceneReference<PlaySound> playSound { get; set; }

    public override ClipBehaviour CreateBehaviour(Director director) =>
        new SoundPlayBehaviour(soundId, playSound.Resolve(director));
}

public sealed class SoundPlayBehaviour(uint soundId, PlaySound? playSound) : ClipBehaviour
{
    uint soundHandle;

    public bool IsPlay() => soundHandle != 0;

    public void Play()
    {
        if (playSound != null) soundHandle = playSound.Play(soundId);
    }

    public void Stop()
    {
        // The sound must end also when its player went first, with the scene.
        if (IsPlay()) playSound!.Stop(soundHandle);
        soundHandle = 0;
    }

    protected override void OnDestroyed() => Stop();
}

public sealed class SoundPlayMixerBehaviour : TrackMixer
{
    /// <summary>A clip that is entered later than this stays silent.</summary>
    const float LatestStart = 0.1f;

    protected override void OnFrame()
    {
        for (var i = 0; i < Inputs.Count; i++)
        {
            var sound = (SoundPlayBehaviour)Inputs[i];
            if (sound.Weight <= 0) sound.Stop();
            else if (!sound.IsPlay() && sound.Time < LatestStart) sound.Play();
        }
    }
}
