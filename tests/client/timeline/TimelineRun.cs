/*
 * Runs a timeline written as text through a real TimelineProcessor whose unit, target and host are
 * dispatch proxies, so that a test can ask in which step something was called. Start empties the
 * list of calls and sets the processor up, Step and Finish drive it, and StepsOf and Arguments
 * read that list. The proxies and the event callback write to the same list, so calls and events
 * share one order.
 */
using System.Reflection;
using Ovrane.Timeline;

namespace Vantrel.Tests;

/// <summary>Plays timelines from their source for a unit and a host that only note what they are asked.</summary>
sealed class TimelineRun
{
    public const int MotionFrames = 50;

    readonly List<(int Step, string Name, object?[] Arguments)> calls = [];

    public TimelineRun()
    {
        Unit = Noting<ITLUnit>();
        Target = Noting<ITLUnit>();
        Host = Noting<ITimelineControlHost>();
        Processor = new TimelineProcessor(Host) { puid = 2 };
    }

    public ITLUnit Unit { get; }
    public ITLUnit Target { get; }
    public ITimelineControlHost Host { get; }
    public TimelineProcessor Processor { get; }
    /// <summary>The step that runs or ran last, from 1.</summary>
    public int Steps { get; private set; }
    public bool IsPlayback { get; set; }
    public Action<TimelineEvent>? Told { get; set; }

    public TimelineRun Start(string lines, int length = 0, int skip = 0, TimelineProcessor.SetupParam param = default)
    {
        calls.Clear();
        // Set before Setup, so what is called during the setup is noted under step 0.
        Steps = 0;
        Processor.Setup(param with { owner = Unit, target = Target },
            WrittenTimeline.Segment(lines, $"timeline test len={length}"), skip, (_, ev, option) =>
        {
            calls.Add((Steps, ev.ToString(), [option]));
            Told?.Invoke(ev);
        });
        return this;
    }

    /// <returns>True when the run is over.</returns>
    public bool Step(int count = 1)
    {
        var isOver = false;
        for (var i = 0; i < count && !isOver; i++)
        {
            // Counted before the update, so calls made inside it carry this step's number. The
            // loop ends with the run: if the third update ends it, Step(1000) leaves 3 here.
            Steps++;
            isOver = Processor.UpdateMe();
        }
        return isOver;
    }

    public TimelineRun Finish()
    {
        Assert.True(Step(1000), "The run never ends.");
        return this;
    }

    /// <summary>The steps in which something of that name was called or told.</summary>
    public int[] StepsOf(string name) => [.. calls.Where(call => call.Name == name).Select(static call => call.Step)];

    /// <summary>
    /// The cast unboxes, so for a value type T must be the argument's own type; an int can't be
    /// read as a long. Events hold one argument, their option, at index 0.
    /// </summary>
    public T[] Arguments<T>(string name, int index) =>
        [.. calls.Where(call => call.Name == name).Select(call => (T)call.Arguments[index]!)];

    T Noting<T>() where T : class
    {
        // The made object implements T and derives from Proxy, hence the cast through object. Its
        // Answer has to be set before anybody calls it.
        var made = DispatchProxy.Create<T, Proxy>();
        ((Proxy)(object)made).Answer = Answer;
        return made;
    }

    object? Answer(MethodInfo method, object?[] arguments)
    {
        calls.Add((Steps, method.Name, arguments));
        // The host plays a trigger action straight back within the same step. A null target
        // doesn't match the pattern, and then nothing is played.
        if (method.Name == nameof(Host.OnTriggerAction) && arguments is [_, int iid, int guid, ITLUnit target])
            Processor.DoTriggerAction(iid, guid, target);
        return method.Name switch
        {
            nameof(Unit.GetMotionMaxFrame) => MotionFrames,
            nameof(Unit.GetSubUnit) => Target,
            nameof(Host.PlaySeWithPosition) => 7u,
            $"get_{nameof(IsPlayback)}" => IsPlayback,
            $"get_{nameof(Unit.Presence)}" => new Tessary.Battle.Unit.Presence(null!),
            _ => method.ReturnType is { IsValueType: true } type && type != typeof(void)
                ? Activator.CreateInstance(type)
                : null,
        };
    }

    class Proxy : DispatchProxy
    {
        public Func<MethodInfo, object?[], object?> Answer;

        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => Answer(method!, arguments!);
    }
}
