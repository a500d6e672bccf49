/*
 * Sends the dress changes pending in DataManager and clears their list when the batch is over,
 * whether the server accepted them or not.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UnitDressChangeRequestJob : RequestJob
{
    public static void CreateInstance() => Register<UnitDressChangeRequestJob>("UnitDressChange");

    public override bool Query() => DataManager.Instance.IsChangeDress;

    public override BaseRequest GetRequest() => new UnitDressChangeRequest(DataManager.Instance.changeUnitInfo);

    public override void OnFinished() => DataManager.Instance.changeUnitInfo.Clear();
}
