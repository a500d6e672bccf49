using Tessary.Data;

namespace Tessary.Connect;

public sealed class DeckEditRequestJob : RequestJob
{
    public static void CreateInstance() => Register<DeckEditRequestJob>("DeckEdit");

    public override bool Query() => DataManager.Instance.CheckDeckChanged();

    public override BaseRequest GetRequest() =>
        new DeckEditRequest(DataManager.Instance.IsActualInfoChanged, DataManager.Instance.DeckEditFlags);
}
