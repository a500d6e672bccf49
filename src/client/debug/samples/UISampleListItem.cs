/*
 * Shows one entry of the sample list by its Id and keeps that entry in CurrentParam.
 */
namespace Tessary.UI.Sample;

public class UISampleListItem : UIItemRenderer
{
    public class Parameter
    {
        public int Id;
    }

    [Authored] PlainText text;

    public Parameter? CurrentParam { get; private set; }

    public void Setup(Parameter param)
    {
        CurrentParam = param;
        text.Text = param.Id.ToString(CultureInfo.InvariantCulture);
    }
}
