namespace Tessary.UI;

/// <summary>A button of the footer with a badge.</summary>
public class UIFooterButton : UIProxyButton
{
    const string NoticeSymbol = "!";

    [Authored("the badge")]
    SceneObject notice;

    [Authored]
    Label noticeValue;

    /// <summary>The badge shows for numbers above 0 alone, as a number or as a sign.</summary>
    public void SetNotice(int num, bool isSymbol)
    {
        noticeValue.Text = isSymbol ? NoticeSymbol : num.ToString(CultureInfo.InvariantCulture);
        notice.Active = num > 0;
    }
}
