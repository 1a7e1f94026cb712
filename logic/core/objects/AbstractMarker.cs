using Engine;

namespace App;

/// <summary>Marks a point or a volume of a scene for whoever edits it. In the game nobody sees it, and the simulation has markers of its own.</summary>
public abstract class AbstractMarker : Component
{
    public enum Shape
    {
        NONE = 0,
        CUBE = 1,
        SPHERE = 2,
    }

    public Shape shape { get; set; } = Shape.CUBE;
    public Vector3 m_center { get; set; }
    public Color color { get; set; } = new(1, 1, 1, 0.7f);
    public bool wire { get; set; }

    /// <summary>Whether the sphere has a radius of its own.</summary>
    public bool customSize { get; set; }
    public float customSphereRadius { get; set; }

    protected virtual void onDrawMarker() { }
}
