/*
 * Builds a sound test from the sound table. Prepare splits the rows into music and effects, sets
 * up one slot for music and seven for effects, and waits until the clips are loaded. A slot
 * reports the chosen list index to the scene, which turns it into a sound id and hands that back
 * through SetupRequest, so names and ids must keep the same order. From then on the slot plays,
 * stops and repeats by itself, and the scene only counts the slots that are playing.
 */
using Ovrane.Sound;
using Tessary.Scene;
using static Ovrane.Sound.AudioReverbPreset;
using static Tessary.Sound.GameSound.LoadType;

namespace Tessary;

/// <summary>Plays every sound of the tables: one piece of music and seven effects at once, in any room.</summary>
public sealed class AudioTestScene : DebugScene
{
    const int NumChannels = 7;

    static readonly GameSound.LoadType[] AllLoadTypes =
        [GameSound.LoadType.AreaMap, Home, GameSound.LoadType.Battle, BattleCommon, Adv, AdvCommon, Gacha];

    static readonly AudioReverbPreset[] ReverbList =
        [Off, Underwater, Quarry, Bathroom, SewerPipe, Hallway, Stoneroom, Cave, Concerthall, StoneCorridor];

    /// <summary>
    /// Parallel to ReverbList: one index serves the list of names, the caption and the preset.
    /// </summary>
    static readonly string[] ReverbNames = [.. ReverbList.Select(static preset => $"{preset}")];

    [Authored] AudioTestSlot BgmSlot;
    [Authored("the first channel; the others are copies")] AudioTestSlot ChannelSlot;
    [Authored] UIRect ChannelGroup;
    [Authored] UICombo Reverb;
    [Authored] Label Voices, Clips;

    readonly List<AudioTestSlot> Channels = [];
    uint[] bgmIDs = [], seIDs = [];
    int activeVoices, currentReverbIndex;

    public override SceneTypes GetSceneType() => SceneTypes.AudioTest;

    protected override IEnumerator Prepare()
    {
        Reverb.Text.Text = ReverbNames[0];
        Reverb.AddCallback(OnClickReverb);
        (bgmIDs, var bgmNames) = Split(List("BGM"));
        (seIDs, var seNames) = Split(List("SYSTEM", "SE", "EVENT", "AMBIENT").Concat(List("VOICE")));
        BgmSlot.Setup("BGM", true, bgmNames, OnSelectBgm);
        // The authored slot is the first channel, so the loop adds six copies. They are made
        // before Setup runs on the channels, so no copy is taken from a slot that already has its
        // callbacks.
        Channels.Add(ChannelSlot);
        while (Channels.Count < NumChannels) Channels.Add(Ovrane.Util.Instantiate(ChannelSlot, ChannelGroup));
        foreach (var (index, channel) in Channels.Index()) channel.Setup($"SE {index + 1}", false, seNames, OnSelectSe);
        GameSound.RequestLoadAudioByLoadTypes(AllLoadTypes);
        while (!GameSound.IsReady) yield return null;
        Clips.Text = $"Clips: {GameSound.GetAllAudioClips().Count}";
    }

    protected override void OnUpdate(float elapsedTime)
    {
        var playing = Channels.Count(static slot => slot.IsPlaying()) + (BgmSlot.IsPlaying() ? 1 : 0);
        // The label is written only when the count changes. Music together with two effects gives
        // "Voices: 3".
        if (playing == activeVoices) return;
        activeVoices = playing;
        Voices.Text = $"Voices: {playing}";
    }

    /// <summary>
    /// The reverb is set on GameSound and not on this scene, so it is turned off here lest the
    /// chosen room outlast the test.
    /// </summary>
    protected override void OnDispose() => GameSound.SetSceneReverbDirect(Off);

    void OnClickReverb() => Reverb.Open(ReverbNames, currentReverbIndex, OnSelectedReverb);

    void OnSelectedReverb(int index)
    {
        currentReverbIndex = index;
        GameSound.SetSceneReverbDirect(ReverbList[index]);
    }

    void OnSelectBgm(AudioTestSlot slot, int index) => slot.SetupRequest(bgmIDs[index]);

    void OnSelectSe(AudioTestSlot slot, int index) => slot.SetupRequest(seIDs[index]);

    /// <summary>
    /// The query runs twice, once for each array. Both runs are sorted alike, so place i of the ids
    /// belongs to place i of the names.
    /// </summary>
    static (uint[], string[]) Split(IEnumerable<(uint Id, string Label)> sounds) =>
        ([.. sounds.Select(static sound => sound.Id)], [.. sounds.Select(static sound => sound.Label)]);

    /// <summary>
    /// Sorts by id and then by label; a row with id 12 and name bell reads "12:bell". Each call
    /// sorts for itself, so the voices that Prepare appends come after all other effects, whatever
    /// their ids.
    /// </summary>
    static IEnumerable<(uint Id, string Label)> List(params string[] categories)
    {
        var table = MasterUtil.GetSoundMstAccessor();
        return table.Where(row => categories.Contains(row.CATEGORYValue(table)))
            .Select(row => ((uint)row.SOUND_ID, $"{row.SOUND_ID}:{row.NAMEValue(table)}")).Order();
    }
}

