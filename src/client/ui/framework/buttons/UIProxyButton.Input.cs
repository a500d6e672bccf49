namespace Tessary.UI.Base;

public partial class UIProxyButton
{
    /// <summary>Another button can be pressed this many seconds after a release.</summary>
    const float ReleaseDelay = 0.02f;

    /// <summary>The pressed button; a destroyed one holds nothing.</summary>
    static UIProxyButton? inputOwner;

    /// <summary>0 while the button is held.</summary>
    static float inputReleaseTime;

    bool IsInputTaken => inputOwner != null && inputOwner != this && (inputReleaseTime == 0 || Now < inputReleaseTime);

    void TakeInput()
    {
        inputOwner = this;
        inputReleaseTime = 0;
    }

    void ReleaseInput()
    {
        if (inputOwner == this) inputReleaseTime = Now + ReleaseDelay;
    }

    void ReleaseInputNow()
    {
        if (inputOwner == this) inputOwner = null;
    }
}
