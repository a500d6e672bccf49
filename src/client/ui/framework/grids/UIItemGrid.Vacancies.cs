namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    [Authored("copied into the places that a short list leaves free", Optional = true)] public CanvasGroup? Vacancy;

    readonly List<CanvasGroup> vacancies = [];

    /// <summary>Something else lies below the items. Counts from the next layout.</summary>
    public bool HidesVacancies { get; set; }

    /// <summary>Marks the free places of a list that scrolls down, ever fainter towards the end of its view.</summary>
    void ShowVacancies()
    {
        foreach (var vacancy in vacancies) vacancy.Owner.Active = false;
        if (Vacancy == null || HidesVacancies || NumItems == 0) return;
        var room = viewSize.Y - clippedTopMargin - clippedBottomMargin;
        var lines = Math.Max((int)((room + gap.Y) / (itemSize.Y + gap.Y)), numRows);
        var firstLine = NumItems / ItemsPerLine;
        for (var place = NumItems; place < lines * ItemsPerLine; place++)
        {
            if (place - NumItems == vacancies.Count) vacancies.Add(SceneObject.Copy(Vacancy, ScrollRect.Content));
            var vacancy = vacancies[place - NumItems];
            vacancy.Owner.Rect.SizeDelta = itemSize;
            vacancy.Owner.Rect.AnchoredPosition = GetLinePosition(place);
            vacancy.Alpha = (float)(lines + 1 - place / ItemsPerLine) / (lines + 1 - firstLine);
            vacancy.Owner.Active = true;
        }
    }
}
