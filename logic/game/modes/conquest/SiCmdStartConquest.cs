/*
 * Starts a conquest from its V2 template. Start builds the whole ConquestInstance first, with
 * modifiers, nodes, vendor cards and shop offer, injects the configuration, and then stores it
 * with the player. After that it opens a new week if one is due, records the number, sets the
 * notifier preference and announces ConquestRefreshed. Modifier picks are seeded by conquest and
 * node number, while the vendor cards draw on m_random.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void ConquestRefreshed();
}

/// <summary>Opens the day's conquest, with its three dungeons and its shop.</summary>
[UnionKey(12)]
[MessagePackObject]
public class SiCmdStartConquest : StartLteCommand
{
    [Key(8)] public ConquestInstanceTemplate ConquestInstanceTemplate { get; set; }
    [Key(9)] public ConquestInstanceTemplateV2 ConquestInstanceTemplateV2 { get; set; }

    /// <summary>
    /// Start reads the V2 template too; the one at key 8 plays no part in it.
    /// </summary>
    public override LteInstanceTemplate Template => ConquestInstanceTemplateV2;

    /// <summary>Since there are rewards for the week, a single conquest has none.</summary>
    bool HasWeeklyTrack => Now >= ConfigConquest.ConquestWeeklyEpoch;
    /// <summary>
    /// Taken from the command's own timestamp and not from a clock, so the choice of week depends
    /// on the command alone.
    /// </summary>
    DateTime Now => TimeUtil.FromEpochToUtcDateTime(Timestamp);

    protected override void Start()
    {
        var template = ConquestInstanceTemplateV2;
        var number = template.EventNumber;
        var conquest = new ConquestInstance
        {
            ConquestNumber = number,
            StartTimeEpoch = template.StartTimeEpoch,
            EndTimeEpoch = template.EndTimeEpoch,
            Difficulty = ConfigConquest.DifficultiesEnabled ? Player.Conquests.PreviousDifficulty : 0,
            DungeonTheme = template.DungeonTheme,
            MilestoneRewards = HasWeeklyTrack ? [] : template.MilestoneRewards,
            Snapshot = template.Snapshot,
            Title = template.Title,
            TitleLong = template.TitleLong,
        };
        // The seed is the conquest number, so the same number and the same list give the same
        // modifier.
        if (Dc.Conquest.GlobalDungeonModifiers.Count > 0)
            conquest.GlobalDungeonModifiers.Add(LangUtil.GetRandomValueFromList(Dc.Conquest.GlobalDungeonModifiers, HashUtil.GetHashCode(number)));
        // Nodes count from 1, and CreateNode relies on it to tell the first and the last one.
        for (var node = 1; node <= ConfigConquest.NodeCount; node++) conquest.Nodes.Add(CreateNode(number, node));

        conquest.ShopVendorCards = LteVendor.CreateCards(template.VendorSlotContents, number, Player, Sc, Dc, m_random);
        conquest.ShopOffer = template.ShopOffer ?? CreatePetOffer(number);
        // Comes after the nodes have been added, so that the configuration is injected into a
        // complete conquest.
        conquest.Inject(Sc, Dc);
        Player.Conquests.CurrentConquest = conquest;
        StartWeek();
        Player.Conquests.LatestStartedConquestNumber = number;
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewConquestNotifier, true);
        Announce(() => Binder.EventBus.ConquestRefreshed());
    }

    ConquestNode CreateNode(int conquestNumber, int number)
    {
        // The last node gets no modifier of its own, and neither does any node while the list is
        // empty.
        var own = number < ConfigConquest.NodeCount && Dc.Conquest.NodeDungeonModifiers.Count > 0
            ? LangUtil.GetRandomValueFromList(Dc.Conquest.NodeDungeonModifiers, HashUtil.GetHashCode(conquestNumber, number)) : DungeonModifierType.NONE;
        // Node 1 starts unlocked with its ceremony pending; nodes from 2 on start locked.
        var node = new ConquestNode { NodeId = ConquestNode.GenerateNodeId(number), Closed = true, Locked = number > 1, PendingUnlockCeremony_ = number == 1 };
        return Prepare(node, ConfigConquest.FloorCountPerNode, own, Dc.KillSwitches.MintBonusConquestEnabled ? DungeonModifierType.MintBonus : DungeonModifierType.NONE);
    }

    /// <summary>Null when the server has planned none, or one that only a newer game knows.</summary>
    ShopOfferInstance? CreatePetOffer(int conquestNumber)
    {
        var pet = Dc.Conquest.GetDefaultPetOffer(conquestNumber);
        if (!Sc.CharacterDatabase.HasEntry(pet)) return null;

        return new()
        {
            RewardBlueprints = [new RewardBlueprintFixedPet { PetCharacterId = pet, Amount = Dc.Conquest.PetOfferCardCount }],
            Price = Dc.Conquest.PetOfferPrice,
            StackSize = Dc.Conquest.PetOfferPurchaseCountLimit,
            Title = new() { PrimaryLocaKey = LocaId.ShopPetBundleTitle, Params = [new() { Key = "$PetName$", Value = Sc.CharacterDatabase.GetEntry(pet).Name, IsLocaKey = true }] },
            AvatarId = pet,
            Inspected = true,
        };
    }

    void StartWeek()
    {
        if (!HasWeeklyTrack) return;

        var week = ConfigConquest.CurrentConquestWeeklyNumber(Now);
        // Comparing with a missing week gives false, so the negation covers null as well. With
        // week 7 due, null or 6 is replaced by a fresh week, while 7 or 8 stays and keeps its
        // completions and claimed rewards.
        if (!(Player.Conquests.CurrentConquestWeekly?.ConquestWeeklyNumber >= week)) Player.Conquests.CurrentConquestWeekly = new() { ConquestWeeklyNumber = week };
    }
}
