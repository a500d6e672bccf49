using Tessary.Connect;
using Tessary.Data;
using Vantrel;

namespace Tessary.Scene;

/// <summary>A request that a routine waits for. What went wrong was told to the player before it ends.</summary>
sealed class Exchange : Operation
{
    public Exchange(BaseRequest request)
    {
        ConnectManager.Instance.AddRequest(request, () => IsDone = Succeeded = true, command =>
        {
            Command = command;
            IsDone = true;
        });
        ConnectManager.Instance.ConnectStart(true, false);
    }

    public bool Succeeded { get; private set; }

    /// <summary>What the server wants done after a failure.</summary>
    public ResponseMessage.MSG_CMD Command { get; private set; }
}
