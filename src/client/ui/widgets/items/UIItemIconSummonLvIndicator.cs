namespace Tessary.UI;

/// <summary>A mark for each level of a summon beast after the first.</summary>
public class UIItemIconSummonLvIndicator : Component
{
    [Authored] SceneObject[] marks = [];

    public void Setup(int level)
    {
        for (var i = 0; i < marks.Length; i++) marks[i].Active = i < level - 1;
    }
}
