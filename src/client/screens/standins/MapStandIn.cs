using System.Collections;

namespace Tessary.Scene;

/// <summary>Leads home: the quests are there until the map is.</summary>
public sealed class MapStandIn : BaseScene
{
    public override SceneTypes GetSceneType() => SceneTypes.AreaMap;

    protected override void OnAwake() => faderParam.fadeInDuration = 0;

    protected override IEnumerator OnSceneStart()
    {
        AppManager.Instance.SceneController.ShrinkScene(SceneTypes.Home, null, null, true);
        yield break;
    }
}
