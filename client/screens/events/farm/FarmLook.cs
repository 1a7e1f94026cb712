/*
 * Gives farm runs and their portals their texts, signs, progress bar and closing ceremony. It
 * keeps no state: what it shows comes from the node or the run passed in. HasCoins splits the coin
 * farm from the rest, which are all presented as shard farms, while the resource itself comes from
 * the node's farm parameters.
 */
namespace View;

/// <summary>A portal of the campaign behind which one resource can be gathered.</summary>
sealed class FarmLook : ModeLook
{
    [LookOf(typeof(FarmRun))] static ModeLook Make() => new FarmLook();

    public override FloorProgressionRibbon.Mode Ribbon => FloorProgressionRibbon.Mode.Farm;
    public override bool HasFloorPath => false;

    public override void ShowProgress(FloorProgressionRibbon bar, ActiveDungeon dungeon, bool instant)
    {
        var farm = dungeon.Node.FarmDungeonParameters;
        // The amount left depends on the node's power for this player and on the server's time, so
        // it is worked out anew on each call.
        bar.ShowRest(farm.ResourceType, farm.GetRemainingResources(Dc, dungeon.Node.GetPower(Player), App.Binder.Time.ServerSynchronizedTime));
        // The bar runs down as the portal is emptied: a quarter of the way through it stands at
        // 0.75.
        bar.Go(1 - dungeon.GetDungeonProgressionNormalized(), instant);
    }

    /// <summary>
    /// A run that ended in another way, or has no end condition, gets no ceremony from here.
    /// </summary>
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => end == RoomEndCondition.Victory ? FarmClosedCeremony.Open : null;

    public override (string Title, string Line) Announce(ActiveDungeon dungeon)
    {
        var resource = dungeon.Node.FarmDungeonParameters.ResourceType;
        // Shards share one general line; for other resources the line names what is gathered.
        return (dungeon.Node.GetName(), Dc.Resources.Shards.Contains(resource) ? Loca.AnnouncementFarmShard : Loca.AnnouncementFarmGeneric(NameOf(resource)));
    }

    public override (SpriteAtlasEntry Icon, SpriteAtlasEntry Ground, SpriteAtlasEntry Border)? GetSign(DungeonNode node) =>
        (HasCoins(node) ? ConfigUi.DungeonNodes.CoinFarmNodeIcon : ConfigUi.DungeonNodes.FarmNodeIcon, ConfigUi.DungeonNodes.GoldNodeBg, ConfigUi.DungeonNodes.LegacySelectedBorder);

    public override (string Title, string Text) Describe(DungeonNode node) =>
        (HasCoins(node) ? Loca.FarmCoinTitle : Loca.FarmShardTitle, Loca.FarmNodeDescription(StringHelpers.ColoredText(NameOf(node.FarmDungeonParameters.ResourceType))));

    public override (ResourceType Type, string Title, string Text)? DescribeLoot(DungeonNode node) =>
        (node.FarmDungeonParameters.ResourceType, Loca.DungeonLootFarmTitle, Loca.DungeonLootFarmDescription);

    /// <summary>
    /// FarmBonus splits by node type just as HasCoins does, so title, sign and bonus agree on which
    /// kind of farm this is.
    /// </summary>
    public override FarmBonus? GetBonus(DungeonNode node) => FarmBonus.Of(node);
    public override OutOfResourcesContext GetKeyContext(DungeonNode node) => HasCoins(node) ? OutOfResourcesContext.EnterCoinPortal : OutOfResourcesContext.EnterShardPortal;

    static bool HasCoins(DungeonNode node) => node.GetNodeType() == DungeonNodeType.FarmCoins;
    static string NameOf(ResourceType type) => ConfigUi.GetResourceTypeVisualConfig(type).NamePluralLoca;
}
