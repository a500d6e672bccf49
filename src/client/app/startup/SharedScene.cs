using Vantrel.Assets;

namespace Tessary.Scene;

/// <summary>Lies between any two main scenes, so that the memory of the one is free before the other comes.</summary>
public sealed class SharedScene : BaseScene
{
    const float SettleTime = 0.1f;

    public override SceneTypes GetSceneType() => SceneTypes.Shared;

    protected override void OnAwake() => faderParam.fadeInDuration = 0;

    protected override IEnumerator OnSceneStart()
    {
        var arrival = Time.Now;
        yield return Archives.FreeUnused(thoroughly: true);
        while (Time.Now - arrival < SettleTime) yield return null;
        AppManager.Instance.SceneController.NextScene();
    }
}
