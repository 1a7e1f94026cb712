/*
 * Covers the life of what heroes wear. The storage loads an accessory, gives it its material,
 * prepares its flash materials and then makes its sub-accessory in the same way; Initialize
 * afterwards hangs the piece on a bone. After each frame the accessory hands the stored flash
 * colours to its materials and, if it swings, moves itself by its springs. Destruction runs from
 * the innermost sub-accessory outwards.
 */
using App.Utils;

namespace View;

/// <summary>Where on a hero an accessory hangs. The bones of the hero carry the same names.</summary>
public enum AccessorySocketType
{
    NONE = 0,
    Backpack = 1,
    FacialHair = 2,
    HairTop = 3,
    Helmet = 4,
    WeaponPrimary = 5,
    WeaponOffhand = 6,
}

/// <summary>
/// One piece of what a hero wears: it hangs on a socket, or lends its mesh to a part of the body. Operations on looks run
/// on to the sub-accessory, such as the weapon in the other hand.
/// </summary>
public sealed class Accessory : Component, IFlashable
{
    /// <summary>
    /// OnCreate finds the female mesh by this exact object name.
    /// </summary>
    public const string FEMALE_MESH_FILTER_NAME = "Female";

    readonly Vector3Spring m_positionSpring = new();
    readonly QuaternionSpring m_rotationSpring = new();
    readonly List<FlashMaterial> m_flashMaterials = [];
    bool m_flashMaterialsEnabled;
    FlashMaterial.ColorProperties m_flashMaterialColorProps;
    /// <summary>
    /// Read when flash materials are made, so that ResetOriginalFlashShaderProperties can go back
    /// to them.
    /// </summary>
    float m_origFlashRimlightPower, m_origFlashAmbientPower;

    public WeaponTrail? Trail { get; set; }
    public Renderer? Renderer { get; set; }
    public Renderer? ExtraRenderer { get; set; }
    public Transform? VisualAnchor1 { get; set; }
    public string SocketId { get; set; } = "";
    public string SubAccessoryId { get; set; } = "";
    public bool HelmetHidesHead { get; set; }
    public bool HelmetHidesFacialHair { get; set; }
    public bool HelmetHairFront { get; set; }
    public bool HelmetHairBack { get; set; }
    public bool HelmetHairTop { get; set; }

    /// <summary>With both of these above 0, the accessory swings after its socket.</summary>
    public float TransformSpringStiffness { get; set; }
    public float TransformSpringDamping { get; set; }

    /// <summary>The front, back and top of a hair style.</summary>
    public List<MeshRenderer>? ExtraMeshFilters { get; set; }
    public Transform? ProjectileSpawnpoint { get; set; }
    public Transform Tm => Transform;
    public Cloth? Cloth { get; set; }
    public MeshRenderer? DefaultMeshFilter { get; private set; }
    public MeshRenderer? FemaleMeshFilter { get; private set; }
    public AccessoryType Type { get; set; }
    public ParticleSystem[] ParticleSystems { get; private set; } = [];
    public Accessory? SubAccessory { get; set; }
    /// <summary>
    /// Parsed at each read. Empty means NONE, while a text that is no name of the enum throws.
    /// </summary>
    public AccessorySocketType SocketType => SocketId.Length > 0 ? Enum.Parse<AccessorySocketType>(SocketId) : AccessorySocketType.NONE;
    public AccessoryType SubAccessoryType => SubAccessoryId.Length > 0 ? Enum.Parse<AccessoryType>(SubAccessoryId) : AccessoryType.NONE;

    /// <summary>The item's own material; destroyed with the accessory.</summary>
    public Material? InstantiatedMaterial { get; set; }

    /// <summary>Keeps it as it is, however its bearer flashes.</summary>
    public bool LockFlashColor { get; set; }

    protected override void OnCreate()
    {
        ParticleSystems = [.. Object.GetAllInChildren<ParticleSystem>()];
        Cloth = Object.GetInChildren<Cloth>();
        // Meshes are told apart by name alone. If several are not the female one, the last found
        // becomes the default.
        foreach (var mesh in Object.GetAllInChildren<MeshRenderer>())
        {
            if (mesh.Object.Name == FEMALE_MESH_FILTER_NAME) FemaleMeshFilter = mesh;
            else DefaultMeshFilter = mesh;
        }
    }

    /// <summary>Hangs it on a socket, at the place that it gives itself there.</summary>
    public void Initialize(Transform parent)
    {
        Transform.SetParent(parent, keepWorld: false);
        // Asked only after the parent is set, because without a parent the answer is no. The
        // springs then start where the accessory is now, so it does not sweep in from somewhere
        // else.
        if (!UsesTransformSpringAnimation()) return;
        m_positionSpring.SetValue(Transform.Position);
        m_rotationSpring.SetValue(Transform.Rotation);
    }

