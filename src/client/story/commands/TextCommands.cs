/*
 * Runs the story commands that show text, tint the backdrop behind it, clear it and open windows
 * for questions and items. A command with settings reads them from binaryReader in OnPrepare;
 * OnDisp then leads to OnAction through AddInActionHandle, and OnAction answers false for as long
 * as the command has to wait. The commands share one wide-screen window, one text processor and
 * one slot for an open popup. They take turns by asking whether these are free and trying again on
 * a later pass.
 */
namespace Ovrane.Pelam;

/// <summary>Waits until the window is free, and hands it a message.</summary>
public abstract class PelamCommandEventText : PelamCommandEventBase
{
    protected TextInfo text;
    PelamTextAlignment alignment;
    float fadeSpeed;
    int textSpeed, fontSize;
    bool activate;

    /// <summary>
    /// Reads move through the data in order, so neither the calls here nor their place in OnPrepare
    /// can be swapped without shifting the values that follow.
    /// </summary>
    protected void ReadMessage()
    {
        (text.nameOffset, text.offset) = binaryReader.GetMessageInfo();
        text.sendMsgPtn = binaryReader.GetEnumValue<PelamSendMsg>();
        fadeSpeed = binaryReader.GetFloatValue();
    }

    protected void ReadLook()
    {
        alignment = binaryReader.GetEnumValue<PelamTextAlignment>();
        textSpeed = binaryReader.GetInt32Value();
        fontSize = binaryReader.GetInt32Value();
        text.dispWait = binaryReader.GetFloatValue();
    }

    /// <summary>
    /// Queues the text first and then waits for its display. Resetting activate lets a command that
    /// begins again set up the window again.
    /// </summary>
    protected override void OnBegin()
    {
        activate = false;
        textProcessor.AddTextInfoQueue(text);
        AddWaitDispHandle();
    }

    protected override void OnDisp() => AddInActionHandle();

    protected override bool OnAction()
    {
        var window = headquarters.WideScreenWindow;
        if (!activate)
        {
            // Asked only until the window is set up. After that the command goes straight to
            // TextAction, so a processor busy with this very text can't block it.
            if (textProcessor.IsBusy) return false;
            if (text.isScreen) window.SetScreenText();
            else window.SetMainText();
            window.SetTextMesh(PelamUtility.ConvertTextAlignment(alignment), textSpeed, fontSize, fadeSpeed);
            // Set once per run, so that later passes neither reset the window nor start the
            // children a second time.
            activate = true;
            ExecuteChild();
        }
        return textProcessor.TextAction(window);
    }
}

public sealed class PelamCommandEventTextMain : PelamCommandEventText
{
    /// <summary>
    /// The character's id lies between the two shared blocks and the face after them, which is why
    /// the shared reading is split into two methods.
    /// </summary>
    protected override void OnPrepare()
    {
        ReadMessage();
        text.charaId = binaryReader.GetInt32Value();
        ReadLook();
        text.faceId = binaryReader.GetInt32Value();
    }
}

public sealed class PelamCommandEventTextScreen : PelamCommandEventText
{
    protected override void OnPrepare()
    {
        ReadMessage();
        ReadLook();
        text.fadeWait = binaryReader.GetFloatValue();
        // Not read from the data: the type of the command decides it, and OnAction picks the
        // screen text by it.
        text.isScreen = true;
    }
}

/// <summary>The backdrop of full-screen texts. As with the screen, "out" covers and "in" uncovers.</summary>
public sealed class PelamCommandEventTextScreenBack : PelamCommandEventBase
{
    PelamFade fade;
    Color backColor;

    protected override void OnPrepare()
    {
        fade = binaryReader.GetEnumValue<PelamFade>();
        waitTime = binaryReader.GetFloatValue();
        backColor = binaryReader.GetColorValue();
        // Any other fade gets no time of its own. OnAction then takes the same alpha branch as for
        // In, but leaves the backdrop switched on.
        if (fade is not (PelamFade.In or PelamFade.Out)) waitTime = 0;
    }

    protected override void OnDisp()
    {
        // Needed for both directions, because uncovering also starts from a visible backdrop.
        headquarters.WideScreenWindow.ActiveBackScreen(true);
        AddInActionHandle();
    }

    protected override bool OnAction()
    {
        var progress = Advance();
        var window = headquarters.WideScreenWindow;
        var eased = PelamUtility.CalcEase(progress, PelamEase.EaseOut);
        // The colour's own alpha is the upper limit. With an alpha of 0.8 and eased at 0.25, Out
        // gives 0.2 and In gives 0.6.
        window.SetBackColor(backColor.WithAlpha(backColor.A * (fade == PelamFade.Out ? eased : 1 - eased)));
        // After Out the backdrop stays on, since it has to go on covering.
        if (progress >= 1 && fade == PelamFade.In) window.ActiveBackScreen(false);
        return progress >= 1;
    }
}

