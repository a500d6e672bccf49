using Ovrane.Localization;
using Tessary.Resources;
using Vantrel.Tests.Resources;

namespace Vantrel.Tests;

/// <summary>For tests in which the game judges by its own tables, without any screen.</summary>
public abstract class MasteredServerTest : ServerTest
{
    public override void Dispose()
    {
        MasterManager.Destroy();
        MasterUtil.ClearCache();
        LanguageManager.Destroy();
        AssetBundleManager.Destroy();
        base.Dispose();
    }

    /// <summary>Archives and master sheets, by the game's own set-up.</summary>
    protected static void Download()
    {
        var application = new SceneObject("application").Add<TestApplication>();
        var groups = new ResourceGroupManager();
        MasterSet.LoadGroups = groups;
        LanguageManager.CreateInstance(application.Owner, groups);
        var setup = new ArchiveSetup(application);
        setup.SetupDownloadAssetBundles(showDisp: true);
        Until(() => setup.IsDownloadedAssetBundles);
        MasterManager.Instance.Attach(new MasterSet(MasterConst.masterInfos));
        Until(() =>
        {
            MasterManager.Instance.Update();
            return MasterManager.Instance.IsInitialized;
        });
    }
}
