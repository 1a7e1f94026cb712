namespace View;

/// <summary>Who may come on a floor. Their looks, shots and voices are made ready before it begins.</summary>
static class ExpectedFoes
{
    extension(CharacterTemplate foe)
    {
        /// <summary>What he shoots; null for who only strikes.</summary>
        public Projectile.ProjectileProperties? Shot => ConfigGameplay.PROJECTILE_PROTOTYPE_PROPERTIES.GetValueOrDefault(foe.RangedProjectileType);
    }

    public static IEnumerable<CharacterTemplate> Of(ActiveDungeon dungeon) => ChampionOf(dungeon) is { } champion ? MinionsOf(dungeon).Append(champion) : MinionsOf(dungeon);

    public static IEnumerable<CharacterTemplate> MinionsOf(ActiveDungeon dungeon)
    {
        var families = new List<KeyValuePair<CharacterFamily, int>>();
        dungeon.Node.GetEnemyFamilyPool(dungeon.Floor, families);
        return families.SelectMany(static family => ConfigDungeons.MinionSpawnWeightsByFamily.GetValueOrDefault(family.Key) ?? []).Where(static minion => minion.Value >= 1).Select(static minion => TemplateOf(minion.Key));
    }

    /// <summary>Null where no boss waits at the end.</summary>
    public static CharacterTemplate? ChampionOf(ActiveDungeon dungeon) =>
        dungeon.HasBossEncounter() && dungeon.GetBossEncounter()?.GetFirstChampionCharacterId() is { Length: > 0 } champion ? TemplateOf(champion) : null;

    static CharacterTemplate TemplateOf(string id) => App.Binder.StaticConfig.CharacterDatabase.GetEntry(id);
}
