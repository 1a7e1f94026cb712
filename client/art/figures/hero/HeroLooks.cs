namespace View;

/// <summary>The colours of skin, eyes and hair that a player chooses from.</summary>
static class HeroLooks
{
    static readonly Dictionary<string, string> s_colors = new()
    {
        ["skin_pale"] = "ffcfae", ["skin_tanned"] = "f2b48c", ["skin_brown"] = "b87a50", ["skin_black"] = "7a4a34",
        ["eyes_blue"] = "3f8ef0", ["eyes_green"] = "4fbe52", ["eyes_brown"] = "a0622e", ["eyes_red"] = "e8443c", ["eyes_yellow"] = "f5b820",
        ["hair_brown"] = "6b4028", ["hair_lightbrown"] = "a4693a", ["hair_blonde"] = "f4c850", ["hair_whitegrey"] = "dfe2ea", ["hair_red"] = "dc5a26", ["hair_black"] = "35304a",
    };

    /// <summary>A name may end in "_female": women's skin is the same skin.</summary>
    [MaterialFamily]
    public static Material? Find(string name) =>
        s_colors.TryGetValue(name.EndsWith("_female") ? name[..^7] : name, out var color) ? new(Shader.Hero, name) { Color = Color.Hex(color) } : null;
}
