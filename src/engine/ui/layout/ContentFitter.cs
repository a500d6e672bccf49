namespace Vantrel.UI;

/// <summary>Makes its rectangle as large as the text or the layout group on the same object prefers.</summary>
public sealed class ContentFitter : LayoutHost
{
    bool fitWidth, fitHeight = true;

    [Authored]
    public bool FitWidth { get => fitWidth; set => Change(ref fitWidth, value); }

    [Authored]
    public bool FitHeight { get => fitHeight; set => Change(ref fitHeight, value); }

    protected override void Arrange()
    {
        if (Get<IPreferredSize>() is not { } content) return;
        if (fitWidth) Owner.Rect.SetSize(0, content.PreferredWidth);
        if (fitHeight) Owner.Rect.SetSize(1, content.PreferredHeight);
    }

    void Change(ref bool field, bool value)
    {
        field = value;
        MarkOld();
    }
}
