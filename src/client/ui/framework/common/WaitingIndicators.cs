/*
 * Switches three indicators on one canvas: loading, connecting and a progress bar with two texts.
 * The constructor looks all the objects up, fails at once if the template lacks one, and leaves
 * everything hidden. Loading and connecting have masks of their own and wake the canvas when
 * shown; hiding them leaves the canvas active, as another may still need it.
 */
namespace Tessary.UI;

/// <summary>What the player sees while the game loads, connects or downloads.</summary>
sealed class WaitingIndicators
{
    const float Megabyte = 1_000_000;

    readonly SceneObject canvas, loading, loadingMask, connecting, connectingMask, progress;
    readonly UIRect progressImage;
    readonly TextGraphic progressText, progressByteText;
    readonly float progressImageDefaultWidth;

    /// <param name="canvas">Holds the indicators below "panel" and their masks below "mask".</param>
    public WaitingIndicators(SceneObject canvas)
    {
        this.canvas = canvas;
        loading = canvas.Need("panel/Loading");
        loadingMask = canvas.Need("mask/LoadingMask");
        connecting = canvas.Need("panel/Connecting");
        connectingMask = canvas.Need("mask/ConnectingMask");
        progress = canvas.Need("panel/progress");
        progressImage = canvas.Need("panel/progress/bar").Rect;
        progressText = canvas.Need<TextGraphic>("panel/text");
        progressByteText = canvas.Need<TextGraphic>("panel/byteText");
        // Read before SetProgress or ShowProgress can resize the bar, as this is the width that
        // stands for 100%.
        progressImageDefaultWidth = progressImage.Width;
        HideLoading();
        ShowConnecting(false, false);
        ShowProgress(false);
    }

    public bool IsLoadingShown => loading.Active;

    /// <summary>Keeps the pattern of one that is there already.</summary>
    public void ShowLoading(UILoading.LoadingType type)
    {
        if (loading.Active) return;
        canvas.Active = loading.Active = loadingMask.Active = true;
        if (loading.Get<UILoading>() is { } patterns) patterns.SetUp(type);
    }

    public void HideLoading() => loading.Active = loadingMask.Active = false;

    public void ShowConnecting(bool show, bool noBackDrop)
    {
        if (show) canvas.Active = true;
        connecting.Active = show;
        // The mask never shows without its indicator, whatever noBackDrop says.
        connectingMask.Active = show && !noBackDrop;
    }

    /// <summary>It begins empty, and says nothing until it is told how much there is.</summary>
    public void ShowProgress(bool isActive)
    {
        // Emptied only on the way from hidden to shown, so a repeated call doesn't throw away
        // progress on display.
        if (isActive && !progress.Active)
        {
            progressImage.SetSize(0, 0);
            progressText.Text = progressByteText.Text = "";
        }
        progress.Active = progressText.Owner.Active = progressByteText.Owner.Active = isActive;
    }

    public void SetProgress(float rate, uint downloadedSize, uint totalSize)
    {
        // Axis 0 is the width. A rate of 0.5 gives half the bar and "50.00%"; 12,345,678 of
        // 50,000,000 bytes read "12.3MB/50MB", as a megabyte is a million bytes here.
        progressImage.SetSize(0, progressImageDefaultWidth * rate);
        var culture = CultureInfo.InvariantCulture;
        progressText.Text = string.Create(culture, $"{rate * 100:0.00}%");
        progressByteText.Text = string.Create(culture,
            $"{downloadedSize / Megabyte:F1}MB/{MathF.Round(totalSize / Megabyte, 1)}MB");
    }
}
