/*
 * Shows an animated figure for the units out on a dungeon's conquests, as far as there are dots
 * for them. Setup hands the running conquests to the dots in order and remembers their outfits;
 * Refresh compares against these and calls Setup again when they differ. The row drives its active
 * dots itself, calling UpdateLogic in each update, and a dot follows IsOver to switch between
 * walking and standing.
 */
using Tessary.UI.Unit;
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>The units that are out on a dungeon's conquests, in a row.</summary>
public sealed class UIQuestSelectUnitDot : Component
{
    [Authored("as many as a dungeon has conquests")] UIConquestUnitDot[] dots = [];

    UIConquerQuestData[] conquests = [];
    int[] shownDresses = [];

    public void Setup(UIConquerQuestData[] conquests)
    {
        this.conquests = conquests;
        var running = Array.FindAll(conquests, static data => data.IsOut);
        shownDresses = Array.ConvertAll(running, static data => data.UnitDressId);
        foreach (var (i, dot) in dots.Index())
        {
            dot.Owner.Active = i < running.Length;
            if (i < running.Length) dot.CreateDot(running[i]);
        }
    }

    /// <summary>Those who are still out walk on.</summary>
    public void Refresh()
    {
        // The order counts too. An unchanged row is left alone, because Setup would create the
        // figures anew and interrupt their animation.
        if (!conquests.Where(static data => data.IsOut).Select(static data => data.UnitDressId)
            .SequenceEqual(shownDresses))
            Setup(conquests);
    }

    protected override void OnUpdate()
    {
        foreach (var dot in dots)
            if (dot.Owner.Active) dot.UpdateLogic();
    }
}

/// <summary>A unit walks while its conquest runs, and stands when its reward waits. A bubble tells the same.</summary>
public sealed class UIConquestUnitDot : UIUnitDot
{
    const string conquer = "10040", reward = "10070";

    [Authored] SkeletalAnimationController bubbleIcon;

    UIConquerQuestData data;
    /// <summary>Null until the figure stands.</summary>
    bool? isReward;

    public void CreateDot(UIConquerQuestData data)
    {
        this.data = data;
        isReward = null;
        bubbleIcon.Owner.Active = false;
        Create(UnitUtil.GetCharacterId(data.UnitDressId, 0), null);
    }

    public override void UpdateLogic()
    {
        base.UpdateLogic();
        // After CreateDot isReward is null, which equals neither true nor false, so the first pass
        // with a created figure gets through. Later passes do so when IsOver flips, which keeps
        // the animation from restarting in every update.
        if (!IsCreate || isReward == data.IsOver) return;
        isReward = data.IsOver;
        Show(true);
        PlayAnime(data.IsOver ? "idle_left" : "move_left", true, 0);
        SetBubbleIcon(data.IsOver);
    }

    void SetBubbleIcon(bool isOver)
    {
        bubbleIcon.Owner.Active = true;
        bubbleIcon.Transform.SetAsLastSibling();
        bubbleIcon.SetupSkeleton(bubbleIcon.Get<SkeletonGraphic>());
        bubbleIcon.Play(0, isOver ? reward : conquer, false, 0, 0);
    }
}
