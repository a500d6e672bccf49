/*
 * Plays the music, jingles, effects and voices of a story. While the story loads, each command
 * reads its parameters and registers its sound with the loader; when shown, it starts, stops or
 * changes the sound as playType says. The handles of playing sounds are kept in the scenario
 * accessor, not in the commands, so a later command can reach a sound that an earlier one started.
 * Music needs no handle, there is one for the jingle, and effects and voices have a dictionary
 * each. No command here makes the story wait.
 */
using Ovrane.Sound;

namespace Ovrane.Pelam;

/// <summary>Starts a sound, stops it or changes its volume.</summary>
public abstract class PelamCommandEventSound : PelamCommandEventBase
{
    /// <summary>For a sound that another one takes the place of.</summary>
    public const float ShortFade = 0.1f;

    /// <summary>0 for a sound that the settings don't know.</summary>
    protected uint reqId;
    protected PelamSoundPlay playType;
    /// <summary>
    /// One fadeTime serves for fading in, fading out and changing the volume.
    /// </summary>
    protected float volume, fadeTime;

    protected void ReadPlay(bool hasFadeKind = true)
    {
        playType = binaryReader.GetEnumValue<PelamSoundPlay>();
        volume = binaryReader.GetFloatValue();
        // Its value isn't used, but where the record holds it, it must be read, or fadeTime would
        // get it instead.
        if (hasFadeKind) _ = binaryReader.GetEnumValue<PelamFade>();
        fadeTime = binaryReader.GetFloatValue();
    }

    protected void Register(string? number)
    {
        // "1205" gives reqId 1205. Null or text that is no number sets it to 0 and registers
        // nothing, and OnDisp then starts no sound.
        if (uint.TryParse(number, CultureInfo.InvariantCulture, out reqId)) headquarters.SoundLoader.Register(reqId);
    }

    /// <summary>Silent for a sound that fades in.</summary>
    protected SoundExpression Expression(float pitch) => new()
    {
        VolumeGain = fadeTime > 0 ? 0 : volume, PitchOffset = pitch > 0 ? (int)SoundManager.Float2Cent(pitch) : 0,
    };
}

public sealed class PelamCommandEventSoundBgm : PelamCommandEventSound
{
    const float DefaultFadeOut = 1.5f;

    protected override void OnPrepare()
    {
        var bgmId = binaryReader.GetInt32Value();
        ReadPlay();
        // For a stop or a volume change reqId stays 0, which is what makes OnDisp return before it
        // plays anything.
        if (playType == PelamSoundPlay.Start) Register(settingController.GetBgmAudioParamById(bgmId));
    }

    protected override void OnDisp()
    {
        if (playType == PelamSoundPlay.VolumeChange) GameSound.MoveBgmVol(fadeTime, volume);
        if (playType == PelamSoundPlay.Stop) GameSound.FadeOutBgm(fadeTime);
        if (reqId == 0) return;
        // Only before the story's first music: whatever else is playing is faded out quickly.
        // Later changes are left to PlayBgm.
        if (!scenarioAccessor.IsBgmPlay && !GameSound.IsSameBgm(reqId)) GameSound.FadeOutBgm(ShortFade);
        scenarioAccessor.IsBgmPlay = true;
        // A fadeTime of 2 is passed on with a forced fade in; 0 becomes 1.5 and forces none.
        GameSound.PlayBgm(reqId, volume, fadeTime > 0 ? fadeTime : DefaultFadeOut, forceFadeIn: fadeTime > 0);
    }

    /// <summary>
    /// Nothing is played while skipping. Each skipped command overwrites the last, so the accessor
    /// ends up with the final state of the music.
    /// </summary>
    protected override void OnSkip() => scenarioAccessor.SkipBgmConfig = new(reqId, playType, volume, valid: true);
}

/// <summary>There is one jingle at a time.</summary>
public sealed class PelamCommandEventSoundJingle : PelamCommandEventSound
{
    const uint CallerId = 100;

    protected override void OnPrepare()
    {
        Register(settingController.GetSeAudioParamById(binaryReader.GetInt32Value()));
        ReadPlay();
    }

    protected override void OnDisp()
    {
        var playing = scenarioAccessor.JingleHandle;
        switch (playType)
        {
            case PelamSoundPlay.VolumeChange: GameSound.MoveSeVol(playing, fadeTime, volume); break;
            case PelamSoundPlay.Stop:
                GameSound.StopSe(playing, fadeTime);
                // So that later commands don't address the jingle that has ended.
                scenarioAccessor.JingleHandle = 0;
                break;
            case PelamSoundPlay.Start when reqId != 0:
                // Stopped with no fade before the new one starts, so the two don't overlap.
                GameSound.StopSe(playing, 0);
                scenarioAccessor.JingleHandle = GameSound.PlaySe(reqId, CallerId, allowLoop: true, Expression(1));
                // Expression started it at volume 0 in this case; without this it would stay
                // silent.
                if (fadeTime > 0) GameSound.MoveSeVol(scenarioAccessor.JingleHandle, fadeTime, volume);
                break;
        }
    }
}

