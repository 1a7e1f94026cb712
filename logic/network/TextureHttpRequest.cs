using System.Collections;
using Engine;

namespace Network;

static partial class Binder
{
    public static TextureHttpRequest TextureHttpRequest { get; set; }
}

public enum TextureHttpRequestStatus { NotDownloaded = 0, Downloading = 1, Available = 2 }
public enum TextureHttpRequestDownloadStatus { Finished = 0, Downloading = 1 }

/// <summary>
/// Brings pictures that the installed game lacks, one after another, and keeps them as files. A carnival that a server thinks up
/// can look as it likes; until its pictures are there, it wears the game's own.
/// </summary>
public sealed class TextureHttpRequest : Component
{
    /// <summary>What a carnival is made of.</summary>
    public static readonly string[] ThemeParts = ["bg_front", "bg_back", "banner_pass", "pass"];

    readonly Queue<(string Endpoint, string Name)> m_textures = [];
    readonly Dictionary<string, Sprite> m_sprites = [];

    /// <summary>What was asked for since the start. What a server does not have, it is not asked for again.</summary>
    readonly HashSet<string> m_wanted = [];
    Routine m_textureRequest;

    internal static string Address => ServerSelection.BuildUri("assets", useVersionPrefix: false).ToString();

    public static string GetCarnivalsLocationUrl() => $"{Address}/Resources/Backup/Carnivals";

    public void AddThemeToDownload(string theme)
    {
        foreach (var part in ThemeParts) AddTextureToDownload(GetCarnivalsLocationUrl(), $"{theme}/{part}");
    }

    /// <param name="textureName">It comes from a server and becomes a path, so it must not lead anywhere else.</param>
    public void AddTextureToDownload(string endpoint, string textureName)
    {
        if (!IsSafe(textureName)) Binder.Log.Warning($"The picture \"{textureName}\" has no safe name.");
        else if (!m_textures.Any(waiting => waiting.Name == textureName)) m_textures.Enqueue((endpoint, textureName));
    }

    static bool IsSafe(string name) =>
        !string.IsNullOrEmpty(name) && !Path.IsPathRooted(name) && !name.Any(static letter => letter == '\\' || char.IsControl(letter))
            && !name.Split('/').Any(static part => part is "" or "." or "..");

    public TextureHttpRequestDownloadStatus GetDownloadStatus() =>
        m_textureRequest is { IsRunning: true } || m_textures.Count > 0 ? TextureHttpRequestDownloadStatus.Downloading : TextureHttpRequestDownloadStatus.Finished;

    public TextureHttpRequestStatus GetTextureStatus(string textureName)
    {
        var status = (TextureHttpRequestStatus)SettingsStore.Number(StatusKey(textureName));
        return status == TextureHttpRequestStatus.Available && !Files.Exists(FileOf(textureName)) ? TextureHttpRequestStatus.NotDownloaded : status;
    }

    public bool CheckCarnivalDownloaded(string theme) => IsSafe(theme) && Array.TrueForAll(ThemeParts, part => GetTextureStatus($"{theme}/{part}") == TextureHttpRequestStatus.Available);

    public Sprite? GetSprite(string theme, string spriteName) => GetSprite($"{theme}/{spriteName}");

    /// <summary>Null until the picture is there.</summary>
    public Sprite? GetSprite(string name)
    {
        if (m_sprites.TryGetValue(name, out var known)) return known;
        return IsSafe(name) && LoadCachedImage(name) is { } texture ? m_sprites[name] = new(name, texture) : null;
    }

    /// <summary>Any picture that a server names and the game lacks. It is fetched, and there the next time.</summary>
    public Sprite? GetSpriteAsset(string atlas, string spriteName)
    {
        if (ServerSelection.OfflineSelected || !App.Binder.DynamicConfig.KillSwitches.AddressableEnabled) return null;

        var name = $"{atlas}/{spriteName}";
        if (GetSprite(name) is { } known) return known;
        if (m_wanted.Add(name)) AddTextureToDownload(Address, name);
        return null;
    }

    /// <summary>One that can't be read is fetched again.</summary>
    public Texture? LoadCachedImage(string textureName)
    {
        if (GetTextureStatus(textureName) != TextureHttpRequestStatus.Available || !SettingsStore.Has(SizeKey(textureName))) return null;

        var texture = IOUtil.LoadBytesFromPersistentStorage(FileOf(textureName)) is { } file ? Texture.FromFile(file) : null;
        if (texture == null) SetStatus(textureName, TextureHttpRequestStatus.NotDownloaded);
        return texture;
    }

    protected override void OnFrame()
    {
        if (m_textureRequest is { IsRunning: true } || !m_textures.TryDequeue(out var next)) return;
        if (GetTextureStatus(next.Name) != TextureHttpRequestStatus.Available) m_textureRequest = StartRoutine(Download(next.Endpoint, next.Name));
    }

    IEnumerator Download(string endpoint, string name)
    {
        SetStatus(name, TextureHttpRequestStatus.Downloading);
        var url = $"{endpoint}/{name}.png";
        var (file, error) = (default(byte[]), default(string));
        QueltHttpRequest.Get<byte[]>(new(url), picture => file = picture, (fault, _) => error = fault, maxRetries: 0);
        while (file == null && error == null) yield return null;

        // A large picture takes seconds, and the game goes on meanwhile.
        var keeping = Task.Run(() => file == null ? null : Keep(file, FileOf(name)));
        yield return keeping;

        if (keeping.Result is { } size)
        {
            SettingsStore.Set(SizeKey(name), $$"""{"width":{{size.Width}},"height":{{size.Height}}}""");
            SetStatus(name, TextureHttpRequestStatus.Available);
            yield break;
        }
        Binder.Log.Error($"Failed to download texture: {name}, endpoint: {url} with error: {error ?? "it is no picture, or cannot be kept"}");
        SetStatus(name, TextureHttpRequestStatus.NotDownloaded);
    }

    /// <summary>Null when it is no picture or cannot be written.</summary>
    static (int Width, int Height)? Keep(byte[] picture, string name) =>
        Texture.FromFile(picture) is { } texture && IOUtil.SaveToPersistentStorage(texture.ToPng(), name) ? (texture.Width, texture.Height) : null;

    static void SetStatus(string name, TextureHttpRequestStatus status) => SettingsStore.Set(StatusKey(name), (int)status);
    static string StatusKey(string name) => $"tex_{name}_status";
    static string SizeKey(string name) => $"tex_{name}_size";
    static string FileOf(string name) => $"{name}.png";
}
