using System.Numerics;
using Tessary.Common.Debugging;
using Tessary.Debugging;
using Vantrel;
using Vantrel.UI;

namespace Tessary;

public sealed partial class DebugMenu
{
    public readonly record struct MemAssign(string name, int sizeInMB);

    /// <summary>Budgets by category.</summary>
    public readonly record struct MemAssignSet(string name, MemAssign[] assigns)
    {
        public bool GetAssign(string category, out MemAssign assign)
        {
            assign = Array.Find(assigns, known => known.name == category);
            return assign.sizeInMB > 0;
        }
    }

    public static readonly MemAssignSet AllMemAssignSetHD =
        new("ALL", [new("Texture", 130), new("RenderTex", 15), new("Movie", 2), new("Effect", 40), new("Audio", 10)]);

    /// <summary>The memory panel: both heaps, and a gauge for each budget.</summary>
    sealed class MemoryInfo
    {
        const float CheckTime = 0.5f, RedrawTime = 1, ColumnWidth = 300, RowHeight = 70;

        readonly MemAssignSet memAssignSet;
        readonly MemoryPart nativeInfo, managedInfo;
        readonly List<MemoryPart> parts = [];
        float checkElapsed = RedrawTime, redrawElapsed = RedrawTime;

        public MemoryInfo(Label titleText, MemoryPart template, MemAssignSet assignSet)
        {
            memAssignSet = assignSet;
            titleText.Text = $"MEMORY[ {assignSet.name} ]";
            (nativeInfo, managedInfo) = (CreateInfoPart(template, "Native"), CreateInfoPart(template, "Managed"));
            foreach (var assign in assignSet.assigns) CreateInfoPart(template, assign.name);
            MemoryChecker.Instance.ResetPeak();
        }

        MemoryPart CreateInfoPart(MemoryPart template, string name)
        {
            var part = Ovrane.Util.Instantiate(template, template.Transform.Parent!);
            part.Owner.Active = true;
            part.SetName(name);
            part.Owner.Rect.AnchoredPosition += new Vector2(parts.Count % 2 * ColumnWidth,
                parts.Count / 2 * -RowHeight);
            parts.Add(part);
            return part;
        }

        public void Update()
        {
            var memory = MemoryChecker.Instance;
            if ((checkElapsed += Time.UnscaledDelta) >= CheckTime)
            {
                checkElapsed = 0;
                memory.SampleDisparsedAll();
            }
            if ((redrawElapsed += Time.UnscaledDelta) < RedrawTime || !memory.Lapped) return;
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
            if (!memAssignSet.GetAssign(partName, out var budget)) return;
            part.SetCurrentLevel(counter.GetTotalSizeInMB() / budget.sizeInMB);
            part.SetPeakLevel(counter.GetPeakSizeInMB() / budget.sizeInMB, budget.sizeInMB);
        }
    }
}
