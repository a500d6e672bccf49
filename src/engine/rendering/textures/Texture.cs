using SkiaSharp;
using Vantrel.Platform;

namespace Vantrel.Rendering;

public enum TextureFilter { Nearest, Linear }

public enum TextureWrap { Clamp, Repeat }

/// <summary>R8 holds one number a pixel; shaders read it as red.</summary>
public enum TextureFormat { Rgba8, Rgba4, Rgb565, Rgba16Float, R8 }

/// <summary>
/// An image for drawing: RGBA, 8 bits each, straight alpha, first row at the bottom. The pixels go to the graphics
/// card at first use.
/// </summary>
public class Texture : EngineObject
{
    Task<SKData>? unpacking;

    public Texture(int width, int height, byte[]? pixels = null, TextureFormat format = TextureFormat.Rgba8)
    {
        var length = width * height * (format == TextureFormat.R8 ? 1 : 4);
        if (pixels is not null && pixels.Length != length)
            throw new ArgumentException($"{width} x {height} pixels need {length} bytes, not {pixels.Length}.");
        Width = width;
        Height = height;
        Pixels = pixels;
        Format = format;
    }

    public int Width { get; protected set; }
    public int Height { get; protected set; }
    public TextureFormat Format { get; }
    public TextureFilter Filter { get; set; } = TextureFilter.Linear;
    public TextureWrap Wrap { get; set; }

    /// <summary>Null for textures that are drawn into, and for assets once the graphics card has them.</summary>
    public byte[]? Pixels
    {
        get => field ??= Unpack is null ? null : ForUpload[..(Width * Height * 4)].ToArray();
        private set;
    }

    public int Version { get; private set; }

    /// <summary>Keeps smaller copies, for textures that are drawn much smaller than they are.</summary>
    public bool HasMips { get; init; }

    public void SetPixels(byte[] pixels)
    {
        Pixels = pixels;
        Version++;
    }

    /// <summary>Sends these rows of <see cref="Pixels"/> to the graphics card again, with those told before.</summary>
    public void RowsChanged(int first, int count)
    {
        var end = Math.Max(ChangedRows.End.Value, first + count);
        ChangedRows = ChangedRows.Equals(default) ? first..end : Math.Min(ChangedRows.Start.Value, first)..end;
    }

    /// <summary>Nothing reads or changes its pixels: one copy, the card's, is enough.</summary>
    internal bool IsFinal { get; init; }

    /// <summary>Decodes its image file, for as long as the card doesn't have it.</summary>
    internal Func<SKData>? Unpack { get; set; }

    /// <summary>
    /// Decoded and waiting for the card. Outside the collector's heap, so that its room is free at once.
    /// </summary>
    internal SKData? Unpacked { get; set; }

    /// <summary>It is about to be drawn: decodes it beside the frame, where that is still to be done.</summary>
    internal void Expect()
    {
        if (Unpack is { } unpack && Unpacked is null && Graphics.Device is not null)
            unpacking ??= Background.Run(unpack);
    }

    /// <summary>The pixels, wherever they lie, and those of its smaller copies where they are made already.</summary>
    internal ReadOnlySpan<byte> ForUpload => Unpack is null ? Pixels : (Unpacked ??= TakeUnpacked()).AsSpan();

    internal void Pack()
    {
        Unpacked?.Dispose();
        unpacking?.ContinueWith(static task => task.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        Unpacked = null;
        unpacking = null;
    }

    SKData TakeUnpacked()
    {
        var task = unpacking;
        unpacking = null;
        return task is null ? Unpack!() : task.GetAwaiter().GetResult();
    }

    internal void OnUploaded()
    {
        Pack();
        if (IsFinal)
        {
            Pixels = null;
            Unpack = null;
        }
    }

    internal Range ChangedRows { get; set; }

    internal IDeviceCopy? DeviceCopy { get; set; }

    protected override void DestroySelf()
    {
        base.DestroySelf();
        Pack();
        DeviceCopy?.Dispose();
        DeviceCopy = null;
    }

    /// <summary>One white pixel: what untextured things draw with.</summary>
    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]) { Name = "White" };
    public static Texture Black { get; } = new(1, 1, [0, 0, 0, 255]) { Name = "Black" };
    public static Texture Gray { get; } = new(1, 1, [128, 128, 128, 255]) { Name = "Gray" };
}
