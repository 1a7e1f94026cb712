using Engine;

namespace View;

/// <summary>Icons by name alone, whichever atlas holds them.</summary>
static class Sprites
{
    static readonly string[] s_atlases = ["Menu", "DungeonHud", "Map", "Items", "GuildEmblem", "Gameplay", "EventsCards", "Splash"];
    static readonly Dictionary<string, Sprite> s_found = [];

    static Sprites() => SpriteAtlas.Source = static (atlas, name) => Icons.Find(atlas, name) is { } drawing ? Make(name, drawing) : null;

    public static Sprite Find(string name)
    {
        if (s_found.TryGetValue(name, out var known)) return known;
        foreach (var atlas in s_atlases)
            if (SpriteAtlas.Load(atlas).TryFind(name, out var found)) return s_found[name] = found;
        Log.Warning($"There is no icon \"{name}\".");
        return s_found[name] = Make(name, Icons.Placeholder());
    }

    static Sprite Make(string name, Drawing drawing) => new(name, new(drawing.Width, drawing.Height),
        canvas => Icons.Draw(canvas, drawing, new(0, 0, drawing.Width, drawing.Height)), new(drawing.Border)) { IsDrawnAside = true };
}
