/*
 * Runs the closing sequence of a battle for both outcomes. Setup hides it, Show clears the flags
 * and starts the subclass's UpdateMain, and callers can poll IsBusy until that routine is done.
 * UIArenaLose plays its clip and a short pause.
 */
using Tessary.Battle;
using Tessary.Battle.UI;
using Tessary.UI.Unit;

namespace Tessary.UI.Arena;

/// <summary>What closes the player's own battle: a clip, and what follows it.</summary>
public abstract class UIArenaWinLoseBase : Component, IArenaWinLose
{
    protected const float EndPause = 0.5f;

    [Authored] protected ClipPlayer anim;
    [Authored("the word")] protected SkeletalAnimationController title;

    protected bool skipped;
    Routine? main;
    bool animFinished;

    /// <summary>It waits out of sight.</summary>
    public virtual void Setup(ArenaWinResultParam param)
    {
        this.BindTexts();
        Owner.Active = title.Owner.Active = false;
    }

    public void Show()
    {
        Owner.Active = true;
        animFinished = false;
        skipped = false;
        main = StartRoutine(UpdateMain());
    }

    public void Skip() => skipped = true;

    /// <summary>
    /// False before the first Show too, as main is still null.
    /// </summary>
    public bool IsBusy() => main is { IsDone: false };

    public void AnimEventFinish() => animFinished = true;

    protected abstract IEnumerator UpdateMain();

    protected IEnumerator PlayMain(string clip)
    {
        anim.Replay(clip);
        while (!animFinished) yield return null;
    }
}

public sealed class UIArenaLose : UIArenaWinLoseBase
{
    const string MainAnimName = "arena_lose";

    public void AnimEventShowSkeletal() => title.Begin("anim_lose");

    protected override IEnumerator UpdateMain()
    {
        yield return PlayMain(MainAnimName);
        // Does not look at skipped, so Skip has no effect on a loss.
        yield return Wait.Seconds(EndPause);
    }
}
