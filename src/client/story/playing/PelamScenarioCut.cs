namespace Ovrane.Pelam;

/// <summary>
/// Commands begin together, load, are shown and act; a frame after the last has done so, the next ones begin. After a
/// timed wait they begin at once, while earlier actions go on.
/// </summary>
public sealed class PelamScenarioCut(PelamScenarioAccessor accessor)
{
    public enum CutState { Begin, WaitDisp, WaitAction, WaitFrame, Run, End, Error }

    CutState nowCutState;
    bool cutFrameWait;

    public bool IsCutEnd() => nowCutState == CutState.End;

    public void OnExecute()
    {
        if (IsCutEnd() && accessor.IsCanNext()) NextCut();
        if (accessor.IsCommandExec()) BeginCommands();
        accessor.OnUpdate();
        if (nowCutState == CutState.WaitDisp && accessor.WaitDisp()) nowCutState = CutState.WaitAction;
        if (nowCutState == CutState.WaitAction && accessor.WaitAction()) nowCutState = CutState.WaitFrame;
        if (nowCutState != CutState.WaitFrame) return;
        if (cutFrameWait) nowCutState = CutState.End;
        cutFrameWait = true;
    }

    void NextCut()
    {
        nowCutState = CutState.Begin;
        accessor.InitializeForNextCut();
    }

    void BeginCommands()
    {
        nowCutState = CutState.WaitDisp;
        cutFrameWait = false;
        // Only jumps that go round in a circle begin more commands than there are.
        for (var left = 2 * accessor.CommandCount; !accessor.DoCommand(); left--)
        {
            if (left > 0) continue;
            Log.Warn("A story jumps in a circle without waiting: it ends here.");
            accessor.Finish();
            return;
        }
    }
}

/// <summary>How the reader wants the texts to go on, and how long the present one has stood.</summary>
public sealed class PelamScenarioProgress
{
    const float fixedWaitTime = 1, lengthPerWaitTime = 0.1f, ForwardPace = 10;

    float autoWaitTime, durationTime;

    public bool Auto { get; set; } = true;

    /// <summary>Each text is there at once, and stands only for a glance.</summary>
    public bool Forward { get; set; }

    public bool Skip { get; set; }

    /// <summary>A text is whole and waits for its time or a tap.</summary>
    public bool IsTextWait { get; set; }

    public Action? EventSkip { get; set; }
    public Action<bool>? EventAuto { get; set; }
    public Action<bool>? EventForward { get; set; }

    public static float CalcMessageWaitTime(int messageLength) => messageLength * lengthPerWaitTime + fixedWaitTime;

    /// <summary>Without automatic play, only a tap ends the wait.</summary>
    public void SetAutoWait(float waitTime)
    {
        autoWaitTime = waitTime;
        durationTime = 0;
        IsTextWait = true;
    }

    public void ResetAutoWait() => autoWaitTime = durationTime = 0;
    public void FinishAutoWait() => durationTime = autoWaitTime;

    /// <returns>The wait is over.</returns>
    public bool UpdateAutoWait(float deltaTime)
    {
        if (Auto) durationTime += Forward ? deltaTime * ForwardPace : deltaTime;
        if (durationTime < autoWaitTime) return false;
        ResetAutoWait();
        IsTextWait = false;
        return true;
    }

    public void Disable() => Auto = Forward = Skip = false;

    public void InputSkip()
    {
        if (Skip) return;
        Skip = true;
        EventSkip?.Invoke();
    }

    public void InputAuto()
    {
        Auto = !Auto;
        EventAuto?.Invoke(Auto);
    }

    public void InputForward()
    {
        Forward = !Forward;
        EventForward?.Invoke(Forward);
    }
}
