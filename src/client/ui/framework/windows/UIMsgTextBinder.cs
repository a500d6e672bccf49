using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Fills the fixed texts of a template in the current language, when its owner asks.</summary>
public class UIMsgTextBinder : Component
{
    [AuthoredRecord]
    public struct BindTextParameter(Label targetText, int msgNo)
    {
        public Label? TargetText = targetText;
        /// <summary>0 leaves the text as it is.</summary>
        public int MsgNo = msgNo;
    }

    [Authored]
    List<BindTextParameter> bindTextParameters = [];

    public void Reset()
    {
        foreach (var bound in bindTextParameters)
            if (bound.TargetText != null && bound.MsgNo > 0) bound.TargetText.Text = UiMsgUtil.GetUiMsg(bound.MsgNo) ?? "";
    }
}
