namespace View;

partial class CharacterView : IFlashable
{
    const float RimlightPower = 0.7f;

    static readonly string[] s_neverFlash = ["Shadow", "DropLight", "DungeonLight"];

    readonly List<FlashMaterial> m_flashMaterials = [];
    bool m_flashMaterialsEnabled;

    public void InitializeFlashMaterials()
    {
        m_flashMaterials.Clear();
        foreach (var renderer in Renderers)
        {
            var name = renderer.Object.Name;
            if (!renderer.Object.ActiveInHierarchy || renderer.SharedMaterials.Length == 0 || renderer.Object.Tag == "Fx" || s_neverFlash.Contains(name)) continue;
            if (name.StartsWith("FireFx") || name.StartsWith("TournamentChampionFx")) continue;
            var flash = new FlashMaterial(renderer, name == "Cloak" ? Shader.FlashTransparent : Shader.Flash);
            foreach (var material in flash.FlashMaterials) material.SetFloat("_RimlightPower", RimlightPower);
            m_flashMaterials.Add(flash);
        }
    }

    public void SetFlashMaterialsEnabled(bool enabled)
    {
        if (enabled == m_flashMaterialsEnabled) return;
        foreach (var flash in m_flashMaterials) flash.SetEnabled(enabled);
        foreach (var worn in m_activeAccessoriesByType.Values)
            foreach (var accessory in worn) accessory.SetFlashMaterialsEnabled(enabled);
        m_flashMaterialsEnabled = enabled;
    }

    public void SetFlashColorProperties(FlashMaterial.ColorProperties props)
    {
        foreach (var flash in m_flashMaterials) flash.SetColorProperties(props);
        foreach (var worn in m_activeAccessoriesByType.Values)
            foreach (var accessory in worn) accessory.SetFlashColorProperties(props);
    }
}
