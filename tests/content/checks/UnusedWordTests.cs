/*
 * Looks for words of the game's vocabulary that the sources of the sample world never use: script
 * functions, timeline flags and words, story commands and process operations. The first three
 * kinds go through Missing, which searches all files of a kind for bare words; operations are read
 * from the cells of their tables. A test fails with the list of what is unused. Flags, functions
 * and operations come from the code itself, but the plain words of timelines and stories are
 * listed here by hand, so a new one is checked only once it is added.
 */
using System.Text.RegularExpressions;
using Ovrane.Timeline;
using Tessary.Battle.Common;
using Vantrel.Content.Checks;

namespace Vantrel.Tests;

/// <summary>
/// What the world never uses, nobody has tried, and no author can look up. What no quest needs has its place in the
/// proving ground.
/// </summary>
public sealed class UnusedWordTests
{
    static readonly string world = SampleWorld.FindSources();

    /// <summary>
    /// Keeps the members with a single bit set: 4 stays, while 0 and a combination such as 6 fall
    /// out. Members in besides are let off.
    /// </summary>
    static string[] Flags<T>(params T[] besides) where T : struct, Enum =>
        [.. Enum.GetValues<T>().Where(flag => BitOperations.IsPow2(Convert.ToInt64(flag)) && !besides.Contains(flag))
            .Select(flag => $"{flag}")];

    /// <summary>
    /// A word counts as used wherever it stands in a file, comments included, and in capitals or
    /// small letters alike.
    /// </summary>
    static IEnumerable<string> Missing(string files, IEnumerable<string> words)
    {
        var text = string.Join('\n',
            Directory.EnumerateFiles(world, files, SearchOption.AllDirectories).Select(File.ReadAllText));
        var used = Regex.Matches(text, @"\w+").Select(word => word.Value).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return words.Where(word => !used.Contains(word));
    }

    /// <summary>
    /// The list holds functions with their parameters, so UnitGetPos(unit) is cut to UnitGetPos
    /// before the search.
    /// </summary>
    [Fact]
    public void ScriptsCallEachFunction() =>
        Assert.Empty(Missing("*.lua", ScriptCheck.Functions.Select(function => function.Split('(')[0])));

    [Fact]
    public void TimelinesSetEachFlag() => Assert.Empty(Missing("*.timeline",
    [
        .. Flags(TLBulletClip.BFlag.indexMode), .. Flags<TLBulletClip.HomingFlg>(), .. Flags<TLBulletClip.ScaleFlg>(),
        .. Flags<TLCameraClip.CFlg>(), .. Flags<TLGeneralClip.LayerFlg>(), .. Flags<TLGeneralClip.TriggerFlags>(),
        .. Flags<TLGeneralClip.AttractFlags>(), .. Flags<TLGeneralClip.HangFlags>(),
        .. Flags<TLGeneralClip.AttachFlags>(), .. Flags<TLGeneralClip.TimeStopFlags>(),
        .. Flags<TLGeneralClip.ShowBgFlags>(), .. Flags<TLMoveClip.MFlags>(),
        .. "motion bullet move camera tint curves branch pause layer trigger stop attract hang scale attach".Split(' '),
        .. "timeStop hideBg shake sound voice cue entry airEntry chain airChain face collision markers show".Split(' '),
    ]));

    [Fact]
    public void StoriesGiveEachCommand() => Assert.Empty(Missing("*.story",
    [
        .. "page veil clear choice point jump wait bg still enter move face light leave stage scenery".Split(' '),
        .. "camera slide follow doll walk act emote show hide flip remove effect fly attach trigger fade".Split(' '),
        .. "flash cinema screen shake music sound jingle voice reverb item film encounter unseen".Split(' '),
        .. "skipping tapping".Split(' '),
    ]));

    [Fact]
    public void ProcessesCarryOutEachOperation()
    {
        var used = new HashSet<int>();
        foreach (var (table, column) in new[] { ("PROCESS_MST", "OPE_INFO"), ("BUFF_MST", "PROCESS_OPE_TYPE") })
            foreach (var file in Directory.EnumerateFiles(world, $"{table}.tsv", SearchOption.AllDirectories))
            {
                // A cell that can't be read as an operation is passed over; it just adds nothing
                // to what is used.
                var source = new Vantrel.Content.Sheets.TableSource(file);
                foreach (var row in source.Rows)
                    if (Enum.TryParse<ProcOpeType>(source.Cell(row, column), out var made)) used.Add((int)made);
            }
        Assert.Equal([], ProcOpeInfo.list.Select(row => row.ope).ExceptBy(used, operation => (int)operation));
    }
}
