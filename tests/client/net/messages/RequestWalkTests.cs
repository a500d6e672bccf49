/*
 * Builds each concrete request with sample arguments, encodes it as the client would and decodes
 * it as a server would. Values pass from Samples through static properties and the constructor
 * into the request, and are noted on the way in a list. The test then compares the leaves of that
 * list with the cells of the decoded body, first for presence and then for order. Because the
 * requests are found by reflection, a new one is tested as soon as it exists.
 */
using System.Reflection;

namespace Vantrel.Tests;

/// <summary>Walks all requests as the server takes them apart.</summary>
public class RequestWalkTests : NetTest
{
    /// <summary>What arguments hold for the client alone.</summary>
    static readonly string[] notSent = ["type", "extType", "DeckNoTeamDef"];

    static readonly Type[] requests =
        [.. typeof(BaseRequest).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(BaseRequest)) && !t.IsAbstract)];

    /// <summary>
    /// The named members keep their defaults, so the test does not look for numbers that are not
    /// meant to be sent.
    /// </summary>
    readonly Samples samples = new(notSent);

    public static TheoryData<string> Names => [.. requests.Select(r => r.FullName!)];

    [Fact]
    public void NoTwoRequestsGoByTheSameCodes()
    {
        // The arguments do not matter here, so the list that notes them is thrown away.
        var codes = requests.Select(type => Create(type, [])).Select(r => (r.GetUrl(), r.GetRequestID())).ToList();

        Assert.Distinct(codes.Select(code => code.Item1));
        Assert.Distinct(codes.Select(code => code.Item2));
    }

    [Theory, MemberData(nameof(Names))]
    public void TheServerReadsWhatWentIn(string name)
    {
        var type = typeof(BaseRequest).Assembly.GetType(name)!;
        var values = new List<object?>();
        // Some requests take their input from static properties, which must be set before the
        // constructor runs in case it reads them. Only those declared on the type itself are
        // found, not inherited ones.
        foreach (var property in type.GetProperties(BindingFlags.Static | BindingFlags.Public).Where(p => p.CanWrite))
        {
            values.Add(samples.Make(property.PropertyType));
            property.SetValue(null, values[^1]);
        }

        var request = Create(type, values);
        var envelope = EnvelopeCodec.DecodeEnvelope(request.CreateRequest());
        var header = EnvelopeCodec.DecodeTable(envelope.T_HEADER);
        var body = EnvelopeCodec.DecodeBody(envelope.T_BODY!.P_KEY);

        Assert.Equal(request.GetRequestID(), header.GetValue(0, ConnectkeyConst.P_ACTION_TYPE));
        Assert.Equal(request.GetEncodeKey(), header.GetValue(0, ConnectkeyConst.P_IV));
        // Each table must have a definition that can read it; an unknown code already fails in the
        // lookup.
        Assert.All(body, table => WireTables.Read(table.Key, table.Value));
        Assert.Equal(T_USER_INFO.ClassName(), body.Keys.First());
        Assert.Equal([T_VERSION.ClassName(), T_SIGNAL_KEY.ClassName()], body.Keys.TakeLast(2));
        // Leaves out the user table, which comes first, since its cells do not stem from the
        // arguments.
        var cells = body.Values.Skip(1).SelectMany(table => table.P_VALUES).SelectMany(row => row);
        var sent = cells.SelectMany(cell => Leaves.Split(cell ?? "")).ToList();
        // What went in must be found among the cells. "0" is let through because unset members
        // yield it without being sent.
        Assert.Empty(Leaves.Of([.. values]).Except([.. sent, "0"]));
        if (type != typeof(ArenaBattleEndRequest)) // Its rows name the user last.
            Assert.Equal(sent.Where(Samples.IsSample).Order(), sent.Where(Samples.IsSample));
    }

    /// <summary>The request made with sample arguments, which are noted.</summary>
    BaseRequest Create(Type type, List<object?> values)
    {
        // Only the first public constructor is tried.
        var constructor = type.GetConstructors()[0];
        return (BaseRequest)constructor.Invoke([.. constructor.GetParameters().Select(p => Argument(p, values))]);
    }

    object? Argument(ParameterInfo parameter, List<object?> values)
    {
        // Fixed arguments are not added to the values, so the test does not ask for them in the
        // body.
        switch (parameter.Name)
        {
            // These choose what the others mean.
            case "harvestType": return 1;
            case "isMedal" or "isEvent" or "isWhole": return false;
            case "requestType": return ExplainOpenRequest.RequestType.ArkEpisode;
            default:
                values.Add(samples.Make(parameter.ParameterType));
                return values[^1];
        }
    }
}
