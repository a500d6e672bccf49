using Vantrel.Content.Timelines;

namespace Vantrel.Content.Build;

/// <summary>Timelines of skills, cameras and figures. The files of an archive share their forms.</summary>
sealed class TimelineKind : ISourceKind
{
    public string Extension => ".timeline";

    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files) =>
        TimelineSource.Read(files.Select(static file => (file.Text, file.Place)), name => scope.FindFigure(name)?.Data)
            .Select(static made => new AssetItem(made.Name, "data", TimelineWriter.Write(made.Timeline)));
}
