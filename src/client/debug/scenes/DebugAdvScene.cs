using System.Collections;
using Tessary.Sound;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.Assets;

namespace Tessary.Scene;

/// <summary>Plays any story: from the folders of a list file, or from the table of all stories.</summary>
public sealed class DebugAdvScene : DebugScene
{
    const string Archive = "adv", ListFile = "debugAdvList.txt";
    const float MusicFade = 1.5f;

    public sealed class MenuList(MenuList? parent = null)
    {
        public MenuList? Parent => parent;
        public OrderedDictionary<string, MenuList> Hierarchy { get; } = [];

        /// <summary>The id is 0 for a story that is played by its name.</summary>
        public List<(int Id, string Name)> Menus { get; } = [];

        /// <summary>":a:b" opens a folder, ":" the root; "//" begins a comment; any other line names a story.</summary>
        public static MenuList Parse(string text)
        {
            var root = new MenuList();
            var folder = root;
            foreach (var line in text.Split(["\r\n", "\n"], StringSplitOptions.RemoveEmptyEntries))
            {
                if (line.StartsWith("//", StringComparison.Ordinal)) continue;
                if (line[0] != ':') folder.Menus.Add((0, line));
                else folder = line == ":" ? root : line[1..].Split(':').Aggregate(root, Enter);
            }
            return root;
        }

        static MenuList Enter(MenuList folder, string name)
        {
            folder.Hierarchy.TryAdd(name, new MenuList(folder));
            return folder.Hierarchy[name];
        }
    }

    [Authored] UIRect scrollViewContent;
    [Authored] DebugNodeUI debugNode;
    [Authored] UIProxyButton modeChangeButton;

    readonly MenuList mstMenu = new();
    MenuList currMenu = new();
    bool showsTable;

    public override SceneTypes GetSceneType() => SceneTypes.DebugAdv;

    public override void OnBackKey()
    {
        if (currMenu.Parent is { } parent) Open(parent);
        else base.OnBackKey();
    }

    protected override IEnumerator Prepare()
    {
        GameSound.FadeOutBgm(MusicFade);
        AddLoadRequest(Archive, ListFile, typeof(TextAsset));
        var load = LoadStart();
        while (load is { IsDone: false }) yield return null;
        var stories = MasterUtil.GetAdventureMstAccessor();
        mstMenu.Menus.AddRange(stories.Select(row => (row.ADVENTURE_ID, row.FILE_NAMEValue(stories) ?? "")));
        Open(MenuList.Parse(load?.GetAsset<TextAsset>(Archive, ListFile) is { Exists: true } file ? file.Text : ""));
        modeChangeButton.SetClickCallback(() => CreateScroll((showsTable = !showsTable) ? mstMenu : currMenu));
    }

    void Open(MenuList folder) => CreateScroll(currMenu = folder);

    void CreateScroll(MenuList menuList)
    {
        foreach (var row in scrollViewContent.Children.ToList()) Destroy(row.Owner);
        foreach (var (name, folder) in menuList.Hierarchy)
            debugNode.AddTo(scrollViewContent, "", name + ">", () => Open(folder));
        foreach (var (id, name) in menuList.Menus)
            debugNode.AddTo(scrollViewContent, id == 0 ? "" : $"{id}:", name, () => ScenePush(SceneTypes.Adv, id == 0
                ? new AdvSceneParameters(name, null, SceneTypes.Invalid, null)
                : new AdvSceneParameters(id, SceneTypes.Invalid, null)));
    }
}
