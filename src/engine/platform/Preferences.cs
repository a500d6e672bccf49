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

    public static void Save()
    {
        if (!isChanged) return;
        isChanged = false;
        try
        {
            WholeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(Values));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Once($"Settings can't be saved: {fault.Message}");
        }
    }

    /// <summary>Reads them anew when next asked for.</summary>
    internal static void Reset() => (values, isChanged) = (null, false);

    static void Put(string key, object value)
    {
        Values[key] = value;
        isChanged = true;
    }

    static Dictionary<string, object> Load()
    {
        var loaded = new Dictionary<string, object>();
        if (!File.Exists(FilePath)) return loaded;
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(FilePath));
            foreach (var entry in document.RootElement.EnumerateObject())
                loaded[entry.Name] = entry.Value.ValueKind == JsonValueKind.String ? entry.Value.GetString()!
                    : entry.Value.TryGetInt32(out var whole) ? (object)whole : entry.Value.GetSingle();
        }
        catch (Exception fault)
            when (fault is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            Log.Once($"Settings can't be read: {fault.Message}");
        }
        return loaded;
    }
}
