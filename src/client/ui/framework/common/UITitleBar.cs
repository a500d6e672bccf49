/*
 * Shows either a label or a picture as the title, never both by its own doing. Setting the text
 * hides the picture and forgets it, while setting a picture hides the label but keeps the text
 * readable. Pictures belong to the page: they are moved below this bar and hidden, not destroyed.
 */
namespace Tessary.UI;

/// <summary>Shows the title of a page, as a text or as a picture that the page supplies.</summary>
public class UITitleBar : UIBase
{
    [Authored("where pictures go", Optional = true)]
    UIRect? textImgAnchorPoint;

    Label? textComp;
    string _text = "";
    UIRect? _textImg;

    public bool isShown => Owner.Active;

    public string text
    {
        get => _text;
        set
        {
            _text = value;
            if (TextComp is { Exists: true } label)
            {
                label.Text = value;
                // An empty title hides the label as well.
                label.Owner.Active = value.Length > 0;
            }
            _textImg.IfExists?.Owner.Active = false;
            _textImg = null;
        }
    }

    /// <summary>None while the text shows.</summary>
    public UIRect? textImg
    {
        get => _textImg;
        set
        {
            if (_textImg != value)
            {
                _textImg.IfExists?.Owner.Active = false;
                _textImg = value;
                if (value != null) Place(value);
            }
            // Runs for the same picture too, so setting it again brings it back if something else
            // has hidden it.
            _textImg.IfExists?.Owner.Active = true;
            if (TextComp is { Exists: true } label) label.Owner.Active = false;
        }
    }

    Label? TextComp => textComp != null ? textComp : textComp = Owner.GetBelow<Label>(includeInactive: true);

    void Place(UIRect image)
    {
        if (textImgAnchorPoint == null)
        {
            SetParent(image, Owner.Rect);
            return;
        }
        image.SetParent(textImgAnchorPoint);
        image.AnchoredPosition = Vector2.Zero;
    }
}
