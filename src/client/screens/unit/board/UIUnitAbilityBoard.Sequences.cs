using System.Collections;
using System.Numerics;
using Tessary.Connect;
using Tessary.Data;
using Tessary.Sound;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using static Ovrane.Easing;

namespace Tessary.UI.Unit;

/// <summary>
/// What the board plays: its opening after each limit break, and a piece that is unlocked or activated.
/// </summary>
public sealed partial class UIUnitAbilityBoard
{
    const uint ActivationSe = (uint)SeId.Release, CondenseSe = 100480, SpreadSe = 100480;

    /// <summary>Seconds that the wave takes to the new rings, from the second level on.</summary>
    static readonly float[] waveTimes = [0.5f, 0.9f, 1.15f];
    static readonly Vector2[] cornerViews = [new(-840, -620), new(-840, 620), new(840, 620), new(840, -620)];

    /// <summary>Nothing can be touched meanwhile, and the back key rests.</summary>
    public bool IsDemonstration { get; private set; }

    string SwitchEffectOf(int limitBreakLv) => MasterUtil.GetUnitDressLimitbreakMst(curDressId, limitBreakLv)
        .SWITCH_EFFECTValue(MasterUtil.GetUnitDressLimitbreakMstAccessor()) ?? "";

    bool HasWatchedBoardOpen(int limitBreakLv) => DataManager.Instance.IsSwitch(SwitchEffectOf(limitBreakLv), true);

    List<int> CheckNotYetWatchBoardOpenAnimeList() =>
        [.. Enumerable.Range(1, Dress.LimitbreakLv).Where(level => level > 1 && !HasWatchedBoardOpen(level))];

    IEnumerator Demonstrate(IEnumerator sequence)
    {
        IsDemonstration = true;
        yield return sequence;
        IsDemonstration = false;
        SetBoardSelectable(true);
    }

    IEnumerator ExpandBoardSequence(List<int> unseen)
    {
        for (var level = unseen[0]; level <= unseen[^1]; level++)
            yield return level == MaximumLimitLv ? MaximumLevelSequenceLv() : ExpandBoardSequenceLv(level);
        yield return ServerCall.Send(new UpdateSwitchInfoRequest(unseen.ConvertAll(SwitchEffectOf)));
    }

    IEnumerator ExpandBoardSequenceLv(int level)
    {
        RequestMoveCamera(Vector2.Zero, scaleMax, 4.5f, null, OutCubic);
        yield return Wait.Seconds(2.5f);
        PlayEffect(EffectNo.CenterFlash, HandleAnchor);
        GameSound.PlaySe(CondenseSe);
        yield return Wait.Seconds(1.5f);
        PlayEffect(EffectNo.ShockWave, HandleAnchor);
        GameSound.PlaySe(SpreadSe);
        yield return Wait.Seconds(0.2f);
        SetBoardCenterEffect(level);
        yield return Wait.Seconds(0.05f);
        RequestMoveCamera(Vector2.Zero, scaleMin, 0.75f, null, OutQuint);
        yield return Wait.Seconds(waveTimes.ElementAtOrDefault(level - 2));
        ToggleBgBoardOpenAnime(level);
        yield return Wait.Seconds(1);
        RequestMoveCamera(Vector2.Zero, scaleMax, 2.5f, null, InOutQuad);
        yield return Wait.Seconds(1.3f);
    }

    IEnumerator MaximumLevelSequenceLv()
    {
        RequestMoveCamera(Vector2.Zero, scaleMax, 4.4f, null, OutCubic);
        yield return Wait.Seconds(2);
        foreach (var (i, view) in cornerViews.Index())
        {
            if (!abilityIcons.TryGetValue(BoardRings.Special.Head + i, out var icon)) continue;
            RequestMoveCamera(view, scaleMax, 2, InOutCubic, null);
            yield return Wait.Seconds(2.5f);
            icon.StartIconFade(1, 1);
            icon.SetAnimeSpecial(true);
            GameSound.PlaySe(ActivationSe);
            yield return Wait.Seconds(1.5f);
        }
        RequestMoveCamera(Vector2.Zero, scaleMax, 2.5f, InOutQuad, InOutQuad);
        yield return Wait.Seconds(2.5f);
    }

    /// <param name="before">The player's rank without the piece.</param>
    IEnumerator PieceSequence(UIUnitAbilityIcon icon, UserTeamInfo before)
    {
        yield return icon.IsLocked ? PieceUnlockSequence(icon) : PieceActivateSequence(icon);
        yield return Wait.Seconds(0.25f);
        CommonUtil.TryLaunchPlayerRankExpSequence(before, DataManager.Instance.UserTeamInfo);
    }

    IEnumerator PieceUnlockSequence(UIUnitAbilityIcon icon)
    {
        yield return Wait.Seconds(0.5f);
        icon.SetAnimeUnlock(true);
        GameSound.PlaySe(ActivationSe);
        yield return null;
        icon.SetLocked(false);
        yield return Wait.Seconds(1.65f);
        icon.ApplyData();
        ApplyData();
    }

    IEnumerator PieceActivateSequence(UIUnitAbilityIcon icon)
    {
        if (icon.GetShapeType() == UIUnitAbilityIcon.ShapeType.Skill)
            GameSound.PlayVoiceTag(curDressId, VoiceTag.ability_enhance);
        yield return Wait.Seconds(0.5f);
        PlayEffect(EffectNo.Activate, icon.Transform);
        GameSound.PlaySe(ActivationSe);
        yield return Wait.Seconds(0.6f);
        icon.IsActivated = true;
        icon.ApplyData();
        ApplyData();
        foreach (var next in IconsOf(icon.GetInfluencePieceSet()))
        {
            next.ApplyData();
            foreach (var pieceNo in next.GetDependencyPieceSet()) DrawLine(pieceNo, next, true);
        }
        yield return Wait.Seconds(0.25f);
        DrawActivateEffect(icon);
    }
}
