/*
 * Lets a renderer flash by swapping its materials for glowing copies and back. The constructor
 * makes the copies, SetEnabled chooses which set the renderer wears, and the other setters write
 * only to the copies, so the shared materials, which other renderers may wear too, keep their
 * values.
 */
namespace View;

/// <summary>What can flash: a character and each of its accessories.</summary>
public interface IFlashable
{
    /// <summary>Makes the copies of the materials that flash, anew after the materials changed.</summary>
    void InitializeFlashMaterials();
    void SetFlashMaterialsEnabled(bool enabled);
    void SetFlashColorProperties(FlashMaterial.ColorProperties props);
}

/// <summary>Copies of a renderer's materials that glow at their edges, worn while it flashes.</summary>
public sealed class FlashMaterial
{
    public static readonly Color DEFAULT_TINT_COLOR = Color.White.WithAlpha(0);

    readonly Shader m_shader;

    public FlashMaterial(Renderer renderer, Shader shader)
    {
        (Renderer, MaterialsBeforeFlash, m_shader) = (renderer, renderer.SharedMaterials, shader);
        // One copy for each material in the same order, so that every slot of the renderer keeps
        // its own look when the arrays are swapped.
        FlashMaterials = [.. renderer.SharedMaterials.Select(material => new Material(material) { Name = material.Name + "-INSTANCE", Shader = shader })];
    }

    public Renderer Renderer { get; }
    public Material[] MaterialsBeforeFlash { get; private set; }
    public Material[] FlashMaterials { get; }

    public void SetEnabled(bool enabled)
    {
        // Saves what the renderer wears now, so materials changed since construction come back
        // too. Enable it only while the renderer wears its own materials, because this set is what
        // disabling restores.
        if (enabled) MaterialsBeforeFlash = Renderer.SharedMaterials;
        Renderer.SharedMaterials = enabled ? FlashMaterials : MaterialsBeforeFlash;
    }

    public void SetColorProperties(ColorProperties props)
    {
        foreach (var material in FlashMaterials)
        {
            material.SetColor("_RimlightInnerColor", props.RimlightInnerColor);
            material.SetColor("_RimlightOuterColor", props.RimlightOuterColor);
            material.SetColor("_TintColor", props.TintColor);
        }
    }

    public void SetAlpha(float alpha)
    {
        // Anything below 1 needs the transparent shader, and a return to 1 puts the shader from
        // the constructor back.
        foreach (var material in FlashMaterials) (material.Alpha, material.Shader) = (alpha, alpha < 1 ? Shader.FlashTransparent : m_shader);
    }

    public void SetShaderProperties(float rimlightPower, float ambientPower)
    {
        foreach (var material in FlashMaterials)
        {
            material.SetFloat("_RimlightPower", rimlightPower);
            material.SetFloat("_AmbientPower", ambientPower);
        }
    }

    public readonly record struct ColorProperties(Color RimlightInnerColor, Color RimlightOuterColor, Color TintColor)
    {
        public ColorProperties(Color rim) : this(rim, rim, DEFAULT_TINT_COLOR) { }
        public ColorProperties(Color inner, Color outer) : this(inner, outer, DEFAULT_TINT_COLOR) { }
    }
}
