namespace Vantrel.UI;

public partial class ScrollView
{
    /// <summary>A bar leads while a finger holds it.</summary>
    void FollowBars()
    {
        if (HorizontalBar != null && HorizontalBar.IsPressed) HorizontalPosition = HorizontalBar.Value;
        if (VerticalBar != null && VerticalBar.IsPressed) VerticalPosition = VerticalBar.Value;
    }

    void ShowInBars(Rect view, Rect content)
    {
        if (HorizontalBar != null) Show(HorizontalBar, view.Width, content.Width, HorizontalPosition);
        if (VerticalBar != null) Show(VerticalBar, view.Height, content.Height, VerticalPosition);
    }

    /// <summary>The handle is as long as the visible share, less what the content is pulled beyond its ends.</summary>
    static void Show(ScrollBar bar, float view, float content, float position)
    {
        var beyond = MathF.Abs(position - Math.Clamp(position, 0, 1)) * (content - view);
        bar.Size = content > view ? (view - beyond) / content : 1;
        bar.Value = position;
    }
}
