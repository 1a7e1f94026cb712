using static GameLogic.AreaEffectType;

namespace App;

/// <summary>
/// What is kept from one dungeon to the next because it comes often: the number that is made when the first is needed.
/// Everything else lives as long as its dungeon.
/// </summary>
public static class ConfigObjectPools
{
    public static readonly Dictionary<CharacterAsset, int> PERSISTENT_CHARACTER_ASSETS = new()
    {
        [CharacterAsset.GreenieRoyalSquire] = 16,
        [CharacterAsset.Vuvuzi] = 6,
        [CharacterAsset.RatCritter] = 4,
        [CharacterAsset.ShadowTentacle] = 6,
        [CharacterAsset.SpiderSmall] = 16,
        [CharacterAsset.SolarSentry] = 6,
    };

    public static readonly Dictionary<AreaEffectType, int> PERSISTENT_AREA_EFFECTS = new AreaEffectType[]
    {
        Bane, FireSpot, FireTrail, Tornado, Vacuum, VoidBomb, Vortex, Portal, Web, FireWall, TornadoFire, FrozenPool,
    }.ToDictionary(type => type, _ => 2);

    public static readonly Dictionary<EffectType, int> PERSISTENT_PARTICLE_EFFECTS =
        ContentTable.Load("World/PooledEffects").Rows.ToDictionary(row => row.Enum<EffectType>("Effect"), row => row.Int("Count"));

    public static readonly Dictionary<AudioSourceType, int> PERSISTENT_AUDIO_SOURCES = Sounds();

    /// <summary>A row stands for all sounds from its first to its last; later rows change single ones.</summary>
    static Dictionary<AudioSourceType, int> Sounds()
    {
        var counts = new Dictionary<AudioSourceType, int>();
        foreach (var row in ContentTable.Load("World/PooledSounds").Rows)
        {
            var first = row.Enum<AudioSourceType>("First");
            for (var sound = first; sound <= row.Enum("Last", first); sound++) counts[sound] = row.Int("Count");
        }
        return counts;
    }
}
