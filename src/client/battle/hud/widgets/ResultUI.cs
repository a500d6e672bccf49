/*
 * Shows the outcome of a battle with one of three skeletal figures and a matching clip. OnLoaded
 * has to run first, as it makes the figures and keeps them hidden. Disp starts a clear or a
 * defeat, and DispGameOver follows on a defeat: its clip calls OnShowGameOver to bring in the last
 * figure while OnUpdate fades the defeat's figure out. dispType tells which of them was begun
 * last, and Hide leaves it as it is.
 */
using Ovrane.Localization;
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle.UI;

/// <summary>How a quest's battle ended: cleared, lost, and after that given up for good.</summary>
public class ResultUI : ProxyComponentBase
{
    public enum DispType { None = 0, Lose = 1, GameOver = 2, Clear = 3 }

    const string SkeletalAnimName = "anim";

    [Authored] Image backDrop;
    [Authored] ClipPlayer animation;
    [Authored("how fast the defeat gives way to the game over, a second")] float LoseFadeSpeed = 1;
    [Authored("among the resolvers' entries")] string loseSkeletal = "", gameOverSkeletal = "", clearSkeletal = "";

    SkeletalAnimationController? LoseSkeletal, GameOverSkeletal, ClearSkeletal;
    float fadeElapsed;

    public DispType dispType { get; private set; }

    public override void OnLoaded(LocalizeResolvers resolvers)
    {
        LoseSkeletal = Make(loseSkeletal);
        GameOverSkeletal = Make(gameOverSkeletal);
        ClearSkeletal = Make(clearSkeletal);
        // One missing figure is enough to report the load as an error.
        var isWhole = LoseSkeletal != null && GameOverSkeletal != null && ClearSkeletal != null;
        loadState = isWhole ? LangLoadState.Loaded : LangLoadState.Error;

        SkeletalAnimationController? Make(string name)
        {
            var made = resolvers.GetGraphicComponent<SkeletalAnimationController>(name, Transform);
            made.SetShown(false);
            return made;
        }
    }

    /// <summary>Only a clear and a defeat show anything.</summary>
    public void Disp(BattleStateType type)
    {
        // Any other state leaves what is shown untouched.
        if (type is not (BattleStateType.Clear or BattleStateType.Lose)) return;
        var isClear = type == BattleStateType.Clear;
        Begin(isClear ? DispType.Clear : DispType.Lose, isClear ? "btl_result_clear_anim" : "btl_result_lose_anim");
        (isClear ? LoseSkeletal : ClearSkeletal).SetShown(false);
        GameOverSkeletal.SetShown(false);
        // The defeat loops, as it stays up until the game over or Hide; the clear plays once.
        Play(isClear ? ClearSkeletal : LoseSkeletal, loop: !isClear);
    }

    public void DispGameOver()
    {
        Begin(DispType.GameOver, "btl_result_gameover_anim");
        // The defeat's figure is left showing on purpose, for OnUpdate to fade.
        ClearSkeletal.SetShown(false);
        fadeElapsed = 0;
    }

    /// <summary>The clip of the game over calls it.</summary>
    public void OnShowGameOver() => Play(GameOverSkeletal, loop: false);

    public void Hide()
    {
        LoseSkeletal.IfExists?.ForceStop(0);
        Owner.Active = false;
        backDrop.Color = Color.Clear;
    }

    void Begin(DispType type, string clip)
    {
        dispType = type;
        Owner.Active = true;
        backDrop.Color = Color.Clear;
        animation.Replay(clip);
    }

    static void Play(SkeletalAnimationController? figure, bool loop)
    {
        if (figure == null) return;
        figure.SetShown(true);
        // The defeat's figure may have been faded by an earlier game over, so its colour is set
        // anew.
        figure.SetColor(Color.White);
        figure.Play(SkeletalAnimName, loop);
    }

    protected override void OnUpdate()
    {
        // Runs only during a game over, and ends once fadeElapsed has reached 1.
        if (dispType != DispType.GameOver || LoseSkeletal == null || fadeElapsed >= 1) return;
        fadeElapsed = Math.Min(fadeElapsed + Time.Delta * LoseFadeSpeed, 1);
        // The square makes the fade start slowly: halfway through, the opacity is still 0.75. A
        // LoseFadeSpeed of 2 takes half a second in all.
        if (fadeElapsed < 1) LoseSkeletal.SetOpacity(1 - fadeElapsed * fadeElapsed);
        else LoseSkeletal.SetShown(false);
    }
}
