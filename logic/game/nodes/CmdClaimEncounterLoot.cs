/*
 * Hands the player the loot of one killed enemy from the pool of the current encounter. Validate
 * ties the claim to the current frame and encounter and asks the pool for a matching drop;
 * InternalMutate pulls that drop. Dungeon points are counted in either case, but the rest is
 * granted only when the run's loot is fully synchronized. Grant works out the bonuses and sends
 * amounts through Gain, with farm resources capped first by what the node still holds.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    /// <summary>An enemy's coins were more than usual.</summary>
    public partial void BonusCoinsGained(Vector3 worldPt);
}

/// <summary>Takes what a dead enemy carried.</summary>
[UnionKey(28)]
[MessagePackObject]
public class CmdClaimEncounterLoot : ClientInitiatedPlayerCommand
{
    [Key(6)] public int FrameNumber { get; set; }
    [Key(7)] public int EncounterNumber { get; set; }
    [Key(8)] public short MonsterCharacterId { get; set; }
    [Key(9)] public CharacterType EnemyType { get; set; }
    [Key(10)] public bool WasElitePack { get; set; }

    /// <summary>Who fell, and where, for the picture.</summary>
    internal Character Killed { get; set; }
    public Vector3 WorldPt { get; set; }

    ActiveDungeonSynced Run => Player.ActiveDungeonSynced;
    /// <summary>
    /// Reads through the run and its frame, so Validate may use it only after it has checked both.
    /// </summary>
    EncounterLootPool Pool => Run.CurrentDungeonFrame.EncounterLootPools[EncounterNumber];
    string CharacterId => App.MonsterCharacterId.NumberToIdMap.GetValueOrDefault(MonsterCharacterId, "");

    protected override void Validate()
    {
        if (Run == null) Refuse("Player is not in a dungeon");

        var frame = Run.CurrentDungeonFrame;
        if (frame == null || frame.SequenceNumber != FrameNumber) Refuse($"Invalid dungeon frame number {FrameNumber}, current: {frame?.SequenceNumber ?? -1} ");
        // Loot can be claimed only from the encounter in progress. This check stands before the
        // first use of Pool, which is indexed by this number.
        if (frame.EncounterIndex != EncounterNumber || EncounterNumber < 0) Refuse($"Invalid {EncounterNumber}, current is {frame.EncounterIndex}");
        if (!Pool.HasDrop(CharacterId, EnemyType, WasElitePack, Run.FullySynchronizedLoot))
            Refuse($"No loot in found for characterId {MonsterCharacterId}, enemyType {EnemyType} and IsElite {WasElitePack}. LootPool: {JsonUtils.SerializeForDebugLog(Pool)} ");
    }

    protected override object InternalMutate()
    {
        var run = Run;
        // The arguments must be the same as those given to HasDrop, or the pool could be asked for
        // a drop that was never checked.
        var drop = Pool.PullDrop(CharacterId, EnemyType, WasElitePack, run.FullySynchronizedLoot);
        if (drop.DungeonPoints > 0)
        {
            // Points from the two kinds of run go into separate totals, so unsynchronized ones
            // never mix with the others.
            if (run.FullySynchronizedLoot) run.DungeonPoints += drop.DungeonPoints;
            else run.UnsynchronizedDungeonPoints += drop.DungeonPoints;
            // The announcement gets copies of the values, so it does not depend on the command's
            // state when it runs.
            var (points, worldPt) = (drop.DungeonPoints, WorldPt);
            Announce(() => Binder.EventBus.DungeonPointsGained(points, worldPt));
        }
        // Without full synchronization nothing but the points is credited, and the command is
        // marked as executed on the client only.
        if (run.FullySynchronizedLoot) Grant(drop, run);
        else WasClientExecutionOnly = true;
        return null;
    }

    void Grant(EncounterDrop drop, ActiveDungeonSynced run)
    {
        // Both bonuses are worked out before anything is gained, so one drop uses the same
        // percentages throughout.
        var coinBonus = ConfigLoot.CalculateScaledCoinBonusModifier(Player);
        var shardBonus = ConfigLoot.CalculateScaledShardBonusModifier(Player, includeBoosts: true);
        if (drop.Coins > 0) Gain(ResourceType.Coin, drop.Coins, coinBonus);
        foreach (var (type, amount) in drop.Shards)
            if (amount > 0) Gain(type, amount, shardBonus);
        foreach (var item in drop.Items) ConsumeReward(item);
        if (drop.Xp > 0) Gain(ResourceType.Xp, drop.Xp, Hero.GetGenericModifierForPerkType(PerkType.ResourceBonusXp));
        // Tokens get no bonus.
        if (drop.Tokens > 0) Gain(ResourceType.Token, drop.Tokens, 0);
        if (drop.FarmResources > 0) GrantFarmResources(drop.FarmResources, run, coinBonus, shardBonus);

        var (player, worldPt) = (Player, WorldPt);
        foreach (var item in drop.Items) Announce(() => Binder.EventBus.RewardConsumed(player, item));
        if (drop.Coins > 0 && coinBonus > 0) Announce(() => Binder.EventBus.BonusCoinsGained(worldPt));
    }

    /// <summary>No more than the node still holds.</summary>
    void GrantFarmResources(long dropped, ActiveDungeonSynced run, int coinBonus, int shardBonus)
    {
        // Only the farm part is skipped; whatever Grant gave before this stays given.
        if (run.Node.FarmDungeonParameters is not { } farm)
        {
            Binder.Log.Error("Encounter loot has farm resources when not in a farm dungeon");
            return;
        }
        // With 50 dropped and 30 left the player gets 30 before the bonus. An exhausted node gives
        // nothing, and the method leaves before any roll.
        var amount = Math.Min(dropped, farm.GetRemainingResources(Dc, run.Node.GetPower(Player), run.DungeonStartTimestamp));
        if (amount <= 0) return;

        // The random kind is settled first, since the bonus and the gain both need the actual
        // resource.
        var type = farm.ResourceType == ResourceType.ShardRandom ? Dc.Loot.ShardRandomLootTable.Roll(m_random).Value : farm.ResourceType;
        var bonus = type == ResourceType.Coin ? coinBonus : Dc.Resources.GetResourceTypeConfig(type).IsShard ? shardBonus : 0;
        // The base amount and the bonus are added to separate counters.
        farm.ResourcesCollected += amount;
        farm.BonusResourcesCollected += ConfigLoot.CalculateScaledPercentageBonus(amount, bonus);
        Gain(type, amount, bonus);
    }

    /// <summary>
    /// The one way out for counted resources: it adds the percentage to the base amount and passes
    /// on the place and the fallen enemy for display.
    /// </summary>
    void Gain(ResourceType type, long amount, int scaledBonus) =>
        GainResources(type, amount + ConfigLoot.CalculateScaledPercentageBonus(amount, scaledBonus), manualVisualization: true, worldPt: WorldPt, killed: Killed);
}
