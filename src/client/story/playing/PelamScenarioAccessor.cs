using Ovrane.Localization;
using Ovrane.Sound;
using Tessary.Resources;

namespace Ovrane.Pelam;

/// <summary>Where the commands that begin together end.</summary>
public enum ScenarioCommandStatus { None, Wait, Run, Finish }

/// <summary>The music as the part that was skipped would have left it.</summary>
public readonly record struct SkipBgmConfig(uint reqId, PelamSoundPlay type, float volume, bool valid);

/// <summary>
/// A story's commands, and how far each has come: loading, waiting to be shown, acting, or running aside.
/// </summary>
public sealed class PelamScenarioAccessor
{
    const int CommandCapacity = 2048;
    const float SkipBgmFade = 0.1f;

    readonly PelamHeadquarters headquarters;
    readonly List<PelamCommandEventBase> scriptCommandBuffer = new(CommandCapacity);
    readonly Dictionary<int, PelamCommandEventBase> commandMap = [];
    readonly List<int> loadingHandles = [], updateHandles = [], waitDispHandles = [], inActionHandles = [];
    readonly Dictionary<int, AssetBundleLoadAssetOperation> loadAssetMap = [];

    readonly AudioReverbPreset storeReverb = GameSound.GetSceneReverb();
    int handleCounter = 1, turnCounter, scriptCommandIndex;

    public PelamScenarioAccessor(PelamHeadquarters headquarters, byte[] bytes)
    {
        this.headquarters = headquarters;
        BinaryReader = new(bytes) { LanguageCode = LanguageManager.Instance.CurrentLang.ToString() };
        TextProcessor = new(headquarters, BinaryReader);
        headquarters.OnTouchCallback = OnTouchText;
        SetupScriptCommand();
    }

    public PelamScenarioBinaryReader BinaryReader { get; }
    public PelamScenarioTextProcessor TextProcessor { get; }
    public ScenarioCommandStatus ScenarioCommandStatus { get; set; }
    public bool IsFinished { get; private set; }
    public bool IsBgmPlay { get; set; }

    /// <summary>Taps count.</summary>
    public bool IsTextFeed { get; set; } = true;

    public uint JingleHandle { get; set; }

    /// <summary>By the ids that the scenario gives them.</summary>
    public Dictionary<uint, uint> SeHandles { get; } = [];
    public Dictionary<uint, uint> VoiceHandles { get; } = [];

    public SkipBgmConfig SkipBgmConfig { get; set; }
    public float ElapsedTime { get; private set; }

    /// <summary>The index of each point to jump to.</summary>
    public Dictionary<string, int> JumpInfo { get; } = [];

    /// <summary>For rows that begin with another one, that one's row.</summary>
    public Dictionary<int, int> ChildInfo { get; } = [];

    public int CommandCount => scriptCommandBuffer.Count;

    public int GetNextHandle() => handleCounter++;
    public int GetNextTurn() => turnCounter++;
    public PelamCommandEventBase? GetCommandEvent(int index) => scriptCommandBuffer.ElementAtOrDefault(index);
    public void AddCommandMap(int handle, PelamCommandEventBase command) => commandMap[handle] = command;
    public void AddLoadingHandles(int handle) => loadingHandles.Add(handle);
    public void AddUpdateHandles(int handle) => updateHandles.Add(handle);

    /// <summary>Whatever loads longest, commands are shown in the order in which they began.</summary>
    public void AddWaitDispHandles(int handle)
    {
        var place = waitDispHandles.Count;
        while (place > 0 && commandMap[waitDispHandles[place - 1]].Turn > commandMap[handle].Turn) place--;
        waitDispHandles.Insert(place, handle);
    }

    public void AddInActionHandles(int handle) => inActionHandles.Add(handle);

    /// <summary>For a command that a jump leads to again.</summary>
    public void RemoveHandle(int handle)
    {
        loadingHandles.Remove(handle);
        updateHandles.Remove(handle);
        waitDispHandles.Remove(handle);
        inActionHandles.Remove(handle);
    }

    public void StartLoad(int handle, string archive, string asset, Type type)
    {
        GetLoadOperation(handle)?.Dispose();
        loadAssetMap[handle] = AssetBundleManager.LoadAssetAsync(archive, asset, type);
    }

    public AssetBundleLoadAssetOperation? GetLoadOperation(int handle) => loadAssetMap.GetValueOrDefault(handle);
    public bool IsLoadCompleted(int handle) => GetLoadOperation(handle) is not { IsDone: false };
    public bool IsCanNext() => ScenarioCommandStatus is ScenarioCommandStatus.None or ScenarioCommandStatus.Run;
    public bool IsCommandExec() => ScenarioCommandStatus == ScenarioCommandStatus.None;

