using MessagePack;

namespace GameLogic;

/// <summary>
/// The drops of all enemies of an encounter. Where the server repeats each claim, a claimed drop leaves the pool; elsewhere
/// the pool stays as it is, and a place for each kind of enemy tells which drop is next.
/// </summary>
[MessagePackObject]
public class EncounterLootPool
{
    readonly Dictionary<(CharacterType, bool, string), int> m_nextDrops = [];

    [Key(0)] public Dictionary<string, List<EncounterDrop>> MinionLootDropsPerId { get; set; } = [];
    [Key(1)] public Dictionary<string, List<EncounterDrop>> EliteLootDropsPerId { get; set; } = [];
    [Key(2)] public Dictionary<string, List<EncounterDrop>> ChampionLootDropsPerId { get; set; } = [];

    public void AddDrop(CharacterType enemyType, bool isElite, string characterId, EncounterDrop drop)
    {
        var drops = DropsOf(enemyType, isElite);
        if (drops == null) Binder.Log.Error($"Tried adding a drop of unsupported CharacterType: {enemyType}");
        else if (drops.TryGetValue(characterId, out var list)) list.Add(drop);
        else drops[characterId] = [drop];
    }

    public bool HasDrop(string characterId, CharacterType enemyType, bool isElite, bool fullSynchronization) =>
        DropsOf(enemyType, isElite)?.TryGetValue(characterId, out var drops) == true
        && (fullSynchronization ? 0 : m_nextDrops.GetValueOrDefault((enemyType, isElite, characterId))) < drops.Count;

    /// <summary>Null when nothing is left for the enemy.</summary>
    public EncounterDrop PullDrop(string characterId, CharacterType enemyType, bool isElite, bool fullSynchronization)
    {
        if (!HasDrop(characterId, enemyType, isElite, fullSynchronization)) return null;

        var drops = DropsOf(enemyType, isElite)[characterId];
        if (!fullSynchronization)
        {
            var next = m_nextDrops.GetValueOrDefault((enemyType, isElite, characterId));
            m_nextDrops[(enemyType, isElite, characterId)] = next + 1;
            return drops[next];
        }
        var drop = drops[0];
        drops.RemoveAt(0);
        return drop;
    }

    Dictionary<string, List<EncounterDrop>> DropsOf(CharacterType enemyType, bool isElite) => enemyType switch
    {
        CharacterType.Champion => ChampionLootDropsPerId,
        CharacterType.Minion => isElite ? EliteLootDropsPerId : MinionLootDropsPerId,
        _ => null,
    };
}
