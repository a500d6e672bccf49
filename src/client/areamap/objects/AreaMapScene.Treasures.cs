/*
 * Puts the treasure boxes on the area map and takes one from tap to reward. SetupTreasures loads
 * the box and dialog templates and fills treasureBoxGroups. A tap on a locked box only shows its
 * dialog, while another box goes through TreasureUnLock, the dialog, OnEndDialog and
 * StateRetrieveTreasureBox, which sends the request and returns to StateMainLoop. selectedTreasure
 * carries the box through these steps, so it has to stay the same until the last one is done.
 */
using Tessary.AreaMap;
using Tessary.Master;
using Tessary.Resources;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Scene;

public sealed partial class AreaMapScene
{
    const string boxName = "TreasureBoxEntity", BoxDialogName = "TreasureBoxDialog";
    const float zoomView = 15, LidTime = 0.5f, ShineTime = 1.2f;

    [Authored] Transform treasureRoot;

    readonly List<TreasureBoxEntity> treasureBoxGroups = [];
    SceneObject? treasureBoxDialog;
    TreasureBoxEntity selectedTreasure;

    IEnumerator SetupTreasures()
    {
        // Both loads are requested before the first yield, so neither waits for the other to
        // finish. The handles stay open until the coroutine ends, which is after Populate has used
        // the template.
        using var boxLoad = AssetBundleManager.LoadAssetAsync(UIArchive, boxName, typeof(SceneObject));
        using var dialogLoad = AssetBundleManager.LoadAssetAsync(UIArchive, BoxDialogName, typeof(SceneObject));
        yield return boxLoad;
        yield return dialogLoad;
        treasureBoxDialog = dialogLoad.GetAsset<SceneObject>();
        // The dialog is stored before this exit, so ShowFind can still use it when the box
        // template is missing.
        if (boxLoad.GetAsset<SceneObject>() is not { } boxTemplate) yield break;
        yield return Populate(dataInfo.validityTreasureMst, areaMapData.treasureInfos,
            static (row, info) => row.AREA_TREASURE_ID == info.TreasureId,
            (row, info) => InstantiateTreasureBoxEntity(boxTemplate.Get<TreasureBoxEntity>()!, row, info));
    }

    void InstantiateTreasureBoxEntity(TreasureBoxEntity boxTemplate, AreaTreasureMst row, TreasureInfo info)
    {
        var box = PlaceAt(boxTemplate, $"treasurePoint{info.TreasureId}", treasureRoot,
            info.Position * AreaMapObjBase.FinePosScale);
        box.SetMst(row);
        treasureBoxGroups.Add(box);
    }

    void OnTapTreasureBox(TreasureBoxEntity box)
    {
        selectedTreasure = box;
        if (box.IsLocked) ShowFind(box.Title, box.Reward, box.TypeIndex, null, isLock: true);
        else TreasureUnLock(box);
    }

    void ShowFind(string? name, string? reward, int typeIndex, Action? closed, bool isLock = false,
        bool isAreaObj = false)
    {
        // Without a dialog the callback runs at once, so an unlocked box still reaches OnEndDialog
        // and its request. For a locked box the callback is null and nothing happens.
        if (treasureBoxDialog == null) closed?.Invoke();
        else treasureBoxDialog.Copy()
            .Get<TreasureBoxDialog>()!.StartModal(name, reward, typeIndex, closed, isLock, isAreaObj);
    }

    void TreasureUnLock(TreasureBoxEntity box)
    {
        EnableTap(false);
        foreach (var icon in iconGroups) icon.ShowTreasureGet(false);
        // The lid opens once the zoom is done, the treasure sound follows 0.5 s later and the
        // dialog another 1.2 s after that.
        ZoomOn(box, zoomView)
            .Append(() =>
            {
                box.Opened(earlier: false);
                GameSound.PlaySe(UISoundIDs.AreaMapBoxOpens);
            })
            .AppendPause(LidTime)
            .Append(static () => GameSound.PlaySe(UISoundIDs.AreaMapTreasure))
            .AppendPause(ShineTime)
            .Append(() =>
            {
                HoldTouches(false);
                ShowFind(box.Title, box.Reward, box.TypeIndex, OnEndDialog);
            });
    }

    void OnEndDialog()
    {
        selectedTreasure.CloseBurst();
        scrollRect.Enabled = false;
        CameraBack().Append(() =>
        {
            scrollRect.Enabled = true;
            foreach (var icon in iconGroups) icon.ShowTreasureGet(true);
        });
        // Called outside the camera's callback, so the request needn't wait for the camera to
        // return.
        Transition(StateRetrieveTreasureBox);
    }

    void StateRetrieveTreasureBox(Signal signal)
    {
        if (signal == Signal.Enter) Ask(new TreasureFindRequest(selectedTreasure.treasureId));
        // The state is left only when the answer is in and the camera is adjusted, whichever comes
        // last.
        if (!IsAnswered(signal) || !IsCameraAdjust) return;
        if (call.Succeeded) ShowGainedExp(UiMsg.MSG_UI_RANKUP_35000019);
        else selectedTreasure.Close();
        Transition(StateMainLoop);
    }
}
