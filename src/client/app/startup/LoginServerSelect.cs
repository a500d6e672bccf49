/*
 * Settles which server's configuration applies before sign-on. Setup either applies the default at
 * once or builds a row for each server; a tap on a row stores its index and the scroll position in
 * the preferences, then applies that server. Both ways end in ServerSelected, which raises
 * IsSelected, the flag that the splash scene polls after calling Setup.
 */
using Vantrel.Platform;

namespace Tessary.Scene;

/// <summary>Lets the player choose among several servers, and remembers the choice.</summary>
public sealed class LoginServerSelect : Component
{
    const string lastServerIndexKey = "LastServerIndex", lastScrollPosYKey = "LastScrollPosY";

    [Authored("shown while there is something to choose")] SceneObject selectView;
    [Authored] ScrollView scrollView;
    [Authored("a row, with a label and a mark for the last choice")] Button serverButton;

    [Authored("starts neither prologue nor lessons")] public bool IsTutorialSkip;
    [Authored("the developers' menu heeds no fingers")] public bool IsFourTapMenuSkip;

    ConstConfig config;

    public bool IsSelected { get; private set; }

    /// <summary>A single server is chosen without asking.</summary>
    public void Setup(ConstConfig config)
    {
        this.config = config;
        var servers = Array.FindAll(config.Servers, static server => server.Name != ConstConfig.DefaultName);
        // Entries with the default name were filtered out, so the default plus one other server
        // gives a length of 1 and no list.
        if (servers.Length < 2) ServerSelected(config.DefaultServerName);
        else ShowList(servers);
    }

    /// <summary>
    /// Counts within the filtered list, not config.Servers, so adding or reordering servers can
    /// move the mark to another row.
    /// </summary>
    public static int GetLastSelectServerIndex() => Preferences.GetInt(lastServerIndexKey);

    public static Vector2 GetLastScrollPoint() => new(0, Preferences.GetFloat(lastScrollPosYKey));

    public static void SetLastConditions(int index, float scrollPosY)
    {
        Preferences.Set(lastServerIndexKey, index);
        Preferences.Set(lastScrollPosYKey, scrollPosY);
        Preferences.Save();
    }

    void ShowList(ConstConfig.Body[] servers)
    {
        foreach (var (index, server) in servers.Index())
        {
            var row = SceneObject.Copy(serverButton, serverButton.Transform.Parent);
            // The copy may be as inactive as its template, hence the search among inactive
            // objects; it is switched on once filled.
            row.Owner.GetBelow<Label>(includeInactive: true)!.Text = $"{server.Name} : {server.User}";
            row.Owner.FindBelow("mark")!.Active = index == GetLastSelectServerIndex();
            row.Clicked.Add(() =>
            {
                SetLastConditions(index, scrollView.Content!.AnchoredPosition.Y);
                ServerSelected(server.Name);
            });
            row.Owner.Active = true;
        }
        scrollView.Content!.AnchoredPosition = GetLastScrollPoint();
        selectView.Active = true;
    }

    void ServerSelected(string? serverName)
    {
        config.Apply(serverName);
        selectView.Active = false;
        IsSelected = true;
    }
}
