/*
 * Reads the boot reply, whose one column tells whether the tutorial applies, and keeps its row in
 * DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("B4jWEXvN")]
public sealed class T_BOOT_RESULT() : RecordTable<T_BOOT_RESULT, BootResult>(
    Column(P_IS_TUTORIAL, (ref r) => ref r.IsTutorial));

public sealed class BootResultResponse : RecordResponse<T_BOOT_RESULT, BootResult>
{
    public override void Receive() => DataManager.Instance.BootResult = Row;
}
