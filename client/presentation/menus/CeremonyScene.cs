/*
 * Shows a blurred still of the current room behind a ceremony, or the plain backdrop when there is
 * no room to show. Paint lets a second camera, set up like the room's, draw into a small texture.
 * Its Drawing event marks the picture as painted, and the next OnFrame after that stops the
 * camera, blurs the pixels and swaps in the result. Paint must run for each showing, since the
 * still does not update itself.
 */
using SkiaSharp;

namespace View;

/// <summary>Behind a ceremony the place stays where it was won: blurred and dim, with a pool of warm light below the prize.</summary>
sealed class CeremonyScene : Component
{
    const int Height = 90;
    const float Softness = 1.6f;

    static readonly Color s_light = Color.White.WithAlpha(0.35f);

    readonly RenderTexture m_picture = new(0, 0);
    Texture? m_soft;
    RawImage m_room = null!;
    Image m_camp = null!;
    Camera m_painter = null!;
    CustomShaderParameters m_lights = null!;
    bool m_isPainted;

    internal static CeremonyScene Make()
    {
        var place = Ui.Make("Scene").Fill();
        var scene = place.Object.Add<CeremonyScene>();
        Ui.Put(place,
            scene.m_camp = Ui.Backdrop().Tinted(s_light),
            scene.m_room = Ui.Picture(scene.m_picture).Tinted(s_light).OverWindow(),
            Ui.Image(Skins.Glow).Tinted(Color.Hex("ffa050").WithAlpha(0.45f)).Size(1300, 380).At(Align.Center, 0, -110).With(static pool => (pool.KeepsAspect, pool.Type) = (false, ImageType.Simple)));
        return scene;
    }

    /// <summary>One small picture of the room is enough: it costs a fight nothing more.</summary>
    internal void Paint()
    {
        var room = Binder.RoomView?.RoomCamera;
        // A culling mask of 0 means the camera draws nothing, so that case falls back to the
        // backdrop too.
        var isInRoom = GameLogic.Binder.GameState.ActiveDungeon?.ActiveRoom != null && room is { Object.ActiveInHierarchy: true, Camera.CullingMask: not 0 };
        (m_room.Object.ActiveSelf, m_camp.Object.ActiveSelf) = (isInRoom, !isInRoom);
        if (!isInRoom) return;

        // Made once and reused, so Drawing is subscribed only once.
        if (!m_painter.Exists())
        {
            m_painter = new SceneObject("CeremonyPainter", Binder.MenuSystem.Transform).Add<Camera>();
            m_painter.Drawing += OnPainting;
        }
        // Multiplies before dividing to keep the window's proportions in whole numbers: 1920 by
        // 1080 gives 160 by 90.
        m_picture.Resize(Height * Screen.Width / Screen.Height, Height);
        var seen = room!.Camera;
        (m_painter.Target, m_painter.FieldOfView, m_painter.Far, m_painter.CullingMask, m_painter.BackgroundColor) = (m_picture, seen.FieldOfView, seen.Far, seen.CullingMask, seen.BackgroundColor);
        (m_painter.Transform.Position, m_painter.Transform.Rotation) = (seen.Transform.Position, seen.Transform.Rotation);
        m_lights = room.CustomShaderParameters;
        // Takes the place of the last blurred texture, which OnFrame can then release without it
        // being on display.
        m_room.Texture = m_picture;
        m_painter.Enabled = true;
    }

    void OnPainting(Camera painter)
    {
        m_lights.Publish(painter);
        m_isPainted = true;
    }

    protected override void OnFrame()
    {
        if (!m_isPainted) return;

        Stop();
        m_soft?.Release();
        m_room.Texture = m_soft = Soften(m_picture);
    }

    /// <summary>Shown so much larger, each of its pixels would be seen.</summary>
    static Texture Soften(Texture picture)
    {
        using var sharp = SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.Read());
        // Clamp repeats the border pixels, so the blur does not fade out at the edges.
        using var haze = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Softness, Softness, SKShaderTileMode.Clamp) };
        return new(picture.Width, picture.Height, Atlas.Draw(picture.Width, picture.Height, canvas => canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, haze)));
    }

    /// <summary>
    /// The painter hangs below the menu system, not below this object, so it must be switched off
    /// separately.
    /// </summary>
    protected override void OnDisable() => Stop();

    protected override void OnDestroy()
    {
        m_picture.Release();
        m_soft?.Release();
    }

    void Stop()
    {
        m_isPainted = false;
        if (m_painter.Exists()) m_painter.Enabled = false;
    }
}
