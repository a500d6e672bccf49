using Tessary.Util;
using Vantrel.Rendering;

namespace Tessary.Scene;

/// <summary>Goes on where the story would have led.</summary>
public sealed class StoryStandIn : StandInScene, IStoryScene
{
    const int Message = 39900002;

    AdvSceneParameters? Story => SceneArgs.Parameters as AdvSceneParameters;

    public override SceneTypes GetSceneType() => SceneTypes.Adv;

    public IReadOnlyList<Camera> GetCameras() => [];

    public void ShowBg(bool show) { }

    protected override void Prepare()
    {
        var texts = MasterUtil.GetAdventureMstAccessor();
        Tell(Message, string.Join("\n", Story?.PlayAdvIds.Select(id => MasterUtil.GetAdventureMst(id).NAMEValue(texts)) ?? []));
    }

    protected override void GoOn()
    {
        if (Story is { FinishCallback: { } finished } story)
        {
            story.FinishCallback = null;
            finished();
        }
        else if (Story is { NextScene: SceneTypes.QuestPhaseDirector }) QuestPhaseDirector.Instance.NextQuestPhase();
        else ScenePush(Story?.NextScene ?? SceneTypes.Home, Story?.NextParameters);
    }
}
