/*
 * Lays out copies of two templates in a row from left to right, large marks first, or shows a
 * single picture for an event. Both CreateItems overloads end in the same layout, which first
 * destroys the marks of the call before. The list of copies is what Clear works from, so each new
 * mark must be added to it.
 */
namespace Tessary.UI;

/// <summary>The difficulty of a quest: a large mark for every ten and a small one for each that is left.</summary>
public class UIQuestDifficultLayout : Component
{
    const int HardDifficulty = 1;

    [Authored(Optional = true)] SceneObject? oneDigit;
    [Authored(Optional = true)] SceneObject? tenDigit;
    [Authored] float tenDigitOffsetY;
    [Authored("between large and small marks")] float spacing;
    [Authored] float oneDigitSpacing;
    [Authored] float tenDigitSpacing;
    [Authored("takes the place of the marks at events", Optional = true)] ChangeSpriteImage? eventDiffImg;

    readonly List<SceneObject> createList = [];

    public void CreateItems(UIQuestData quest)
    {
        var isEvent = quest.eventMst is not null || quest.limitedMst is not null;
        CreateItems(quest.difficultyLv, quest.difficulty == HardDifficulty, isEvent);
    }

    public void CreateItems(int difficulty, bool isHard, bool isEvent)
    {
        Clear();
        // Without an event picture, an event quest gets ordinary marks like any other.
        if (eventDiffImg != null)
        {
            eventDiffImg.Owner.Active = isEvent;
            if (isEvent)
            {
                eventDiffImg.SetImageSprite(UIQuestData.GetEventDiffcultIndex(difficulty));
                return;
            }
        }
        var x = 0f;
        // A difficulty of 23 gives two large marks and three small ones; 20 gives two large ones
        // alone.
        if (tenDigit != null) AddMarks(ref x, tenDigit, difficulty / 10, tenDigitOffsetY, tenDigitSpacing, isHard);
        // AddMarks has already left a gap after the last large mark, so the groups stand
        // tenDigitSpacing plus spacing apart.
        if (difficulty > 9) x += spacing;
        if (oneDigit != null) AddMarks(ref x, oneDigit, difficulty % 10, 0, oneDigitSpacing, isHard);
    }

    void AddMarks(ref float x, SceneObject template, int count, float y, float gap, bool isHard)
    {
        var width = template.Rect.SizeDelta.X;
        for (var i = 0; i < count; i++)
        {
            var mark = template.Copy(Transform);
            createList.Add(mark);
            // Here x is the left edge of the mark, and half the width leads to its middle.
            mark.Transform.LocalPosition = new Vector3(x + width / 2, y, 0);
            mark.Active = true;
            if (mark.Get<ChangeSpriteImage>() is { } look) look.SetImageSprite(isHard ? 1 : 0);
            x += width + gap;
        }
    }

    void Clear()
    {
        foreach (var mark in createList) Destroy(mark);
        createList.Clear();
    }

    protected override void OnDestroyed() => Clear();
}
