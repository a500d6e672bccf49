namespace Tessary.UI;

/// <summary>
/// Fills the fixed texts of a screen. The screen calls for it, anew when the language may have changed.
/// </summary>
public class UIMsgTextBinder : Component
{
    [AuthoredRecord]
    public struct BindTextParameter(Label? targetText, int msgNo)
    {
        public Label? TargetText = targetText;
        /// <summary>0 leaves the text as designed.</summary>
        public int MsgNo = msgNo;
    }

    [Authored] public List<BindTextParameter> bindTextParameters = [];

    public void Reset()
    {
        foreach (var parameter in bindTextParameters)
            if (parameter.TargetText != null && parameter.MsgNo > 0)
                parameter.TargetText.Text = Wording.Of(parameter.MsgNo);
    }
}

public static class TextBinders
{
    /// <summary>Fills the fixed texts of all that lies below.</summary>
    public static void BindTexts(this Component screen)
    {
        foreach (var texts in screen.Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
    }
}
