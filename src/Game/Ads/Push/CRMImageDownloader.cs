using System.Collections;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Zuvivi.Ads;

/// <summary>Fetches the pictures of campaign offers and caches them in memory and in a folder. Whoever shows such pictures owns one.</summary>
public sealed class CRMImageDownloader
{
    public const string PERSISTENCY_KEY__LAST_USAGE = "crm_images_last_usages";
    public const int MAX_ATTEMPT = 3;
    public const string IMAGE_FOLDER_PATH = "/CRMImages/";
    public const int IMAGE_COOLDOWN_HOURS = 96;

    private const float TimeoutSeconds = 15;

    private readonly IPersistencyService persistencyService;
    private readonly Dictionary<string, DecodedImage> textureCache = [];
    private readonly Dictionary<string, int> downloadAttempts = [];
    private readonly Dictionary<string, DateTime> lastUsages;

    /// <summary>Deletes the files that were released too long ago.</summary>
    public CRMImageDownloader(IPersistencyService persistencyService)
    {
        this.persistencyService = persistencyService;
        lastUsages = LoadLastUsages();
        foreach (var (url, _) in lastUsages.Where(usage => (Session.Clock.UtcNow - usage.Value).TotalHours > IMAGE_COOLDOWN_HOURS).ToList())
        {
            DeleteImageFromDisk(GetImagePath(GetImageNameFromURL(url)));
            lastUsages.Remove(url);
        }
    }

    public enum ImageExtension
    {
        UNKNOWN,
        PNG,
        JPG,
    }

    /// <summary>A hash of the URL's last segment and its known extension: no text of the URL reaches a path.</summary>
    public static string GetImageNameFromURL(string url)
    {
        string segment = url[(url.LastIndexOf('/') + 1)..];
        string hash = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(segment)));
        return KindOf(segment) is not ImageExtension.UNKNOWN and var kind ? $"{hash}.{kind.ToString().ToLowerInvariant()}" : hash;
    }

    public static string GetImageFolder() => DataFolder.Path + IMAGE_FOLDER_PATH;

    public static string GetImagePath(string fileName) => GetImageFolder() + Path.GetFileName(fileName);

    public static DecodedImage? LoadImageFromDisk(string path) =>
        QVFileHandler.Exists(path) && QVFileHandler.Read(path) is { } bytes ? DecodedImage.Decode(bytes) : null;

    /// <summary>Only PNG and JPG files are kept.</summary>
    public static void SaveImageToDisk(string path, DecodedImage image)
    {
        QVFileHandler.CreateFolder(GetImageFolder());
        if (KindOf(path) is not ImageExtension.UNKNOWN and var kind)
            QVFileHandler.Write(path, kind == ImageExtension.JPG ? image.EncodeJpg() : image.EncodePng());
    }

    public static void DeleteImageFromDisk(string path)
    {
        if (QVFileHandler.Exists(path))
            QVFileHandler.Delete(path);
    }

    /// <summary>Delivers from memory, the folder or the web. Nothing is called back when there is no picture.</summary>
    public void GetImage(string url, Action<DecodedImage> success)
    {
        if (textureCache.TryGetValue(url, out var cached))
        {
            success(cached);
            return;
        }
        string name = GetImageNameFromURL(url);
        string path = GetImagePath(name);
        downloadAttempts[name] = 0;
        if (!QVFileHandler.Exists(path))
        {
            SceneAttachment.StartRoutine(DownloadImage(url, image =>
                {
                    SaveImageToDisk(path, image);
                    Deliver(image);
                }));
        }
        else if (LoadImageFromDisk(path) is { } image)
        {
            Deliver(image);
        }

        // The cache may keep an older image of the URL and destroy this one.
        void Deliver(DecodedImage image)
        {
            AddToCache(url, image);
            success(textureCache[url]);
        }
    }

    public void AddToCache(string url, DecodedImage image)
    {
        if (!textureCache.TryAdd(url, image) && textureCache[url] != image)
            image.Dispose();
        lastUsages[url] = Session.Clock.UtcNow;
    }

    public void RemoveFromCache(string imageURL)
    {
        if (!textureCache.Remove(imageURL, out var image))
            return;
        image.Dispose();
        lastUsages[imageURL] = Session.Clock.UtcNow;
        persistencyService.SetString(PERSISTENCY_KEY__LAST_USAGE, Json.Write(lastUsages), flush: true);
    }

    /// <summary>Tries four times, with waits of 4, 9 and 16 seconds.</summary>
    public IEnumerator DownloadImage(string url, Action<DecodedImage> onComplete)
    {
        string name = GetImageNameFromURL(url);
        while (true)
        {
            int attempt = downloadAttempts[name] = downloadAttempts.GetValueOrDefault(name) + 1;
            var request = WebRequest.Get(url);
            for (float waited = 0; !request.IsDone && waited <= TimeoutSeconds; waited += Session.Clock.FrameTime)
                yield return null;
            if (request is { IsDone: true, Failed: false } && DecodedImage.Decode(request.Body) is { } image)
            {
                onComplete(image);
                yield break;
            }
            Session.Log.Info(
                $"Cannot download offer image! Reason: {(!request.IsDone ? "Timeout" : request.Failed ? request.Error : "no picture")}"
            );
            request.Abort();
            if (attempt > MAX_ATTEMPT)
                yield break;
            yield return Wait.Seconds((attempt + 1) * (attempt + 1));
        }
    }

    private static ImageExtension KindOf(string fileName) =>
        fileName[(fileName.LastIndexOf('.') + 1)..].ToLowerInvariant() switch
        {
            "png" => ImageExtension.PNG,
            "jpg" => ImageExtension.JPG,
            _ => ImageExtension.UNKNOWN,
        };

    private Dictionary<string, DateTime> LoadLastUsages()
    {
        try
        {
            return persistencyService.GetString(PERSISTENCY_KEY__LAST_USAGE) is { Length: > 0 } text
                ? Json.Read<Dictionary<string, DateTime>>(text) ?? []
                : [];
        }
        catch (JsonException error)
        {
            MyDebug.LogErrorSp(error, "The last uses of campaign images can't be read.");
            return [];
        }
    }
}
