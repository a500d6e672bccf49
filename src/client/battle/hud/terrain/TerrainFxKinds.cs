/*
 * Adds skeletal figures to the announcement: a background, a title and a set of markers chosen by
 * bit flags. Each kind supplies its Markers and, where it needs to, its MarkerFlags, and the
 * banner shows, hides and freezes them together. The flags are read from the party or the operated
 * unit before base.Show, so they are ready when ShowMisc calls ShowMarkers. Kinds whose marks or
 * clock outlast the announcement finish in place and keep their object active.
 */
using Vantrel.Skeletal;

namespace Tessary.Battle;

/// <summary>An announcement with a background, a title, and markers on what the terrain hinders.</summary>
public abstract class TerrainFxBanner : TerrainFxBase
{
    [Authored] protected SkeletalAnimationController Bg;
    [Authored] protected SkeletalAnimationController Text;

    protected virtual SkeletalAnimationController[] Markers => [];

    /// <summary>Bit n shows marker n.</summary>
    protected virtual int MarkerFlags => ~0;

    /// <summary>
    /// Built anew at each read, so it follows whatever the derived kind returns as Markers.
    /// </summary>
    protected SkeletalAnimationController[] Figures => [Bg, Text, .. Markers];

    public void ShowBg() => ShowSkeletal(Bg, Anim2Name);

    public void ShowText() => ShowSkeletal(Text, Anim1Name);

    public override void Reset()
    {
        base.Reset();
        foreach (var figure in Figures) HideSkeletal(figure);
    }

    public override void PauseMain(bool pause)
    {
        base.PauseMain(pause);
        foreach (var figure in Figures) figure.Freeze(pause);
    }

    public override void ShowMisc()
    {
        base.ShowMisc();
        // ShowMisc comes after the announcement has begun, so markers play from their start and
        // not from their loop.
        if (!hasInvalid) ShowMarkers(false);
    }

    protected void ShowMarkers(bool startAtLoop)
    {
        // Flags of 5 (binary 101) show markers 0 and 2 and hide the others. Hiding matters when
        // the flags change while markers are already up.
        foreach (var (index, marker) in Markers.Index())
            if ((MarkerFlags & 1 << index) != 0) ShowSkeletal(marker, Anim3Name, startAtLoop);
            else HideSkeletal(marker);
    }

    /// <summary>Ends the announcement, and leaves the rest where it is.</summary>
    protected void FinishInPlace()
    {
        // The object stays active, unlike in the base Finish, because the markers and the timer
        // may still be its children and would vanish with it.
        IsFinished = true;
        HideSkeletal(Bg);
        HideSkeletal(Text);
    }
}

/// <summary>Marks the panels of the party's units.</summary>
public abstract class TerrainFxWithUnit : TerrainFxBanner
{
    [Authored] SkeletalAnimationController Unit1, Unit2, Unit3, Unit4;

    int unitFlags;

    protected override SkeletalAnimationController[] Markers => [Unit1, Unit2, Unit3, Unit4];

    protected override int MarkerFlags => unitFlags;

    public void SetupUnits()
    {
        unitFlags = 0;
        // Deck indexes 0 and 2 give 1 | 4 = 5, which marks Unit1 and Unit3. Bits beyond the four
        // markers have no effect.
        foreach (var unit in BattleManager.Instance.PlayerParty.UnitList) unitFlags |= 1 << unit.DeckIndex;
    }

    public override void Show()
    {
        // Must precede base.Show, which starts the clip that leads to the markers being drawn from
        // these flags.
        SetupUnits();
        base.Show();
    }
}

public sealed class TerrainFxHot : TerrainFxWithUnit;

public sealed class TerrainFxHeat : TerrainFxWithUnit;

public sealed class TerrainFxPoison : TerrainFxWithUnit;

public sealed class TerrainFxCurse : TerrainFxWithUnit;

/// <summary>Marks the magic's button.</summary>
public sealed class TerrainFxSeal : TerrainFxBanner
{
    [Authored] SkeletalAnimationController Magic;

    protected override SkeletalAnimationController[] Markers => [Magic];

    public override void Show()
    {
        // FinishInPlace leaves this marker up, so a new announcement has to take it down before it
        // starts.
        HideSkeletal(Magic);
        base.Show();
    }

    public override void Finish() => FinishInPlace();
}

/// <summary>The party has only so much breath.</summary>
public sealed class TerrainFxWater : TerrainFxBanner
{
    const int ExtendedMessage = 60034101, SecondsPerMinute = 60;

