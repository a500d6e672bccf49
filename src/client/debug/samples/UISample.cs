namespace Tessary.UI.Sample;

/// <summary>Shows how a screen fills its lists, bars and texts.</summary>
public class UISample : Component
{
    const string Story =
        "メロスは<color=red>[ruby=<color=orange>げきど</color>]激怒[/ruby]</color>した。\r\n"
        + "必ず、かの[ruby=じゃちぼうぎゃく]邪智暴虐[/ruby]の王を除かなければならぬと決意した。メロスには[ruby=せいじ]政治[/ruby]がわからぬ。"
        + "メロスは、村の[ruby=ぼくじん]牧人[/ruby]である。笛を吹き、羊と遊んで暮して来た。"
        + "けれども[ruby=じゃあく]邪悪[/ruby]に対しては、人一倍に敏感であった。";

    /// <summary>Small characters, long vowels and punctuation stand apart in vertical text.</summary>
    const string Characters = "あいうえお\n「あ」い、う。え…おー\nあ！い？う〜\nあぁいぃうぅえぇおぉんっ\nしゃしゅしょ\nアァイィウゥエェオォンッ\nシャシュショ\n";

    [Authored] UISampleList sampleList;
    [Authored] UISliceBar sliceBar;
    [Authored] UITextViewer textViewer, textViewer2;

    protected override void OnStart()
    {
        sampleList.SetUp();
        Tweens.To(() => sliceBar.fillAmount, amount => sliceBar.fillAmount = amount, 0, 1)
            .Looped(10, LoopMode.BackAndForth).OwnedBy(this);
        textViewer.Setup(Story);
        textViewer2.Setup(Characters);
    }
}
