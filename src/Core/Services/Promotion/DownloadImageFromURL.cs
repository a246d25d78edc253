using System.Security.Cryptography;
using System.Text;

namespace Core;

/// <summary>
/// Shows a picture from the web in the image of its object; the copy from the last time serves until the new one is there.
/// </summary>
public sealed class DownloadImageFromURL : Component
{
    private string _imageUrl = "";

    public event Action<DownloadImageFromURL>? OnImageVisibleStateChanged, OnDownloadFinished;

    public bool IsAnyTextureLoaded => Image.Sprite is not null;

    internal static string CacheFolder => Path.Combine(App.DataFolder, "Pictures");

    private Image Image => Object.Get<Image>() ?? Object.Add<Image>();

    /// <summary>
    /// Shows a web address, or else the sprite of the atlas of other games that is named like its file. What it showed before goes.
    /// </summary>
    public void Show(string addressOrName)
    {
        if (addressOrName == "" || addressOrName != _imageUrl)
        {
            _imageUrl = "";
            SetSprite(null);
        }

        SetupURL(addressOrName);
        if (!IsAnyTextureLoaded)
            SetSprite(SpritesManager_core.GetSpriteAtlas(SpritesManager_core.CrosspromotionAtlasName)?.Find(SpriteName(addressOrName)));
    }

    /// <summary>Does nothing for a text that is no web address.</summary>
    public void SetupURL(string url)
    {
        if (url == _imageUrl || !Web.IsAddress(url))
            return;
        _imageUrl = url;
        // Nothing of the address becomes part of the path.
        var file = Path.Combine(CacheFolder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url))));
        Scheduler.Run(Download(url, file));
        if (File.Exists(file) && SaveDataHandler_core.LoadTextureFromFile(file) is { } cached)
            SetSprite(cached.ToSprite());
    }

    public void SetSprite(Sprite? sprite)
    {
        Image.Sprite = sprite;
        var color = sprite is null ? Color.Clear : Color.White;
        if (Image.Color == color)
            return;
        Image.Color = color;
        OnImageVisibleStateChanged?.Invoke(this);
    }

    protected override void Created() => SetSprite(Image.Sprite);

    private static string SpriteName(string address)
    {
        var file = address.LastIndexOf('/') is > 0 and var slash ? address[(slash + 1)..] : address;
        return file is [.. var name, '.', _, _, _] ? name : file;
    }

    // It belongs to no object: a window that is closed meanwhile has its picture when it opens again.
    private Routine Download(string url, string file)
    {
        var request = Web.GetPicture(url);
        yield return Wait.For(request);
        if (!Objects.Exists(this) || url != _imageUrl)
            yield break;
        if (request.Picture is { } picture)
        {
            SetSprite(picture.ToSprite());
            DataFiles.Write(file, request.Body);
        }
        else
        {
            EngineLog.Write(LogKind.Warning, $"Pobieranie obrazu nie powiodło się. URL: {url}, Błąd: {request.Error}");
        }

        OnDownloadFinished?.Invoke(this);
    }
}
