/*
 * Stands where a story would play: it waits for the resources, then lists the names of the
 * requested adventures on the panel. The panel's button runs GoOn, which picks the way out from
 * the same scene parameters: a callback, the next quest phase or another scene. Without such
 * parameters the list is empty and the way leads home.
 */
using System.Collections;
using Tessary.UI;
using Tessary.Util;
using Vantrel;
using Vantrel.Rendering;

namespace Tessary.Scene;

/// <summary>Goes on where the story would have led.</summary>
public sealed class StoryStandIn : BaseScene, IStoryScene
{
    const int Message = 39900002;
    const float ShowTime = 0.5f;

    [Authored] StandInPanel panel;

    AdvSceneParameters? Story => SceneArgs.Parameters as AdvSceneParameters;

    public override SceneTypes GetSceneType() => SceneTypes.Adv;

    public IReadOnlyList<Camera> GetCameras() => [];

    public void ShowBg(bool show) { }

    protected override IEnumerator OnSceneStart()
    {
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        CommonUIManager.Instance.HideCommonUI(true, CommonUIManager.ShowMode.All);
        CommonUIManager.Instance.ShowBackButton(false, true);
        var texts = MasterUtil.GetAdventureMstAccessor();
        var names = Story?.PlayAdvIds.Select(id => MasterUtil.GetAdventureMst(id).NAMEValue(texts)) ?? [];
        panel.Tell(Message, string.Join("\n", names), GoOn);
        EnsureFade(ShowTime);
    }

    void GoOn()
    {
        // A callback goes before any next scene. It is cleared before it runs, so it can't be run
        // twice from the same parameters.
        if (Story is { FinishCallback: { } finished } story)
        {
            story.FinishCallback = null;
            finished();
        }
        else if (Story is { NextScene: SceneTypes.QuestPhaseDirector }) QuestPhaseDirector.Instance.NextQuestPhase();
        else ScenePush(Story?.NextScene ?? SceneTypes.Home, Story?.NextParameters);
    }
}
