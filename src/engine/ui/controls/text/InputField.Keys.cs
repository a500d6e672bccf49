/*
 * Turns typed text, compositions and key presses into edits while the field has the focus. A
 * composition is only displayed; the editor's text changes when the finished text arrives and
 * passes through Add. Caret moves call ShowText themselves, while Delete and Add leave that to
 * TellChange.
 */
namespace Vantrel.UI;

public partial class InputField
{
    void ITypingTarget.OnTyped(InputEvent input)
    {
        if (!IsFocused) return;
        switch (input.Kind)
        {
            case InputKind.Text:
                composition = "";
                Add(input.Text);
                // Add shows nothing if it admits nothing, and the ended composition must still
                // vanish.
                ShowText();
                break;
            case InputKind.Composition when !ReadOnly:
                composition = input.Text;
                // For a composition the code is the caret's place within it, not a key.
                compositionCaret = Math.Clamp(input.Code, 0, input.Text.Length);
                ShowText();
                break;
            // The input method has the keys while it composes.
            case InputKind.KeyDown when composition.Length == 0:
                if (input.Control) PressWithControl((Key)input.Code, input.Shift);
                else Press((Key)input.Code, input.Shift);
                break;
        }
    }

    void Press(Key key, bool shift)
    {
        switch (key)
        {
            case Key.Left or Key.Right:
                editor.Step(key == Key.Left ? -1 : 1, word: false, shift);
                break;
            // There is only one line, so up and down go to its ends.
            case Key.Home or Key.Up:
                editor.MoveTo(0, shift);
                break;
            case Key.End or Key.Down:
                editor.MoveTo(editor.Text.Length, shift);
                break;
            case Key.Backspace or Key.Delete:
                Delete(key, word: false);
                return;
            case Key.Enter or Key.Escape:
                Leave();
                return;
            default:
                return;
        }
        ShowText();
    }

    void PressWithControl(Key key, bool shift)
    {
        switch (key)
        {
            case Key.A:
                SelectAll();
                break;
            case Key.C:
                Copy();
                break;
            case Key.X:
                // Copy refuses without a selection and for passwords, so nothing is lost that
                // isn't on the clipboard. A read-only field still copies, and Delete then does
                // nothing.
                if (Copy()) Delete(Key.Delete, word: false);
                break;
            case Key.V:
                Add(Clipboard.Read());
                break;
            case Key.Left or Key.Right:
                // A word step starts at the caret even if there is a selection: from the end of
                // "one two", left goes to index 4.
                editor.Step(key == Key.Left ? -1 : 1, word: true, shift);
                ShowText();
                break;
            case Key.Backspace or Key.Delete:
                Delete(key, word: true);
                break;
        }
    }

    void Delete(Key key, bool word)
    {
        if (ReadOnly) return;
        // At either end of the text there may be nothing to delete, and then no change is told.
        var before = editor.Text.Length;
        editor.Delete(key == Key.Delete ? 1 : -1, word);
        if (editor.Text.Length != before) TellChange();
    }

    bool Copy()
    {
        if (!editor.HasSelection || Content == InputContent.Password) return false;
        Clipboard.Write(editor.Selected);
        return true;
    }
}
