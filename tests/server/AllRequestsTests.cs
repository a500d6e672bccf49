/*
 * Finds the concrete request types by reflection and sends one of each to the server, so a newly
 * added request is covered without a change here. A request fails the test if it is not answered
 * with success and the message is not of the normal type either.
 */
using System.Reflection;

namespace Vantrel.Tests;

public class AllRequestsTests : ServerTest
{
    static readonly Type[] requests =
        [.. typeof(BaseRequest).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(BaseRequest)) && !type.IsAbstract)];

    /// <summary>Ids that nobody has, then nothing at all.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void TheServerHasAReadableAnswerToEveryRequest(bool isFilled)
    {
        var samples = new Samples();
        SignUp();
        var mute = new List<string>();
        foreach (var type in requests)
        {
            // Booting and initializing again before each request keeps an earlier one from
            // deciding the outcome, and clearing the message keeps its text from being read as
            // this one's.
            Send(new BootRequest());
            Send(new InitializeRequest());
            ResponseMessage.Instance.Clear();
            if (!TrySend(Create(type)) && ResponseMessage.Instance.MessageType != ResponseMessage.MSG_TYPE.TYPE_NORM)
                mute.Add($"{type.Name}: {ResponseMessage.Instance.Message}");
        }
        Assert.Empty(mute);

        BaseRequest Create(Type type)
        {
            var constructor = type.GetConstructors()[0];
            return (BaseRequest)constructor.Invoke([.. constructor.GetParameters().Select(parameter =>
                parameter.Name == "isMedal" ? false : Make(parameter.ParameterType))]);
        }

        // Interfaces are taken to be generic collections and get an empty array of their first
        // type argument.
        object? Make(Type type) => isFilled ? samples.Make(type)
            : type == typeof(string) ? null
            : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0)
            : type.IsInterface ? Array.CreateInstance(type.GenericTypeArguments[0], 0)
            : Activator.CreateInstance(type);
    }
}
