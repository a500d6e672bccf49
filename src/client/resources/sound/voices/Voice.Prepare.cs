/*
 * Fills a taken voice with the settings of its next sound. Both ways in go through Reset, which
 * puts back what the last sound left, and then set what differs. Nothing sounds yet: OnMove counts
 * the delay down and calls Start.
 */
using Vantrel.Audio;

namespace Ovrane.Sound;

public sealed partial class Voice
{
    /// <summary>In cents: three octaves.</summary>
    const int PitchRange = 3600;

    /// <summary>Share of a placed sound that depends on its place.</summary>
    const float PlacedBlend = 0.85f;

    Coord coord;
    float DelayTimer, BookingTimer;
    SoundComplete? CallbackSoundComplete;

    /// <summary>Makes a taken voice play a sound of a request, from the next step on.</summary>
    internal void Prepare(in Entry entry, Element element)
    {
        // Has to come first, since Reset would overwrite the volume, timers, pitch and pan set
        // below.
        Reset(entry.Key, element.Category, element.AudioClip!, element.IsLoop);
        Element = element;
        VolumeScale = element.Volume;
        source.introAudio = element.IntroAudio;
        DelayTimer = element.DelayTime;
        BookingTimer = element.BookingTime;
        coord = entry.Coord;
        CallbackSoundComplete = entry.CallbackSoundComplete;
        var pitch = element.Pitch;
        var pan = element.Pan;
        if (entry.Expression is { } expression)
        {
            Volume.Cur = expression.VolumeGain + expression.VolumeOffset;
            // The cast drops the fraction: a pitch of 25 with gain 0.5 and offset 100 gives 100 +
            // 12 = 112 cents.
            pitch = expression.PitchOffset + (int)(element.Pitch * expression.PitchGain);
            pan = Math.Clamp(pan + expression.Pan, -1, 1);
            if (expression.IsSetDelayTime) DelayTimer = expression.DelayTime;
        }
        if (element.IsRandomPitch) pitch += Rng.Range(element.RandomPitchMin, element.RandomPitchMax);
        // Clamped after the random share is added, so 3500 + 200 ends at 3600.
        source.pitch = SoundManager.Cent2Float(Math.Clamp(pitch, -PitchRange, PitchRange));
        source.panStereo = pan;
        source.maxDistance = element.MaxDistance;
        // A clip with several channels is played flat: without a position type Place moves
        // nothing, and the blend below becomes 0.
        if (element.AudioClip!.Channels > 1) coord.PositionType = SoundPositionType.None;
        source.spatialBlend = coord.PositionType == SoundPositionType.None ? 0 : PlacedBlend;
        // Stays last, because -1 takes the volume reached by now as the target: 0.8 becomes the
        // goal and the current volume drops to 0. The fade runs only once the sound has started.
        if (element.Command == SoundCommand.FadeIn) FadeIn(element.FadeTime, -1, null);
    }

    /// <summary>The same for a clip that belongs to no request.</summary>
    public void Prepare(uint handle, AudioClip clip, float volume, bool isLoop, SoundCategory category)
    {
        // Element stays null after DoStop, so no group limit matches this voice.
        Reset(new SoundKey(null, 0, 0, handle), category, clip, isLoop);
        Volume.Cur = volume;
    }

    void Reset(in SoundKey key, SoundCategory category, AudioClip clip, bool isLoop)
    {
        Key = key;
        Category = category;
        pauseFlag = 0;
        hasStarted = false;
        VolumeScale = 1;
        Volume.Cur = 1;
        isFading = false;
        IsFadeToTerminate = false;
        DelayTimer = 0;
        BookingTimer = 0;

        source.clip = clip;
        source.loop = isLoop;
        source.pitch = 1;
        source.panStereo = 0;
        source.spatialBlend = 0;

        // A time of 0 sets the category volume at once and ends a fade left from the last sound.
        CategoryVolume.StartFade(SoundManager.GetCategoryVolume(category), 0);
        source.SetMixerGroup(SoundManager.FindGroup(category));
    }
}
