namespace Tessary;

public class BattleResultSceneParameters : SceneParameters
{
    /// <summary>What the result is of.</summary>
    public enum DispTypes
    {
        Battle = 0,
        /// <summary>A story that was told for the first time.</summary>
        Adv = 1,
    }

    public DispTypes Type { get; set; }
}
