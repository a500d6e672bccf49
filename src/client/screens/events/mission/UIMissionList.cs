/*
 * Lays out groups of missions in a scrolling column and draws the single rows, headers and
 * progress bars. Init must run first, as it makes the pools and keeps the callbacks that each row
 * gets. ChangeList then returns all lines to the pools and takes them out again from top to
 * bottom, adding up their heights as it goes.
 */
using Tessary.Battle.UI;

namespace Tessary.UI.Mission;

/// <summary>Rows of missions, those of each event below a line with its end.</summary>
public sealed class UIMissionList : Component
{
    const float Gap = 10;

    [Authored] UIScrollRectEx scrollRect;
    [Authored] UIMissionListItem rowTemplate;
    [Authored] UIMissionListEventTermItem headerTemplate;

    Copies<UIMissionListItem> rows;
    Copies<UIMissionListEventTermItem> headers;
    Action<UIMissionData> receiveAction, detailAction;

    public void Init(Action<UIMissionData> receive, Action<UIMissionData> detail)
    {
        rows = new(rowTemplate);
        headers = new(headerTemplate);
        receiveAction = receive;
        detailAction = detail;
    }

    public void ChangeList(List<EventMaster> groups)
    {
        rows.ReturnAll();
        headers.ReturnAll();
        // Where the next line hangs. Two rows of height 100 hang at 10 and 120 and leave 230,
        // which becomes the content's height with a gap at the bottom.
        var depth = Gap;
        foreach (var group in groups)
        {
            // The normal missions have no schedule and so no header.
            if (group.scheduleMst is { } schedule) Next(headers).Init(schedule);
            foreach (var mission in group.missions) Next(rows).Setup(mission, receiveAction, detailAction);
        }
        scrollRect.Content!.SetHeight(depth);
        // A fling or an offset from the list before would otherwise carry over into the new one.
        scrollRect.Stop();
        scrollRect.Content!.HangAt(0);

        // Moves depth on with each call, so the order of calls is the order on screen.
        T Next<T>(Copies<T> copies) where T : Component
        {
            var line = copies.Take();
            line.Owner.Rect.HangAt(depth);
            depth += line.Owner.Rect.Height + Gap;
            return line;
        }
    }
}

public sealed class UIMissionListEventTermItem : Component
{
    [Authored] Label nameText, termText;

    public void Init(EventMissionScheduleMst schedule)
    {
        nameText.Text = schedule.Name;
        termText.Text = Wording.Of(EventMsg.Until, UIConst.ConvertDateTimeFormat(schedule.Enddate));
    }
}

public sealed class UIMissionListItem : Component
{
    [Authored] Label title;
    [Authored] SceneObject clearImage, receivedRoot;
    [Authored] UIProxyButton receiveButton, detailButton;
    [Authored] UIMissionProgress termRoot;
    [Authored] UIItemIcon iconImage;

    public void Setup(UIMissionData mission, Action<UIMissionData> receive, Action<UIMissionData> detail)
    {
        title.SetFitted(mission.name);
        receivedRoot.Active = mission.isReceived;
        // A mission is received, cleared or open. Cleared ones get the reward button, open ones
        // the detail button and the progress, received ones neither.
        clearImage.Active = receiveButton.Owner.Active = mission is { isReceived: false, isClear: true };
        detailButton.Owner.Active = mission is { isReceived: false, isClear: false };
        termRoot.Show(mission, detailButton.Owner.Active);
        // Rows are used again for other missions, so both callbacks are bound anew each time.
        receiveButton.SetClickCallback(() => receive(mission));
        detailButton.SetClickCallback(() => detail(mission));
        iconImage.ShowReward(ItemUtil.getItemParam(mission.reward));
    }
}

/// <summary>How far a mission has come, for those that tell it.</summary>
public sealed class UIMissionProgress : Component
{
    [Authored("its right anchor moves")] UIRect bar;
    [Authored] Label text;

    public void Show(UIMissionData mission, bool show)
    {
        // Both must agree: the caller's wish and the mission's own setting.
        Owner.Active = show && mission.showProgress;
        SetProgress(mission.progressCount, mission.maxPogressCount);
    }

    void SetProgress(int now, int max)
    {
        text.Text = Wording.Of(EventMsg.Progress, now, max);
        // Also guards the division, which is skipped when max is 0.
        bar.Owner.Active = now > 0 && max > 0;
        // 3 of 12 puts the anchor at 0.25, and 15 of 12 stops at 1. The cast keeps the division
        // from being cut to a whole number.
        if (bar.Owner.Active) bar.AnchorMax = bar.AnchorMax with { X = Math.Min((float)now / max, 1) };
    }
}
