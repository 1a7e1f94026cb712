namespace GameLogic;

/// <summary>How fast a resource comes back by itself. Champions and the carnival speed up the keys.</summary>
public static class Regeneration
{
    public static long GetIntervalSeconds(ResourceType type, Player player, DynamicConfiguration dc)
    {
        var interval = dc.Resources.GetResourceTypeConfig(type).RegenerationIntervalSeconds;
        return type == ResourceType.Key ? (long)Math.Round((GetKeyBonus(player, dc) * -0.01 + 1.0) * interval) : interval;
    }

    /// <summary>For the badge beside the keys.</summary>
    public static int GetBonusPercent(ResourceType type, Player player, DynamicConfiguration dc) => type == ResourceType.Key ? Math.Max(GetKeyBonus(player, dc), 0) : 0;

    /// <summary>0 while nothing is on its way, and while it waits for room. A start that lies ahead counts as now.</summary>
    public static long GetSecondsToNextUnit(ResourceType type, long now, Player player, DynamicConfiguration dc) =>
        player.Resources.RenewableResourceTimestamps.TryGetValue(type, out var since) ? Math.Max(Math.Min(since, now) + GetIntervalSeconds(type, player, dc) - now, 0) : 0;

    public static long GetSecondsToCap(ResourceType type, long now, Player player, DynamicConfiguration dc)
    {
        var missing = Math.Max(dc.Resources.GetResourceTypeConfig(type).RegenerationCap - player.Resources.GetResourceAmount(type), 0);
        return GetSecondsToNextUnit(type, now, player, dc) + missing * GetIntervalSeconds(type, player, dc);
    }

    static int GetKeyBonus(Player player, DynamicConfiguration dc)
    {
        var hero = player.Characters.ActiveCharacter;
        var carnival = Math.Max(player.Carnivals?.CurrentCarnival?.KeyRegenerationBonusPercentage ?? 0, 0);
        var bonus = carnival + hero.GetGenericModifierForPerkType(PerkType.BadlandsChampion) + hero.GetGenericModifierForPerkType(PerkType.CarnivalKeyRegen);
        return Math.Min(bonus, dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationIntervalCap);
    }
}
