/*
 * Gathers the counters, banners and film player that the battle shows over the fight.
 * BattleUIManager copies it from a template, then calls Init, OnLoaded and, with the battle's
 * steps, UpdateMe.
 */
using Ovrane.Localization;
using Ovrane.Sound;
using Vantrel.Audio;
using Vantrel.Video;

namespace Tessary.Battle.UI;

/// <summary>Holds what is counted and called out during a fight, and the player of the summons' films.</summary>
public class BattleUiCommon : Component
{
    [Authored] public ComboUI Combo;
    [Authored("battles count chains, but don't draw them")] public ChainUI chainUI;
    [Authored] public BreakDamageUI breakDamageUI;
    [Authored] public SkillHeadLine skillHeadLine;
    [Authored] public BattleUISummonEffect summonEffect;
    [Authored] public BtlMissionBanner missionBanner;
    [Authored] public TextWindowUI textWindow;
    [Authored] public VideoPlayer videoPlayer;
    [Authored] AudioSource videoAudio;

    float defaultVolume = 1;

    public void Init(int beastID)
    {
        skillHeadLine.Init();
        textWindow.Show(false);
        summonEffect.Setup(beastID);
        videoPlayer.Sound = videoAudio;
        // Has to be read before SetupVideoAudio changes the volume, or the setting would be
        // applied twice.
        defaultVolume = videoAudio.Volume;
    }

    public void OnLoaded(LocalizeResolvers resolvers)
    {
        breakDamageUI.OnLoaded(resolvers);
        Combo.OnLoaded();
    }

    public void UpdateMe()
    {
        Combo.UpdateMe();
        textWindow.UpdateMe();
    }

    /// <summary>
    /// Starts from the volume kept by Init, so repeated calls don't add up: 0.8 at a setting of 0.5
    /// gives 0.4.
    /// </summary>
    public void SetupVideoAudio() =>
        videoAudio.Volume = SoundManager.GetCategoryMasterVolume(SoundCategory.Movie, false) * defaultVolume;
}
