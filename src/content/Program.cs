using SkiaSharp;
using Vantrel.Content.Art;

if (args is ["preview", var file, var target])
{
    var world = Path.GetFullPath("world");
    var palette = Palette.Read(File.ReadAllText(Path.Combine(world, "palette.txt")), "palette.txt");
    var drawings = Directory.EnumerateFiles(world, "*.drawing", SearchOption.AllDirectories)
        .SelectMany(path => Drawing.Read(File.ReadAllText(path), path)).ToDictionary(drawing => drawing.Name);
    var painter = new Painter(palette, drawings.GetValueOrDefault,
        name => SKTypeface.FromFile(Path.Combine(world, "fonts", name + ".otf")));
    Preview.Write(file, painter, target);
    return 0;
}
Console.Error.WriteLine("usage: preview FILE.drawing PICTURE.png");
return 2;
