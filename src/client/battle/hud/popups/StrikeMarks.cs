namespace Tessary.Battle.UI;

/// <summary>The arrows of the moment. The heaviest blows have one, and none crosses another.</summary>
public sealed class StrikeMarks
{
    const int PoolSize = 16, MostStrikers = 3;

    readonly List<StrikeMark> marks = [];
    readonly List<BattleUnit> strikers = [];

    public void Init(StrikeMark template)
    {
        for (var i = 0; i < PoolSize; i++) marks.Add(SceneObject.Copy(template, template.Transform.Parent));
    }

    public void Show(BattleUnit striker, BattleUnit struck, int harm)
    {
        StrikeMark? idle = null, own = null;
        foreach (var mark in marks)
        {
            if (mark.IsIdle) idle = mark;
            else if (mark.Joins(striker, struck)) own = mark;
            else mark.GoOn(struck);
        }
        if (own == null) own = idle;
        if (own != null) own.Show(striker, struck, harm);
    }

    /// <summary>Whoever gives way once stays away until its next hit.</summary>
    public void Arrange()
    {
        SortByHarm();
        strikers.Clear();
        for (var i = 0; i < marks.Count && !marks[i].IsIdle; i++)
        {
            var isNew = !strikers.Contains(marks[i].Striker);
            if (isNew && strikers.Count == MostStrikers || CrossesHeavier(i)) marks[i].Hide();
            else if (isNew) strikers.Add(marks[i].Striker);
        }
    }

    bool CrossesHeavier(int index)
    {
        for (var i = 0; i < index; i++)
            if (!marks[i].IsIdle && marks[i].Crosses(marks[index])) return true;
        return false;
    }

    /// <summary>By insertion, the idle ones last.</summary>
    void SortByHarm()
    {
        for (var i = 1; i < marks.Count; i++)
            for (var at = i; at > 0 && marks[at - 1].Harm < marks[at].Harm; at--)
                (marks[at - 1], marks[at]) = (marks[at], marks[at - 1]);
    }
}
