namespace App;

partial class ConfigGameplay
{
    /// <summary>The rows of content/Combat/Projectiles.csv. Whoever shoots takes a copy and changes it.</summary>
    public static readonly Dictionary<ProjectileType, Projectile.ProjectileProperties> PROJECTILE_PROTOTYPE_PROPERTIES =
        ContentTable.Load<ProjectileType, Projectile.ProjectileProperties>("Combat/Projectiles", mayLackSome: true);

    /// <summary>What a weapon or a monster of a table shoots, NONE if it strikes.</summary>
    internal static ProjectileType ReadProjectileType(ContentRow row)
    {
        var type = row.Enum<ProjectileType>("Projectile");
        if (type != ProjectileType.NONE && !PROJECTILE_PROTOTYPE_PROPERTIES.ContainsKey(type)) throw row.Fault("Projectile", $"'{type}' has no row in Combat/Projectiles.csv");
        return type;
    }

    public static readonly Dictionary<AccessoryType, Vector3> WEAPON_PROJECTILE_SPAWNPOINTS = new()
    {
        [AccessoryType.Weapon_AdmiralPistol] = new(0.076f, 1.739f, 1.448f),
        [AccessoryType.Weapon_Heavygun] = new(0.406f, 1.212f, 0.885f),
    };

    /// <summary>How high a thrown thing rises, as a share of the distance. All others fly straight.</summary>
    public static readonly Dictionary<ProjectileType, float> PROJECTILE_CURVE_HEIGHT = new()
    {
        [ProjectileType.Lantern] = 0.5f,
        [ProjectileType.Rock] = 0.5f,
        [ProjectileType.BombRotating] = 0.75f,
        [ProjectileType.BombStatic] = 0.75f,
        [ProjectileType.Arrow] = 0.6f,
        [ProjectileType.FireBomb] = 0.6f,
        [ProjectileType.Coins] = 0.6f,
    };
}
