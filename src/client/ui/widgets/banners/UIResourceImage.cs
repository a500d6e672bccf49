using Vantrel.Platform;

namespace Tessary.UI;

/// <summary>
/// Shows a banner that the server names. What isn't kept on the disk is downloaded, again and again until it has come.
/// </summary>
public class UIResourceImage : Component
{
    /// <summary>Seconds before the result of a first try, and of another one, is looked at.</summary>
    const float LoadingMinimumTime = 0, LoadingResumeTime = 1;

    [Authored] RawImage bannerImg;
    [Authored("shown while the banner is on its way", Optional = true)] UIRect? lodingUI;

    string path = "", requestPath = "";
    ResourceUtil.CacheType type;
    bool isNativeSize, isInit;
    Texture? texture;
    HttpRequest? request;
    float loadingTime;
    Action<bool>? onReadCallback;
    Action? callback;

    public Texture? GetTexture() => texture;

    public RawImage GetImage() => bannerImg;

    public void SetImageColor(Color color) => bannerImg.Color = color;

    public void SetBannerActive(bool isActive) => bannerImg.Owner.Active = isActive;

    /// <param name="path">Behind the address of the notice pages; empty shows nothing, and calls nobody.</param>
    /// <param name="isNativeSize">The image takes the banner's size.</param>
    /// <param name="onReadCallback">At once: whether the banner was there already.</param>
    /// <param name="callback">When a banner that had to be downloaded shows.</param>
    public void Setup(
        string? path, ResourceUtil.CacheType type, bool isNativeSize, Action<bool>? onReadCallback, Action? callback)
    {
        RequestDispose();
        TextureDispose();
        isInit = true;
        this.path = path ?? "";
        this.type = type;
        this.isNativeSize = isNativeSize;
        this.onReadCallback = onReadCallback;
        this.callback = callback;
        SetUiRoot(false);
        SetBanner();
    }

    /// <summary>Shows the banner, or that it is on its way.</summary>
    public void SetUiRoot(bool isRead)
    {
        SetBannerActive(isRead);
        lodingUI.IfExists?.Owner.Active = !isRead;
    }

    public void SetBanner()
    {
        if (!isInit) return;
        if (path.Length == 0 || !ResourceUtil.IsValidFileName(path))
        {
            SetBannerActive(false);
            lodingUI.IfExists?.Owner.Active = false;
            return;
        }
        var isThere = TryShowKept(ResourceUtil.GetFileName(path));
        if (!isThere)
        {
            requestPath = ConnectHost.Current.ConstConfig.Current.NoticeURI + path;
            Request(LoadingMinimumTime);
        }
        onReadCallback?.Invoke(isThere);
    }

    /// <summary>For a page that has come back.</summary>
    /// <param name="fileName">As the banner is kept.</param>
    public void ResumeReadImage(string fileName) => TryShowKept(fileName);

    /// <summary>Breaks the download off. What has come already is kept for the next time.</summary>
    public void RequestDispose()
    {
        if (request is null) return;
        if (IsImage(request)) Keep(request);
        // Nobody will show it.
        Destroy((request.Receiver as HttpTexture)?.Texture);
        EndRequest();
    }

    /// <summary>Shows nothing any more, and holds nothing.</summary>
    public void Release()
    {
        RequestDispose();
        TextureDispose();
        SetBannerActive(false);
    }

    public void TextureDispose()
    {
        Destroy(texture);
        bannerImg.Texture = texture = null;
    }

    bool TryShowKept(string fileName)
    {
        if (!ResourceUtil.GetBannerTexture(fileName, type, out var kept)) return false;
        Show(kept);
        return true;
    }

    void Show(Texture banner)
    {
        bannerImg.Texture = texture = banner;
        if (isNativeSize) bannerImg.SetNativeSize();
        SetUiRoot(true);
    }

    void Request(float wait)
    {
        loadingTime = wait;
        request = new HttpRequest(requestPath) { Receiver = new HttpTexture() }.Send();
    }

    void EndRequest()
    {
        request?.Dispose();
        request = null;
    }

    static bool IsImage(HttpRequest request) => request is
        { IsDone: true, IsNetworkError: false, IsHttpError: false, Receiver: HttpTexture { Texture: not null } };

    void Keep(HttpRequest request) =>
        ResourceUtil.SaveFileToCacheStorage(ResourceUtil.GetFileName(path), type, request.Data);

    /// <summary>In real time: banners also come while the game stands.</summary>
    protected override void OnUpdate()
    {
        if (request is null) return;
        loadingTime -= Time.UnscaledDelta;
        if (!request.IsDone || loadingTime >= 0) return;
        if (!IsImage(request))
        {
            EndRequest();
            Request(LoadingResumeTime);
            return;
        }
        Keep(request);
        Show(((HttpTexture)request.Receiver).Texture!);
        EndRequest();
        callback?.Invoke();
    }

    protected override void OnDestroyed()
    {
        isInit = false;
        onReadCallback = null;
        callback = null;
        RequestDispose();
        Destroy(texture);
        if (bannerImg != null) Destroy(bannerImg.Owner);
    }
}
