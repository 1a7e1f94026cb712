/*
 * Fetches pictures from a test server and checks what is kept in the game's folder. The
 * constructor gives m_peer an answer that writes each picture's path into m_requests and sends
 * m_picture, then boots the game against it. The tests ask for themes or single pictures, wait
 * with Until for the download to finish, and compare the requests with what can be read
 * afterwards. Changing m_picture changes what the server sends from then on.
 */
using Engine;
using static SessionScene;

/// <summary>Pictures that a server has and the installed game has not.</summary>
public sealed class DownloadTests : ServerTests
{
    readonly List<string> m_requests = [];
    /// <summary>
    /// A new name for each test, so no picture left by another one is taken for its own.
    /// </summary>
    readonly string m_theme = $"theme{Guid.NewGuid():N}";
    byte[] m_picture = new Texture(3, 2).ToPng();

    static TextureHttpRequest Downloads => Network.Binder.TextureHttpRequest;

    public DownloadTests()
    {
        m_peer.Answer = (path, _) =>
        {
            if (!path.EndsWith(".png")) return null;

            // Keeps the path only from the theme's name on, without what the server puts before
            // it. The search relies on the name beginning with "theme".
            m_requests.Add(path[path.IndexOf("theme", StringComparison.Ordinal)..]);
            return (200, "image/png", m_picture);
        };
        Boot(m_peer.Entry);
    }

    /// <summary>
    /// Asks twice on purpose: the second call must not fetch anything again. The status has to
    /// change at once, or Until could take an earlier finish for this one.
    /// </summary>
    void Download()
    {
        Downloads.AddThemeToDownload(m_theme);
        Downloads.AddThemeToDownload(m_theme);
        Assert.Equal(TextureHttpRequestDownloadStatus.Downloading, Downloads.GetDownloadStatus());
        Until(static () => Downloads.GetDownloadStatus() == TextureHttpRequestDownloadStatus.Finished);
    }

    [Fact]
    public void A_theme_is_fetched_once_and_again_when_a_picture_is_lost()
    {
        Download();
        // Four requests and not eight, in this order, although the theme was added twice.
        Assert.Equal([$"{m_theme}/bg_front.png", $"{m_theme}/bg_back.png", $"{m_theme}/banner_pass.png", $"{m_theme}/pass.png"], m_requests);
        Assert.True(Downloads.CheckCarnivalDownloaded(m_theme));
        Assert.Equal(new(3, 2), Downloads.GetSprite(m_theme, "pass").Size);

        // One lost picture makes the whole theme count as missing, but only that one is fetched: 4
        // requests and 1 more are 5.
        File.Delete(Path.Combine(Files.Folder, m_theme, "bg_back.png"));
        Assert.False(Downloads.CheckCarnivalDownloaded(m_theme));
        Download();
        Assert.Equal((5, true), (m_requests.Count, Downloads.CheckCarnivalDownloaded(m_theme)));
    }

    [Fact]
    public void Who_waits_for_pictures_is_answered_when_they_are_there()
    {
        var answers = new List<object>();
        var assets = Network.Binder.AddressableManager;
        // Answers false at once, as nothing has been fetched. The same question inside the next
        // callback is answered true, and the sprite comes last with its width of 3.
        assets.CheckAssetDownloaded(m_theme, isThere => answers.Add(isThere));
        assets.AssetDownloadDependencies(m_theme, () => assets.CheckAssetDownloaded(m_theme, isThere => answers.Add(isThere)));
        assets.GetSpriteAsset(m_theme, "card", sprite => answers.Add(sprite?.Size.X));
        Until(() => answers.Count == 3);
        Assert.Equal([false, true, 3f], answers);
    }

    [Fact]
    public void A_single_picture_is_there_the_next_time_and_asked_for_once()
    {
        // The first call has nothing to give and only starts the download. The caller gets the
        // picture by asking again later.
        Assert.Null(Downloads.GetSpriteAsset(m_theme, "card"));
        Until(static () => Downloads.GetDownloadStatus() == TextureHttpRequestDownloadStatus.Finished);
        Assert.NotNull(Downloads.GetSpriteAsset(m_theme, "card"));

        // An empty answer is no picture. The second round must not ask the server again, so the
        // list below holds "unknown" only once.
        m_picture = [];
        for (var i = 0; i < 2; i++)
        {
            Assert.Null(Downloads.GetSpriteAsset(m_theme, "unknown"));
            Until(static () => Downloads.GetDownloadStatus() == TextureHttpRequestDownloadStatus.Finished);
        }
        Assert.Equal([$"{m_theme}/card.png", $"{m_theme}/unknown.png"], m_requests);
    }

    [Fact]
    public void What_is_no_picture_is_not_kept()
    {
        // All four are requested, but these three bytes cannot be read as a picture, so the theme
        // is still not there.
        m_picture = [1, 2, 3];
        Download();
        Assert.Equal((4, false), (m_requests.Count, Downloads.CheckCarnivalDownloaded(m_theme)));
        Assert.Null(Downloads.GetSprite(m_theme, "pass"));
    }

    [Fact]
    public void A_picture_that_cannot_be_read_is_fetched_again()
    {
        Download();
        var picture = Path.Combine(Files.Folder, m_theme, "pass.png");
        // Puts a folder where the file was: the name still exists, but reading it fails.
        File.Move(picture, picture + ".away");
        Directory.CreateDirectory(picture);
        // Nobody but a folder has this name now, and a folder cannot be read.
        File.WriteAllText(Path.Combine(picture, "note"), "");
        Assert.Null(Downloads.GetSprite(m_theme, "pass"));

        Directory.Delete(picture, recursive: true);
        Download();
        Assert.NotNull(Downloads.GetSprite(m_theme, "pass"));
    }

    [Theory]
    [InlineData("../saves")]
    [InlineData("/etc")]
    [InlineData("a\\..\\..\\b")]
    [InlineData("a\0b")]
    [InlineData("")]
    public void No_name_leads_out_of_the_folder(string theme)
    {
        // Such a name starts no download, so the status is Finished without waiting, and no sprite
        // is found under it.
        Downloads.AddThemeToDownload(theme);
        Assert.Equal(TextureHttpRequestDownloadStatus.Finished, Downloads.GetDownloadStatus());
        Assert.Null(Downloads.GetSprite(theme, "pass"));
    }
}
