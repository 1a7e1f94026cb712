/*
 * Changes a conquest's difficulty, pays its milestones and those of the week, and sells its shop
 * offer. The milestone commands supply Offer, Claimed and Claim to their base classes, which do
 * the shared checking and claiming. Both kinds of milestone remember claims in a set that belongs
 * to the conquest or the week, so a new one starts with none claimed. The purchase stands apart
 * and counts on the offer itself.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void ConquestDifficultyChanged();
    public partial void ConquestMilestoneRewardClaimed(int milestone);
    public partial void ConquestWeeklyMilestoneRewardClaimed(int milestone);
}

/// <summary>Holds for the conquest of today and for the next ones.</summary>
[UnionKey(81)]
[MessagePackObject]
public class CmdChangeConquestDifficulty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int NewDifficulty { get; set; }

    protected override object InternalMutate()
    {
        // A running conquest is optional: without one, only PreviousDifficulty takes the new
        // value.
        if (Player.Conquests.CurrentConquest is { } conquest) conquest.Difficulty = NewDifficulty;
        Player.Conquests.PreviousDifficulty = NewDifficulty;
        Announce(Binder.EventBus.ConquestDifficultyChanged);
        return null;
    }
}

/// <summary>What one conquest gives: a thing of the player's choice, a fixed one, or both.</summary>
[UnionKey(87)]
[MessagePackObject]
public class CmdClaimConquestMilestoneReward : ChooseMilestoneCommand
{
    ConquestInstance Conquest => Player.Conquests.CurrentConquest;

    protected override RewardSourceType Source => RewardSourceType.ConquestMilestone;
    /// <summary>
    /// Needs a running conquest, whereas Claimed gives null without one. Claimed therefore has to
    /// be looked at before Offer.
    /// </summary>
    protected override MilestoneReward? Offer => Conquest.MilestoneRewards?.Find(reward => reward.Requirement == Milestone);
    protected override HashSet<int>? Claimed => Conquest?.ClaimedMilestoneRewards;
    protected override Action<int> Claim => Binder.EventBus.ConquestMilestoneRewardClaimed;

    protected override void Validate()
    {
        ValidateOffer("No active conquest ongoing", "No milestone found", "Milestone already claimed");
        // A milestone with only a fixed reward has nothing to choose, so its index goes unchecked.
        if (Offer.RewardChoices != null) ValidateChoice("Invalid milestone reward index", Offer.RewardChoices.Count);
        ValidateConnection();
    }

    /// <summary>
    /// Gives up to two rewards, the chosen one first. Both steps are handed m_random, so swapping
    /// them would change what is drawn.
    /// </summary>
    protected override object Pay(MilestoneReward offer)
    {
        var rewards = new List<Reward>();
        if (GetBlueprintChoices(Conquest, offer, Player, Sc, Dc) is { } choices) rewards.Add(PayChosen(choices, m_random));
        if (offer.RewardBlueprint != null) rewards.Add(Grant(Instantiate(offer.RewardBlueprint, m_random)));
        return rewards;
    }

    /// <summary>
    /// Works out the blueprints that the player may choose from, or null if the milestone offers no
    /// choice. Its random numbers come from conquest, milestone and player and not from the
    /// command's m_random, so the choices can be asked for without a command. Roll and Resolve draw
    /// from the same source one after the other, and their order must stay.
    /// </summary>
    public static List<RewardBlueprint>? GetBlueprintChoices(ConquestInstance ci, MilestoneReward mr, Player player, StaticConfiguration sc, DynamicConfiguration dc)
    {
        if (mr.RewardChoices == null) return null;

        var rand = CreateRandom(ci.ConquestNumber, mr, player);
        return Resolve(Roll(mr, rand, filter: entry => IsOfUse(entry.Value, player, dc)), player, sc, dc, rand);
    }

    /// <summary>Cards of what the player owns are for those who own something.</summary>
    static bool IsOfUse(RewardBlueprint blueprint, Player player, DynamicConfiguration dc)
    {
        // Only card blueprints can ask for ownership. A skill card with MustOwn drops out for a
        // hero without unlocked skills; without MustOwn it stays. Pets also drop out while all of
        // them are disabled.
        var needsOwned = blueprint is RewardBlueprintRandomCard { PreferredPlayerOwnership: PreferredCardOwnershipType.MustOwn };
        return blueprint switch
        {
            RewardBlueprintRandomSkill => !needsOwned || player.Characters.ActiveCharacter.Skills.CountUnlockedSkills(-1) > 0,
            RewardBlueprintRandomTalent => !needsOwned || player.Characters.ActiveCharacter.Talents.CountUnlockedTalents(-1) > 0,
            RewardBlueprintRandomPet => !dc.Pets.AllPetsDisabled() && (!needsOwned || player.Pets.CountUnlockedPets(-1) > 0),
            _ => true,
        };
    }
}

/// <summary>Rewards for the nodes of a week.</summary>
[UnionKey(125)]
[MessagePackObject]
public class CmdClaimConquestWeeklyMilestoneReward : ClaimMilestoneCommand
{
    protected override RewardSourceType Source => RewardSourceType.ConquestWeeklyMilestone;
    /// <summary>
    /// Comes from the configuration and not from the player, so it can be found even when no week
    /// is active; Claimed is null then.
    /// </summary>
    protected override MilestoneReward? Offer => Dc.Conquest.GetWeeklyMilestoneReward(Milestone);
    protected override HashSet<int>? Claimed => Player.Conquests.CurrentConquestWeekly?.ClaimedMilestoneRewards;
    protected override Action<int> Claim => Binder.EventBus.ConquestWeeklyMilestoneRewardClaimed;

    protected override void Validate()
    {
        ValidateOffer("Weekly Conquest not active", "Weekly Conquest milestone not found", "Weekly Conquest milestone already claimed");
        ValidateConnection();
    }

    /// <summary>
    /// Milestones are reported from 1 on, so the one at index 0 is sent as 1.
    /// </summary>
    protected override TrackingEvent Describe(RewardBlueprint paid) =>
        TrackingEvent.CreateConquestWeeklyMilestoneReached(Player.Conquests.CurrentConquestWeekly.ConquestWeeklyNumber, Dc.Conquest.GetWeeklyMilestoneIndex(Milestone) + 1);
}

/// <summary>Buys what the conquest offers besides its vendor's cards.</summary>
[UnionKey(89)]
[MessagePackObject]
public class CmdPurchaseConquestShopOffer : ClientInitiatedPlayerCommand
{
    [Key(6)] public int OfferRefreshId { get; set; }

    /// <summary>
    /// Null both without a conquest and without an offer; Validate tells the two apart for its
    /// message.
    /// </summary>
    ShopOfferInstance Offer => Player.Conquests.CurrentConquest?.ShopOffer;

    protected override void Validate()
    {
        if (Player.Conquests.CurrentConquest == null) Refuse("No active conquest found");
        if (Offer == null) Refuse("No active shop offer found");
        if (Offer.StacksRemaining == 0) Refuse("Purchase limit exceeded");
        // Refuses a purchase when the offer has been replaced since the device read its id, so
        // that the player does not pay for something else.
        if (Offer.RefreshId != OfferRefreshId) Refuse($"Mismatch in OfferRefreshId: expected={OfferRefreshId} actual={Offer.RefreshId}");
        if (!PromotionValidator.ValidateRewardBlueprintList(Offer.RewardBlueprints, Sc, Dc)) Refuse("No rewards specified");
        ValidatePlayerHasEnoughResources(Offer.Price);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        foreach (var blueprint in Offer.RewardBlueprints)
        {
            // A blueprint that yields no reward is passed over and not tracked; the others are
            // still paid out.
            if (AddUnclaimedReward(blueprint, RewardSourceType.Vendor) is not { } reward) continue;

            Track(() => DescribePurchase("offer", Offer.Price, blueprint, reward, ("source", "conquest")));
        }
        // Counts once for the whole bundle, however many blueprints it holds, just as the price
        // below is charged once.
        Offer.TimesPurchased++;
        Offer.PurchasedDuringCurrentSession = Offer.Inspected = true;
        LoseResources(Offer.Price.Key, -Offer.Price.Value);
        return null;
    }
}
