/*
 * Brings the player's stronghold to a state worth looking at: places won, towers upgraded,
 * abilities claimed. Everything goes through Open, which unlocks the mode and runs the game until
 * a stronghold is there. Climbed and Built then write progress straight into that instance, and
 * the ceremonies call one of them before they build their parameter. The number in Gallery.Word
 * means places for Climbed and upgrades for Built.
 */
namespace Look;

[Hall("Interface")]
static class StrongholdSamples
{
    static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>"./look Assets/Menu/StrongholdMapContent 112" shows the way of somebody who has won so many places.</summary>
    [Sample(MenuContentType.StrongholdMapContent)]
    [Sample(MenuContentType.StrongholdLeaderboardPopupContent)]
    [Sample(MenuContentType.StrongholdInfoPopupContent)]
    static object? Climbed()
    {
        var stronghold = Open();
        // "112" adds places 1 to 112; without a number it is 1 to 7. The set is changed directly,
        // so the node cache has to be refreshed after it.
        stronghold.CompletedNodeNumbers.UnionWith(Enumerable.Range(1, int.TryParse(Gallery.Word, out var won) ? won : 7));
        stronghold.RefreshNodeCache();
        return null;
    }

    /// <summary>A number after the name is how often the towers were upgraded; "perks" shows what they have learnt.</summary>
    [Sample(MenuContentType.StrongholdTowerPopupContent)]
    static object? Built()
    {
        var stronghold = Open();
        stronghold.TowerUpgradeCount = int.TryParse(Gallery.Word, out var upgrades) ? upgrades : 4;
        // Comes after the upgrade count is set, since the active abilities are asked from the same
        // stronghold. Up to two of them join the two fixed ones.
        stronghold.ClaimedTowerAbilities.AddRange([TowerAbilityType.PanicBeam, TowerAbilityType.StunBombs, .. stronghold.GetActiveTowerAbilities(TowerAbilityCategory.AttackType, App.Binder.DynamicConfig).Take(2)]);
        Player.Resources.ResourceAmounts[ResourceType.TowerCore] = 20;
        // "perks" is no number, so the towers have been upgraded 4 times here.
        if (Gallery.Word == "perks") View.Binder.MenuContentResources.GetSharedResource<StrongholdTowerPopupContent>().Object.GetInChildren<TabBar>(Search.All)!.Selected = 1;
        return null;
    }

    [Sample(MenuContentType.StrongholdTowerLevelUpCeremony)]
    static object Risen()
    {
        Built();
        // Open returns the stronghold that Built has just changed, so the first tower carries its
        // upgrades.
        return GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold()!.GetAllTowers(App.Binder.DynamicConfig, App.Binder.StaticConfig, Open())[0];
    }

    [Sample(MenuContentType.TowerAbilityTooltip)]
    static object Explained() => new TowerAbilityTooltip.InputParameters(Loca.PerkTowerMarkArrowsName.ToUpperLoca(), Loca.PerkTowerMarkArrowsDescription("+20%"), static () => { });

    [Sample(MenuContentType.StrongholdEndCeremony)]
    static object Won()
    {
        Climbed();
        foreach (var slot in Player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance?.Power = 500;
        // Node 7 is the last that Climbed completes when no number is given.
        return new ActiveDungeon { ActiveDungeonSynced = new() { Node = Open().GetNode(7), Floor = 1 } };
    }

    public static StrongholdInstance Open()
    {
        var strongholds = Player.Strongholds;
        strongholds.Unlocked = true;
        // The stronghold appears only while the game runs, so frames are stepped unseen until it
        // is there, for 200 frames at most, or about 6.7 seconds of game time. If there is one
        // already, no frame is stepped, and calling this again costs nothing.
        for (var frame = 0; frame < 200 && strongholds.CurrentStronghold == null; frame++) Window.StepUnseen(1 / 30f);
        return strongholds.CurrentStronghold!;
    }
}
