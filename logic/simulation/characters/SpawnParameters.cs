namespace GameLogic;

public sealed partial class CharacterSpawningSystem
{
    /// <summary>How the members of a pack spread around their point.</summary>
    public struct SpawnParameters
    {
        public float MinDistance;
        public float MaxDistance;
        public float DistanceStep;

        /// <summary>All start on the point and fly apart.</summary>
        public bool UseBurstSpawn;
        public Vector3 BurstSpawnDirection;
        public float BurstSpawnMaxArcDegrees;
        public bool UseRoleCounterOffset;
        public bool DisableLoot;
    }
}