public sealed class PelamCommandEventTextClear : PelamCommandEventBase
{
    protected override void OnDisp() => AddInActionHandle();

    protected override bool OnAction()
    {
        // Waits for the processor, so that a text still in progress isn't wiped.
        if (textProcessor.IsBusy) return false;
        headquarters.WideScreenWindow.MessageClear();
        headquarters.WideScreenWindow.Hide();
        return true;
    }
}

/// <summary>
/// Opens a window, as soon as no other one of the story is open, and waits until it is closed. A skip closes it.
/// </summary>
public abstract class PelamCommandEventPopup : PelamCommandEventBase
{
    /// <summary>
    /// Tells the two cases of an empty slot apart: this command hasn't had its turn yet, or its
    /// window has been closed again.
    /// </summary>
    bool isOpen;

    /// <summary>
    /// The slot lives in the input controller, so popups see each other's windows there, and a
    /// pause can take the open one out of the window manager.
    /// </summary>
    UICommonWindow? Window
    {
        get => headquarters.UIInputController.Question;
        set => headquarters.UIInputController.Question = value;
    }

    /// <returns>Null when there is nothing to show.</returns>
    protected abstract UICommonWindow? Open();

    /// <summary>
    /// Subclasses have this run when their window is done. The emptied slot is what lets OnAction
    /// finish.
    /// </summary>
    protected void Closed() => Window = null;

    protected override void OnBegin()
    {
        isOpen = false;
        base.OnBegin();
    }

    protected override void OnDisp() => AddInActionHandle();

    /// <summary>
    /// While the slot is taken it waits. The first pass with a free slot opens the window and still
    /// returns false; the first free pass after that ends the command. If Open gives null, the slot
    /// stays empty and the next pass ends it.
    /// </summary>
    protected override bool OnAction()
    {
        if (Window != null) return false;
        if (isOpen) return true;
        Window = Open();
        isOpen = true;
        return false;
    }

    protected override void OnActionEnd(bool skipEnd)
    {
        // Without isOpen, a skip would close another command's window while this one is still
        // waiting for its turn.
        if (skipEnd && isOpen && Window != null) Window.ExitModal();
    }
}

/// <summary>A question with two answers, each with a point to go on at.</summary>
public sealed class PelamCommandEventPopupSelect : PelamCommandEventPopup
{
    MessageInfo text, title, yes, no;
    string? jumpPoint1, jumpPoint2;

    protected override void OnPrepare()
    {
        text = binaryReader.GetMessageInfo();
        title = binaryReader.GetMessageInfo();
        yes = binaryReader.GetMessageInfo();
        no = binaryReader.GetMessageInfo();
        jumpPoint1 = binaryReader.GetStringValue();
        jumpPoint2 = binaryReader.GetStringValue();
    }

    protected override UICommonWindow Open()
    {
        var dialog = CommonUIManager.Instance.GetMessageBox();
        dialog.EnterModalYN(Answer, new()
        {
            content = Text(text), title = Text(title), rbutton = Text(yes), lbutton = Text(no), layer = LayerTypes.High,
        });
        return dialog;
    }

    void Answer(UISimpleDialog.Result result)
    {
        // The jump comes before the slot is freed, so the command can't end before its target is
        // chosen. Any result but Yes takes the second point.
        scenarioAccessor.JumpExecute(result == UISimpleDialog.Result.Yes ? jumpPoint1 : jumpPoint2);
        Closed();
    }

    /// <summary>
    /// Only offsets are kept from OnPrepare; the strings are fetched from the pool when the window
    /// opens.
    /// </summary>
    string? Text(MessageInfo message) => binaryReader.GetStringFromPool(message.textOffset);
}

/// <summary>Shows the item of the story's row. It is the server that gives it.</summary>
public sealed class PelamCommandEventPopupItem : PelamCommandEventPopup
{
    const string DefaultItem = "42:102900:1";

    protected override UICommonWindow? Open()
    {
        var info = headquarters.AdvParameter.AdvItemInfo;
        if (info == "") info = DefaultItem;
        var item = ItemUtil.getItemParam(info);
        // An item without a name gets no window, and the command ends on its next pass.
        if (string.IsNullOrEmpty(ItemUtil.GetTypicalName(item.type, ItemUtil.GetTypicalId(item), false))) return null;
        var dialog = CommonUIManager.Instance.GetItem();
        dialog.EnterModalGetItem(new CmnItemParam { ItemInfo = info, IsShort = true, IsNotHolder = true },
            Wording.Of(UiMsg.MSG_UI_QRESULT_34000009), Closed, showIconItemName: true);
        return dialog;
    }
}
