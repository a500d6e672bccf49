/*
 * Holds a fixed pool of arrows, filled by Init, and lends an idle one to each new pair of striker
 * and struck.
 */
namespace Tessary.Battle.UI;

/// <summary>The arrows of the moment, one for each striker and whom it meets.</summary>
public sealed class StrikeMarks
{
    const int PoolSize = 16;

    readonly List<StrikeMark> marks = [];

    public void Init(StrikeMark template)
    {
        for (var i = 0; i < PoolSize; i++) marks.Add(SceneObject.Copy(template, template.Transform.Parent));
    }

    public void Show(BattleUnit striker, BattleUnit struck)
    {
        StrikeMark? idle = null, own = null;
        foreach (var mark in marks)
        {
            if (mark.IsIdle) idle = mark;
            else if (mark.Joins(striker, struck)) own = mark;
            else mark.GoOn(struck);
        }
        // A repeated pair restarts its own arrow instead of taking a second; with all 16 busy, a
        // new pair gets none.
        if (own == null) own = idle;
        if (own != null) own.Show(striker, struck);
    }

    public bool TellOf(BattleUnit unit)
    {
        foreach (var mark in marks)
            if (!mark.IsIdle && mark.TellsOf(unit)) return true;
        return false;
    }
}
