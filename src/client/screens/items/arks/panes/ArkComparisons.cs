/*
 * Shows arks against one another in three ways: a small panel for one side of a before-and-after
 * pair, a list of values coloured by their change, and a modal page that sets a present ability
 * beside a new one. The panel and the list both turn parameters into an array through
 * ArkLevels.Status, whose order has to match UIConst.ParamNames, as one index reads both. The page
 * fills two ability blocks and reports its closing through a callback.
 */
using System.Text.RegularExpressions;
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>An ark, or none, with its values held against those of another.</summary>
public class UIArkMiniPanel : UIButtonBase
{
    const int NotEquipped = 30200130;

    [Authored("before, after")] ChangeSpriteImage Bg;
    [Authored] Label ArkName;
    [Authored] ChangeSpriteImage Rarity;
    [Authored] UIArkIcon ArkIcon, EmptyIcon;
    [Authored] UIRect Status;
    [Authored("from HP to MND")] UIStatusValue[] Params = [];

    public void SetArk(UIArkData? ark, bool isAfter, UIArkData? prevArk)
    {
        // A null ark and one flagged empty both count as none, so ark is read further down only
        // where hasArk holds.
        var hasArk = ark is { empty: false };
        var hasPrev = prevArk is { empty: false };
        UserData = ark;
        Bg.SetImageSprite(isAfter ? 1 : 0);
        ArkIcon.Owner.Active = hasArk;
        EmptyIcon.Owner.Active = !hasArk;
        (hasArk ? ArkIcon : EmptyIcon).Create(ark, false, 0);
        ArkIcon.selectable = false;
        Rarity.SetImageSprite(hasArk ? UIConst.RarityToIndex((int)ark!.rare) : -1);
        ArkName.Text = hasArk ? ark!.name : Wording.Of(NotEquipped);

        // A missing side is read from default parameters, so that the loop has two arrays to index
        // whichever ark is absent.
        var values = ArkLevels.Status(hasArk ? ark!.param : default);
        var before = ArkLevels.Status(hasPrev ? prevArk!.param : default);
        for (var i = 0; i < Params.Length; i++)
        {
            var status = (int)UIConst.ParamNames[i].status;
            // An earlier ark is enough for a comparison, even where the slot is now empty.
            if (hasPrev) Params[i].SetSignedValue(values[i], before[i], status);
            else Params[i].Setup(values[i], 0, status);
        }
        ShowChildren(hasArk, hasPrev);
    }

    /// <summary>
    /// The values are hidden only where neither side has an ark; an ark taken off still leaves
    /// something to compare.
    /// </summary>
    public void ShowChildren(bool show, bool hasPrev) => Status.Owner.Active = show || hasPrev;

    /// <summary>
    /// Hands the click on with this panel as its sender, so that a listener can read the ark from
    /// the UserData that SetArk stored.
    /// </summary>
    protected override bool OnClickProxyButton(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        TouchEvent?.HandleByEvent(e, this);
        return true;
    }
}

/// <summary>An ark's level and values, coloured by how they have changed.</summary>
public class UIArkStatus : UIBase
{
    const float ParamY = -20, ParamPitch = -28;

    [Authored] Label Level;
    [Authored("copied for each value; has the texts Name and Value")] UIRect StatusParam;

    readonly List<UIRect> Params = [];

    public void Setup(int lv, UnitParameter param, UnitParameter? prevParam)
    {
        Level.Text = UIConst.SetColorCodeString(prevParam is null ? UIConst.NormalColorStr : UIConst.UpColorStr, lv);
        var values = ArkLevels.Status(param);
        // Without earlier values the ark is compared with itself, so no row counts as changed.
        var before = ArkLevels.Status(prevParam ?? param);
        for (var i = 0; i < values.Length; i++)
        {
            // Rows are copied on first need and kept, so a second Setup writes over them instead
            // of adding more.
            if (i == Params.Count) Params.Add(StatusParam.Owner.Copy(StatusParam.Parent).Rect);
            var row = Params[i].Owner;
            row.Active = true;
            // Rows go downwards: the first at -20, the second at -48, the third at -76.
            row.Rect.AnchoredPosition = new Vector2(0, ParamY + ParamPitch * i);
            row.Need<Label>("Name").Text = $"●{UIConst.ParamNames[i].name}";
            var color = values[i] < before[i] ? UIConst.AlertColorStr
                : values[i] > before[i] ? UIConst.UpColorStr : UIConst.NormalColorStr;
            row.Need<Label>("Value").Text =
                UIConst.SetColorCodeString(color, values[i].ToString("+#", CultureInfo.InvariantCulture));
        }
    }
}

/// <summary>What an ark does, with the raised values marked.</summary>
public partial class UIArkAbilityInfo : UIBase
{
    const string prefix = "<color=#10f010>", postfix = "</color>";

    [Authored] new Label Name;
    [Authored] Label Flavor;

    /// <summary>
    /// A dot doesn't match a newline, so a marked span has to open and close on the same line.
    /// </summary>
    [GeneratedRegex("<up>(.+)</up>", RegexOptions.Multiline)]
    private static partial Regex Raised { get; }

    /// <summary>
    /// The marks go either way: "&lt;up&gt;5&lt;/up&gt;" becomes a green 5 where isUp is set and a
    /// bare 5 where it isn't.
    /// </summary>
    public void Setup(string ability_name, string ability_flavor, bool isUp)
    {
        Name.Text = ability_name;
        Flavor.Text = Raised.Replace(ability_flavor, isUp ? $"{prefix}$1{postfix}" : "$1");
    }
}

/// <summary>What an ark does now, beside what it will do.</summary>
public sealed class UIArkAbilityInfoPage : UISingletonPageBase<UIArkAbilityInfoPage>
{
    [Authored] UIArkAbilityInfo CurrentAbility, NewAbility;
    [Authored] UIProxyButton CloseButton;

    Action? callback;

    public void EnterModal(string currentAbility_name, string currentAbility_flavor, string newAbility_name,
        string newAbility_flavor, Action? callback)
    {
        Init();
        CurrentAbility.Setup(currentAbility_name, currentAbility_flavor, false);
        NewAbility.Setup(newAbility_name, newAbility_flavor, true);
        // Replaces the callback of the last opening, null included, so a former caller isn't told
        // of this closing.
        this.callback = callback;
        UIPageManager.Instance.AddPage(this, null);
        Show(true);
    }

    public override void HideByBackButton(PageContext context)
    {
        base.HideByBackButton(context);
        callback?.Invoke();
    }

    /// <summary>
    /// Closing goes through HideByBackButton, so the button and the back action both reach the
    /// callback.
    /// </summary>
    protected override void OnInit() => CloseButton.SetClickCallback(() => HideByBackButton(default));
}
