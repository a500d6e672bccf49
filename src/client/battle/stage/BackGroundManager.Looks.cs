using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>Dimming and hiding the stage. Several may ask at once; the strongest wish holds.</summary>
public sealed partial class BackGroundManager
{
    /// <summary>Steps for the break's backdrop to cover the stage.</summary>
    const int BreakCoverSteps = 15;

    /// <summary>The break's own id among those who hide the stage.</summary>
    const int BreakCaller = 0;

    /// <summary>Any dimmer, and the stage's effects go.</summary>
    const float EffectDissolve = 0.5f;

    public static readonly Color FadeOutColor = Color.Clear;

    record struct ShowBgInfo(bool show, bool showGround, bool showSky, bool showEff);

    readonly Dictionary<int, ShowBgInfo> showBgInfos = [];

    /// <summary>Dissolves by their fader's id.</summary>
    readonly Dictionary<int, float> faderStack = [];

    SceneObject[] groundGroup = [], skyGroup = [], effectGroup = [];
    bool noGroup, throughShowEff = true, dissolveShowEff = true;
    int newFaderID;

    BgEffectController? BreakBg;

    /// <summary>Steps until the stage is hidden behind the backdrop.</summary>
    int breakBgFrame;

    public int BreakBgEffID { get; private set; }

    public void FadeOut(float seconds) => FxEnvironmentMng?.Interpolate(FadeOutColor, seconds);

    public void FadeIn(float seconds) => FxEnvironmentMng?.Interpolate(Color.White, seconds);

    public void ResetDissolve() => ApplyDissolve(0);

    /// <returns>The id of a new fader.</returns>
    public int RegisterBgStack()
    {
        faderStack[++newFaderID] = 0;
        return newFaderID;
    }

    public void SetDissolve(int id, float dissolve)
    {
        if (id <= 0) return;
        if (faderStack.ContainsKey(id)) faderStack[id] = dissolve;
        ApplyFaders();
    }

    public void UnregisterBgStack(int id)
    {
        if (id <= 0) return;
        faderStack.Remove(id);
        ApplyFaders();
    }

    /// <summary>Shows or hides the named groups for one caller; a stage without groups goes as a whole.</summary>
    public void ShowBgByGroup(int caller, bool show, bool ground, bool sky, bool effect)
    {
        var isKnown = showBgInfos.TryGetValue(caller, out var before);
        var info = isKnown ? before : new(false, true, true, true);
        if (noGroup) info.show = show;
        else
        {
            if (ground) info.showGround = show;
            if (sky) info.showSky = show;
            if (effect) info.showEff = show;
        }
        if (isKnown && info == before) return;
        showBgInfos[caller] = info;
        ApplyShow();
    }

    public void ResetBg(int caller)
    {
        if (showBgInfos.Remove(caller)) ApplyShow();
    }

    public void EnterBreak()
    {
        if (BreakBgEffID == 0 || EffectManager.Instance.GetEffect(BreakBgEffID) is not BgEffectController backdrop)
            return;
        BreakBg = backdrop;
        breakBgFrame = BreakCoverSteps;
        backdrop.PlayForBreak();
    }

    /// <summary>The backdrop fades away.</summary>
    public void ExitBreak()
    {
        BreakBg.IfExists?.SetActiveTime(0);
        LeaveBreak();
    }

    public void ClearBreak()
    {
        BreakBg.IfExists?.Stop();
        LeaveBreak();
    }

    void LeaveBreak()
    {
        BreakBg = null;
        breakBgFrame = 0;
        ResetBg(BreakCaller);
    }

    void UpdateBreak()
    {
        if (breakBgFrame > 0 && --breakBgFrame == 0) ShowBgByGroup(BreakCaller, false, true, true, true);
    }

    void ApplyFaders()
    {
        var largest = 0f;
        foreach (var dissolve in faderStack.Values) largest = Math.Max(largest, dissolve);
        ApplyDissolve(largest);
    }

    /// <param name="dissolve">0 leaves the stage as it is, 1 gives it the ambient colour.</param>
    void ApplyDissolve(float dissolve)
    {
        FxEnvironmentMng?.SetBgColor(Color.Lerp(Color.White, FadeOutColor, dissolve));
        if (dissolveShowEff == dissolve <= EffectDissolve) return;
        dissolveShowEff = !dissolveShowEff;
        FxEnvironmentMng?.ShowFxLayer(dissolveShowEff && throughShowEff);
    }

    void ApplyShow()
    {
        var whole = true;
        var ground = true;
        var sky = true;
        var effect = true;
        foreach (var info in showBgInfos.Values)
        {
            whole &= info.show;
            ground &= info.showGround;
            sky &= info.showSky;
            effect &= info.showEff;
        }
        throughShowEff = noGroup ? whole : effect;
        if (!noGroup)
        {
            Show(groundGroup, ground);
            Show(skyGroup, sky);
            Show(effectGroup, effect && dissolveShowEff);
        }
        else if (whole) ShowBg();
        else HideBg();

        static void Show(SceneObject[] group, bool show)
        {
            foreach (var part in group)
                part.IfExists?.Active = show;
        }
    }
}
