/*
 * Turns slider movements into volumes. The slider counts steps from 0 to 10 while the settings
 * store percent, so step 7 is stored as 70. SetVolume handles all three sliders: a drag changes
 * the copy in soundSetting and is heard at once, while the beginning and end of a drag lock and
 * unlock the dialog's scrolling. Effects and voice also play a sample when the slider is let go.
 */
using static Tessary.UI.UISlider;

namespace Tessary.UI.Option;

// The three volumes, and the samples that they are tried with.
public sealed partial class UIOptionManager
{
    const int SoundMaxValue = 10, PercentPerStep = 10;
    const uint SampleSe = 100050;

    public static void PlaySampleSe() => GameSound.PlaySe(SampleSe);

    /// <summary>The first unit of the current deck speaks.</summary>
    public static void PlaySampleVoice()
    {
        var deck = Store.UserUnit.GetDeckInfo(Store.UserActualInfo.DeckNo, UIDeckData.DeckType.Quest);
        if (deck.DeckNo == -1) return;
        foreach (var place in (deck.UnitInfo ?? "").Split('-'))
        {
            // Takes the number after the colon, so "1:205" gives 205; without a colon IndexOf
            // gives -1 and the whole text is parsed. Empty places and unreadable ones are skipped.
            if (!int.TryParse(place.AsSpan(place.IndexOf(':') + 1), out var unitId) || unitId == 0) continue;
            var owned = Store.UserUnit.PublicInfo;
            var wornId = owned.UnitInfoList.GetValueOrDefault(unitId).UnitDressID;
            var dressId = owned.UnitDressInfoList.GetValueOrDefault(wornId).UnitDressID;
            if (dressId != 0) GameSound.PlayVoiceTag(dressId, VoiceTag.skill1);
            // Ends the search at the first unit found, even if it had no dress to speak with.
            return;
        }
    }

    void SetBgmVolumeValue(SliderEvent e, UISlider slider) =>
        SetVolume(ref soundSetting.bgmVolume, ConfigSoundType.Bgm, e, slider);

    void SetSeVolumeValue(SliderEvent e, UISlider slider)
    {
        SetVolume(ref soundSetting.seVolume, ConfigSoundType.Se, e, slider);
        if (e == SliderEvent.End) PlaySampleSe();
    }

    void SetVoiceVolumeValue(SliderEvent e, UISlider slider)
    {
        SetVolume(ref soundSetting.voiceVolume, ConfigSoundType.Voice, e, slider);
        if (e == SliderEvent.End) PlaySampleVoice();
    }

    float GetBgmVolumeValue() => StepOf(soundSetting.bgmVolume);
    float GetSeVolumeValue() => StepOf(soundSetting.seVolume);
    float GetVoiceVolumeValue() => StepOf(soundSetting.voiceVolume);
    static float GetDefaultSoundValueForSlider() => Define(DefineMstConst.DEFINE_OPTION_SOUND_DEFAULT);

    /// <summary>
    /// Halves go to the even step: 70 gives 7, 65 gives 6 and 75 gives 8.
    /// </summary>
    static float StepOf(int volume) => MathF.Round((float)volume / PercentPerStep);

    void SetVolume(ref int volume, ConfigSoundType type, SliderEvent e, UISlider slider)
    {
        if (e != SliderEvent.Drag)
        {
            ctrlEventCallback?.Invoke(e == SliderEvent.Begin
                ? UIOptionDialog.ControllEvent.LockScroll : UIOptionDialog.ControllEvent.UnlockScroll);
            return;
        }
        // FillAmount is on the scale of steps: 7 is stored as 70 and applied as 0.7.
        volume = (int)slider.FillAmount * PercentPerStep;
        GameConfig.ApplySetting(type, slider.FillAmount / SoundMaxValue, noClamp: false, fadeTime: 0);
    }
}
