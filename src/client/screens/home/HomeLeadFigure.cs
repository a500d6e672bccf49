namespace Tessary.UI.Home;

/// <summary>The unit that leads the player's party, at ease in the square. It answers a tap.</summary>
public sealed class HomeLeadFigure : Component
{
    static readonly string[] answers = ["win", "magic_standby", "guard", "magic_atk"];

    const float FadeTime = 0.2f;

    [Authored] UnitFigure figure;
    [Authored] UIProxyButton touch;
    [Authored] SceneObject shadow;

    int unitId, answer;

    public bool IsReady => figure.IsReady;

    /// <summary>Also when the party has changed.</summary>
    public void Create()
    {
        touch.SetClickCallback(Answer);
        if (unitId == UnitUtil.GetHomeUnitId()) return;
        unitId = UnitUtil.GetHomeUnitId();
        figure.ShowOwn(unitId);
    }

    /// <summary>It makes way for pages.</summary>
    public void Show(bool show)
    {
        touch.Owner.Active = shadow.Active = show;
        figure.Fade(show, FadeTime);
    }

    void Answer() => figure.Play(answers[answer++ % answers.Length]);
}
