namespace Tessary.Battle;

/// <summary>The units of all parties in their order, without garbage. Units may join and leave on the way.</summary>
public struct UnitWalk(List<BaseBattleParty> parties)
{
    int party, index = -1;

    public readonly BattleUnit Current => parties[party].UnitList[index];

    public readonly UnitWalk GetEnumerator() => this;

    public bool MoveNext()
    {
        for (index++; party < parties.Count; party++, index = 0)
            if (index < parties[party].UnitList.Count) return true;
        return false;
    }
}
