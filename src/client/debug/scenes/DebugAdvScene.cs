/*
 * Offers stories as rows of a scroll list and plays the one that is tapped. Prepare loads a list
 * file, parses it into a tree of folders and collects the story table as a flat list; a button
 * switches between the two. A tapped row stores its id and name and changes the state, whose
 * handler then reads these fields to open a folder or push the story scene. The back key climbs
 * one folder and leaves the scene from the root.
 */
using Vantrel.Assets;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Scene;

/// <summary>Plays any story: from the folders of a list file, or from the table of all stories.</summary>
public sealed class DebugAdvScene : DebugScene
{
    const string Archive = "adv", ListFile = "debugAdvList.txt";
    const float MusicFade = 1.5f, NameSize = 64, NumberedSize = 56;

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
            // Empty entries are dropped here, so line[0] below always exists.
            foreach (var line in text.Split(["\r\n", "\n"], StringSplitOptions.RemoveEmptyEntries))
            {
                if (line.StartsWith("//", StringComparison.Ordinal)) continue;
                // Paths start at the root, not at the folder before. ":a:b" loses its first colon,
                // is split into a and b, and Enter walks root, a, b; the stories on the following
                // lines go into b.
                if (line[0] != ':') folder.Menus.Add((0, line));
                else folder = line == ":" ? root : line[1..].Split(':').Aggregate(root, Enter);
            }
            return root;
        }

        static MenuList Enter(MenuList folder, string name)
        {
            // TryAdd leaves an existing folder alone, so a path that appears twice in the file
            // adds its stories to the same folder.
            folder.Hierarchy.TryAdd(name, new MenuList(folder));
            return folder.Hierarchy[name];
        }
    }

    [Authored] UIRect scrollViewContent;
    [Authored] DebugAdvUI debugNode;
    [Authored] UIProxyButton modeChangeButton;

    readonly MenuList mstMenu = new();
    MenuList currMenu = new();
    bool showsTable;

    /// <summary>What was tapped; 0 for all but the table's rows.</summary>
    int DebugSelectID;
    string DebugSelectName = "";

    public override SceneTypes GetSceneType() => SceneTypes.DebugAdv;

    public override void OnBackKey()
    {
        if (currMenu.Parent is null) base.OnBackKey();
        else Transition(StateSceneBack);
    }

    protected override IEnumerator Prepare()
    {
        GameSound.FadeOutBgm(MusicFade);
        AddLoadRequest(Archive, ListFile, typeof(TextAsset));
        var load = LoadStart();
        while (load is { IsDone: false }) yield return null;
        var stories = MasterUtil.GetAdventureMstAccessor();
        mstMenu.Menus.AddRange(stories.Select(row => (row.ADVENTURE_ID, row.FILE_NAMEValue(stories) ?? "")));
        // A missing list file does not stop the scene: the parser gets a fallback text, and the
        // stories of the table stay within reach of the mode button.
        Open(MenuList.Parse(load?.GetAsset<TextAsset>(Archive, ListFile) is { Exists: true } file ? file.Text : ""));
        modeChangeButton.SetClickCallback(() =>
        {
            showsTable = !showsTable;
            CreateScroll(showsTable ? mstMenu : currMenu);
        });
    }

    /// <summary>
    /// The empty transition ends the state that called this. If the state stayed, its next Execute
    /// would open a folder again, and going back could climb more than one level.
    /// </summary>
    void Open(MenuList folder)
    {
        currMenu = folder;
        CreateScroll(folder);
        Transition(null);
    }

    void CreateScroll(MenuList menuList)
    {
        // The children are copied to a list first, because destroying rows may change the
        // collection being walked.
        foreach (var row in scrollViewContent.Children.ToList()) Destroy(row.Owner);
        foreach (var name in menuList.Hierarchy.Keys) AddRow(name + ">", 0, name, StateSceneSelect);
        foreach (var (id, name) in menuList.Menus) AddRow(id == 0 ? name : $"{id}:{name}", id, name, StateSceneDebug);
    }

    /// <summary>
    /// A story from the file shows its bare name at size 64, as folders do with "&gt;" added; a
    /// table row with id 12 and name intro shows "12:intro" at size 56.
    /// </summary>
    void AddRow(string caption, int id, string name, State tapped)
    {
        var row = Ovrane.Util.Instantiate(debugNode, scrollViewContent);
        row.Owner.Active = true;
        row.CaptionLabel.Text = caption;
        row.CaptionLabel.FontSize = id == 0 ? NameSize : NumberedSize;
        row.btn.SetClickCallback(() =>
        {
            DebugSelectID = id;
            DebugSelectName = name;
            Transition(tapped);
        });
    }

    void StateSceneSelect(Signal signal)
    {
        // The key is always present: the table's menu has no folders, so every folder row was made
        // from currMenu.
        if (signal == Signal.Execute) Open(currMenu.Hierarchy[DebugSelectName]);
    }

    void StateSceneBack(Signal signal)
    {
        if (signal == Signal.Execute) Open(currMenu.Parent!);
    }

    void StateSceneDebug(Signal signal)
    {
        if (signal != Signal.Execute) return;
        // Rows from the file carry id 0 and are passed on by name; rows of the table are passed on
        // by id, and their name is not used.
        ScenePush(SceneTypes.Adv, DebugSelectID == 0
            ? new AdvSceneParameters(DebugSelectName, null, SceneTypes.Invalid, null)
            : new AdvSceneParameters(DebugSelectID, SceneTypes.Invalid, null));
    }
}

/// <summary>A row of the list of stories.</summary>
public sealed class DebugAdvUI : Ovrane.CustomComponent
{
    [Authored] public Label CaptionLabel;
    [Authored] public UIProxyButton btn;
}
