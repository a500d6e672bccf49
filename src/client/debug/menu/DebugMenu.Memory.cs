/*
 * Runs the memory panel, with a row for each of the two heaps and for each budgeted category.
 * Setup must come before Update: it clones the rows from a template and then assigns the budget
 * set, which resets peaks and timers. Update, called every frame while sampling is on, samples on
 * a short timer and redraws the rows from MemoryChecker's figures on a longer one. Rows, budgets
 * and counters are matched by name alone.
 */
using Tessary.Common.Debugging;
using Tessary.Debugging;

namespace Tessary;

public sealed partial class DebugMenu
{
    public readonly record struct MemAssign(string name, int sizeInMB);

    /// <summary>Budgets by category.</summary>
    public readonly record struct MemAssignSet(string name, MemAssign[] assigns)
    {
        public static readonly MemAssign NullAssign = new("", 0);

        public bool GetAssign(string category, out MemAssign assign)
        {
            // An unknown category yields NullAssign, and record equality then turns that into
            // false. An entry of "" and 0 would therefore count as not found.
            assign = assigns.FirstOrDefault(known => known.name == category, NullAssign);
            return assign != NullAssign;
        }
    }

    /// <summary>
    /// The names must match those that Update passes to UpdatePart, or the row is never filled.
    /// </summary>
    public static readonly MemAssignSet AllMemAssignSetHD =
        new("ALL", [new("Texture", 130), new("RenderTex", 15), new("Movie", 2), new("Effect", 40), new("Audio", 10)]);

    /// <summary>The memory panel: both heaps, and a gauge for each budget.</summary>
    sealed class MemoryInfo
    {
        /// <summary>
        /// LongAgo exceeds both intervals, so that after a change of set the next Update samples at
        /// once and redraws as soon as the checker has lapped.
        /// </summary>
        const float CheckTime = 0.5f, RedrawTime = 1, LongAgo = 10, ColumnWidth = 300, RowHeight = 70;
        const int Heaps = 2, Columns = 2;

        readonly List<MemoryPart> parts = [];
        MemoryPart nativeInfo, managedInfo;
        Label titleText;
        float checkElapsed, redrawElapsed;

        /// <summary>Another set begins with new peaks.</summary>
        public MemAssignSet memAssignSet
        {
            get;
            set
            {
                // Sets are told apart by name only. The field starts with a null name, so the
                // first assignment in Setup gets through.
                if (field.name == value.name) return;
                field = value;
                foreach (var part in parts) part.ResetPeakLevel();
                checkElapsed = redrawElapsed = LongAgo;
                MemoryChecker.Instance.ResetPeak();
                titleText.Text = $"MEMORY[ {value.name} ]";
            }
        }

        public void Setup(SceneObject infoLayer, MemAssignSet assignSet)
        {
            titleText = infoLayer.FindBelow("Name")!.Get<Label>()!;
            // Only the search for the template needs inactive objects; CreateInfoPart switches
            // each copy on.
            var template = infoLayer.GetBelow<MemoryPart>(includeInactive: true)!;
            nativeInfo = CreateInfoPart(template, "Native", 0);
            managedInfo = CreateInfoPart(template, "Managed", 1);
            foreach (var assign in assignSet.assigns)
                parts.Add(CreateInfoPart(template, assign.name, Heaps + parts.Count));
            // Comes last because the setter writes titleText and resets the rows in parts.
            memAssignSet = assignSet;
        }

        static MemoryPart CreateInfoPart(MemoryPart template, string name, int place)
        {
            var part = Ovrane.Util.Instantiate(template, template.Transform.Parent!);
            part.Owner.Active = true;
            part.SetName(name);
            // Fills two columns row by row, relative to the template: place 3 lies 300 to the
            // right and 70 down.
            part.Owner.Rect.AnchoredPosition += new Vector2(place % Columns * ColumnWidth,
                place / Columns * -RowHeight);
            return part;
        }

        public void Update()
        {
            var memory = MemoryChecker.Instance;
            if ((checkElapsed += Time.Delta) >= CheckTime)
            {
                checkElapsed = 0;
                memory.SampleDisparsedAll();
            }
            // While the checker hasn't lapped, redrawElapsed keeps growing, so the redraw follows
            // in the first frame after it has.
            if ((redrawElapsed += Time.Delta) < RedrawTime || !memory.Lapped) return;
            redrawElapsed = 0;
            memory.SampleAll();
            nativeInfo.SetValue(
                MemoryChecker.GetPairString(memory.GetNativeMemorySize(), memory.GetPeakNativeMemorySize()));
            managedInfo.SetValue(
                MemoryChecker.GetPairString(memory.GetManagedMemorySize(), memory.GetPeakManagedMemorySize()));
            UpdatePart("Texture", memory.textureCounter);
            UpdatePart("RenderTex", memory.renderTextureCounter);
            UpdatePart("Movie", memory.videoClipCounter);
            UpdatePart("Effect", memory.effectInfo);
            UpdatePart("Audio", memory.audioClipCounter);
        }

        void UpdatePart(string partName, ResourceCounterBase counter)
        {
            if (parts.Find(part => part.Owner.Name == partName) is not { } part) return;
            part.SetValue(MemoryChecker.GetPairString(counter.totalSize, counter.peakSize));
            // Without a budget the row still shows its figures, but the gauge stays as it is.
            if (!memAssignSet.GetAssign(partName, out var budget)) return;
            part.SetCurrentLevel(counter.GetTotalSizeInMB() / budget.sizeInMB);
            // Set after the current level, which may have raised the gauge's own peak, so that the
            // counter's peak is what remains.
            part.SetPeakLevel(counter.GetPeakSizeInMB() / budget.sizeInMB, budget.sizeInMB);
        }
    }
}
