namespace Ovrane.Pelam;

/// <summary>The stories' window: a text at the bottom, or one over the whole screen on a backdrop.</summary>
public sealed class PelamWideScreenWindow : PelamWindow
{
    /// <summary>Seconds that the frame stands empty before it goes: most texts follow at once.</summary>
    const float EmptyTime = 0.25f;

    [Authored] Label mainText, screenText;
    [Authored("around the main text")] SceneObject mainFrame;
    [Authored] Image screenBack;
    [Authored("shows that a tap goes on")] SceneObject nextMark;

    /// <summary>As the first label was authored.</summary>
    int fontSize;

    /// <summary>The frame's text is in use.</summary>
    bool isFramed;
    float emptyFor;

    /// <summary>Until the next text or backdrop shows its own part again.</summary>
    public void Hide() => isFramed = mainFrame.Active = screenText.Owner.Active = screenBack.Owner.Active = false;

    public void SetMainText() => Use(mainText);
    public void SetScreenText() => Use(screenText);

    /// <param name="textSpeed">Frames a character; this and the size may be 0 for the usual ones.</param>
    public void SetTextMesh(TextAlignment alignment, int textSpeed, int fontSize, float fadeSpeed)
    {
        if (this.fontSize == 0) this.fontSize = (int)messageText.FontSize;
        messageText.Alignment = alignment;
        fadeTime = fadeSpeed;
        SetTextSpeed(textSpeed);
        SetTextSize(fontSize);
    }

    public void SetTextSpeed(int textSpeed) =>
        feedCount = initFeedCount = PelamUtility.FrameCountToSec(textSpeed, DefaultFeedCount);

    public void SetTextSize(int size) => messageText.FontSize = (size == 0 ? fontSize : size) * SizeFactor;
    public Image GetBackScreen() => screenBack;
    public void ActiveBackScreen(bool active) => screenBack.Owner.Active = active;
    public void SetBackColor(Color color) => screenBack.Color = color;

    protected override void OnLateUpdate()
    {
        emptyFor = messageText.Text == "" ? emptyFor + Time.Delta : 0;
        mainFrame.Active = isFramed && emptyFor < EmptyTime;
        nextMark.Active = IsFeedText && messageText.Text != "" && messageText.Owner.ActiveInHierarchy;
    }

    void Use(Label label)
    {
        MessageClear();
        messageText = label;
        isFramed = label == mainText;
        emptyFor = 0;
        mainFrame.Active = isFramed;
        screenText.Owner.Active = screenBack.Owner.Active = label == screenText;
    }
}

/// <summary>The bars of a cinema picture.</summary>
public sealed class PelamCinesco : Component
{
    [Authored] SceneObject top, bottom;

    public void SetCinesco(PelamOnOff onOff, PelamCinema cinema)
    {
        if (!Enum.IsDefined(cinema)) return;
        top.Active = onOff == PelamOnOff.On && cinema != PelamCinema.Down;
        bottom.Active = onOff == PelamOnOff.On && cinema != PelamCinema.Up;
    }
}
