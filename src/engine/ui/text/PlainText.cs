namespace Vantrel.UI;

/// <summary>Shows its text as it stands, angle brackets included.</summary>
public class PlainText : TextGraphic
{
    protected override bool IsRich => false;
}