/// <summary>A sound that later commands find again under the id that the scenario gives it.</summary>
public abstract class PelamCommandEventSlotSound : PelamCommandEventSound
{
    protected uint objectId;
    protected float pitch;

    /// <summary>
    /// From the scenario's objectId to the handle of the sound playing under it.
    /// </summary>
    protected abstract Dictionary<uint, uint> Slots { get; }
    protected abstract uint Play(SoundExpression expression);
    protected abstract void MoveVolume(uint handle);
    protected abstract void Stop(uint handle, float time);

    protected override void OnDisp()
    {
        // Read before the switch, because a stop removes the entry and a start overwrites it.
        var isPlaying = Slots.TryGetValue(objectId, out var playing);
        switch (playType)
        {
            case PelamSoundPlay.VolumeChange when isPlaying: MoveVolume(playing); break;
            // Remove acts within the test: it frees the slot and tells whether there was one. An
            // unknown id matches no case and nothing happens.
            case PelamSoundPlay.Stop when Slots.Remove(objectId): Stop(playing, fadeTime); break;
            case PelamSoundPlay.Start when reqId != 0:
                // The new sound starts before the old one fades. If id 7 holds handle 41 and Play
                // gives 42, the slot now holds 42, and 41 is stopped over ShortFade.
                Slots[objectId] = Play(Expression(pitch));
                if (fadeTime > 0) MoveVolume(Slots[objectId]);
                if (isPlaying) Stop(playing, ShortFade);
                break;
        }
    }
}

public sealed class PelamCommandEventSoundSe : PelamCommandEventSlotSound
{
    protected override Dictionary<uint, uint> Slots => scenarioAccessor.SeHandles;

    protected override void OnPrepare()
    {
        Register(settingController.GetSeAudioParamById(binaryReader.GetInt32Value()));
        ReadPlay();
        pitch = binaryReader.GetFloatValue(1);
        objectId = binaryReader.GetUInt32Value();
        // Without an id of its own the sound goes by its reqId, so this must follow Register. A
        // second start of the same sound then replaces the first.
        if (objectId == 0) objectId = reqId;
    }

    protected override uint Play(SoundExpression expression) =>
        GameSound.PlaySceneSe(reqId, allowLoop: true, expression: expression);

    protected override void MoveVolume(uint handle) => GameSound.MoveSeVol(handle, fadeTime, volume);
    protected override void Stop(uint handle, float time) => GameSound.StopSe(handle, time);
}

/// <summary>It may name the row of a text, and then begins with that.</summary>
public sealed class PelamCommandEventSoundVoice : PelamCommandEventSlotSound
{
    protected override Dictionary<uint, uint> Slots => scenarioAccessor.VoiceHandles;

    protected override void OnPrepare()
    {
        objectId = binaryReader.GetUInt32Value();
        // The record holds the request number itself, so no settings are asked.
        reqId = binaryReader.GetUInt32Value();
        headquarters.SoundLoader.Register(reqId);
        ReadPlay(hasFadeKind: false);
        pitch = binaryReader.GetFloatValue(1);
        // A voice in row 8 that names row 7 stores 7 under 8. When the text of row 7 calls
        // ExecuteChild, it finds that entry and begins the voice.
        if (binaryReader.GetInt32Value() is not 0 and var relationId)
            scenarioAccessor.ChildInfo[GetCommandRow()] = relationId;
    }

    protected override uint Play(SoundExpression expression) => GameSound.PlaySceneVoiceId(reqId, 1, expression);
    protected override void MoveVolume(uint handle) => GameSound.MoveVoiceVol(handle, fadeTime, volume);
    protected override void Stop(uint handle, float time) => GameSound.StopVoice(handle, time);
}

/// <summary>The jingle and voices go on.</summary>
public sealed class PelamCommandEventSoundSeAllStop : PelamCommandEventBase
{
    protected override void OnDisp()
    {
        foreach (var handle in scenarioAccessor.SeHandles.Values)
            GameSound.StopSe(handle, PelamCommandEventSound.ShortFade);
        // The handles are spent; a later stop or volume change for these ids finds no slot and
        // does nothing.
        scenarioAccessor.SeHandles.Clear();
    }
}

public sealed class PelamCommandEventSoundReverb : PelamCommandEventBase
{
    AudioReverbPreset reverbPreset;

    protected override void OnPrepare() => reverbPreset = (AudioReverbPreset)binaryReader.GetInt32Value();
    protected override void OnDisp() => GameSound.SetSceneReverbDirect(reverbPreset);
}
