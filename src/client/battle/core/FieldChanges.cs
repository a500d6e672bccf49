namespace Tessary.Battle;

/// <summary>What has changed about the field since the units' last status pass. Passives wait for it.</summary>
public sealed class FieldChanges(BattleManager battle)
{
    int survivors, formerSurvivors;

    public bool Survivors => survivors != formerSurvivors;
    public bool Terrain { get; set; }
    public bool Background { get; set; }

    /// <summary>The wave begins with those who stand now.</summary>
    public void Begin()
    {
        CountSurvivors();
        formerSurvivors = survivors;
    }

    public void CountSurvivors()
    {
        survivors = 0;
        foreach (var party in battle.PartyList) survivors += party.CountSurvivors();
    }

    public void Forget()
    {
        Terrain = Background = false;
        formerSurvivors = survivors;
    }
}
