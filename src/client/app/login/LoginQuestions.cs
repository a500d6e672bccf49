/*
 * Opens message boxes on the high layer and returns at once with an answer that the calling
 * routine yields on until a button is pressed. Tell has one button, so its end is the whole
 * message; Ask carries the choice in its value.
 */
namespace Tessary.Scene;

/// <summary>Message boxes that a routine waits for.</summary>
static class LoginQuestions
{
    public static Operation Tell(UiBuiltInMsg title, UiBuiltInMsg text, UiBuiltInMsg button)
    {
        var answer = new Answer<bool>();
        CommonUIManager.Instance.GetMessageBox().EnterModal(() => answer.Give(true), new()
        {
            title = Text(title), content = Text(text), cbutton = Text(button), layer = LayerTypes.High,
        });
        return answer;
    }

    /// <summary>The back key answers no.</summary>
    public static Answer<bool> Ask(UiBuiltInMsg title, UiBuiltInMsg text, UiBuiltInMsg yes, UiBuiltInMsg no)
    {
        var answer = new Answer<bool>();
        var box = CommonUIManager.Instance.GetMessageBox();
        // Only an explicit yes gives true; whatever else the box reports counts as no.
        box.EnterModalYN(result => answer.Give(result == UISimpleDialog.Result.Yes), new()
        {
            title = Text(title), content = Text(text), rbutton = Text(yes), lbutton = Text(no), layer = LayerTypes.High,
        });
        return answer;
    }

    static string? Text(UiBuiltInMsg id) => AppManager.Instance.UiBuiltInMsgManager.GetUiMsg(id);
}