    public static SkeletonAnimation? GetAnimation(SkeletonGraphic graphic, string animName) =>
        graphic.Data != null ? graphic.Data.FindAnimation(animName) : null;

    public override void Finish() => FinishInPlace();

    public override void ApplySkeletalAlpha(float alpha)
    {
        // Covers the markers too. It is called with 1 at each Show and with falling values while
        // FadeSkeletal runs.
        foreach (var figure in Figures) figure.SetColor(Color.White.WithAlpha(alpha));
    }

    public override string SetEffectParam(int value)
    {
        base.SetEffectParam(value);
        // A value of 90 becomes 1 minute and 30 seconds.
        var (minutes, seconds) = Math.DivRem(value, SecondsPerMinute);
        return Wording.Of(ExtendedMessage, minutes, seconds);
    }

    public override void SkipToFinish()
    {
        base.SkipToFinish();
        // Ends the announcement only after the timer step. StopAnim calls Finish, which here hides
        // the background and title but leaves the markers and the clock.
        if (showMisc) StopAnim();
    }

    protected override void OnCreated() => Reset();
}

/// <summary>Frost lies on the operated unit's skills, and stays there.</summary>
public sealed class TerrainFxCold : TerrainFxBanner
{
    [Authored] SkeletalAnimationController Skill1, Skill2, Skill3;
    [Authored] TerrainFxColdUpdater PanelGroup;

    int skillFlags;

    protected override SkeletalAnimationController[] Markers => [Skill1, Skill2, Skill3];

    protected override int MarkerFlags => skillFlags;

    /// <summary>
    /// The frost stays unless an item cancels the terrain; a time limit alone is also enough to
    /// keep the display.
    /// </summary>
    public override bool ShouldBeKeepShow() => !hasInvalid || UseTimer;

    public override void Show()
    {
        ReadSkills(BattleManager.Instance.OperationUnit);
        // OnHideStart and ShowFinally move the frost under the panel, so it is brought back under
        // this object for a new announcement.
        PanelGroup.Setup(Transform);
        base.Show();
    }

    public override void ChangeOperationUnit(BattleUnit unit)
    {
        if (hasInvalid) return;
        ReadSkills(unit);
        // The frost is already lying there when the unit changes, so the markers enter at their
        // loop and skip the part that leads into it.
        ShowMarkers(true);
    }

    public override void AutoStop()
    {
        // Assigned and not added, so repeated shows leave one handler on each figure.
        foreach (var figure in Figures) figure.EventCallback = OnSkeletalCallback;
    }

    public override void OnHideStart(Transform panelGroup)
    {
        base.OnHideStart(panelGroup);
        if (!hasInvalid) PanelGroup.ShowStart(panelGroup);
    }

    public override void ShowFinally(Transform panelGroup)
    {
        base.ShowFinally(panelGroup);
        if (hasInvalid) return;
        PanelGroup.Setup(panelGroup);
        ReadSkills(BattleManager.Instance.OperationUnit);
        ShowMarkers(false);
    }

    static void OnSkeletalCallback(TrackEntry entry, SkeletonEvent raised)
    {
        // Zero time scale halts the track at the point where the animation raises this event.
        if (raised.Name == "stop") entry.TimeScale = 0;
    }

    void ReadSkills(BattleUnit? unit)
    {
        // Starts from no marks, so a null unit hides them all. Skill indexes 0 and 1 give 3, which
        // marks Skill1 and Skill2.
        skillFlags = 0;
        if (unit == null) return;
        foreach (var skill in unit.Status.SkillList) skillFlags |= 1 << skill.Index;
    }
}

/// <summary>Holds the frost, which outlasts its announcement.</summary>
public sealed class TerrainFxColdUpdater : Component
{
    const string loopStName = "gauge_rp_st", loopEdName = "gauge_rp_ed";

    [Authored] Transform root;
    [Authored] SkeletalAnimationController Skill1, Skill2, Skill3;

    public void Setup(Transform parent)
    {
        ShowStart(parent);
        foreach (var marker in new[] { Skill1, Skill2, Skill3 }) marker.SetLoopName(loopStName, loopEdName);
    }

    /// <summary>
    /// Keeping the world placement stops the frost from jumping on the screen when its parent
    /// changes.
    /// </summary>
    public void ShowStart(Transform parent) => root.SetParent(parent, keepWorld: true);
}
