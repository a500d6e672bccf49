using System.Collections;
using Tessary.Battle;
using Vantrel;

namespace Tessary;

/// <summary>Runs the battles of a battle scene, in which it lies.</summary>
public interface IBattleManager : IDisposable
{
    SceneObject Owner { get; }

    void Init(IBattleScene scene);

    /// <param name="isPreload">The battle is to wait for its start.</param>
    IEnumerator SetUp(BattleSetupInfo info, bool isPreload);

    /// <summary>Fights the current phase from its beginning, and brings up the picture.</summary>
    void StartBattle();

    /// <summary>The current phase isn't the one that is being fought.</summary>
    bool ShouldBeStart();

    /// <summary>Every frame.</summary>
    void UpdateMe(float elapsedTime);

    /// <summary>After every frame's updates.</summary>
    void LateUpdateMe();

    void OnTouchBackKey();

    /// <summary>The player has left the game for something else, or is back.</summary>
    void OnAppPause(bool pause);

    void HideBg();
}
