/*
 * Works out a guild's towers from what its members have put into them. GetAllTowers sums the
 * upgrades into one tower level and one level per ability, takes the active abilities and the
 * tower id from the player's StrongholdInstance, and returns towers that are injected and ready to
 * spawn.
 */
namespace Shared.Server.Stronghold
{
    /// <summary>All members of a guild build on the same towers.</summary>
    partial class StrongholdServerState
    {
        /// <summary>
        /// Each member's level is turned into level-ups before adding. Members worth 2 and 3
        /// level-ups make level 6, and without upgrades the towers stand at 1.
        /// </summary>
        public int GetTowerLevel(DynamicConfiguration dc) => 1 + PlayerSpecificTowerUpgrades.Values.Sum(member => dc.Stronghold.GetTowerLevelUps(member.Level));
        public int GetAbilityLevel(TowerAbilityType type) => PlayerSpecificTowerUpgrades.Values.Sum(member => member.AbilityUpgrades.Count(ability => ability == type));

        public int GetNodesCompletedByGuild() => PlayerSpecificNodesCompleted.Values.Sum();
        public int GetNodesCompletedByPlayer(Guid id) => PlayerSpecificNodesCompleted.GetValueOrDefault(id);

        /// <summary>How often a member has raised the towers.</summary>
        public int GetPlayerDonationLevel(Guid id) => PlayerSpecificTowerUpgrades.GetValueOrDefault(id)?.Level ?? 0;

        /// <summary>They are alike, and share their abilities.</summary>
        public List<TowerInstance> GetAllTowers(DynamicConfiguration dc, StaticConfiguration sc, StrongholdInstance instance)
        {
            // Abilities that nobody has raised are included too, at level 0 and thus locked.
            var abilities = instance.GetActiveTowerAbilities(TowerAbilityCategory.UNSPECIFIED, dc).ConvertAll(type => new TowerAbilityInstance(type, GetAbilityLevel(type)));
            var (inventory, level) = (new TowerAbilityInventory { Instances = abilities }, GetTowerLevel(dc));
            var towers = new List<TowerInstance>(ConfigGameplayModes.TowerSurvival.TowerSlotCount);
            // The list was created with exactly TowerSlotCount places, so filling it to its
            // capacity gives one tower per slot.
            while (towers.Count < towers.Capacity)
            {
                towers.Add(new() { TowerId = instance.GetTowerId(), Level = level, Abilities = inventory });
                // Resolves the template that spawning reads.
                towers[^1].Inject(dc, sc);
            }
            return towers;
        }
    }
}

namespace GameLogic
{
    partial class StrongholdInstance
    {
        const string DefaultTowerId = "Tower001";

        /// <summary>
        /// The first modifier that names a tower decides, so the order of GlobalDungeonModifiers
        /// matters.
        /// </summary>
        public string GetTowerId() =>
            GlobalDungeonModifiers.Select(type => ConfigDungeonModifiers.GetDungeonModifierConfig(type)?.TowerId).FirstOrDefault(id => !string.IsNullOrEmpty(id)) ?? DefaultTowerId;
    }
}
