/*
 * Completes the whole set of tutorials in one step and hands the player a matching start: coins,
 * the Tornado skill, a talent, items, rank and XP. CmdSkipTutorials does so at the player's
 * request, while TrySkipAllTutorials does it for a given player with other items and without
 * coins, talent, tracking or announcement. Both stop at once if all lessons are done, and share
 * TeachTornado and PutOn.
 */
using MessagePack;

namespace GameLogic;

/// <summary>For those who know the game already: all lessons at once, and what they would have brought.</summary>
[UnionKey(134)]
[MessagePackObject]
public class CmdSkipTutorials : ClientInitiatedPlayerCommand
{
    const int LeastPower = 10;
    const int Rank = 2;

    [Key(6)] public string SkipFromTutorialId { get; set; }

    protected override object InternalMutate()
    {
        var tutorials = Player.Tutorials;
        if (tutorials.HasCompletedAllTutorialsInCategory(ConfigTutorials.AllTutorials)) return null;

        // Add is false for a lesson already completed, so its trigger count stays as it was; only
        // newly added ones jump to their limit.
        foreach (var id in ConfigTutorials.AllTutorials)
            if (tutorials.CompletedTutorials.Add(id) && ConfigTutorials.ContextTutorialTriggerLimits.TryGetValue(id, out var limit)) tutorials.ContextTutorialTriggerCounts[id] = limit;
        GainResources(ResourceType.Coin, 200, RewardSourceType.SkipTutorial);
        TeachTornado(Player);
        var talent = Player.Characters.GetFirstTalentInstanceOfType(TalentType.PrimalTactics);
        (talent.Level, talent.Inspected, talent.EquippedSlotIdx) = (1, true, 0);
        foreach (var (id, power) in Dc.Tutorials.RiggedSkipTutorialsItems) CountAsCollected(PutOn(Player, Sc, Dc, m_random, id, power));

        Player.Rank = Rank;
        // Overwrites the XP instead of adding to it: if the rank asks for 300, the player stands
        // at 100.
        Player.Resources.ResourceAmounts[ResourceType.Xp] = Dc.Balance.XpRequiredForPlayerRankUp(Rank) / 3;
        Track(() => TrackingEvent.CreateSkipTutorialsEvent(SkipFromTutorialId));
        var player = Player;
        Announce(() => Binder.EventBus.TutorialCompleted(player, ConfigTutorials.AllTutorials[^1]));
        return null;
    }

    internal static void TeachTornado(Player player)
    {
        var skill = player.Characters.GetFirstSkillInstanceOfType(SkillType.Tornado);
        (skill.Level, skill.Inspected, skill.Equipped) = (1, true, true);
    }

    /// <summary>
    /// Creates the item and places it in the active hero's first slot of its type, which must
    /// exist. A second item of that type replaces the first there. A power below 1 becomes 10.
    /// </summary>
    internal static ItemInstance PutOn(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom random, string itemId, int power)
    {
        var hero = player.Characters.ActiveCharacter;
        var item = new ItemInstance(itemId, power < 1 ? LeastPower : power) { Uid = player.NewUid(), Inspected = true };
        item.Inject(sc, dc);
        EnforceItemLegality(item, player, dc, random);

        var slot = hero.ItemInventory.ItemSlots.Find(place => place.CompatibleItemType == item.Template.Type);
        slot.ItemInstance = item;
        // The equipped loadout must name the same item as the slot; without such a loadout nothing
        // is recorded.
        if (hero.Loadouts.Instances.Find(loadout => loadout.Equipped)?.GetItemSlot(slot.Uid) is { } kept) kept.ItemInstanceUid = item.Uid;
        player.GetHeroStats().EncounterItem(item, dc);
        return item;
    }
}

partial class CmdCompleteTutorial
{
    /// <summary>For a life that begins later: the hero has what the bosses of the first dungeon give, and every mode is open.</summary>
    public static void TrySkipAllTutorials(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom random)
    {
        const int rank = 2;
        if (player.Tutorials.HasCompletedAllTutorialsInCategory(ConfigTutorials.AllTutorials)) return;

        player.Tutorials.CompletedTutorials.UnionWith(ConfigTutorials.AllTutorials);
        // Sets each limited hint to 1, whatever its limit or earlier count.
        foreach (var id in ConfigTutorials.ContextTutorialTriggerLimits.Keys) player.Tutorials.ContextTutorialTriggerCounts[id] = 1;
        CmdSkipTutorials.TeachTornado(player);
        // Floors are flattened into one sequence, so a later item takes the slot of an earlier one
        // of its type.
        foreach (var (id, power) in dc.Tutorials.RiggedBossItemRewards.Values.SelectMany(floor => floor)) CmdSkipTutorials.PutOn(player, sc, dc, random, id, power);

        player.Rank = rank;
        player.Resources.ResourceAmounts[ResourceType.Xp] = dc.Balance.XpRequiredForPlayerRankUp(rank) / 4;
        foreach (var mode in player.TimedModes) mode.Unlocked = true;
    }
}
