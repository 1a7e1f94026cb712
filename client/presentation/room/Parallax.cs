/*
 * Slides background layers by shares of a camera's movement, which makes them look far away. Each
 * frame ParallaxCamera compares its place with the last one and hands the step to the
 * ParallaxBackground that listens, which passes it to its layers. SkyClouds and Voidspace tie such
 * a pair together; their Reset must run before the layers can move or take a colour, since it
 * connects the two and gathers the layers.
 */
namespace View;

/// <summary>Tells a background how far its camera has moved.</summary>
sealed class ParallaxCamera : Component
{
    Vector3 m_prevPos;

    /// <summary>One background at a time listens.</summary>
    public Action<Vector3>? OnCameraTranslated { get; set; }

    /// <summary>
    /// Without this, the first frame after a jump would report the whole jump as one step.
    /// </summary>
    public void Reset() => m_prevPos = Transform.Position;

    protected override void OnFrame()
    {
        var step = Transform.Position - m_prevPos;
        // Steps shorter than 0.00001 units are not passed on, but m_prevPos stays as well, so that
        // a slow drift adds up until it counts.
        if (step.LengthSquared() < 1e-10f) return;
        OnCameraTranslated?.Invoke(step);
        m_prevPos = Transform.Position;
    }
}

/// <summary>Layers far behind a room, which slide by different amounts when the camera moves.</summary>
sealed class ParallaxBackground : Component
{
    readonly List<ParallaxLayer> m_parallaxLayers = [];

    public ParallaxCamera? ParallaxCamera { get; private set; }

    public void Reset(ParallaxCamera? pxCamera = null)
    {
        ParallaxCamera = pxCamera ?? Camera.Main?.Object.Get<ParallaxCamera>();
        if (ParallaxCamera != null) ParallaxCamera.OnCameraTranslated = OnParallaxCameraTranslated;
        ResetLayers();
    }

    public void ResetLayers()
    {
        m_parallaxLayers.Clear();
        foreach (var child in Transform.Children)
        {
            if (child.Object.Get<ParallaxLayer>() is not { } layer) continue;
            child.Object.ActiveSelf = true;
            layer.Initialize();
            m_parallaxLayers.Add(layer);
        }
    }

    public void OnParallaxCameraTranslated(Vector3 delta)
    {
        foreach (var layer in m_parallaxLayers) layer.Move(delta);
    }

    public void SetMaterialColor(Color color)
    {
        foreach (var layer in m_parallaxLayers) layer.SetMaterialColor(color);
    }
}

/// <summary>One layer of a background.</summary>
sealed class ParallaxLayer : Component
{
    readonly List<Renderer> m_renderers = [];

    /// <summary>Shares of the camera's movement that the layer follows.</summary>
    public float ParallaxFactorX { get; set; }
    public float ParallaxFactorY { get; set; }
    public bool RotationFromGrandParent { get; set; } = true;

    public void Initialize()
    {
        // Goes back to the middle but keeps its depth, so that earlier slides do not add up.
        Transform.LocalPosition = new(0, 0, Transform.LocalPosition.Z);
        m_renderers.Clear();
        Object.GetAllInChildren(m_renderers);
    }

    public void Move(Vector3 delta)
    {
        // Undoes the grandparent's yaw, which turns a step in the world into sideways and ahead as
        // the view has them.
        if (RotationFromGrandParent && Transform.Parent?.Parent is { } grandparent) delta = Vector3.Transform(delta, Rotations.Euler(0, -grandparent.LocalEuler.Y, 0));
        // A step ahead moves the layer up or down, and a change of height counts for nothing: a
        // delta of (2, 5, 1) with both factors at 0.1 slides it by (0.2, 0.1).
        Transform.LocalPosition += new Vector3(delta.X * ParallaxFactorX, delta.Z * ParallaxFactorY, 0);
    }

    /// <summary>Nearer layers are brighter.</summary>
    public void SetMaterialColor(Color color)
    {
        // The first child gets 1.5 times the colour, the second 2 times. Below, the distance from
        // 1 shrinks to 0.8 of itself: for the first child 0.6 becomes 0.9, then 0.92.
        var bright = color * ((Transform.SiblingIndex + 1) * 0.5f + 1);
        foreach (var renderer in m_renderers)
            if (renderer.Material is { } material) material.Color = new(1 + 0.8f * (bright.R - 1), 1 + 0.8f * (bright.G - 1), 1 + 0.8f * (bright.B - 1));
    }
}

/// <summary>Clouds deep below the floor, in the colour of the room's background.</summary>
sealed class SkyClouds : Component
{
    public required ParallaxCamera ParallaxCamera { get; init; }
    public required ParallaxBackground ParallaxBackground { get; init; }
    public Camera? Camera { get; private set; }

    public void Reset()
    {
        Camera = Object.Get<Camera>();
        ParallaxCamera.Reset();
        ParallaxBackground.Reset(ParallaxCamera);
    }

    public void SetBackgroundColor(Color color)
    {
        if (Camera != null) Camera.BackgroundColor = color;
        ParallaxBackground.SetMaterialColor(color);
    }
}

/// <summary>Stars, mist and rocks in the nothing between the worlds.</summary>
sealed class Voidspace : Component
{
    public required ParallaxCamera ParallaxCamera { get; init; }
    public required ParallaxBackground ParallaxBackground { get; init; }

    public void Reset()
    {
        ParallaxCamera.Reset();
        ParallaxBackground.Reset(ParallaxCamera);
    }
}
