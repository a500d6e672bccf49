using Tessary.Battle.Common;
using Tessary.Battle.Constants;
using Tessary.Battle.Process;
using Tessary.Battle.Unit;

namespace Tessary.Battle;

/// <summary>All static state that a battle leaves behind, so that the next one starts as the first did.</summary>
public static class BattleStatics
{
    public static void Reset()
    {
        BattleConstants.ResetLimitArea();
        BattleUtils.Reset();
        UnitBuffBase.Reset();
        ProcessWork.Reset();
        ProcessLuaExecuter.Reset();
        BattleAIBaseLuaExecuter.CommonInit();
    }
}
