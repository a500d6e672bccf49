using System.Collections;
using System.Globalization;
using Tessary.Connect;
using Tessary.UI;
using Tessary.Util;

namespace Tessary.Scene;

/// <summary>Asks the server every few minutes what is new, and hands out what it has for the player.</summary>
sealed class HomeCycle
{
    readonly LoginBonusCheck loginBonus = new();

    int margin;

    static ConnectManager Connection => ConnectManager.Instance;

    static AppManager Application => AppManager.Instance;

    /// <summary>Before the player sees the home.</summary>
    public IEnumerator Begin()
    {
        int.TryParse(MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_CYCLE_HOME_MARGIN_SEC), CultureInfo.InvariantCulture, out margin);
        Send();
        while (Connection.IsBusy) yield return null;
        loginBonus.IsWaiting = true;
    }

    public void Update()
    {
        if (Connection.IsBusy) return;
        if (margin > 0 && Application.HomeCycleConnectElapsedTime >= margin)
        {
            Send();
            loginBonus.IsWaiting = true;
        }
        else if (loginBonus.IsWaiting && UIPageManager.Instance.GetPageStackCount() == 0) loginBonus.Start();
    }

    static void Send()
    {
        Application.HomeCycleConnectElapsedTime = 0;
        RequestManager.Instance.BatchRequest(false, null);
        Connection.AddRequest(new CycleHomeUpdate());
        Connection.ConnectStart(false, true);
    }
}
