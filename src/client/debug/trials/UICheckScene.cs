/*
 * Sets up an arena header with made-up players and souls and ties each test button to one action
 * on it. Start initializes the header before anything else uses it, wires the buttons and then
 * begins a plain match, so there is something to see before the first click. From then on each
 * frame drives the header, or the reader while the header's object is inactive.
 */
using Ovrane.Localization;
using Tessary.Battle;
using Tessary.Battle.UI;

namespace Tessary.UI;

/// <summary>Drives the arena's header, or else a book's reader, without battle or page around them.</summary>
public sealed class UICheckScene : Component
{
    const string LeftName = "左プレイヤー名|Left player", RightName = "右プレイヤー名|Right player";
    const int ManySouls = 10000, FewSouls = 5;

    static readonly UIArenaMatchingData.Soul[] loot = [new(10, 99), new(100, 999), new(1000, 9999)];

    [Authored("a match, a replay, a star less, many, no and few souls, a star more, a foe beaten")]
    UIProxyButton[] buttons = [];
    [Authored] BattleUIArenaHeader battleUIArenaHeader;
    [Authored(Optional = true)] UIItemBookReader? bookReader;

    protected override void OnStart()
    {
        var header = battleUIArenaHeader;
        header.Initialize();
        Action[] checks =
        [
            () => Begin(replay: false), () => Begin(replay: true), header.DecreaseStar,
            () => ShowSouls(ManySouls), () => ShowSouls(0), () => ShowSouls(FewSouls),
            header.IncreaseStar, header.OnKillEnemy,
        ];
        // Pairs by position, so the buttons have to be authored in the order of the checks; Zip
        // drops what is left over on the longer side.
        foreach (var (button, check) in buttons.Zip(checks)) button.SetClickCallback(check);
        Begin(replay: false);
    }

    protected override void OnUpdate()
    {
        if (battleUIArenaHeader.Owner.Active) battleUIArenaHeader.UpdateLogic();
        else bookReader.IfExists?.UpdateLogic();
    }

    void Begin(bool replay)
    {
        battleUIArenaHeader.Setup(Wording.Of(LeftName), 0, Wording.Of(RightName), 1, replay ? null : loot,
            replay);
        battleUIArenaHeader.Show();
    }

    void ShowSouls(int souls)
    {
        battleUIArenaHeader.UpdateBlueSoul(souls);
        battleUIArenaHeader.UpdateRedSoul(souls);
    }
}
