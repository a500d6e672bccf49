using Tessary.Resources;

namespace Tessary;

public sealed partial class SceneController
{
    /// <summary>A scene on its way in or out; done at once when there is nothing to wait for.</summary>
    public sealed class SceneAsyncOperation : Operation
    {
        public SceneLoad? SceneLoadAsync { get; init; }
        public AssetBundleLoadLevelBaseOperation? AssetBundleLoadAsync { get; init; }
        public string AssetBundleName { get; init; } = "";

        internal Action? Complete { get; private set; }

        public override bool IsDone =>
            SceneLoadAsync is not { IsDone: false } && AssetBundleLoadAsync is not { IsDone: false };

        /// <summary>Calls back once the load and all that were asked for before it are done.</summary>
        public void OnComplete(Action callback) => Complete = callback;
    }
}
