/*
 * Shows one turning piece of gear inside a picture of the interface. OnCreate builds a stage, a
 * turntable on it and a camera that paints into m_picture; Show puts a piece on the turntable, and
 * Place scales and centres it. OnFrame turns the table. Stage and camera hang under the menu
 * system and not under this object, so they are switched and destroyed by hand along with it.
 */
namespace View;

/// <summary>A piece of gear by itself, which turns: a camera of its own paints it as long as it is on the screen.</summary>
sealed class GearFigure : Component
{
    const int PictureSize = 768;
    const float SecondsPerTurn = 9;

    static readonly Vector3 s_place = MenuSystem.SCENE_WORLD_POSITION + new Vector3(0, 100, 0);

    readonly RenderTexture m_picture = new(PictureSize, PictureSize, mipmaps: true);
    /// <summary>
    /// Has meaning only while m_piece exists.
    /// </summary>
    KeyValuePair<AccessoryType, string> m_shown;
    SceneObject m_stage = null!;
    Transform m_turntable = null!;
    Camera m_camera = null!;
    SceneObject? m_piece;
    /// <summary>
    /// Counted in whole turns, from 0 up to but not including 1.
    /// </summary>
    float m_turn;

    internal static RawImage Make(float size) => Ui.Picture().Size(size, size).With(static picture => picture.Object.Add<GearFigure>());

    public void Show(KeyValuePair<AccessoryType, string> look)
    {
        // The same look keeps its piece and its present angle. The piece must be checked too, as
        // there is none before the first call.
        if (m_piece.Exists() && look.Equals(m_shown)) return;

        m_shown = look;
        m_piece?.Destroy();
        // The value counts as a dye only if Gear.IsDye agrees; otherwise the undyed piece is
        // loaded, without the "=" suffix.
        var (name, dye) = ($"{look.Key}", !string.IsNullOrEmpty(look.Value) && Gear.IsDye(look.Value) ? look.Value : null);
        m_piece = Resources.Instantiate(AssetUtil.GetPath(look.Key) + (dye == null ? "" : "=" + dye), m_turntable);
        // Must come before Place, which measures the mesh.
        if (Is("Arms_")) m_piece.Get<MeshRenderer>()!.Mesh = Gear.Glove(name, dye);
        // What is carried on the back is seen from there first.
        m_turn = Is("Backpack_") ? 0.5f : 0;
        Place(m_piece, isWeapon: Is("Weapon_"));

        bool Is(string kind) => name.StartsWith(kind, StringComparison.Ordinal);
    }

    /// <summary>A weapon leans as in its icon; all else is about as wide as it is high, and bows a little.</summary>
    void Place(SceneObject piece, bool isWeapon)
    {
        // Starts inside out, so that the first mesh measured replaces both corners.
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in piece.GetAllInChildren<MeshRenderer>(Search.All))
        {
            // What is skipped here is neither measured nor switched on.
            if (part.Mesh == null || part.Object.Name == Accessory.FEMALE_MESH_FILTER_NAME) continue;
            part.Enabled = true;
            (low, high) = (Vector3.Min(low, part.Mesh.Low), Vector3.Max(high, part.Mesh.High));
        }
        // The piece turns about the upright axis, so the wider of its two sides has to fit.
        var (width, height) = (MathF.Max(high.X - low.X, high.Z - low.Z), high.Y - low.Y);
        // A box leaning by 35 degrees is as high as height * cos 35 + width * sin 35, hence 0.82
        // and 0.57. A weapon 1 high and 0.2 wide gives 2.95 / 0.934, about 3.16. Other gear gets
        // 2.15 for its longer side: a height of 2 gives a scale of 1.075. The position then moves
        // the scaled middle of the box onto the axis.
        var size = isWeapon ? 2.95f / (height * 0.82f + width * 0.57f) : 2.15f / MathF.Max(height, width);
        (piece.Transform.LocalRotation, piece.Transform.LocalScale, piece.Transform.LocalPosition) = (Quaternion.Identity, new(size), (low + high) / -2 * size);
        // The lean belongs to the stage and not to the turntable, so the axis leans too and the
        // piece keeps its slant while turning.
        m_stage.Transform.LocalEuler = isWeapon ? new(0, 0, 35) : new(14, 0, 0);
    }

    protected override void OnCreate()
    {
        Object.Get<RawImage>()!.Texture = m_picture;
        var scene = Binder.MenuSystem.Transform;
        m_stage = new("GearStage", scene);
        m_stage.Transform.Position = s_place;
        m_turntable = new SceneObject("Turntable", m_stage.Transform).Transform;
        m_camera = CharacterMenuScene.Film(m_picture, s_place, scene);
    }

    protected override void OnEnable() => Light(true);

    protected override void OnDisable()
    {
        Light(false);
        // Comes after the camera is switched off, so that nothing paints into the picture once it
        // is released.
        m_picture.Release();
    }

    protected override void OnDestroy()
    {
        if (m_stage.Exists()) m_stage.Destroy();
        if (m_camera.Exists()) m_camera.Object.Destroy();
    }

    void Light(bool isSeen)
    {
        // Stage and camera may already be gone, since their lives do not hang on this object's.
        if (m_stage.Exists()) m_stage.ActiveSelf = isSeen;
        if (m_camera.Exists()) m_camera.Enabled = isSeen;
    }

    /// <summary>Most gear is flat: its edge goes by faster than its face.</summary>
    protected override void OnFrame()
    {
        const float Haste = 0.32f;
        m_turn = (m_turn + Time.RealStep / SecondsPerTurn) % 1;
        var angle = m_turn * MathF.Tau;
        // The speed is 1 - 0.64 * cos(2 * angle) of the average: 0.36 at the front and back, 1.64
        // at the edges. The sine is 0 at each quarter, so a full turn still takes SecondsPerTurn.
        // Above 0.5, Haste would make the piece swing backwards.
        m_turntable.LocalEuler = new(0, (angle - Haste * MathF.Sin(2 * angle)) * 180 / MathF.PI, 0);
    }
}
