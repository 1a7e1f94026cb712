/*
 * Shows monsters as a paged table, standing in a room, or thrown outwards from a circle. All three
 * exhibits take their names from Chosen, which filters Figures.Names by the words in Gallery.Word.
 * The table borrows its cells from PetSheets and its layout from FigureSheets; the other two place
 * figures in the scene by arithmetic on their index.
 */
namespace Look;

/// <summary>
/// Monsters from all sides, champions beside their portraits:
/// ./look monsters Craven,Fishy    those whose name has one of these in it
/// ./look monsters-room Spider     the same in a room, as a player sees them; --theme Forge
/// ./look monsters-thrown Zombo    thrown from their feet
/// </summary>
[Hall("Figures")]
static class MonsterSheets
{
    /// <summary>
    /// Keyed by the exact figure name. Monsters without an entry get an empty object in the
    /// portrait's cell, so the row keeps its five cells.
    /// </summary>
    static readonly Dictionary<string, (string Atlas, string Sprite)> s_portraits = new()
    {
        ["CravenPriest"] = ("Map", "sprite_bossfloater_lantern"), ["CravenFrostBoss"] = ("Map", "sprite_bossfloater_zephyr"), ["CravenReaper"] = ("Map", "sprite_bossfloater_scarecrow"),
        ["FishyShark"] = ("Map", "sprite_bossfloater_jawsson"), ["MummyBoss"] = ("Map", "sprite_bossfloater_wrapsson"), ["SnakeBoss"] = ("Map", "sprite_bossfloater_snake"),
        ["SurvivalBoss1"] = ("Map", "sprite_bossfloater_jinxsson"), ["ZomboLungerBoss"] = ("Map", "sprite_bossfloater_jinxsson"), ["ZomboMummy"] = ("Map", "sprite_bossfloater_beamsson"),
        ["GreenieKing"] = ("Map", "sprite_bossfloater_king"), ["GreenieRoyalSpiderRider"] = ("Map", "sprite_bossfloater_spiderrider"),
        ["ShadowTentacle"] = ("DungeonHud", "sprite2_skill_shadowtentacle"), ["SolarSentry"] = ("DungeonHud", "sprite2_skill_solarsentry"),
        ["TowerFire"] = ("DungeonHud", "sprite2_elementtower_fire"), ["TowerFrost"] = ("DungeonHud", "sprite2_elementtower_frost"), ["TowerVoid"] = ("DungeonHud", "sprite2_elementtower_void"),
    };

    /// <summary>
    /// Without a word the split yields one empty string, which every name contains, so all pass.
    /// Matching heeds case. Names that begin with one of the others are dropped even when a word
    /// matches them.
    /// </summary>
    static List<string> Chosen()
    {
        string[] others = ["Vuvuzi", "Pet", "Ghost", "Critter"], words = (Gallery.Word ?? "").Split(',');
        return [.. Figures.Names.Where(name => words.Any(name.Contains) && !others.Any(name.StartsWith))];
    }

    [Exhibit("monsters")]
    static float Monsters()
    {
        const int rows = 6;
        var names = Chosen();
        // Rounds up: 13 names make (13 + 5) / 6 = 3 pages. Gallery.Page counts from 1, hence the
        // minus one in the Skip below.
        Gallery.Pages = (names.Count + rows - 1) / rows;
        FigureSheets.Show(5, [.. names.Skip((Gallery.Page - 1) * rows).Take(rows).SelectMany(name => new (string, Func<SceneObject>)[]
        {
            ($"{name}: {PetSheets.Triangles(name)}", () => s_portraits.TryGetValue(name, out var portrait) ? PetSheets.Icon(portrait.Sprite, portrait.Atlas) : new SceneObject("None")),
            ("", () => PetSheets.Turned(name, 20)), ("", () => PetSheets.Turned(name, -25)), ("", () => PetSheets.Turned(name, -75)), ("", () => PetSheets.Turned(name, 180)),
        })], size: 2.9f);
        return 0.1f;
    }

    [Exhibit("monsters-room")]
    static float Room()
    {
        Floors.Lay();
        var names = Chosen();
        for (var i = 0; i < names.Count; i++)
        {
            // Neighbours get different clips, and start times 0.05 apart keep equal clips out of
            // step. For i = 5 the clip is Attack at 0.35, the place is x = -1, z = 4, and the turn
            // is 150 + 365 % 60 = 155.
            var clip = FigureSheets.Clip(names[i], (i % 3) switch { 0 => "Idle", 1 => "Run", _ => "Attack" });
            var monster = FigureSheets.Dressed(names[i], clip, 0.1f + i * 0.05f).Transform;
            (monster.Position, monster.LocalEuler) = (new((i % 4 - 1.5f) * 2, 0, (3 - i / 4) * 2), new(0, 150 + i * 73 % 60, 0));
        }
        Actors.Hero(new(0, 0, -4.6f), 0);
        return 0.4f;
    }

    /// <summary>How they would fly from a blow in their middle.</summary>
    [Exhibit("monsters-thrown")]
    static float Thrown()
    {
        Floors.Lay();
        Actors.Hero(default, 180);
        var names = Chosen();
        // Twelve steps of 30 degrees close the circle; a thirteenth monster would stand on the
        // first.
        for (var i = 0; i < Math.Min(names.Count, 12); i++)
        {
            var away = Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, i * 30, 0));
            var monster = Resources.Instantiate("Assets/Characters/" + names[i]);
            // The same unit vector serves as place and as direction of the throw, so they fly
            // apart and away from the hero in the centre.
            monster.Transform.Position = away;
            // The name must be both a prefab under Characters and a member of CharacterAsset;
            // Parse throws otherwise.
            CharacterViewProvider.Equip(monster, Enum.Parse<CharacterAsset>(names[i])).Throw(away);
        }
        return 0.5f;
    }
}
