namespace Tessary.UI.Login;

/// <summary>The one window of the account transfer: a text, up to two fields and up to two buttons.</summary>
public sealed class UIDeviceRegisterDialog : UICommonWindow
{
    /// <summary>Gets the texts of the first and the second field, empty without one.</summary>
    public delegate void EndCallback(string topInput, string btmInput);

    [AuthoredRecord]
    public struct InputUI
    {
        public SceneObject root;
        public Label headlineText;
        public InputField input;
    }

    /// <summary>Places in the arrays of the buttons.</summary>
    enum BtnIndex
    {
        Center = 0,
        Left = 1,
        Right = 2,
    }

    [Authored("grows with each field")] UIRect windowRect;
    [Authored("distance between the fields")] float spacing = 18;
    [Authored] Label mainText;
    [Authored] Label subText;
    [Authored("filled from the top")] InputUI[] inputFields = [];
    [Authored] SceneObject btnRoot;
    [Authored("behind the buttons")] SceneObject btnBackAccent;
    [Authored("centre, left, right")] UIProxyButton[] btns = [];
    [Authored("centre, left, right")] Label[] btnTexts = [];

    int inputSettingCount;
    EndCallback? endCallback, backCallback;
    Action? closeCallback;

    public static UIDeviceRegisterDialog CreateInstance(SceneObject template, Transform parent) =>
        template.Copy(parent).Get<UIDeviceRegisterDialog>()!;

    /// <param name="closeCallback">For the close button; without one the buttons alone lead on.</param>
    public void EnterModal(string title, string mainT, string subT, Action? closeCallback)
    {
        mainText.Text = mainT;
        subText.Text = subT;
        subText.Owner.Active = subT.Length > 0;
        btnRoot.Active = false;
        SetButtonBackAccentActive(true);
        foreach (var field in inputFields) field.root.Active = false;
        this.closeCallback = closeCallback;
        StartModal(title, LayerTypes.Custom, closeCallback != null);
    }

    /// <summary>Fills the next field.</summary>
    /// <param name="headline">Empty for none.</param>
    /// <param name="charLimit">0 for none.</param>
    public InputField SetInputField(string headline, string input, InputContent content, int charLimit = 0,
        bool isReadOnly = false)
    {
        var field = inputFields[inputSettingCount++];
        field.root.Active = true;
        windowRect.SetSize(1, windowRect.Height + field.root.Rect.Height + spacing);
        field.headlineText.Text = headline;
        field.headlineText.Owner.Active = headline.Length > 0;
        field.input.CharacterLimit = charLimit;
        field.input.Content = content;
        field.input.Text = input;
        field.input.ReadOnly = isReadOnly;
        field.input.Interactable = !isReadOnly;
        return field.input;
    }

    public void SetButtonBackAccentActive(bool isActive) => btnBackAccent.Active = isActive;

    public void SetSingleButton(string btnText, EndCallback callback)
    {
        ShowButtons(isDouble: false);
        SetButton(BtnIndex.Center, btnText, callback);
    }

    /// <summary>The button can be pressed while the field holds enough characters.</summary>
    public void SetSingleButton(string btnText, EndCallback callback, InputField input, int minLength)
    {
        SetSingleButton(btnText, callback);
        void Check(string text) => SetSingleButtonEnabled(text.Length >= minLength);
        input.ValueChanged.Add(Check);
        Check(input.Text);
    }

    public void SetDoubleButton(string leftText, EndCallback leftCallback, string rightText, EndCallback rightCallback)
    {
        ShowButtons(isDouble: true);
        SetButton(BtnIndex.Left, leftText, leftCallback);
        SetButton(BtnIndex.Right, rightText, rightCallback);
    }

    /// <summary>The transfer must not end without an answer: without a close button it is the left one's.</summary>
    public override void OnBackKey()
    {
        if (closeCallback == null) endCallback = backCallback;
        base.OnBackKey();
    }

    protected override void OnHide()
    {
        if (endCallback != null) endCallback(inputFields[0].input.Text, inputFields[1].input.Text);
        else closeCallback?.Invoke();
        base.OnHide();
    }

    void SetSingleButtonEnabled(bool isEnabled) => btns[(int)BtnIndex.Center].SetSelectable(isEnabled, true);

    void ShowButtons(bool isDouble)
    {
        btnRoot.Active = true;
        for (var i = 0; i < btns.Length; i++) btns[i].Owner.Active = isDouble == (i != (int)BtnIndex.Center);
    }

    void SetButton(BtnIndex index, string text, EndCallback callback)
    {
        if (index != BtnIndex.Right) backCallback = callback;
        btnTexts[(int)index].Text = text;
        btns[(int)index].SetClickCallback(() =>
        {
            endCallback = callback;
            Close();
        });
    }
}
