/*
 * Holds a framebuffer that can be drawn into and the texture that shows the result. Create makes
 * the device objects on first use, and again when the device generation has changed. With more
 * than one sample, drawing goes to m_target and Resolve copies it to m_resolved, whose texture
 * others read; otherwise both are the same framebuffer. The order is therefore Bind, draw,
 * Resolve, then Show or Read.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A picture that cameras draw into and that is shown like any other. Edges are smoothed by four samples a pixel.</summary>
/// <param name="mipmaps">For one that is also shown much smaller than it is.</param>
public sealed class RenderTexture(int width, int height, int samples = 4, bool mipmaps = false) : Texture(width, height)
{
    /// <summary>
    /// An m_texture of zero means that nothing is made, whatever the other names still hold.
    /// </summary>
    uint m_texture, m_resolved, m_target, m_color, m_depth;
    int m_generation;

    internal int Samples => samples;

    /// <summary>What was drawn is lost, unless the size stays the same.</summary>
    public void Resize(int width, int height)
    {
        if (width == Width && height == Height) return;
        Release();
        (Width, Height) = (width, height);
    }

    public override void Release()
    {
        if (m_texture == 0) return;
        // On another device generation the old names may belong to other objects, so they are only
        // forgotten.
        if (Gpu.IsOpen && m_generation == Gpu.Generation)
        {
            var gl = Gpu.Gl;
            gl.DeleteFramebuffer(m_target);
            if (m_resolved != m_target) gl.DeleteFramebuffer(m_resolved);
            // With one sample this is still zero, which OpenGL ignores.
            gl.DeleteRenderbuffer(m_color);
            gl.DeleteRenderbuffer(m_depth);
            gl.DeleteTexture(m_texture);
        }
        m_texture = 0;
    }

    internal override uint Fresh()
    {
        if (m_texture != 0 && m_generation == Gpu.Generation) return m_texture;
        // Shown before any camera drew into it: what is being drawn now must go on where it was.
        Gpu.Gl.GetInteger(GetPName.DrawFramebufferBinding, out var target);
        Create();
        Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)target);
        return m_texture;
    }

    internal void Bind()
    {
        Create();
        Gpu.HoldFence();
        Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, m_target);
        Gpu.Gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Makes what was drawn visible to those who show this picture.</summary>
    internal void Resolve()
    {
        var gl = Gpu.Gl;
        Gpu.HoldFence();
        if (m_target != m_resolved)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, m_target);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, m_resolved);
            // Both sides have the same size, as OpenGL asks when several samples are merged into
            // one. Depth is not copied. The bindings stay, so drawing again needs Bind.
            gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }
        if (!mipmaps) return;
        Gpu.HoldFence();
        // The smaller levels are made from the full one, so this comes after the copy.
        gl.BindTexture(TextureTarget.Texture2D, m_texture);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <summary>Copies the picture to the window.</summary>
    internal void Show(int width, int height)
    {
        var gl = Gpu.Gl;
        Gpu.HoldFence();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, m_resolved);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        // The target runs from height down to 0, which turns the picture over: its row 0 lands at
        // the window's top edge. Linear blends pixels when the sizes differ.
        gl.BlitFramebuffer(0, 0, Width, Height, 0, height, width, 0, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
    }

    public override unsafe byte[] Read()
    {
        Create();
        var pixels = new byte[Width * Height * 4];
        // ReadPixels cannot read a framebuffer with several samples, so this gives the picture as
        // of the last Resolve.
        Gpu.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, m_resolved);
        fixed (byte* start = pixels) Gpu.Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, start);
        return pixels;
    }

    void Create()
    {
        if (m_texture != 0 && m_generation == Gpu.Generation) return;
        m_generation = Gpu.Generation;
        var gl = Gpu.Gl;
        m_texture = Make(Width, Height, smooth: true, repeats: false, mipmaps);
        m_resolved = m_target = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, m_resolved);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, m_texture, 0);
        if (samples > 1)
        {
            m_target = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, m_target);
            m_color = MakeBuffer(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        }
        // Goes to the framebuffer bound last, which is m_target with or without extra samples; the
        // check below looks at that one too.
        m_depth = MakeBuffer(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"The graphics driver cannot draw into a picture of {Width} × {Height}.");
    }

    uint MakeBuffer(InternalFormat format, FramebufferAttachment attachment)
    {
        var gl = Gpu.Gl;
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        // Colour and depth must have equal sample counts, or the framebuffer is incomplete and
        // Create throws.
        if (samples > 1) gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)Width, (uint)Height);
        else gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }
}
