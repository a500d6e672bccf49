using Ovrane.Localization;
using Ovrane.Sound;
using Tessary.Master;
using Tessary.Resources;
using Vantrel.Effects;

namespace Tessary;

public sealed partial class AppManager
{
    /// <summary>
    /// Takes every manager down for a reboot. The player's data and the master tables stay: the next start begins with
    /// them anew.
    /// </summary>
    public void Clear()
    {
        IsInitialized = false;
        EffectSystem.Clear();
        Tweens.Clear();
        SceneController.Clear();
        LanguageManager.Destroy();
        TutorialManager.Destroy();
        CommonUIManager.Destroy();
        SoundManager.Destroy();
        GameSound.Destroy();
        ConnectManager.Destroy();
        RindleManager.Destroy();
        QuestPhaseDirector.DestroyInstance();
        UIPageManager.Destroy();
        PostProcessController.Destroy();
        AssetBundleManager.UnloadAll();
        AssetBundleManager.Destroy();
    }

    public void ClearMasterData()
    {
        ClearDataHolder();
        MasterManager.Instance.Dispose();
    }

    /// <summary>Forgets what screens keep of master and player data.</summary>
    public void ClearDataHolder() => DataHolders.Clear();
}
