namespace Engine;

public enum ClearMode { ColorAndDepth, Depth, Nothing }

/// <summary>Draws what its layers hold, onto the screen or into a picture. Cameras of greater depth draw later, on top.</summary>
public sealed class Camera : Component
{
    internal static readonly List<Camera> All = [];

    public float Depth { get; set; }
    public ClearMode Clear { get; set; }
    public Color BackgroundColor { get; set; } = Color.Black;

    /// <summary>One bit for each layer that is drawn.</summary>
    public int CullingMask { get; set; } = -1;

    /// <summary>The vertical angle of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public bool IsOrthographic { get; set; }

    /// <summary>Half of the height that an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 5;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;
    public RenderTexture? Target { get; set; }

    /// <summary>How much of the colours its picture has lost, up to 1.</summary>
    public float Grey { get; set; }

    /// <summary>Two round places of the world that keep their colours: x and z of the middle of each.</summary>
    public Vector4 Spared { get; set; }
    public float SparedRadius { get; set; }

    public int PixelWidth => Target?.Width ?? Screen.Width;
    public int PixelHeight => Target?.Height ?? Screen.Height;
    public float Aspect => (float)PixelWidth / PixelHeight;

    /// <summary>The first live camera tagged "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in All)
                if (camera.Object.Tag == "MainCamera") return camera;
            return null;
        }
    }

    /// <summary>Raised just before the camera draws: the moment to set shader values for it.</summary>
    public event Action<Camera>? Drawing;

    public Matrix4x4 View
    {
        get
        {
            // A camera's own scale must not bend what it sees.
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var view);
            return view;
        }
    }

    public Matrix4x4 Projection
    {
        get
        {
            var depth = Far - Near;
            if (IsOrthographic)
                return new(1 / (OrthographicSize * Aspect), 0, 0, 0, 0, 1 / OrthographicSize, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1);
            var zoom = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
            return new(zoom / Aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>From (0, 0) at the lower left to (1, 1) at the upper right; z is the distance in front of the camera.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        var flat = Vector4.Transform(seen, Projection);
        var w = flat.W == 0 ? 1e-6f : flat.W;
        return new(flat.X / w * 0.5f + 0.5f, flat.Y / w * 0.5f + 0.5f, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 viewport)
    {
        var height = IsOrthographic ? OrthographicSize : viewport.Z * MathF.Tan(FieldOfView * MathF.PI / 360);
        var seen = new Vector3((viewport.X * 2 - 1) * height * Aspect, (viewport.Y * 2 - 1) * height, viewport.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    /// <summary>In pixels from the lower left; z is the distance in front of the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world) => WorldToViewport(world) * new Vector3(PixelWidth, PixelHeight, 1);
    public Vector3 ScreenToWorld(Vector3 screen) => ViewportToWorld(screen / new Vector3(PixelWidth, PixelHeight, 1));

    /// <summary>The line from the camera through a pixel.</summary>
    public (Vector3 Origin, Vector3 Direction) ScreenRay(Vector2 pixel)
    {
        var near = ScreenToWorld(new(pixel, Near));
        return (near, Vector3.Normalize(ScreenToWorld(new(pixel, Near + 1)) - near));
    }

    protected internal override void OnEnable() => All.Add(this);
    protected internal override void OnDisable() => All.Remove(this);

    internal void TellDrawing()
    {
        try { Drawing?.Invoke(this); }
        catch (Exception fault) { Log.Exception(fault, Describe(), Object); }
    }
}
