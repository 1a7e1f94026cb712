namespace View;

/// <summary>Shows a land once it is painted, sharp for this window. The lands that were seen last stay painted.</summary>
sealed class LandView : Component
{
    const int MostKept = 3;

    sealed class Painting
    {
        public required Land Land;
        public required float Scale;
        public required int Width, Height;
        public Task<byte[]>? Pixels;
        public Texture? Texture;

        public bool IsReady => Texture != null || Pixels is { IsCompleted: true };

        /// <summary>The texture asks for them when it is drawn, and needs them once.</summary>
        public byte[] TakePixels()
        {
            var pixels = Pixels ?? Land.Paint(Width, Height);
            Pixels = null;
            return pixels.Result;
        }
    }

    /// <summary>The last is the newest.</summary>
    readonly List<Painting> m_paintings = [];
    Land? m_land;
    Painting? m_shown;
    Image m_picture;

    /// <summary>For a part as large as the land.</summary>
    internal static LandView Make()
    {
        var picture = Ui.Image(null);
        (picture.KeepsAspect, picture.Enabled) = (false, false);
        return picture.Object.Add(new LandView { m_picture = picture }).Fill(-Land.Beyond.X, -Land.Beyond.Y, -Land.Beyond.X, -Land.Beyond.Y);
    }

    public void Show(Land land)
    {
        Prepare(land);
        m_land = land;
        m_picture.Enabled = false;
        m_shown = null;
        if (Sprite.IsAwaited) Find(land)!.Pixels?.Wait();
        ShowWhenPainted();
    }

    /// <summary>Begins to paint a land that will soon be shown.</summary>
    public void Prepare(Land land)
    {
        if (Find(land) != null) return;
        if (m_paintings.Count == MostKept && m_paintings.Find(painting => painting != m_shown) is { } oldest)
        {
            oldest.Texture?.Release();
            m_paintings.Remove(oldest);
        }
        var scale = Canvas.Of(Transform)?.ScaleFactor ?? 1;
        var (width, height) = ((int)MathF.Ceiling(land.PaintedSize.X * scale), (int)MathF.Ceiling(land.PaintedSize.Y * scale));
        m_paintings.Add(new() { Land = land, Scale = scale, Width = width, Height = height, Pixels = land.Paint(width, height) });
    }

    protected override void OnFrame()
    {
        if (m_land == null) return;
        // The window has changed its size; until the new picture is there, the old one does.
        if (Find(m_land) == null) Prepare(m_land);
        ShowWhenPainted();
    }

    void ShowWhenPainted()
    {
        if (Find(m_land!) is not { IsReady: true } painting || painting == m_shown) return;
        painting.Texture ??= new(painting.Width, painting.Height, painting.TakePixels);
        m_picture.Sprite = new(nameof(Land), painting.Texture);
        m_picture.Enabled = true;
        m_shown = painting;
    }

    Painting? Find(Land land)
    {
        var scale = Canvas.Of(Transform)?.ScaleFactor ?? 1;
        foreach (var painting in m_paintings)
            if (painting.Land == land && MathF.Abs(painting.Scale / scale - 1) < 0.15f) return painting;
        return null;
    }
}