/// <summary>One row of the audio test: a sound, whether it plays and repeats, and its volume.</summary>
public sealed class AudioTestSlot : Component
{
    public delegate void AudioSelectCallback(AudioTestSlot slot, int index);

    const float UsualVolume = 0.8f, MusicFade = 1.5f, VolumeTime = 0.1f, LoopPause = 1;

    [Authored] Label Label, VolumeText;
    [Authored] UICombo AudioName;
    [Authored] UIProxyButton PlayButton, LoopButton;
    [Authored] Slider VolumeSlider;

    string[] AudioList = [];
    AudioSelectCallback callback;
    /// <summary>
    /// Stays -1 until an entry is picked. The pull-down ignores a pick of the present index, so
    /// starting at 0 would make the first entry impossible to choose.
    /// </summary>
    int currentAudioIndex = -1;
    uint SoundID, SoundHandle;
    bool bgmMode, isPlaying;
    /// <summary>The wait before a repeat.</summary>
    Tween? AutoPlay;

    public bool IsPlaying() => isPlaying;

    public void Setup(string label, bool bgmMode, string[] list, AudioSelectCallback callback)
    {
        Owner.Name = label;
        Label.Text = label;
        AudioName.Text.Text = "";
        this.bgmMode = bgmMode;
        AudioList = list;
        this.callback = callback;
        AudioName.AddCallback(OnClickAudioName);
        PlayButton.SetClickCallback(OnChangePlay);
        VolumeSlider.ValueChanged.Add(OnChangeVolume);
        VolumeSlider.Value = UsualVolume;
        // Fills the volume label whether or not setting the slider has raised its event. Nothing
        // plays yet, so no volume is moved.
        OnChangeVolume(UsualVolume);
    }

    public void SetupRequest(uint soundId)
    {
        // An effect is stopped while SoundHandle still refers to it, since PlayAudio overwrites
        // the handle. Music is not stopped first; PlayBgm is given a fade time instead.
        if (!bgmMode) StopAudio();
        SoundID = soundId;
        PlayAudio();
    }

    public void PlayAudio()
    {
        // Drops a repeat that is still waiting, so that a start by hand during the pause is not
        // followed by a second one.
        AutoPlay?.Kill();
        PlayButton.isOn = isPlaying = true;
        if (bgmMode) GameSound.PlayBgm(SoundID, 1, MusicFade);
        else SoundHandle = GameSound.PlaySceneSe(SoundID, 1, true, new() { VolumeGain = VolumeSlider.Value },
            OnStopAudio);
    }

    /// <summary>
    /// Also cancels a repeat during its pause. By then isPlaying is already false, so there is no
    /// sound to stop and only the wait is killed.
    /// </summary>
    public void StopAudio()
    {
        AutoPlay?.Kill();
        var wasPlaying = isPlaying;
        // Cleared before StopSe is called: should stopping raise OnStopAudio, it returns at once
        // and plans no repeat.
        PlayButton.isOn = isPlaying = false;
        if (wasPlaying && bgmMode) GameSound.FadeOutBgm(MusicFade);
        else if (wasPlaying) GameSound.StopSe(SoundHandle, 0);
    }

    protected override void OnDisabled() => StopAudio();

    void OnClickAudioName() => AudioName.Open(AudioList, currentAudioIndex, OnSelectedAudioName);

    void OnSelectedAudioName(int index)
    {
        currentAudioIndex = index;
        callback(this, index);
    }

    void OnChangePlay()
    {
        // An id of 0 means that no sound has been chosen; StopAudio then only puts the button back
        // to off.
        if (isPlaying || SoundID == 0) StopAudio();
        else PlayAudio();
    }

    /// <summary>
    /// Given to PlaySceneSe as the callback for an effect. Only a sound that was not stopped
    /// through StopAudio gets past the check, and with the loop button on it starts again after a
    /// pause of 1.
    /// </summary>
    void OnStopAudio()
    {
        if (!isPlaying) return;
        PlayButton.isOn = isPlaying = false;
        if (LoopButton.isOn) AutoPlay = Tweens.After(LoopPause, PlayAudio).OwnedBy(this);
    }

    /// <summary>
    /// The label shows two decimals with a point in every culture, 0.8 as "0.80". The volume itself
    /// is moved only while something plays; an effect is addressed by its handle, while music needs
    /// none.
    /// </summary>
    void OnChangeVolume(float value)
    {
        VolumeText.Text = value.ToString("F2", CultureInfo.InvariantCulture);
        if (isPlaying && bgmMode) GameSound.MoveBgmVol(VolumeTime, value);
        else if (isPlaying) GameSound.MoveSeVol(SoundHandle, VolumeTime, value);
    }
}