    /// <summary>
    /// A parent is required as well, since it is what the springs follow.
    /// </summary>
    public bool UsesTransformSpringAnimation() => TransformSpringStiffness != 0 && TransformSpringDamping != 0 && Transform.Parent != null;

    /// <summary>
    /// Falls back to the default mesh when there is no female one; the result is null when that is
    /// missing, too.
    /// </summary>
    public MeshRenderer? GetMeshFilter(bool preferFemale) => preferFemale && FemaleMeshFilter != null ? FemaleMeshFilter : DefaultMeshFilter;

    /// <summary>
    /// Without a list the comparison with its count is false, so that case gives null as well.
    /// </summary>
    public MeshRenderer? GetExtraMeshFilterAtIndex(int index) => index >= 0 && index < ExtraMeshFilters?.Count ? ExtraMeshFilters[index] : null;

    public void SetTrailActive(bool active)
    {
        // A trail that runs and is not fading is left alone, so repeated calls do not restart it.
        // The second test must ask for active again, or such a trail would be stopped here.
        if (active && Trail is { } trail && (!trail.IsActive || trail.IsFading)) trail.Activate();
        else if (!active) Trail?.Deactivate();
        SubAccessory?.SetTrailActive(active);
    }

    public void DestroyTrail()
    {
        if (Trail.Exists()) Trail.Object.Destroy();
        // Forgotten at once, so that later calls for the trail find none.
        Trail = null;
        SubAccessory?.DestroyTrail();
    }

    public void SmoothStopTrail(float fadeTime)
    {
        Trail?.FadeOut(fadeTime);
        SubAccessory?.SmoothStopTrail(fadeTime);
    }

    public void SetVisibility(bool visible)
    {
        if (Renderer != null) Renderer.Enabled = visible;
        if (ExtraRenderer != null) ExtraRenderer.Enabled = visible;
        // Renderers are switched off, but particle systems keep running and are only moved to
        // another layer.
        var layer = visible ? Layers.CHARACTER_VIEWS : Layers.TRANSPARENT_FX;
        foreach (var particles in ParticleSystems) SetLayer(particles.Transform, layer);
        SubAccessory?.SetVisibility(visible);
    }

    /// <summary>
    /// To be called once for each accessory and after its material is set: each call adds to the
    /// list.
    /// </summary>
    public void InitializeFlashMaterials()
    {
        AddFlashMaterial(Renderer);
        AddFlashMaterial(ExtraRenderer);
        SubAccessory?.InitializeFlashMaterials();
    }

    void AddFlashMaterial(Renderer? renderer)
    {
        // Lets callers pass renderers that are missing; one without materials has nothing to
        // flash.
        if (renderer == null || renderer.SharedMaterials.Length == 0) return;
        // The object's name decides: cloth gets the transparent flash shader.
        var flash = new FlashMaterial(renderer, renderer.Object.Name == "Cloth" ? Shader.FlashTransparent : Shader.Flash);
        var last = flash.FlashMaterials[^1];
        (m_origFlashRimlightPower, m_origFlashAmbientPower) = (last.GetFloat("_RimlightPower"), last.GetFloat("_AmbientPower"));
        m_flashMaterials.Add(flash);
    }

    public void SetFlashMaterialsEnabled(bool enabled)
    {
        // Asking for the present state again does nothing. A return here also ends the chain, so
        // the sub-accessory is not reached through a locked piece or one without flash materials.
        if (LockFlashColor || m_flashMaterials.Count == 0 || enabled == m_flashMaterialsEnabled) return;
        foreach (var flash in m_flashMaterials) flash.SetEnabled(enabled);
        m_flashMaterialsEnabled = enabled;
        SubAccessory?.SetFlashMaterialsEnabled(enabled);
    }

    public void SetFlashColorProperties(FlashMaterial.ColorProperties props)
    {
        if (LockFlashColor) return;
        // Only stored here. OnAfterFrame hands it to the materials while flashing is enabled, so a
        // colour set before that shows once it is.
        m_flashMaterialColorProps = props;
        SubAccessory?.SetFlashColorProperties(props);
    }

    /// <summary>
    /// Unlike the colours, these values go to the materials at once, whether flashing is enabled or
    /// not.
    /// </summary>
    public void SetFlashShaderProperties(float rimlightPower, float ambientPower)
    {
        foreach (var flash in m_flashMaterials) flash.SetShaderProperties(rimlightPower, ambientPower);
        SubAccessory?.SetFlashShaderProperties(rimlightPower, ambientPower);
    }

