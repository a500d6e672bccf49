using Tessary.Tutorial;

namespace Tessary.UI;

/// <summary>The game's one way to its lessons: it starts their chains, steps them, and shows what they show.</summary>
public sealed partial class TutorialManager : Component
{
    /// <summary>Features whose release is told by a lesson.</summary>
    static readonly OrderedDictionary<FuncitonList, TutorialType> FunctionTypeToTutorialType = new()
    {
        [FuncitonList.FunctionAbilityBoard] = TutorialType.AbilityBoard,
        [FuncitonList.FunctionSummon] = TutorialType.Summon,
    };

    /// <summary>The rows of the lessons' table that a chain names; battles have theirs.</summary>
    public static IEnumerable<int> ChainedRows => TutorialSequencer.Rows;

    readonly TutorialSequencer sequencer = new();
    bool isRegisteredPlayTutorial;
    TutorialType playTutorialType;

    public static TutorialManager? InstanceOrNull { get; private set; }

    public static TutorialManager Instance
    {
        get
        {
            if (InstanceOrNull != null) return InstanceOrNull;
            var owner = new SceneObject(nameof(TutorialManager));
            Scenes.KeepAlive(owner);
            return InstanceOrNull = owner.Add<TutorialManager>();
        }
    }

    /// <summary>Login, home and map start neither prologue nor lessons.</summary>
    public bool IsTutorialSkip { get; set; }

    public bool IsRunningTutorial => sequencer.IsRunning;

    /// <summary>For scenes, which start their lessons unasked.</summary>
    public bool CanStartTutorial => !IsTutorialSkip && !IsRunningTutorial;

    public static void Destroy()
    {
        if (InstanceOrNull != null) Destroy(InstanceOrNull.Owner);
        InstanceOrNull = null;
    }

    /// <summary>
    /// Lets no tap slip in just before or after a lesson. A lesson that begins takes the hold over; otherwise it ends
    /// with the scene at the latest.
    /// </summary>
    public void HoldTouchesFor(BaseScene scene, bool hold) => sequencer.HoldTouchesFor(scene, hold);

    /// <summary>Begins the first lessons, or goes on where the player has left them.</summary>
    public void StartHomeTutorial() => sequencer.SetupChainSequenceData(TutorialType.First);

    /// <summary>False when the player has had it, or is having another.</summary>
    public bool TryStartTutorial(TutorialType type)
    {
        if (IsRunningTutorial) return false;
        sequencer.SetupChainSequenceData(type);
        return IsRunningTutorial;
    }

    /// <summary>A feature has opened. True when a lesson will tell of it.</summary>
    public bool TryRegisterReleaseFunction(FuncitonList type)
    {
        if (!FunctionTypeToTutorialType.TryGetValue(type, out var lesson)) return false;
        playTutorialType = lesson;
        return isRegisteredPlayTutorial = true;
    }

    public void StartRegisteredTutorial()
    {
        if (isRegisteredPlayTutorial) sequencer.SetupChainSequenceData(playTutorialType);
        isRegisteredPlayTutorial = false;
    }

    /// <summary>The first lesson that is owed for an open feature, unless one runs.</summary>
    public void StartFunctionReleaseTutorial()
    {
        foreach (var (feature, lesson) in FunctionTypeToTutorialType)
            if (CommonUtil.CheckFunctionAchived(feature) && TryStartTutorial(lesson)) return;
    }

    /// <summary>For a screen that can't do its part. The lesson stays owed.</summary>
    public void GiveUpTutorial(string reason) => sequencer.GiveUp(reason);

    public bool isActiveSequenceControlFlg(ControlFlg flg) => sequencer.IsActiveControlFlg(flg);

    public void SequenceControlFlgOff(ControlFlg flg) => sequencer.ControlFlgOff(flg);

    public string GetCurTutorialParamValue() => sequencer.GetCurTutorialParamValue();

    public void RegisterFocusTarget(SceneObject? go) => sequencer.RegisterFocusTarget(go);

    /// <summary>The player has yet to have this lesson.</summary>
    public bool IsTutorialActive(int tutorialID)
    {
        var row = MasterUtil.GetTutorialMst(tutorialID);
        return row.TUTORIAL_ID == tutorialID
            && !DataManager.Instance.IsSwitch(row.SWITCH_COMPValue(), true);
    }

    public TutorialKind GetTutorialType(int tutorialID) =>
        (TutorialKind)MasterUtil.GetTutorialMst(tutorialID).TUTORIAL_TYPE;

    protected override void OnUpdate()
    {
        UpdatePendingDialog();
        sequencer.UpdateLogic();
        if (currentTutorID == 0 && !IsRunningTutorial) pictures.Clear();
    }
}

/// <summary>How a row of the lessons' table is given.</summary>
public enum TutorialKind { None = 0, Popup = 1, BattleScript = 2, Special = 3 }
