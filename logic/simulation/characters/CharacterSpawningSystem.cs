using Engine;

namespace GameLogic;

static partial class Binder
{
    public static CharacterSpawningSystem CharacterSpawningSystem { get; set; }
}

/// <summary>Brings packs of monsters, summons and pets into the room.</summary>
public sealed partial class CharacterSpawningSystem : Component
{
    /// <summary>Members of a family, or all of one kind. A pack number of -1 takes a new one.</summary>
    public void SummonMinionPackAroundWorldPt(
        Room room, Vector3 worldPt, int spawnCount, SpawnParameters spawnParams, CharacterFamily family, string fixedCharacterId = null, int fixedPackNumber = -1) { }

    public void SummonMinionPackAroundWorldPt(Room room, Vector3 worldPt, SpawnParameters spawnParams, List<string> characterIds, int fixedPackNumber = -1) { }

    public void SummonWildElitePackAroundWorldPt(
        Room room, Vector3 worldPt, int spawnCount, SpawnParameters spawnParams, string fixedCharacterId, int fixedPackNumber = -1) { }

    public void SummonWildElitePackAroundWorldPt(Room room, Vector3 worldPt, SpawnParameters spawnParams, List<string> characterIds, int fixedPackNumber = -1) { }

    public void SummonChampionPackAroundWorldPt(
        Room room, Vector3 worldPt, string characterId, int count, SpawnParameters spawnParams, int fixedPackNumber = -1) { }

    /// <param name="countMax">No more than so many of this kind in the room.</param>
    public void SummonSupportCharacters(
        Character owningCharacter, string characterId, int count, int countMax, Vector3? fixedSpawnPos = null, float overrideLifetime = 0,
        object source = null, bool canBeAttacked = false) { }

    /// <summary>Null when the pet may not come along.</summary>
    public Character SummonPetCharacter(PetInstance petInstance, Character owningCharacter, string characterId, object source) => null;

    /// <summary>Brings a hero's standing summons and pets in line with what it wears and knows.</summary>
    public void RefreshHeroSummons(Character hero, bool activatePetSkillCooldowns, bool forcePetRespawn) { }
    public void RefreshPetSummons(Character owningCharacter, PetInventory petInventory, bool activateSkillCooldowns, bool forceRespawn) { }
}
