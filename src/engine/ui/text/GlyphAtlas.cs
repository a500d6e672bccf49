using System.Collections.Concurrent;
using System.Diagnostics;

namespace Vantrel.UI;

/// <summary>
/// The texture that all texts draw from. A letter gets its place at once; its picture follows from other threads and,
/// for a moment each frame, from this one.
/// </summary>
static class GlyphAtlas
{
    // Room for about 4,500 letters. The texture grows towards that as they come.
    const int Size = 4096, Growth = 256;
    static readonly TimeSpan patience = TimeSpan.FromMilliseconds(4);

    readonly record struct Job(Glyph Glyph, int X, int Y, int Stamp, byte[] Field);

    sealed class Sheet() : Texture(Size, Growth, new byte[Size * Growth], TextureFormat.R8)
    {
        public void GrowTo(int rows)
        {
            if (rows <= Height) return;
            Height = (rows + Growth - 1) / Growth * Growth;
            var grown = new byte[Width * Height];
            Pixels.CopyTo(grown);
            SetPixels(grown);
        }
    }

    static readonly Sheet sheet = new() { Name = "Glyphs" };
    static readonly ShelfPacker places = new(Size, Size);
    static readonly ConcurrentQueue<Job> waiting = new();
    static readonly ConcurrentQueue<Job> drawn = new();
    /// <summary>Letters that aren't in the texture yet, and those of them that no thread was asked to draw.</summary>
    static int unfinished, unassigned;
    static bool isWarm;

    public static Texture Texture => sheet;

    /// <summary>Changes when all places are given anew; texts built before show wrong letters from then on.</summary>
    public static int Stamp { get; private set; } = 1;

    public static void Add(Glyph glyph)
    {
        if (glyph.AtlasStamp == Stamp) return;
        var box = GlyphField.BoxOf(glyph.Ink);
        if (!places.Take(box.Width, box.Height, out var x, out var y))
        {
            StartOver();
            places.Take(box.Width, box.Height, out x, out y);
        }
        glyph.AtlasStamp = Stamp;
        glyph.Uv = new Rect(x, y, box.Width, box.Height);
        waiting.Enqueue(new Job(glyph, x, y, Stamp, []));
        unfinished++;
        unassigned++;
    }

    /// <summary>Brings in what has been drawn. Without a graphics card the letters wait for one.</summary>
    public static void Step()
    {
        if (Graphics.Device is null) return;
        if (!isWarm) WarmUp();
        if (unfinished == 0) return;
        sheet.GrowTo(places.Top);
        var start = Stopwatch.GetTimestamp();
        for (; unassigned > 0; unassigned--) ThreadPool.UnsafeQueueUserWorkItem(static _ => DrawNext(), null);
        while (unfinished > 0 && Stopwatch.GetElapsedTime(start) < patience)
        {
            if (!DrawNext()) Thread.Yield();
            Collect();
        }
        Collect();
    }

    /// <summary>Draws what nearly every text needs before the first one does.</summary>
    static void WarmUp()
    {
        isWarm = true;
        for (var character = '!'; character <= '~'; character++) Add(FontAsset.Default.Find(character));
        for (var character = 'ぁ'; character <= 'ー'; character++)
            if (FontAsset.Default.Has(character)) Add(FontAsset.Default.Find(character));
    }

    static bool DrawNext()
    {
        if (!waiting.TryDequeue(out var job)) return false;
        drawn.Enqueue(job with { Field = GlyphField.Draw(job.Glyph) });
        return true;
    }

    static void Collect()
    {
        while (drawn.TryDequeue(out var job))
        {
            unfinished--;
            if (job.Stamp != Stamp) continue;
            var box = GlyphField.BoxOf(job.Glyph.Ink);
            // The field's rows run down, the texture's up.
            for (var row = 0; row < box.Height; row++)
                job.Field.AsSpan((box.Height - 1 - row) * box.Width, box.Width)
                    .CopyTo(sheet.Pixels.AsSpan((job.Y + row) * Size + job.X));
            sheet.RowsChanged(job.Y, box.Height);
        }
    }

    static void StartOver()
    {
        Stamp++;
        places.Clear();
        foreach (var canvas in Canvas.All)
            foreach (var graphic in canvas.Graphics)
                if (graphic is TextGraphic) graphic.MarkVertices();
    }
}
