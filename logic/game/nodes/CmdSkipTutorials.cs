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

        foreach (var id in ConfigTutorials.AllTutorials)
            if (tutorials.CompletedTutorials.Add(id) && ConfigTutorials.ContextTutorialTriggerLimits.TryGetValue(id, out var limit)) tutorials.ContextTutorialTriggerCounts[id] = limit;
        GainResources(ResourceType.Coin, 200, RewardSourceType.SkipTutorial);
        TeachFirstCards();
        foreach (var (id, power) in Dc.Tutorials.RiggedSkipTutorialsItems) PutOn(id, power < 1 ? LeastPower : power);

        Player.Rank = Rank;
        Player.Resources.ResourceAmounts[ResourceType.Xp] = Dc.Balance.XpRequiredForPlayerRankUp(Rank) / 3;
        var player = Player;
        Announce(() => Binder.EventBus.TutorialCompleted(player, ConfigTutorials.AllTutorials[^1]));
        return null;
    }

    void TeachFirstCards()
    {
        var skill = Player.Characters.GetFirstSkillInstanceOfType(SkillType.Tornado);
        (skill.Level, skill.Inspected, skill.Equipped) = (1, true, true);
        var talent = Player.Characters.GetFirstTalentInstanceOfType(TalentType.PrimalTactics);
        (talent.Level, talent.Inspected, talent.EquippedSlotIdx) = (1, true, 0);
    }

    void PutOn(string itemId, int power)
    {
        var item = new ItemInstance(itemId, power) { Uid = Player.NewUid(), Inspected = true };
        item.Inject(Sc, Dc);
        EnforceItemLegality(item, Player, Dc, m_random);

        var slot = HeroItems.ItemSlots.Find(place => place.CompatibleItemType == item.Template.Type);
        slot.ItemInstance = item;
        if (Hero.Loadouts.Instances.Find(loadout => loadout.Equipped)?.GetItemSlot(slot.Uid) is { } kept) kept.ItemInstanceUid = item.Uid;
        if (!HeroItems.ItemCollections.TryGetValue(item.ItemCollection, out var collection)) HeroItems.ItemCollections[item.ItemCollection] = collection = new();
        collection.NumItemsCollected[itemId] = collection.NumItemsCollected.GetValueOrDefault(itemId) + 1;
        Player.GetHeroStats().EncounterItem(item, Dc);
    }
}
