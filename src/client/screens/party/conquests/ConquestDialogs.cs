/*
 * Holds two windows for conquests, each copied from a template by CreateInstance and opened by
 * EnterModal. The list window feeds its rows from ConquerQuestDataHolder and passes the caller's
 * ConquestCalls on to them, deciding nothing itself. The time window keeps an index into the
 * offered times, which its buttons move by one, and hands the chosen time to OkCallback.
 */
using Tessary.Master;
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>All conquests.</summary>
public sealed class UIConquerQuestDialog : UICommonWindow
{
    [Authored] UIItemGrid list;

    Rows<UIConquerQuestListItem, UIConquerQuestData> rows;

    public static UIConquerQuestDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIConquerQuestDialog>()!;

    public void EnterModal(ConquestCalls calls)
    {
        StartModal(Wording.Of(ConquestMsg.Title), LayerTypes.High, true);
        rows = UIConquerQuestListItem.RowsOf(list, calls, isQuestList: false);
        rows.Show(ConquerQuestDataHolder.GetDataList());
    }

    /// <summary>
    /// Reads the list again, so that a conquest whose state changes while the window is open is
    /// drawn anew.
    /// </summary>
    protected override void OnStoreChanged() => rows.Refresh(ConquerQuestDataHolder.GetDataList());
}

/// <summary>Asks for how long a unit goes, and tells what it will bring.</summary>
public sealed class UIConquerTimeSetDialog : UICommonWindow
{
    public delegate void OkCallback(int questId, int dressId, int timeId);

    [Authored] Image unitImage;
    [Authored] Label nameText, timeText, countText;
    [Authored] UIUnitSoulSimpleIcon rewardIcon;
    [Authored("for a conquest that is running")] SceneObject restartNote;
    [Authored] UIProxyButton shorterButton, longerButton, okButton;

    List<ConquerTimeMst> times = [];
    int index;

    public static UIConquerTimeSetDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIConquerTimeSetDialog>()!;

    /// <param name="timeId">That of the running conquest; 0 for none.</param>
    public void EnterModal(int questId, int dressId, int timeId, OkCallback ok)
    {
        this.BindTexts();
        times = MasterUtil.GetConquerTimeMstList();
        nameText.Text = ConquerQuestDataHolder.GetData(questId).Name ?? "";
        restartNote.Active = timeId != 0;
        unitImage.ShowPortrait(dressId, IconCollectionType.unitTab);
        rewardIcon.Setup(UIConquerQuestData.RewardOf(dressId, timeId).ItemId);
        shorterButton.SetClickCallback(() => Choose(index - 1));
        longerButton.SetClickCallback(() => Choose(index + 1));
        okButton.SetClickCallback(() =>
        {
            // The window starts to leave before the callback runs. The index is read at the click,
            // so the last choice counts.
            ExitModal();
            ok(questId, dressId, times.ElementAtOrDefault(index).CONQUER_TIME_ID);
        });
        StartModal(null, LayerTypes.High, true);
        // FindIndex gives -1 when no time has this id, and Max turns that into 0, the first entry.
        Choose(Math.Max(times.FindIndex(time => time.CONQUER_TIME_ID == timeId), 0));
    }

    /// <summary>
    /// The index must lie in 0 to Count - 1, and disabling the buttons at both ends keeps it there.
    /// With three times, index 0 disables the shorter button and index 2 the longer one.
    /// </summary>
    void Choose(int next)
    {
        index = next;
        var time = times.ElementAtOrDefault(next);
        timeText.Text = Wording.Of(ConquestMsg.Minutes, time.NEED_TIME);
        countText.Text = $"×{time.REWARD_UNIT_SOUL_NUM}";
        shorterButton.SetSelectable(index > 0, true);
        longerButton.SetSelectable(index < times.Count - 1, true);
    }
}
