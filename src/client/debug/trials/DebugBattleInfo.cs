using Tessary.Battle;
using Tessary.Scene;
using static Tessary.Battle.BattleDebug;

namespace Tessary;

/// <summary>
/// A battle for developers, from the tables alone: its units strike and use no other skill, and it ends at home.
/// </summary>
[AuthoredRecord]
public sealed class DebugBattleInfo
{
    [AuthoredRecord]
    public struct Player
    {
        public int dressID, level;

        /// <summary>As in "1:1001-2:2001".</summary>
        public string? equipment;

        /// <summary>The ids of what it has set. Of the magics only its outfit tells.</summary>
        public int[]? autoSkills, magics;
    }

    [AuthoredRecord]
    public struct WaveInfo
    {
        public string StageName;
        public int BgmID;
        public int[] EnemyUnitIds;
    }

    public string name = "", comment = "";
    public Player[] Players = [];

    /// <summary>Without any, the players meet their doubles in the arena.</summary>
    public WaveInfo[] Waves = [];

    public TrialBattle ToTrial()
    {
        TrialUnit[] party =
        [
            .. Players.Select(static player =>
                new TrialUnit(player.dressID, player.level, Magic: player.magics, Equipment: player.equipment ?? "",
                    Passives: player.autoSkills)),
        ];
        return new() { Debug = this, Party = party, Rivals = Waves.Length == 0 ? party : null, Auto = false };
    }
}

/// <summary>Starts developers' battles, and throws the switches that all battles of this run heed.</summary>
public sealed class DebugBattleList : Component
{
    [Authored] DebugBattleInfo[] battles = [];
    [Authored] UIRect scrollViewContent;
    [Authored] DebugViewerNodeUI debugNode;
    [Authored] UIProxyButton freeSkills, stillCamera;

    protected override void OnStart()
    {
        foreach (var battle in battles)
        {
            var row = Ovrane.Util.Instantiate(debugNode, scrollViewContent);
            row.Owner.Active = true;
            row.CaptionLabel.Text = $"{battle.name}: {battle.comment}";
            row.btn.SetClickCallback(() => battle.ToTrial().Start());
        }
        Offer(freeSkills, DebugFlg.SkillCostIgnore);
        Offer(stillCamera, DebugFlg.SkillCamera);
    }

    static void Offer(UIProxyButton check, DebugFlg flag)
    {
        check.isOn = IsSet(flag);
        check.SetClickCallback(() => check.isOn = Invert(flag));
    }
}
