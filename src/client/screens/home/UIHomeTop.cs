using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;

namespace Tessary.UI.Home;

/// <summary>The buttons over the square. They make way for pages, and the square gets dark behind those.</summary>
public sealed class UIHomeTop : Component
{
    const float FadeTime = 0.25f, VeilAlpha = 0.62f;

    [Authored] CanvasGroup group;
    [Authored("between the square and the pages")] Image veil;
    [Authored("off on adventure")] UIProxyButton questButton;
    [Authored] UIHomeIconMenu presents;
    [Authored("the latest news")] UIProxyButton headline;
    [Authored] Label headlineText;

    Tween? fade;
    int presentCount;

    public bool IsBusy => fade is { IsOver: false };

    /// <param name="openMap">Leaves for the map.</param>
    /// <param name="openPresents">Leaves for the present box.</param>
    public void Setup(Action openMap, Action openPresents)
    {
        foreach (var texts in Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
        questButton.SetClickCallback(openMap);
        presents.Setup(UiMsgUtil.GetUiMsg(HomeMsg.Presents), openPresents, presentCount = NewPresents);
        headline.SetClickCallback(HomeNews.Open);
        headline.Owner.Active = HomeNews.Latest is not null;
        headlineText.Text = HomeNews.Latest?.Title ?? "";
    }

    public void Show(bool show)
    {
        fade?.Kill();
        group.Interactable = group.BlocksRaycasts = show;
        fade = group.FadeTo(show ? 1 : 0, FadeTime);
        veil.FadeTo(show ? 0 : VeilAlpha, FadeTime);
    }

    protected override void OnUpdate()
    {
        if (presentCount != NewPresents) presents.SetNotice(presentCount = NewPresents);
    }

    static int NewPresents => DataManager.Instance.OpeCycleHomeUpdate.NoReadMailCnt;
}
