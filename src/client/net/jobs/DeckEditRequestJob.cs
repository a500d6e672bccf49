namespace Tessary.Connect;

public sealed class DeckEditRequestJob : RequestJob
{
    public const string Name = "DeckEdit";

    public DeckEditRequestJob() => successCallback = () => Succeeded = true;

    /// <summary>The server has taken the last edits.</summary>
    public bool Succeeded { get; private set; }

    public static void CreateInstance() => Register<DeckEditRequestJob>(Name);

    public override bool Query() => DataManager.Instance.CheckDeckChanged();

    public override BaseRequest GetRequest()
    {
        Succeeded = false;
        return new DeckEditRequest(DataManager.Instance.IsActualInfoChanged, DataManager.Instance.DeckEditFlags);
    }

    /// <summary>No battle may begin with a party that the server doesn't know.</summary>
    public override void OnFinished()
    {
        if (!Succeeded) DataManager.Instance.ResetDeck();
    }
}