    public void ResetOriginalFlashShaderProperties()
    {
        foreach (var flash in m_flashMaterials) flash.SetShaderProperties(m_origFlashRimlightPower, m_origFlashAmbientPower);
        SubAccessory?.ResetOriginalFlashShaderProperties();
    }

    protected override void OnAfterFrame()
    {
        if (m_flashMaterialsEnabled)
            foreach (var flash in m_flashMaterials) flash.SetColorProperties(m_flashMaterialColorProps);
        if (!UsesTransformSpringAnimation()) return;
        // The target is the socket itself in world space, so a swinging accessory settles on the
        // socket and not at an offset of its own. Targets are set before the ticks, so that this
        // frame's movement already counts.
        m_positionSpring.SetTarget(Transform.Parent!.Position);
        m_rotationSpring.SetTarget(Transform.Parent.Rotation);
        m_positionSpring.Tick(Time.Step, TransformSpringStiffness, TransformSpringDamping, 0.01f);
        m_rotationSpring.Tick(Time.Step, TransformSpringStiffness, TransformSpringDamping, 0.01f);
        // Written in world space, which undoes what the parent's movement did to the accessory in
        // this frame; that lag is the swing.
        Transform.Position = m_positionSpring.GetValue();
        Transform.Rotation = m_rotationSpring.GetValue();
    }

    /// <summary>
    /// A layer belongs to a single object, so the children have to be visited as well.
    /// </summary>
    static void SetLayer(Transform top, int layer)
    {
        top.Object.Layer = layer;
        foreach (var child in top.Children) SetLayer(child, layer);
    }
}

static partial class Binder
{
    /// <summary>
    /// Set by AccessoryStorage.Make, and null until that has run.
    /// </summary>
    public static AccessoryStorage AccessoryStorage { get; set; } = null!;
}

/// <summary>Makes accessories in the colours of an item, together with what belongs to them, and destroys them.</summary>
public sealed class AccessoryStorage : Component
{
    public Accessory? InstantiateAccessory(KeyValuePair<AccessoryType, string?> pair, bool female) => InstantiateAccessory(pair.Key, pair.Value, female);

    public Accessory? InstantiateAccessory(AccessoryType type, bool female) => InstantiateAccessory(type, null, female);

    /// <summary>
    /// NONE gives null. Without a material name the accessory keeps the material that it was loaded
    /// with.
    /// </summary>
    public Accessory? InstantiateAccessory(AccessoryType type, string? material, bool female)
    {
        if (type == AccessoryType.NONE) return null;

        // What is dyed differs in its mesh, not in its material.
        var isDyed = !string.IsNullOrEmpty(material) && Gear.IsDye(material);
        // For a dye its name is added to the path behind "=", so a different asset is loaded.
        var accessory = Resources.Instantiate<Accessory>(AssetUtil.GetPath(type) + (isDyed ? "=" + material : ""));
        accessory.Type = type;
        // A dyed piece gets a new copy of the common gear material, others get one from the
        // material storage by name and sex. If that finds none, the loaded material stays.
        if (!string.IsNullOrEmpty(material) && (isDyed ? new(Gear.Material) : Binder.MaterialStorage.InstantiateHeroMaterial(material, female)) is { } found)
        {
            accessory.InstantiatedMaterial = found;
            if (accessory.Renderer != null) accessory.Renderer.SharedMaterial = accessory.InstantiatedMaterial;
        }
        // After the material, because flash materials are made from the renderer as it is now.
        // Before the sub-accessory, because this call would run on to it, and its own
        // instantiation has already prepared it.
        accessory.InitializeFlashMaterials();
        // The same material and sex go on to the sub-accessory, so both match. The recursion ends
        // at a piece that names none, so the ids must not form a circle.
        if (accessory.SubAccessoryType != AccessoryType.NONE) accessory.SubAccessory = InstantiateAccessory(accessory.SubAccessoryType, material, female);
        return accessory;
    }

    public void DestroyAccessory(Accessory accessory)
    {
        // The inner piece goes first, while the reference to it is still there. Its link is then
        // cleared, so that DestroyTrail does not run on into a destroyed accessory.
        if (accessory.SubAccessory != null) DestroyAccessory(accessory.SubAccessory);
        accessory.SubAccessory = null;
        accessory.DestroyTrail();
        accessory.InstantiatedMaterial = null;
        accessory.Object.Destroy();
    }

    [ViewService(ViewStep.Characters)]
    static void Make(Transform parent) => Binder.AccessoryStorage = App.Context.CreatePersistentSceneObject<AccessoryStorage>(parent);
}
