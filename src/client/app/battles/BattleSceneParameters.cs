namespace Tessary;

public class BattleSceneParameters : SceneParameters
{
    /// <summary>The battles of a quest lead back to the quest.</summary>
    public SceneTypes NextScene { get; set; } = SceneTypes.Home;

    /// <summary>Gets the battle ready, but doesn't begin it.</summary>
    public bool Preload { get; set; }

    /// <summary>Sets the battle up and hears of its end, in place of a quest.</summary>
    public Battle.TrialBattle? Trial { get; init; }

    public string BackToArenaAnchor { get; set; } = "";
}
