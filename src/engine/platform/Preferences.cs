using System.Text.Json;

namespace Vantrel.Platform;

/// <summary>
/// Settings by key that outlive the program: texts and numbers. They reach the disk with <see cref="Save"/>, and when
/// the game pauses or quits.
/// </summary>
public static class Preferences
{
    static Dictionary<string, object>? values;
    static bool isChanged;

    static string FilePath => Path.Combine(Folders.Persistent, "preferences.json");

    /// <summary>They hold the key to the player's account, which one bad block on the disk must not lose.</summary>
    static string BackupPath => FilePath + ".backup";

    static Dictionary<string, object> Values => values ??= Load();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string missing = "") => Values.GetValueOrDefault(key) as string ?? missing;

    public static int GetInt(string key, int missing = 0) =>
        Values.GetValueOrDefault(key) is int number ? number : missing;

    public static float GetFloat(string key, float missing = 0) => Values.GetValueOrDefault(key) switch
    {
        float number => number,
        int number => number,
        _ => missing,
    };

    public static void Set(string key, string text) => Put(key, text);

    public static void Set(string key, int number) => Put(key, number);

    public static void Set(string key, float number) => Put(key, number);

    public static void Remove(string key) => isChanged |= Values.Remove(key);

    /// <summary>False when the disk doesn't take them; the next call tries again.</summary>
    public static bool Save()
    {
        if (!isChanged) return true;
        try
        {
            var bytes = JsonSerializer.SerializeToUtf8Bytes(Values);
            WholeFile.Write(FilePath, bytes);
            WholeFile.Write(BackupPath, bytes);
            isChanged = false;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Once($"Settings can't be saved: {fault.Message}");
        }
        return !isChanged;
    }

    /// <summary>Reads them anew when next asked for.</summary>
    internal static void Reset()
    {
        values = null;
        isChanged = false;
    }

    static void Put(string key, object value)
    {
        Values[key] = value;
        isChanged = true;
    }

    static Dictionary<string, object> Load()
    {
        if (Read(FilePath) is { } whole) return whole;
        var aside = FilePath + ".damaged";
        var backup = Read(BackupPath);
        isChanged = backup is not null;
        if (!File.Exists(FilePath)) return backup ?? [];
        Log.Once($"Settings can't be read. They are put aside as {aside}; "
            + (backup is null ? "there is no backup." : "their backup takes their place."));
        if (WholeFile.CanWriteIn(Folders.Persistent)) File.Copy(FilePath, aside, overwrite: true);
        isChanged = true;
        return backup ?? [];
    }

    static Dictionary<string, object>? Read(string path)
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(path));
            var loaded = new Dictionary<string, object>();
            foreach (var entry in document.RootElement.EnumerateObject())
                loaded[entry.Name] = entry.Value.ValueKind == JsonValueKind.String ? entry.Value.GetString()!
                    : entry.Value.TryGetInt32(out var whole) ? (object)whole : entry.Value.GetSingle();
            return loaded.Values.Any(static value => value is float number && !float.IsFinite(number)) ? null : loaded;
        }
        catch (Exception fault) when (fault
            is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException
                or FormatException)
        {
            return null;
        }
    }
}
