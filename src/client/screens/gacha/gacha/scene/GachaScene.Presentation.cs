/*
 * Turns a draw's result into branch choices for the director's sequence and runs it.
 * StateTimelineSetup applies the choices on Enter and uncovers the screen once the sequence is
 * under way; StateTimelineWait then drives the cut-in and the film until the director stops, and
 * opens the result. Skip opens the waits and moves the head to the end, so a skipped draw reaches
 * the result by the same way.
 */
using Ovrane.Playables;
using Tessary.Master;
using Tessary.UI.Gacha;

namespace Tessary.Scene;

public sealed partial class GachaScene
{
    /// <summary>Seconds: at or beyond the end of the sequence.</summary>
    const float SkipTarget = 16.1f;

    /// <summary>The branches that a draw's presentation takes.</summary>
    /// <param name="initRank">The rarity that it hints at first, from 0.</param>
    /// <param name="cutins">Pictures to show, from 0.</param>
    /// <param name="movie">−1 for none.</param>
    public readonly record struct GachaDirectorInfo(
        int initRank, int rankup, int[] charaRoutes, int[] cutins, int movie)
    {
        /// <summary>
        /// An effect id that isn't a number falls back to rarity 1, which gives an initRank of 0.
        /// </summary>
        public static GachaDirectorInfo Of(GachaLotResult result)
        {
            var effect = int.TryParse(result.GachaEffectId, CultureInfo.InvariantCulture, out var id)
                ? MasterUtil.GetGachaEffectMst(id) : new GachaEffectMst { RARE = 1 };
            // The data counts pictures from 1, the cut-in from 0: picture 3 becomes index 2.
            var cutins = Array.ConvertAll(Numbers(result.GachaEffectAdvResourceInfo), static image => image - 1);
            return new(effect.RARE - 1, GetRankupId(effect.RESOURCE_ID_RANK),
                Numbers(result.GachaEffectAidResourceInfo), cutins, GetMovieId(effect.RESOURCE_ID_CONF));

            static int[] Numbers(string? text) => CommonUtil.SplitParamString(text, UtilityConst.Connma) ?? [];
        }
    }

    [Authored] Director director;
    [Authored] BranchTimeline rankup;
    [Authored("the ending: without a film, and after one")] BranchTimeline skip;
    [Authored] BranchTimeline[] characterRoutes = [];
    [Authored("they all hint at the same rarity")] BranchTimeline[] soulballs = [];
    [Authored] WaitTimeline[] waits = [];
    [Authored("the sequence brings those below it on stage")] Transform unitRoot;
    [Authored] GachaCutin cutin;
    [Authored] GachaMovie movie;
    [Authored] UIProxyButton skipBtn;

    /// <summary>
    /// The branch doesn't rise with the id: 99998 takes branch 3 and 99999 takes branch 2.
    /// </summary>
    public static int GetRankupId(int resourceIdRank) =>
        resourceIdRank switch { 99997 => 1, 99998 => 3, 99999 => 2, _ => 0 };

    /// <summary>
    /// The result is an index into GachaMovie's names, so 98999 plays the first film and 98998 the
    /// second.
    /// </summary>
    public static int GetMovieId(int resourceIdConf) => resourceIdConf switch { 98998 => 1, 98999 => 0, _ => -1 };

    void SetupPresentation()
    {
        movie.Initialize();
        this.BindTexts();
        skipBtn.SetText(Wording.Of(GachaMsg.Skip));
        skipBtn.SetClickCallback(Skip);
    }

    void StateTimelineSetup(StateMachineDelegator.Signal signal)
    {
        if (signal == StateMachineDelegator.Signal.Enter) ApplyGachaEffect();
        // The cover stays until the film has loaded and the head has left 0, so the first thing
        // seen is a running sequence.
        if (signal != StateMachineDelegator.Signal.Execute || !movie.IsReady || director.Time <= 0) return;
        Common.FadeOut(0, null);
        Transition(StateTimelineWait);
    }

    void StateTimelineWait(StateMachineDelegator.Signal signal)
    {
        if (signal != StateMachineDelegator.Signal.Execute) return;
        cutin.UpdateLogic();
        movie.UpdateLogic();
        if (!director.IsPlaying) OpenResult();
    }

    void ApplyGachaEffect()
    {
        var directorInfo = GachaDirectorInfo.Of(DataManager.Instance.GachaLotResult);
        SetGachaLayerMode(GachaLayerMode.TimeLine);
        SetObjectsActive(unitRoot.Children.Select(static unit => unit.Owner), false);
        // Has to come before the Setup calls below: they set the trigger of their own wait when
        // there is nothing to show, and clearing it afterwards would make the sequence pause for
        // nothing.
        foreach (var wait in waits) wait.trigger = false;
        foreach (var branch in soulballs) branch.SetBranchIndex(directorInfo.initRank);
        rankup.SetBranchIndex(directorInfo.rankup);
        // A route that the draw doesn't name gets branch 0.
        for (var i = 0; i < characterRoutes.Length; i++)
            characterRoutes[i].SetBranchIndex(directorInfo.charaRoutes.ElementAtOrDefault(i));
        skip.SetBranchIndex(directorInfo.movie >= 0 ? 1 : 0);
        cutin.Setup(directorInfo.cutins);
        movie.Setup(directorInfo.movie);
        director.Play();
        skipBtn.Owner.Active = true;
    }

    /// <summary>Nothing may hold the head as it leaves a loop or a pause. The result lifts the cover.</summary>
    void Skip()
    {
        if (!director.IsPlaying) return;
        Common.FadeInColor(0, Color.White, null);
        foreach (var wait in waits) wait.trigger = true;
        // Stop and not Skip, because Skip would invoke AfterCallback while the head is being moved
        // by hand.
        cutin.Stop();
        movie.Stop();
        director.Resume();
        // Once the director has run out there, StateTimelineWait sees that it no longer plays and
        // opens the result.
        director.Time = SkipTarget;
    }
}

/// <summary>A tap that lets the presentation go on.</summary>
public sealed class GachaTouch : Component
{
    const uint touchSeId = 100750;

    [Authored] WaitTimeline waitTimeline;

    public void Touch()
    {
        // Only the first tap makes a sound; after that, or once Skip has opened this wait, taps do
        // nothing.
        if (waitTimeline.trigger) return;
        GameSound.PlaySceneSe(touchSeId, allowLoop: true);
        waitTimeline.trigger = true;
    }
}
