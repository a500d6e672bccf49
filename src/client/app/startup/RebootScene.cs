using Vantrel.Assets;

namespace Tessary.Scene;

/// <summary>Tears the application down and begins anew with the first scene.</summary>
public sealed class RebootScene : BaseScene
{
    bool isUnderWay;

    public override SceneTypes GetSceneType() => SceneTypes.Reboot;

    /// <summary>The cover stays: the shared interface below it belongs to a scene that is gone.</summary>
    protected override void OnAwake() => faderParam.fadeInDuration = 0;

    /// <summary>The engine's call: the application won't be there to hand out frames.</summary>
    protected override void OnUpdate()
    {
        if (!isUnderWay) StartRoutine(Reboot());
        isUnderWay = true;
    }

    static IEnumerator Reboot()
    {
        ConnectManager.SendLastChanges();
        while (Engine.IsFinishing) yield return null;
        AppManager.Instance.Clear();
        AppManager.Destroy();
        // What was destroyed leaves at the end of the frame.
        yield return null;
        yield return Archives.FreeUnused();
        Scenes.Load("Splash");
    }
}