    /// <summary>Nothing happens for a name that no point has.</summary>
    public void JumpExecute(string? jumpPointName)
    {
        if (jumpPointName is { Length: > 0 } && JumpInfo.TryGetValue(jumpPointName, out var index))
            scriptCommandIndex = index;
    }

    /// <summary>Voices may finish.</summary>
    public void StopSes()
    {
        if (GameSound.FindSoundPlayer() is not { } player) return;
        player.Stop(JingleHandle);
        foreach (var handle in SeHandles.Values) player.Stop(handle);
    }

    public void InitializeForNextCut()
    {
        ScenarioCommandStatus = ScenarioCommandStatus.None;
        DropLoads();
        TextProcessor.Initialize();
    }

    /// <summary>Begins the next command; true when none may follow it in this frame.</summary>
    public bool DoCommand()
    {
        if (scriptCommandIndex >= CommandCount)
        {
            Finish();
            return true;
        }
        var command = scriptCommandBuffer[scriptCommandIndex++];
        if (!ChildInfo.ContainsKey(command.GetCommandRow())) command.ExecuteBegin();
        return !IsCommandExec();
    }

    public void Finish()
    {
        IsFinished = true;
        ScenarioCommandStatus = ScenarioCommandStatus.Finish;
    }

    public void OnUpdate()
    {
        ElapsedTime = Time.Delta;
        WaitLoading();
        Pass(updateHandles, static command => command.ExecuteUpdate());
    }

    public bool WaitLoading() => Pass(loadingHandles, static command => command.ExecuteLoading());

    /// <summary>Nothing is shown before all is loaded.</summary>
    public bool WaitDisp() => loadingHandles.Count == 0 && Pass(waitDispHandles, static command =>
    {
        command.ExecuteDisp();
        return true;
    });

    public bool WaitAction()
    {
        if (waitDispHandles.Count == 0) return Pass(inActionHandles, static command => command.ExecuteAction());
        WaitDisp();
        return false;
    }

    /// <summary>Each command completes with its next step.</summary>
    public void EndAction(bool skipEnd = false)
    {
        foreach (var handle in inActionHandles) commandMap[handle].ExecuteActionEnd(skipEnd);
    }

    public void DoSkip()
    {
        EndAction(skipEnd: true);
        while (scriptCommandIndex < CommandCount) scriptCommandBuffer[scriptCommandIndex++].ExecuteSkip();
        switch (SkipBgmConfig)
        {
            case { valid: false }: break;
            case { type: PelamSoundPlay.VolumeChange }: GameSound.MoveBgmVol(SkipBgmFade, SkipBgmConfig.volume); break;
            case { type: PelamSoundPlay.Stop }: GameSound.FadeOutBgm(SkipBgmFade); break;
            case { type: PelamSoundPlay.Start, reqId: not 0 } music:
                GameSound.PlayBgm(music.reqId, music.volume, SkipBgmFade, forceFadeIn: true);
                break;
        }
        SkipBgmConfig = default;
    }

    /// <summary>
    /// The first tap completes a text and the second goes on; without a text it ends what is going on.
    /// </summary>
    public void OnTouchText()
    {
        if (!IsTextFeed || !TextProcessor.IsTapDue) return;
        TextProcessor.PageFeed();
        var texts = 0;
        PelamCommandEventWait? lone = null;
        foreach (var handle in inActionHandles)
        {
            if (commandMap[handle] is PelamCommandEventText) texts++;
            else if (commandMap[handle] is PelamCommandEventWait wait && !wait.GetTapSkip()) lone = wait;
        }
        if (texts == 0 && lone is not null) lone.ExecuteActionEnd(false);
        else if (texts == 0 || texts == 1 && headquarters.ScenarioPlayer.ScenarioProgress.IsTextWait) EndAction();
    }

    public void Destroy()
    {
        GameSound.SetSceneReverbDirect(storeReverb);
        DropLoads();
    }

    void DropLoads()
    {
        foreach (var load in loadAssetMap.Values) load.Dispose();
        loadAssetMap.Clear();
    }

    void SetupScriptCommand()
    {
        while ((ScenarioCommand)BinaryReader.GetCommand() is var code
            && PelamCommandConst.TypeList.TryGetValue(code, out var make))
        {
            var command = make();
            command.Prepare(headquarters, this, code, CommandCount + 1);
            scriptCommandBuffer.Add(command);
        }
    }

    /// <summary>Steps the commands of a list and drops those that are done; true when none is left.</summary>
    bool Pass(List<int> handles, Func<PelamCommandEventBase, bool> step)
    {
        for (var i = 0; i < handles.Count; i++)
            if (step(commandMap[handles[i]])) handles.RemoveAt(i--);
        return handles.Count == 0;
    }
}
