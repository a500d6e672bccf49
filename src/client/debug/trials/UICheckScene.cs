using Tessary.Battle;
using Tessary.Battle.UI;
using Tessary.UI.Base;
using Vantrel;

namespace Tessary.UI;

/// <summary>Drives the arena's header, or else a book's reader, without battle or page around them.</summary>
public sealed class UICheckScene : Component
{
    const string LeftName = "左プレイヤー名", RightName = "右プレイヤー名";

    [Authored("set up, all stars, a star less, a star more, a foe beaten")] UIProxyButton[] buttons = [];
    [Authored] BattleUIArenaHeader battleUIArenaHeader;
    [Authored(Optional = true)] UIItemBookReader? bookReader;

    protected override void OnStart()
    {
        var header = battleUIArenaHeader;
        header.Initialize();
        Action[] checks =
            [Begin, () => header.ShowStar = true, header.DecreaseStar, header.IncreaseStar, header.OnKillEnemy];
        foreach (var (button, check) in buttons.Zip(checks)) button.SetClickCallback(check);
        Begin();
    }

    protected override void OnUpdate()
    {
        if (battleUIArenaHeader.Owner.Active) battleUIArenaHeader.UpdateLogic();
        else if (bookReader != null) bookReader.UpdateLogic();
    }

    void Begin()
    {
        battleUIArenaHeader.Setup(LeftName, 0, RightName, 1);
        battleUIArenaHeader.Show();
    }
}
