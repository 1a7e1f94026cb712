using System.Collections;
using Engine;

namespace Network;

static partial class Binder
{
    public static AddressableManager AddressableManager { get; set; }
}

/// <summary>Answers with what the installed game lacks as soon as it has been fetched. The files are those of <see cref="TextureHttpRequest"/>.</summary>
public sealed class AddressableManager : Component
{
    static TextureHttpRequest Downloads => Binder.TextureHttpRequest;

    /// <param name="callback">Gets null when the server has no such picture.</param>
    public void GetSpriteAsset(string atlas, string sprite, Action<Sprite?> callback) => GetSprite($"{atlas}/{sprite}", callback);

    public void GetSprite(string name, Action<Sprite?> callback)
    {
        Downloads.AddTextureToDownload(TextureHttpRequest.Address, name);
        StartRoutine(WhenDownloaded(() => callback(Downloads.GetSprite(name))));
    }

    /// <summary>Null: foreign letters are taken from the fonts of the player's system.</summary>
    public void GetFontAsset(string label, string font, Action<Font?> callback) => callback(null);

    public void CheckAssetDownloaded(string key, Action<bool> callback) => callback(Downloads.CheckCarnivalDownloaded(key));

    /// <summary>Fetches all pictures of a theme that are not there yet.</summary>
    public void AssetDownloadDependencies(string key, Action? completed = null)
    {
        Downloads.AddThemeToDownload(key);
        StartRoutine(WhenDownloaded(() => completed?.Invoke()));
    }

    static IEnumerator WhenDownloaded(Action completed)
    {
        while (Downloads.GetDownloadStatus() == TextureHttpRequestDownloadStatus.Downloading) yield return null;
        completed();
    }
}
