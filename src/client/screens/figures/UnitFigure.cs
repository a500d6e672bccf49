using Tessary.Resources;
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>A unit in its outfit, moving, on a canvas. It stays out of sight until it is loaded.</summary>
public sealed class UnitFigure : Component
{
    public const string Idle = "idle_left", WinLoop = "win_loop";

    const float MixTime = 0.12f;

    [Authored] SkeletonGraphic view;

    /// <summary>Holds its archive as long as the figure is shown.</summary>
    AssetBundleLoadAssetOperation? data;
    Routine? load;
    string rest = Idle;

    public bool IsReady => load is { IsDone: true } && view.Data != null;

    /// <param name="rest">What it does as long as nothing else is asked for.</param>
    public void Show(int unitDressId, int characterIdx = 0, string rest = Idle) =>
        ShowCharacter(UnitUtil.GetCharacterId(unitDressId, characterIdx), rest);

    /// <summary>Anybody who has a figure.</summary>
    public void ShowCharacter(int characterId, string rest = Idle)
    {
        Clear();
        this.rest = rest;
        var character = MasterUtil.GetCharacterMst(characterId);
        var file = character.RINDLE_FILE_NAMEValue();
        var archive = MasterUtil.GetAssetBundleFileName(character.RINDLE_AB_ID);
        if (!string.IsNullOrEmpty(file) && !string.IsNullOrEmpty(archive)) load = StartRoutine(Load(archive, file));
    }

    /// <summary>A unit of the player's, as it is dressed now.</summary>
    public void ShowOwn(int unitId, string rest = Idle)
    {
        if (DataManager.Instance.UserUnit.PublicInfo.UnitInfoList.TryGetValue(unitId, out var unit))
            Show(unit.UnitDressID, unit.CharacterIdx, rest);
        else Clear();
    }

    /// <summary>Plays once, then goes back to its rest. Motions that the figure lacks are passed over.</summary>
    public void Play(string motion)
    {
        if (view.Data == null || view.Data.FindAnimation(motion) is null || view.Figure.Tracks is not { } tracks)
            return;
        tracks.Set(0, motion, false, MixTime);
        tracks.Queue(0, rest, true, 0, MixTime);
    }

    /// <summary>Does this from now on.</summary>
    public void Rest(string motion)
    {
        rest = motion;
        Play(motion);
    }

    public void Fade(bool show, float seconds) => view.FadeTo(show ? 1 : 0, seconds);

    public void Clear()
    {
        StopRoutine(load);
        load = null;
        view.Owner.Active = false;
        Release();
    }

    protected override void OnDestroyed() => Release();

    void Release()
    {
        data?.Dispose();
        data = null;
    }

    IEnumerator Load(string archive, string file)
    {
        data = AssetBundleManager.LoadAssetAsync(archive, file, typeof(SkeletonData));
        while (!data.IsDone) yield return null;
        if (data.GetAsset<SkeletonData>() is not { } figure) yield break;
        view.Owner.Active = true;
        view.Data = figure;
        view.Figure.Play(rest, true);
    }
}
