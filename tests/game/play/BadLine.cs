using Vantrel.Platform;
using static Tessary.ActionkeyConst;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Tests;

/// <summary>
/// A connection on which every tenth reply takes its time, and every twentieth request is refused, cut off or answered
/// very late. On the way into the game it is worse.
/// </summary>
public sealed class BadLine(FakeMachine machine, Random dice) : IHttp
{
    const int Every = 20, EveryAtTheTitle = 6, EverySlow = 10, LongestDelay = 20;
    const int EveryBooked = 5;
    const double ShortestPause = 1.5, LongestPause = 5;

    static readonly MSG_CMD[] commands = Enum.GetValues<MSG_CMD>();

    static readonly string[] kinds = ["refused", "never arrived", "reply lost", "late"];

    /// <summary>What costs something and begins something.</summary>
    static readonly string[] booked = [URL_S_QUEST_START, URL_QUEST_CONTINUE];

    int requests;

    /// <summary>A page has taken the game's place: it goes on when the program is started again.</summary>
    public bool HasSentAway { get; set; }

    /// <summary>The server has booked something, and the program is to end before it is told.</summary>
    public bool EndsProgram { get; set; }

    /// <summary>What was done last.</summary>
    public string Mishap { get; private set; } = "none";

    public async Task<HttpReply> Send(HttpRequest request, CancellationToken aborted)
    {
        if (booked.Any(request.Url.EndsWith) && dice.Next(EveryBooked) == 0)
        {
            (await machine.Http.Send(request, aborted)).Dispose();
            EndsProgram = true;
            Mishap = $"the program ends before the answer to {request.Url}";
            throw new HttpRequestException("cut off on the way back");
        }
        if (++requests % (Scenes.Active.Name is "Splash" or "Login" ? EveryAtTheTitle : Every) != 0)
        {
            var answer = await machine.Http.Send(request, aborted);
            if (dice.Next(EverySlow) == 0)
                await Delay(ShortestPause + dice.NextDouble() * (LongestPause - ShortestPause), aborted);
            return answer;
        }
        var kind = dice.Next(kinds.Length);
        var isCall = request.Url.EndsWith(".php", StringComparison.Ordinal);
        Mishap = $"{kinds[kind]} in {Scenes.Active.Name}, frame {Time.Frame}: {request.Url}";
        switch (kind)
        {
            case 0:
                await Delay(0.05, aborted);
                return isCall ? FakeHttp.Reply(Refusal()) : FakeHttp.Reply("", status: 503);
            case 1:
                await Delay(0.05, aborted);
                throw new HttpRequestException("cut off on the way there");
            case 2:
                (await machine.Http.Send(request, aborted)).Dispose();
                throw new HttpRequestException("cut off on the way back");
            default:
                var reply = await machine.Http.Send(request, aborted);
                await Delay(dice.NextDouble() * LongestDelay, aborted);
                return reply;
        }
    }

    /// <summary>Ends inside a frame, as <see cref="Task.Delay(int)"/> wouldn't.</summary>
    async Task Delay(double seconds, CancellationToken aborted)
    {
        var over = new TaskCompletionSource();
        using var abort = aborted.Register(() => over.TrySetCanceled());
        using var timer =
            machine.Clock.CreateTimer(_ => over.TrySetResult(), null, TimeSpan.FromSeconds(seconds), default);
        await over.Task;
    }

    byte[] Refusal()
    {
        var command = commands[dice.Next(commands.Length)];
        Mishap += $" ({command})";
        HasSentAway |= command == MSG_CMD.CMD_REDIRECT;
        return Refusal(machine, command);
    }

    /// <summary>The body of a reply that refuses its request.</summary>
    public static byte[] Refusal(FakeMachine machine, MSG_CMD command)
    {
        var now = machine.Clock.Now.ToUnixTimeSeconds();
        return EnvelopeCodec.EncodeEnvelope(new()
        {
            T_HEADER = EnvelopeCodec.EncodeTables(
                [new([Tessary.ConnectkeyConst.P_STATE, Tessary.ConnectkeyConst.P_SERVER_TIME], ["0", $"{now}"])]),
            T_MESSAGE = EnvelopeCodec.EncodeTables(
                [T_MESSAGE.GetJson(MSG_TYPE.TYPE_NORM, command, "Refused.", "https://page")]),
        });
    }
}
