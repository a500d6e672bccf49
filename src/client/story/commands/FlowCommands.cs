namespace Ovrane.Pelam;

/// <summary>The commands behind it begin when its time is over, whatever still goes on.</summary>
public sealed class PelamCommandEventWait : PelamCommandEventBase
{
    bool tapSkip;

    /// <summary>A tap ends all other actions with it.</summary>
    public bool GetTapSkip() => tapSkip;

    protected override void OnPrepare()
    {
        waitTime = binaryReader.GetFloatValue();
        tapSkip = binaryReader.GetIntBoolValue();
    }

    protected override void OnBegin()
    {
        scenarioAccessor.ScenarioCommandStatus = ScenarioCommandStatus.Wait;
        AddWaitDispHandle();
    }

    protected override void OnDisp() => AddInActionHandle();

    protected override bool OnAction()
    {
        Advance();
        if (duration <= waitTime) return false;
        scenarioAccessor.ScenarioCommandStatus = ScenarioCommandStatus.None;
        return true;
    }
}

/// <summary>The commands behind it begin when all actions are over.</summary>
public sealed class PelamCommandEventRun : PelamCommandEventBase
{
    protected override void OnBegin() => scenarioAccessor.ScenarioCommandStatus = ScenarioCommandStatus.Run;
}

public sealed class PelamCommandEventEnd : PelamCommandEventBase
{
    protected override void OnBegin() => scenarioAccessor.Finish();
}

/// <summary>To the first point when the condition holds, else to the second.</summary>
public sealed class PelamCommandEventJump : PelamCommandEventBase
{
    string? jumpPoint1, jumpPoint2;
    int conditionValue1;
    PelamJumpCondition conditionType1;

    protected override void OnPrepare()
    {
        jumpPoint1 = binaryReader.GetStringValue();
        jumpPoint2 = binaryReader.GetStringValue();
        conditionValue1 = binaryReader.GetInt32Value();
        _ = binaryReader.GetInt32Value();
        conditionType1 = binaryReader.GetEnumValue<PelamJumpCondition>();
    }

    protected override void OnBegin() => scenarioAccessor.JumpExecute(Holds ? jumpPoint1 : jumpPoint2);

    bool Holds => conditionType1 switch
    {
        PelamJumpCondition.Switch => DataManager.Instance.IsSwitch(conditionValue1, none: true),
        PelamJumpCondition.Zel => DataManager.Instance.TotalZel >= conditionValue1,
        _ => false,
    };
}

public sealed class PelamCommandEventJumpPoint : PelamCommandEventBase
{
    protected override void OnPrepare()
    {
        var pointName = binaryReader.GetStringValue() ?? "";
        scenarioAccessor.JumpInfo.TryAdd(pointName, GetCommandRow() - 1);
    }
}

/// <summary>Files may hold it and its end; they repeat nothing.</summary>
public sealed class PelamCommandEventCommandLoop : PelamCommandEventBase;

public sealed class PelamCommandEventCommandLoopEnd : PelamCommandEventBase;

/// <summary>The story doesn't count as seen.</summary>
public sealed class PelamCommandEventNotClear : PelamCommandEventBase
{
    protected override void OnBegin() => headquarters.IsClear = false;
}

/// <summary>At its end the story whirls into the battle.</summary>
public sealed class PelamCommandEventEncountEffect : PelamCommandEventBase
{
    protected override void OnBegin() => headquarters.IsPlayEncountEffect = true;
}

public sealed class PelamCommandEventSkipForbidden : PelamCommandEventBase
{
    bool enable;

    protected override void OnPrepare() => enable = binaryReader.GetIntBoolValue(true);
    protected override void OnBegin() => headquarters.SkipForbidden = enable;
}

public sealed class PelamCommandEventSkipTapDisable : PelamCommandEventBase
{
    bool enable;

    protected override void OnPrepare() => enable = binaryReader.GetIntBoolValue(true);
    protected override void OnBegin() => scenarioAccessor.IsTextFeed = !enable;
}
