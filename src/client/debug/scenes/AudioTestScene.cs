using System.Collections;
using System.Globalization;
using Ovrane.Sound;
using Tessary.Scene;
using Tessary.Sound;
using Tessary.UI;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;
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

    [Authored] AudioTestSlot BgmSlot;
    [Authored("holds the first slot, and gets the others")] UIRect ChannelGroup;
    [Authored] UICombo Reverb;
    [Authored] Label Voices;

    readonly List<AudioTestSlot> Channels = [];
    int clips;

    public override SceneTypes GetSceneType() => SceneTypes.AudioTest;

    protected override IEnumerator Prepare()
    {
        Reverb.Offer([.. ReverbList.Select(static preset => $"{preset}")], 0,
            static index => GameSound.SetSceneReverbDirect(ReverbList[index]));
        for (var i = 1; i <= NumChannels; i++) Channels.Add(Ovrane.Util.Instantiate(BgmSlot, ChannelGroup));
        (uint, string)[] effects = [.. List("SYSTEM", "SE", "EVENT", "AMBIENT"), .. List("VOICE")];
        foreach (var (index, channel) in Channels.Index()) channel.Setup($"SE {index + 1}", false, effects);
        BgmSlot.Setup("BGM", true, [.. List("BGM")]);
        GameSound.RequestLoadAudioByLoadTypes(AllLoadTypes);
        while (!GameSound.IsReady) yield return null;
        clips = GameSound.GetAllAudioClips().Count;
    }

    protected override void OnUpdate(float elapsedTime) =>
        Voices.Text = $"Voices: {Channels.Append(BgmSlot).Count(static slot => slot.IsPlaying())}  Clips: {clips}";

    protected override void OnDispose() => GameSound.SetSceneReverbDirect(Off);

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
    const float UsualVolume = 0.8f, MusicFade = 1.5f, VolumeTime = 0.1f, LoopPause = 1;

    [Authored] Label Label, VolumeText;
    [Authored] UICombo AudioName;
    [Authored] UIProxyButton PlayButton, LoopButton;
    [Authored] Slider VolumeSlider;

    uint SoundID, SoundHandle;
    bool bgmMode, isPlaying;
    Tween? autoPlay;

    public bool IsPlaying() => isPlaying;

    public void Setup(string label, bool bgmMode, (uint Id, string Label)[] list)
    {
        (Owner.Name, Label.Text, this.bgmMode) = (label, label, bgmMode);
        AudioName.Offer([.. list.Select(static sound => sound.Label)], -1, index => SetupRequest(list[index].Id));
        PlayButton.SetClickCallback(() =>
        {
            if (isPlaying || SoundID == 0) StopAudio();
            else PlayAudio();
        });
        VolumeSlider.ValueChanged.Add(OnChangeVolume);
        OnChangeVolume(VolumeSlider.Value = UsualVolume);
    }

    public void SetupRequest(uint soundId)
    {
        if (!bgmMode) StopAudio();
        SoundID = soundId;
        PlayAudio();
    }

    public void PlayAudio()
    {
        autoPlay?.Kill();
        PlayButton.isOn = isPlaying = true;
        if (bgmMode) GameSound.PlayBgm(SoundID, 1, MusicFade);
        else SoundHandle = GameSound.PlaySceneSe(SoundID, 1, true, new() { VolumeGain = VolumeSlider.Value },
            OnStopAudio);
    }

    public void StopAudio()
    {
        autoPlay?.Kill();
        var wasPlaying = isPlaying;
        PlayButton.isOn = isPlaying = false;
        if (wasPlaying && bgmMode) GameSound.FadeOutBgm(MusicFade);
        else if (wasPlaying) GameSound.StopSe(SoundHandle, 0);
    }

    protected override void OnDisabled() => StopAudio();

    void OnStopAudio()
    {
        if (!isPlaying) return;
        PlayButton.isOn = isPlaying = false;
        if (LoopButton.isOn) autoPlay = Tweens.After(LoopPause, PlayAudio).OwnedBy(this);
    }

    void OnChangeVolume(float value)
    {
        VolumeText.Text = value.ToString("F2", CultureInfo.InvariantCulture);
        if (isPlaying && bgmMode) GameSound.MoveBgmVol(VolumeTime, value);
        else if (isPlaying) GameSound.MoveSeVol(SoundHandle, VolumeTime, value);
    }
}
