/*
 * Starts the application against a fake HTTP layer and tears it down after each test. The
 * constructor must run before Start, because it sets the resource host and key and the answer to
 * requests. A derived test can replace that answer to simulate other servers.
 */
using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>The application with its own resources, and servers that say what the test wants.</summary>
public abstract class ApplicationTest : GameTest
{
    protected ApplicationTest()
    {
        GameLayers.Define();
        SampleWorld.Open();
        EnvConst.ResourceHost = "http://resources/";
        EnvConst.ConstConfigKey = "0123456789abcdef0123456789ABCDEF";
        Machine.Http.Answer = _ => Configuration;
    }

    protected static HttpReply Configuration =>
        FakeHttp.Reply(
            EnvConst.EncodeData(
                """{"Servers":[{"Name":"Default","WebApiTimeout":5},{"Name":"Test","AppURI":"http://game"}]}"""));

    protected static AppManager Application => AppManager.Instance;

    public override void Dispose()
    {
        // A test may end before the start has finished, so Clear depends on it, while the
        // singletons are destroyed either way to keep them from reaching the next test.
        if (Application.IsInitialized) Application.Clear();
        AppManager.Destroy();
        DataManager.Destroy();
        base.Dispose();
    }

    protected static void Start()
    {
        AppManager.Create();
        StepUntil(() => Application.IsInitialized);
    }

    /// <summary>The message box on screen, once it can be pressed.</summary>
    protected static UISimpleDialog? OpenBox =>
        CommonUIManager.IsInstance() && CommonUIManager.Instance is { IsInitialized: true } ui && ui.IsEnableTouch()
            ? SceneObject.FindComponent<UISimpleDialog>() : null;
}
