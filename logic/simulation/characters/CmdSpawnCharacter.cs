using Engine;

namespace GameLogic;

/// <summary>Brings a character into the room.</summary>
public static class CmdSpawnCharacter
{
    public struct SpawningData
    {
        /// <summary>A record is made from it when there is none.</summary>
        public CharacterTemplate CharacterTemplate;
        public CharacterInstance CharacterInstance;
        public PetInstance PetInstance;
        public TowerInstance TowerInstance;
        public Vector3 SpawnWorldPos;
        public Quaternion SpawnWorldRot;
        public bool IsLocalPlayerCharacter;
        public CharacterType CharacterType;
        public int? CosmeticNumber;
        public bool IsDecoy;
        public bool IsElite;
        public int PackNumber;
        public int OrderNumberWithinPack;
        public int Team;
        public string Nickname;

        /// <summary>0 is full health.</summary>
        public float NormalizedStartingHp;

        /// <summary>0 is no limit.</summary>
        public float LimitedLifetimeSeconds;
        public Character OwningCharacter;
        public bool BurstSpawned;
        public SkillType FromSkill;
        public bool LootDisabled;
        public PerkInstance DynamicPerk;
        public object Source;
    }

    /// <param name="preAllocatedBody">One that stands in the scene already.</param>
    public static Character ExecuteStatic(in SpawningData data, PhysicsBody preAllocatedBody = null) => null;
}
