using Tessary.Constants.Game;

namespace Tessary.Tutorial;

/// <summary>Stands in until there are lessons.</summary>
sealed class NoTutorials : ITutorials
{
    public bool IsRunningTutorial => false;
    public void StartHomeTutorial() { }
    public bool TryRegisterReleaseFunction(FuncitonList type) => false;
}
