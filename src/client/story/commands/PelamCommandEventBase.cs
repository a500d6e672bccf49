namespace Ovrane.Pelam;

/// <summary>
/// One record of a scenario. It reads its parameters when the story is loaded; once begun, it joins the player's lists
/// as its steps need: loading, then waiting to be shown, then acting or running aside.
/// </summary>
public abstract class PelamCommandEventBase
{
    protected PelamHeadquarters headquarters;
    protected PelamScenarioAccessor scenarioAccessor;
    protected PelamScenarioSettingController settingController;
    protected PelamScenarioBinaryReader binaryReader;
    protected int commandPhase;

    /// <summary>Seconds that the action takes, and that it has taken.</summary>
    protected float waitTime, duration;

    int commandRowNum, commandHandle;
    ScenarioCommand scenarioCommand;

    protected PelamScenarioTextProcessor textProcessor => scenarioAccessor.TextProcessor;
    protected PelamGraphicsController graphicsController => headquarters.GraphicsController;
    protected PelamCharacterGraphicLayer characterLayer => graphicsController.CharacterLayer;
    protected PelamGraphicsDollController dollController => headquarters.GraphicsDollController;
    protected PelamGraphics3dBgModelController bgModelController => headquarters.Graphics3DController;
    protected PelamGraphicsEffectController effectController => headquarters.GraphicsEffectController;
    protected UIMovieTexture movieTexture => headquarters.MovieTexture;

    /// <summary>Among the commands that have begun.</summary>
    public int Turn { get; private set; }

    public ScenarioCommand GetCommand() => scenarioCommand;

    /// <summary>From 1.</summary>
    public int GetCommandRow() => commandRowNum;

    public int GetCommandHandle() => commandHandle;

    public void Prepare(PelamHeadquarters host, PelamScenarioAccessor accessor, ScenarioCommand cmd, int rowNum)
    {
        headquarters = host;
        scenarioAccessor = accessor;
        settingController = host.Settings;
        scenarioCommand = cmd;
        commandRowNum = rowNum;
        commandHandle = accessor.GetNextHandle();
        binaryReader = accessor.BinaryReader;
        var commandParamNum = binaryReader.GetInt32Value();
        binaryReader.StartReadLimit(commandParamNum);
        OnPrepare();
        binaryReader.EndReadLimit();
    }

    /// <summary>Afresh, also after a jump back.</summary>
    public void ExecuteBegin()
    {
        scenarioAccessor.RemoveHandle(commandHandle);
        scenarioAccessor.AddCommandMap(commandHandle, this);
        commandPhase = 0;
        duration = 0;
        Turn = scenarioAccessor.GetNextTurn();
        OnBegin();
    }

    public bool ExecuteLoading() => OnLoading();
    public bool ExecuteUpdate() => OnUpdate();
    public void ExecuteDisp() => OnDisp();
    public bool ExecuteAction() => OnAction();
    public void ExecuteActionEnd(bool skipEnd) => OnActionEnd(skipEnd);
    public void ExecuteSkip() => OnSkip();

    protected virtual void OnPrepare() { }

    /// <summary>Most commands wait to be shown, and first for what <see cref="IsReadyToShow"/> asks.</summary>
    protected virtual void OnBegin()
    {
        if (IsReadyToShow) AddWaitDispHandle();
        else AddLoadingHandle();
    }

    protected virtual bool IsReadyToShow => IsLoadDone();

    /// <summary>This and the other steps are called each frame until they answer true.</summary>
    protected virtual bool OnLoading()
    {
        if (!IsReadyToShow) return false;
        AddWaitDispHandle();
        return true;
    }

    /// <summary>Once all commands that began with it have loaded.</summary>
    protected virtual void OnDisp() { }

    /// <summary>The story waits for it.</summary>
    protected virtual bool OnAction() => true;

    /// <summary>The story goes on beside it.</summary>
    protected virtual bool OnUpdate() => true;

    /// <summary>A tap or a skip wants the action over with its next step.</summary>
    protected virtual void OnActionEnd(bool skipEnd) => duration = waitTime;

    /// <summary>In place of all else, when the story is skipped before it.</summary>
    protected virtual void OnSkip() { }

    protected void AddLoadingHandle() => scenarioAccessor.AddLoadingHandles(commandHandle);
    protected void AddWaitDispHandle() => scenarioAccessor.AddWaitDispHandles(commandHandle);
    protected void AddInActionHandle() => scenarioAccessor.AddInActionHandles(commandHandle);
    protected void AddUpdateHandle() => scenarioAccessor.AddUpdateHandles(commandHandle);

    /// <summary>Loads the one asset that the command shows; nothing without a name.</summary>
    protected void LoadAsync<T>(string assetBundle, string? path)
    {
        if (!string.IsNullOrEmpty(path)) scenarioAccessor.StartLoad(commandHandle, assetBundle, path, typeof(T));
    }

    protected bool IsLoadDone() => scenarioAccessor.IsLoadCompleted(commandHandle);
    protected T? GetLoaded<T>() where T : class => scenarioAccessor.GetLoadOperation(commandHandle)?.GetAsset<T>();

    /// <summary>Counts the frame; the share of <see cref="waitTime"/> that has passed, up to 1.</summary>
    protected float Advance()
    {
        duration += scenarioAccessor.ElapsedTime;
        return waitTime > 0 ? Math.Min(duration / waitTime, 1) : 1;
    }

    /// <summary>Begins the commands that belong to this one, such as a text's voice.</summary>
    protected void ExecuteChild()
    {
        foreach (var (child, parent) in scenarioAccessor.ChildInfo)
            if (parent == commandRowNum) scenarioAccessor.GetCommandEvent(child - 1)?.ExecuteBegin();
    }
}
