/*
 * Registers four jobs that send the player's local changes of dress, skills, equipment and
 * switches. For each batch RequestManager asks every job's Query and, where it is true, queues
 * what GetRequest builds from DataManager. Once the connection is idle, OnFinished runs for the
 * jobs that had something to send.
 */
namespace Tessary.Connect;

public static class RequestJobs
{
    /// <summary>Registers the jobs that run beside the home screens; may be called again.</summary>
    public static void CreateInstances()
    {
        // All four keep the default priority of 128, and the manager inserts a job behind its
        // equals, so their requests are queued in this order.
        UnitDressChangeRequestJob.CreateInstance();
        UnitSkillEditRequestJob.CreateInstance();
        UnitEquipmentEditRequestJob.CreateInstance();
        UpdateSwitchInfoRequestJob.CreateInstance();
    }
}

public sealed class UnitEquipmentEditRequestJob : RequestJob
{
    public static void CreateInstance() => Register<UnitEquipmentEditRequestJob>("UnitEquipEdit");

    public override bool Query() => DataManager.Instance.CheckUnitDressEquipmentChanged();

    public override BaseRequest GetRequest() =>
        new UnitEquipRequest(DataManager.Instance.GetUnitDressEquipmentChangeList());
}

public sealed class UpdateSwitchInfoRequestJob : RequestJob
{
    public static void CreateInstance() => Register<UpdateSwitchInfoRequestJob>("UpdateSwitch");

    public override bool Query() => DataManager.Instance.CheckUpdateSwitch();

    public override BaseRequest GetRequest() => new UpdateSwitchInfoRequest(DataManager.Instance.UpdateSwitchList);
}

public sealed class UnitDressChangeRequestJob : RequestJob
{
    /// <summary>
    /// Stays false unless the success callback has run by the time OnFinished reads it.
    /// </summary>
    bool isAccepted;

    public UnitDressChangeRequestJob() => successCallback = () => isAccepted = true;

    public static void CreateInstance() => Register<UnitDressChangeRequestJob>("UnitDressChange");

    public override bool Query() => DataManager.Instance.IsChangeDress;

    public override BaseRequest GetRequest() => new UnitDressChangeRequest(DataManager.Instance.changeUnitInfo);

    public override void OnFinished()
    {
        // The undo has to run while changeUnitInfo still holds the changes.
        if (!isAccepted) DataManager.Instance.UndoUnitDressChanges();
        DataManager.Instance.changeUnitInfo.Clear();
        // The same job object serves the next batch, where a success left standing would keep a
        // failure from being undone.
        isAccepted = false;
    }
}

public sealed class UnitSkillEditRequestJob : RequestJob
{
    public static void CreateInstance() => Register<UnitSkillEditRequestJob>("UnitSkillEdit");

    public override bool Query() => DataManager.Instance.CheckUnitDressSkillChanged();

    public override BaseRequest GetRequest() =>
        new UnitSkillEditRequest(DataManager.Instance.GetUnitDressSkillChangeList());
}
