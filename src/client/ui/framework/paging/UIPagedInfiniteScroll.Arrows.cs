/*
 * Looks after the two optional arrows of a horizontal scroll: clicks go one page back or on
 * through ToHPageNum, and looped tweens swing the arrows until Destroy kills them.
 * ShowArrowsOfPage runs after page changes and hides the arrow that would lead past an end.
 */
namespace Tessary.UI.Base;

public partial class UIPagedInfiniteScroll
{
    const float ArrowMoveDistance = 10;
    const float ArrowScaleDuration = 0.6f;

    [Authored(Optional = true)] protected UIProxyButton? leftArrow, rightArrow;

    Tween[] arrowTweeners = [];
    Vector2 leftArrowDefaultPos, rightArrowDefaultPos;
    bool isCachedArrowPos;

    /// <summary>Before its owner goes.</summary>
    public void Destroy()
    {
        foreach (var tween in arrowTweeners) tween.Kill();
        arrowTweeners = [];
    }

    void SetUpArrows()
    {
        if (leftArrow == null || rightArrow == null) return;
        if (!Horizontal)
        {
            ShowArrows(false, false);
            return;
        }
        leftArrow.SetClickCallback(() => ToHPageNum(-1));
        rightArrow.SetClickCallback(() => ToHPageNum(1));
        var left = leftArrow.Owner.Rect;
        var right = rightArrow.Owner.Rect;
        // Read at the first setup and kept: later the arrows may be in mid-swing, and a place read
        // then would shift them for good.
        if (!isCachedArrowPos)
        {
            leftArrowDefaultPos = left.AnchoredPosition;
            rightArrowDefaultPos = right.AnchoredPosition;
            isCachedArrowPos = true;
        }
        // The old tweens must stop before the places are put back, or they would go on moving the
        // arrows.
        Destroy();
        left.AnchoredPosition = leftArrowDefaultPos;
        right.AnchoredPosition = rightArrowDefaultPos;
        arrowTweeners = [Swing(left, -ArrowMoveDistance), Swing(right, ArrowMoveDistance)];
    }

    static Tween Swing(UIRect arrow, float way) =>
        arrow.MoveAnchoredXTo(arrow.AnchoredPosition.X + way, ArrowScaleDuration).Looped(mode: LoopMode.BackAndForth);

    void ShowArrows(bool left, bool right)
    {
        leftArrow.IfExists?.Owner.Active = left;
        rightArrow.IfExists?.Owner.Active = right;
    }

    /// <summary>No arrow leads beyond the ends.</summary>
    void ShowArrowsOfPage()
    {
        // With 3 columns, page 0 shows just the right arrow, page 1 both, and page 2 just the
        // left.
        if (isNotInfinite && Horizontal && hPageMaxNum > 1)
            ShowArrows(hPageNum != 0, hPageNum + 1 != pagedRects.GetLength(1));
    }
}
