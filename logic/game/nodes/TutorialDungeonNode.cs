/*
 * Supplies the rules of the tutorial dungeon by overriding what DungeonNode asks of a node.
 * Layout, theme, enemies and bosses come from the dynamic configuration, while point requirements
 * and fighting factors come from ConfigTutorials. Floors count from 1 and the configured lists
 * from 0, so each lookup subtracts one.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The gentle dungeon in which every player begins. Who and what waits in it is in the tutorial's configuration.</summary>
[UnionKey(3)]
[MessagePackObject]
public class TutorialDungeonNode : DungeonNode
{
    const int FamilyWeight = 100;

    ConfigTutorialsDynamic Configuration => DynamicConfiguration.Tutorials;

    public override DungeonLayoutType GetDungeonLayout() => Configuration.DungeonLayout;
    public override DungeonThemeType GetTheme() => Configuration.Theme;
    public override string GetName() => Loca.TutorialNodeTitle;
    public override int GetDungeonPointRequirement(int floor) =>
        floor == 1 ? ConfigTutorials.DungeonPointRequirementFirstFloor : ConfigTutorials.DungeonPointRequirementOtherFloors;
    public override bool HasTreasures => false;
    public override bool KeepsPoints => false;
    public override bool IsRunResumable(DynamicConfiguration dc, long now) => false;
    public override DungeonStage GetStage(int floor) => floor == 1 ? new("TutorialFloor1", null, false) : DungeonStage.Generated;
    public override HashSet<string> GetEnemySetOverride(int floor) => Configuration.EnemySetsByFloor[floor - 1];

    public override double GetHealthFactor(Character character) => Choose(character, ConfigTutorials.BossHpMultiplier, ConfigTutorials.MinionHpMultiplier);
    public override double GetDamageFactor(Character character) => Choose(character, ConfigTutorials.BossDamageMultiplier, ConfigTutorials.MinionDamageMultiplier);
    /// <summary>
    /// The order decides: a champion or elite takes the boss factor even if it is a minion too, and
    /// a character that is none of these keeps 1.
    /// </summary>
    static double Choose(Character character, double boss, double minion) => character.IsChampion || character.IsElite ? boss : character.IsMinion ? minion : 1;

    public override void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList)
    {
        // Distinct keeps a family from weighing more for having several enemies in the set: three
        // ids from two families give two entries of equal weight.
        foreach (var family in GetEnemySetOverride(floor).Select(id => StaticConfiguration.CharacterDatabase.GetEntry(id).Family).Distinct())
            outList.Add(new(family, FamilyWeight));
    }

    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor)
    {
        var encounters = Configuration.BossEncountersByFloor;
        // With two configured encounters, floor 2 reads entry 1, and floors 0 and 3 give null.
        return floor >= 1 && floor <= encounters.Count ? (encounters[floor - 1].Key, encounters[floor - 1].Value) : null;
    }
}
