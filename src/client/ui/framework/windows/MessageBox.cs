/*
 * Fills and opens the message box that CommonUIManager hands out, either as a notice with one
 * button or as a question with yes and no. Overloads that take text numbers look them up through
 * Wording and pass the strings on, so a box is opened just in the Tell with two strings and the
 * Ask with a string question. Told waits on a Tell, and Confirm narrows an Ask.
 */
namespace Tessary.UI;

/// <summary>The two usual boxes. Their titles are numbers of interface texts.</summary>
static class MessageBox
{
    public static UISimpleDialog Tell(int title, string content, LayerTypes layer = LayerTypes.High,
        Action? closed = null, int button = Wording.Ok) => Tell(Wording.Of(title), content, layer, closed, button);

    public static UISimpleDialog Tell(string title, string content, LayerTypes layer = LayerTypes.High,
        Action? closed = null, int button = Wording.Ok)
    {
        var box = CommonUIManager.Instance.GetMessageBox();
        // With unscaledTime set the notice opens in a halted game, too. The noClose field stays
        // false, so the button also closes the box.
        box.EnterModal(closed, new()
        {
            title = title, content = content, cbutton = Wording.Of(button), layer = layer, unscaledTime = true,
        });
        return box;
    }

    /// <summary>
    /// Takes no layer, callback or button; a caller that needs one of these passes the content as a
    /// string to the fuller overload.
    /// </summary>
    public static UISimpleDialog Tell(int title, int content) => Tell(title, Wording.Of(content));

    /// <summary>Done when the notice is closed.</summary>
    public static Operation Told(string title, string content) =>
        Flows.Await(closed => Tell(title, content, closed: closed));

    public static UISimpleDialog Ask(int title, int question, Action<bool> answered,
        LayerTypes layer = LayerTypes.High) => Ask(title, Wording.Of(question), answered, layer);

    public static UISimpleDialog Ask(int title, string question, Action<bool> answered,
        LayerTypes layer = LayerTypes.High)
    {
        var box = CommonUIManager.Instance.GetMessageBox();
        // Result.Yes alone becomes true; any other result reaches the caller as false.
        box.EnterModalYN(result => answered(result == UISimpleDialog.Result.Yes), new()
        {
            title = Wording.Of(title), content = question, rbutton = Wording.Of(Wording.Yes),
            lbutton = Wording.Of(Wording.No), layer = layer, unscaledTime = true,
        });
        return box;
    }

    /// <summary>A question whose "no" does nothing.</summary>
    public static void Confirm(int title, int question, Action agreed, LayerTypes layer = LayerTypes.High) =>
        Confirm(title, Wording.Of(question), agreed, layer);

    /// <inheritdoc cref="Confirm(int, int, Action, LayerTypes)"/>
    public static void Confirm(int title, string question, Action agreed, LayerTypes layer = LayerTypes.High) =>
        Ask(title, question, isYes =>
        {
            // A "no" ends here unheard, so a caller that must react to it needs Ask.
            if (isYes) agreed();
        }, layer);
}
