/*
 * Opens modal boxes for a battle, each tied to it through WindowOwner.Keep. Tell shows a text with
 * one button, while Question only builds the parameters of a yes/no dialog, which a caller can
 * alter with a "with" expression before handing them to Ask.
 */
namespace Tessary.Battle;

/// <summary>Messages and questions that lie over a battle, and go with it.</summary>
public sealed class Dialogs(BattleManager battle)
{
    UISimpleDialog NewMessageBox() => WindowOwner.Keep(battle, CommonUIManager.Instance.GetMessageBox());

    public void Tell(UiBuiltInMsg title, UiBuiltInMsg text, UiBuiltInMsg button, Action closed)
    {
        var texts = AppManager.Instance.UiBuiltInMsgManager;
        NewMessageBox().EnterModal(closed, new()
        {
            title = texts.GetUiMsg(title),
            content = texts.GetUiMsg(text),
            cbutton = texts.GetUiMsg(button),
            layer = LayerTypes.Top,
            unscaledTime = true,
        });
    }

    public static DialogParam Question(UiMsg title, UiMsg text, UiMsg yes, UiMsg no) => new()
    {
        title = Wording.Of(title),
        content = Wording.Of(text),
        rbutton = Wording.Of(yes),
        lbutton = Wording.Of(no),
        layer = LayerTypes.Top,
        unscaledTime = true,
    };

    /// <summary>
    /// Only Result.Yes is passed on as true; any other result counts as no.
    /// </summary>
    public void Ask(DialogParam question, Action<bool> answered) =>
        NewMessageBox().EnterModalYN(result => answered(result == UISimpleDialog.Result.Yes), question);
}
