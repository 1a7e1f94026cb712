/*
 * Upgrades the tower of the current stronghold by cheat, in one command for play with a server and
 * one for play without. The first only checks guild and stronghold here and changes nothing in the
 * player's state. The second checks the level limit, then takes the price and writes levels and
 * abilities into the player's own stronghold.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Levels and abilities for the guild's towers. The server alone builds on them.</summary>
[UnionKey(28)]
[MessagePackObject]
public class CmdCheatStrongholdUpgrades : SyncedCheatCommand
{
    [Key(6)] public int? Levels { get; set; }
    [Key(7)] public List<TowerAbilityType> Upgrades { get; set; }

    protected override void Validate()
    {
        ValidatePlayerIsInGuild();
        // No stronghold gives null, which is also not false, so it is refused like one that has
        // ended.
        if (Player.Strongholds.CurrentStronghold?.HasEnded(Timestamp) != false) Refuse("Stronghold not active");
    }

    protected override object InternalMutate() => null;
}

/// <summary>The same for who plays without a server. It costs as much as the next level.</summary>
[UnionKey(32)]
[MessagePackObject]
public class CmdCheatStrongholdUpgradesOffline : SyncedCheatCommand
{
    [Key(6)] public int? Levels { get; set; }
    [Key(7)] public List<TowerAbilityType> Upgrades { get; set; }

    protected override bool ReplacesServer => true;

    StrongholdInstance Stronghold => Player.Strongholds.CurrentStronghold;

    protected override void Validate()
    {
        if (Stronghold?.HasEnded(Timestamp) != false) Refuse("Stronghold not active");

        var left = Dc.Stronghold.GetMaxTowerUpgradeCount() - Stronghold.TowerUpgradeCount;
        // With a maximum of 10 and 7 levels built, 3 are left: Levels of 4 is refused. Null passes
        // both comparisons and later adds 0.
        if (left <= 0 || Levels < 0 || Levels > left) Refuse("Stronghold tower has no such level");
    }

    protected override object InternalMutate()
    {
        // Must be read before the count goes up, for the count is the index of the next level's
        // price.
        var cost = Dc.Stronghold.TowerUpgradeCosts[Stronghold.TowerUpgradeCount];
        LoseResources(cost.ResourceType, -cost.Amount);
        Stronghold.TowerUpgradeCount += Levels ?? 0;
        Stronghold.ClaimedTowerAbilities.AddRange(Upgrades ?? []);
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        return null;
    }
}
