using System.Buffers.Binary;
using System.Text;
using System.Text.Json;
using Vantrel.Platform;

namespace Tessary.Common;

/// <summary>
/// Keeps the record of the current scene in a scrambled file. Changes are saved a while after the last of them, on a
/// thread of the timer.
/// </summary>
public sealed class TempStorage
{
    static TempStorage? instance;
    static uint ENCKEY = 0x5A17C3E9;

    readonly Lock gate = new();
    readonly LocalStorageFile _saveFile = new("temp.bytes", noExistCheck: false);
    readonly ITimer _autoSaveTimer;
    TempData? _data;
    TimeSpan _autoSaveDelay;

    TempStorage()
    {
        _autoSaveTimer = Clock.Source.CreateTimer(_ => Save(), null, Timeout.InfiniteTimeSpan,
            Timeout.InfiniteTimeSpan);
        Load();
    }

    /// <summary>None before <see cref="Create"/>.</summary>
    public static TempStorage? Instance => instance;

    public static TempStorage Create(uint key)
    {
        ENCKEY = key;
        return instance ??= new TempStorage();
    }

    /// <summary>Done twice it gives the bytes back.</summary>
    public static byte[] MakeScramble(ReadOnlySpan<byte> bytes, uint key)
    {
        Span<byte> keyBytes = stackalloc byte[4];
        BinaryPrimitives.WriteUInt32LittleEndian(keyBytes, key);
        var scrambled = bytes.ToArray();
        for (var i = 0; i < scrambled.Length; i++) scrambled[i] ^= keyBytes[i % 4];
        return scrambled;
    }

    /// <summary>Begins a new record, and drops what an earlier run has left.</summary>
    /// <param name="delay">Seconds from a change to its saving.</param>
    public void EnterScene(string scene, TempData? record, float delay)
    {
        lock (gate)
        {
            record?.scene = scene;
            _data = record;
            _autoSaveDelay = TimeSpan.FromMilliseconds((int)(delay * 1000));
            DropFile();
        }
    }

    public T? GetData<T>() where T : TempData => _data as T;

    /// <summary>The record was changed.</summary>
    public void SetModify()
    {
        lock (gate)
            if (_data != null) _autoSaveTimer.Change(_autoSaveDelay, Timeout.InfiniteTimeSpan);
    }

    public void ResetTimer() => _autoSaveTimer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

    public void SetEncodeKey(uint key)
    {
        lock (gate)
        {
            ENCKEY = key;
            DropFile();
        }
    }

    public bool Save()
    {
        lock (gate)
        {
            ResetTimer();
            if (_data == null) return false;
            var text = _data.GetType().Name + "\n" + Json.Write(_data);
            return _saveFile.SaveBinary(MakeScramble(Encoding.UTF8.GetBytes(text), ENCKEY));
        }
    }

    /// <summary>False, and the record stays, when there is none to be read.</summary>
    public bool Load()
    {
        lock (gate)
        {
            if (!_saveFile.LoadBinary(out var bytes)) return false;
            var text = Encoding.UTF8.GetString(MakeScramble(bytes, ENCKEY)).Split('\n', 2);
            try
            {
                _data = (TempData)Json.Read(Encoding.UTF8.GetBytes(text[^1]), NamedTypes<TempData>.Find(text[0]), null);
                return true;
            }
            catch (Exception fault) when (fault is JsonException or FormatException)
            {
                return false;
            }
        }
    }

    void DropFile()
    {
        _saveFile.Delete();
        ResetTimer();
    }
}
