/*
 * Resets the static managers and data holders, so that nothing from an earlier test shows. Derived
 * tests add rows to Tables and call Load before they use the rules.
 */
using Ovrane.Localization;
using Tessary.Battle.Data;

namespace Vantrel.Tests;

/// <summary>A fresh store, Japanese texts, and master tables to fill.</summary>
public abstract class RulesTest : NetTest
{
    private protected readonly MasterTables Tables = new();

    protected RulesTest()
    {
        LanguageManager.CreateInstance(new SceneObject("Application"), Tables);
        DataHolders.Clear();
        FunctionManager.Destroy();
    }

    public override void Dispose()
    {
        // Goes before the base cleanup, in the reverse order of the setup.
        LanguageManager.Destroy();
        base.Dispose();
    }
}
