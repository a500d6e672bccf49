/*
 * Asks the server for log-in bonuses when the home update flags some, then tells the player of
 * each one that has moved on. Start notes every bonus's progress before the request; its callback
 * compares the store with those notes and queues what is new or changed. TellNext shows one box
 * and passes itself as the closing callback, so the boxes follow one another until the queue is
 * empty.
 */
using Tessary.Connect;
using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.UI;
using Tessary.Util;
using static Tessary.UI.Home.HomeMsg;

namespace Tessary.Scene;

/// <summary>Fetches the day's log-in bonuses, and tells the player what waits among the presents.</summary>
static class LoginBonusCheck
{
    static DataManager Store => DataManager.Instance;

    public static void Start()
    {
        if (Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag < 1) return;
        // Must be taken before the request. It holds plain numbers rather than the bonus objects,
        // so later changes to those can't alter it.
        var before = Store.UserLoginBonusInfoList.ToDictionary(static bonus => bonus.Key,
            static bonus => Progress(bonus.Value));
        ConnectManager.Instance.AddRequest(new UpdateLoginBonus(), () =>
        {
            Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag = 0;
            var news = new Queue<UserLoginBonusInfo>(Store.UserLoginBonusInfoList.Values.Where(
                bonus => !before.TryGetValue(bonus.LoginBonusScheduleId, out var progress)
                    || progress != Progress(bonus)));
            // Each is a present by mail.
            Store.OpeCycleHomeUpdate.NoReadMailCnt += news.Count;
            TellNext(news);
        });
        ConnectManager.Instance.ConnectStart(true, false);
    }

    /// <summary>
    /// The reset count matters when a bonus starts over: (1, 0) and (1, 1) share an index but are
    /// different days.
    /// </summary>
    static (int, int) Progress(UserLoginBonusInfo bonus) => (bonus.LastIndex, bonus.ResetCnt);

    static void TellNext(Queue<UserLoginBonusInfo> news)
    {
        // Ends the chain, and shows nothing at all when no bonus changed.
        if (!news.TryDequeue(out var bonus)) return;
        var schedule =
            Store.LoginBonusScheduleMstList.Find(entry => entry.LoginBonusScheduleId == bonus.LoginBonusScheduleId);
        var day = MasterUtil.GetLoginBonusDetailMstList()
            .Find(row => row.LOGIN_BONUS_ID == schedule.LoginBonusId && row.INDEX == bonus.LastIndex);
        var presents = ItemUtil.GetItemParams(day.ATTACH_INFOValue(MasterUtil.GetLoginBonusDetailMstAccessor())) ?? [];
        var list = string.Join("\n",
            presents.Select(static item => $"{ItemUtil.GetTypicalName(item, false)} ×{item.amount}"));
        CommonUIManager.Instance.GetMessageBox().EnterModal(() => TellNext(news), new()
        {
            title = UiMsgUtil.GetUiMsg(LoginBonusTitle),
            content = string.Format(UiMsgUtil.GetUiMsg(LoginBonusText), bonus.LastIndex, list),
            cbutton = UiMsgUtil.GetUiMsg(UiMsg.MSG_UI_BUTTON_40000002), layer = LayerTypes.High,
        });
    }
}
