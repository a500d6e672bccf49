/*
 * Remembers the list's scroll position and writes it back in each update of a transition. Enter
 * stores position and callback before Open starts the fade; Leave hands the callback to Close,
 * which calls it before the page goes.
 */
namespace Tessary.UI;

/// <summary>A page around one list, which it holds still while it fades.</summary>
public abstract class FadingListPage<T> : FadingPage<T> where T : FadingListPage<T>
{
    /// <summary>1 is the top.</summary>
    protected float ScrollPositionBackup = 1;
    Action? leaveCallback;

    protected abstract UIItemGrid List { get; }

    protected override void OnInit()
    {
        base.OnInit();
        List.TouchEvent = TouchEvent;
    }

    protected void Enter(PageContext context, Action? leaveCallback, float scrollPosition)
    {
        this.leaveCallback = leaveCallback;
        ScrollPositionBackup = scrollPosition;
        Open(context);
    }

    protected override void Leave() => Close(leaveCallback);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsTransitionBusy()) List.ScrollRect.VerticalPosition = ScrollPositionBackup;
    }

    protected override void FadeOut()
    {
        var scroll = List.ScrollRect;
        // A list that fits its view has no place to keep and counts as top. Read before the fade,
        // in which OnUpdate writes it back.
        ScrollPositionBackup = scroll.Content!.Height > scroll.Owner.Rect.Height ? scroll.VerticalPosition : 1;
        base.FadeOut();
    }
}
