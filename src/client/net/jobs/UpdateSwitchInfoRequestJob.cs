/*
 * Adds one request with DataManager's switch list to a batch when the check made at its start
 * succeeds.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UpdateSwitchInfoRequestJob : RequestJob
{
    public static void CreateInstance() => Register<UpdateSwitchInfoRequestJob>("UpdateSwitch");

    public override bool Query() => DataManager.Instance.CheckUpdateSwitch();

    public override BaseRequest GetRequest() => new UpdateSwitchInfoRequest(DataManager.Instance.UpdateSwitchList);
}
