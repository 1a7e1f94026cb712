using MessagePack;

namespace GameLogic;

/// <summary>
/// A recipe from which rewards are made, wherever something can be won or bought. The server draws the same from it, so each
/// recipe draws no more and no less than it must.
/// </summary>
public abstract partial class RewardBlueprint : UnionBase, INamesContent
{
    /// <summary>Null when there is nothing left to give. Whoever asked sets the source.</summary>
    public abstract Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand);

    public virtual int GetItemMaxDropPower(DynamicConfiguration dc) => dc.Items.MaximumDropPower;
    public virtual int GetItemPowerGuarantee(DynamicConfiguration dc) => 0;

    /// <summary>What may be inside, told before the player pays for it: pairs of a kind and an id. Null when it isn't told.</summary>
    public virtual List<(string Kind, string Id)>? GetPotentialItemsDisclosure(DynamicConfiguration dc, StaticConfiguration sc) => null;
    public virtual LootTable<ItemRarity>? GetRarityDisclosure(DynamicConfiguration dc, StaticConfiguration sc) => null;

    /// <summary>Whether it can give what it says. What cannot is never offered.</summary>
    public virtual bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc);

    /// <summary>Whether this version has all that it names. A newer server may offer more.</summary>
    public virtual bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => true;

    protected static bool IsKnown<T>(LootTable<T>? table) where T : struct, Enum => table?.Entries.TrueForAll(static entry => Enum.IsDefined(entry.Value)) != false;

    protected static Reward Of(params List<RewardEntry> contents) => new() { Contents = contents };
}

/// <summary>What a milestone gives by chance.</summary>
[UnionKey(15)]
[MessagePackObject]
public class RewardBlueprintRandom : RewardBlueprint
{
    [Key(0)] public RewardSourceType Source { get; set; }
    [Key(1)] public bool IsPremium { get; set; }

    public RewardBlueprint RollBlueprint(Player player, DynamicConfiguration dc, IRandom rand) => (Source switch
    {
        RewardSourceType.TournamentMilestone => dc.Tournament.MilestoneRewardRandomDropTable,
        RewardSourceType.RumbleMilestone => IsPremium ? dc.Rumble.MilestoneRewardRandomDropTablePremium : dc.Rumble.MilestoneRewardRandomDropTable,
        RewardSourceType.ChallengeCombat => player.PlayerChallenge.OpponentItemsDropTable,
        _ => null,
    })?.Roll(rand)?.Value;

    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => Source != RewardSourceType.UNSPECIFIED;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        RollBlueprint(player, dc, rand)?.Instantiate(player, sc, dc, rand);
}

[UnionKey(9)]
[MessagePackObject]
public class RewardBlueprintFixedBoost : RewardBlueprint
{
    [Key(0)] public BoostType BoostType { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigBoosts.GetTemplate(BoostType) != null;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) => Of(RewardFactory.CreateBoostRewardEntry(BoostType));
}

[UnionKey(19)]
[MessagePackObject]
public class RewardBlueprintFixedTowerAbility : RewardBlueprint
{
    [Key(0)] public TowerAbilityType TowerAbilityType { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigTowerAbilities.GetTemplate(TowerAbilityType) != null;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Of(RewardFactory.CreateTowerAbilityRewardEntry(TowerAbilityType));
}

/// <summary>An ability that the towers of the stronghold do not have yet, while there is one.</summary>
[UnionKey(20)]
[MessagePackObject]
public class RewardBlueprintRandomTowerAbility : RewardBlueprint
{
    [Key(0)] public RewardSourceType Source { get; set; }
    [Key(1)] public TowerAbilityCategory TowerAbilityCategory { get; set; }

    public RewardBlueprintFixedTowerAbility RollBlueprint(Player player, DynamicConfiguration dc, IRandom rand)
    {
        if (Source != RewardSourceType.StrongholdTowerUpgradeMilestone || player.Strongholds.CurrentStronghold is not { } stronghold) return null;

        var all = stronghold.GetActiveTowerAbilities(TowerAbilityCategory, dc);
        var missing = all.FindAll(ability => !stronghold.ClaimedTowerAbilities.Contains(ability));
        if (all.Count == 0) return null;
        if (missing.Count == 0) return new() { TowerAbilityType = all[rand.Range(0, all.Count)] };

        LangUtil.Shuffle(missing, rand);
        return new() { TowerAbilityType = missing[rand.Range(0, missing.Count)] };
    }

    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => Source != RewardSourceType.UNSPECIFIED && TowerAbilityCategory != TowerAbilityCategory.UNSPECIFIED;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        RollBlueprint(player, dc, rand)?.Instantiate(player, sc, dc, rand);
}
