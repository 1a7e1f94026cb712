/*
 * Keeps the timed modes going for one session. HoldEvents looks at what the player has in each
 * mode and gives him a command that starts what he lacks or closes what has run out. The End
 * methods work out the result: rumble and tournament go by his place on the board, the stronghold
 * by what his whole guild has won. ShareStronghold and ShareTournament then carry his progress
 * into his guild and tell its members. HoldEvents can be called over and over, since what is due
 * is read afresh from the player, his waiting commands and his guild.
 */
using App;
using GameLogic;
using Network;
using Shared.Server.Stronghold;

// The events of the timed modes. Each player is given the one that goes on, and told what his last one has brought him.
partial class Peer
{
    /// <summary>Most tests want a player to whom nothing happens by itself.</summary>
    public bool HoldsEvents { get; set; }

    /// <summary>What is due for him now.</summary>
    void HoldEvents(Session session)
    {
        if (!HoldsEvents) return;

        var (player, now) = (session.Account.State.Player, Now);
        // The commands are made by lambdas, so nothing is built until Offer wants it. The closing
        // ones may therefore read the current instance without a check: they run only when
        // HasEnded gave true, and that takes an instance.
        Plan(player.Rumbles.CurrentRumble?.HasEnded(now), () => OfflineServer.StartRumble(now), () => EndRumble(player, player.Rumbles.CurrentRumble!));
        Plan(player.Survivals.CurrentSurvival?.HasEnded(now), () => OfflineServer.StartSurvival(now), () => new SiCmdResolveSurvival { SurvivalNumber = player.Survivals.CurrentSurvival!.SurvivalNumber });
        Plan(player.Badlands.CurrentBadlandsInstance?.HasEnded(now), () => OfflineServer.StartBadlands(now), () => new SiCmdResolveBadlands { BadlandsNumber = player.Badlands.CurrentBadlandsInstance!.BadlandsNumber });
        Plan(player.Strongholds.CurrentStronghold?.HasEnded(now), () => OfflineServer.StartStronghold(now), () => EndStronghold(player));
        Plan(player.Carnivals.CurrentCarnival?.HasEnded(now), () => OfflineServer.StartCarnival(now), static () => new SiCmdCloseCarnival());
        Plan(player.CollectLtes.CurrentCollectLte?.HasEnded(now), () => OfflineServer.StartCollectLte(now), static () => new SiCmdCloseCollectLte());
        if (player.Conquests.CurrentConquest == null) Offer(() => OfflineServer.StartConquest(now));
        // Only the end is offered here, because a player enters a tournament through his own
        // JoinTournamentRequest.
        if (player.Tournaments.CurrentTournamentInstance is { } tournament && tournament.BucketMetadata.HasEnded(now)) Offer(() => EndTournament(player, tournament));
        if (player.Rumbles.CurrentRumble is { CurrentOpponent: null } rumble) Offer(() => FindRival(player, rumble));
        ShareStronghold(player);
        ShareTournament(session);

        void Plan<TStart, TEnd>(bool? hasEnded, Func<TStart> start, Func<TEnd> end) where TStart : ServerInitiatedPlayerCommand where TEnd : ServerInitiatedPlayerCommand
        {
            // Null comes from the ?. at the call and means that there is no instance, so a new one
            // starts. False means that it still runs, and nothing is offered.
            if (hasEnded == null) Offer(start);
            else if (hasEnded == true) Offer(end);
        }

        void Offer<T>(Func<T> make) where T : ServerInitiatedPlayerCommand
        {
            // The check goes by the type that the lambda returns. While such a command waits, no
            // second one is given, and make with its ranking is not run again. A lambda typed as
            // the base class would be held back by any waiting command.
            if (!session.Account.State.ServerControlledState.ServerInitiatedCommandStore.Commands.Exists(static waiting => waiting is T)) Give(session, make());
        }
    }

    SiCmdResolveRumble EndRumble(Player player, RumbleInstance rumble)
    {
        // The best place is 1. FindPlace adds 1 to an index, so a player missing from the shown
        // lines would come out as 0.
        var rank = FindPlace(player, Board.Of(rumble));
        return new() { RumbleNumber = rumble.RumbleNumber, FinalStanding = rank, Rewards = GlobalDynamicConfiguration.CreateDefault().Rumble.GetRewardsForStanding(rank) };
    }

    SiCmdResolveTournament EndTournament(Player player, TournamentInstance tournament)
    {
        var (bucket, won) = (tournament.BucketMetadata, tournament.GetHighestCompletedNodeNumber());
        // Without a single node won there are no rewards, and the board is not even ranked.
        if (won < 1) return new() { BucketId = bucket.Id, Result = TournamentResolveResult.AlreadyResolved };

        var rank = FindPlace(player, Board.Of(tournament));
        return new() { BucketId = bucket.Id, Result = TournamentResolveResult.Success, FinalRanking = rank, Rewards = bucket.Configuration.GetRewardsForStanding(rank, bucket.TournamentNumber) };
    }

    SiCmdResolveStronghold EndStronghold(Player player)
    {
        // The score is the guild's, not his own. No guild, or nothing shared with it yet, counts
        // as 0 and ends in NoScore. ShareStronghold does nothing after the end, so his part in
        // this number is what was shared while the stronghold ran.
        var (number, won) = (player.Strongholds.CurrentStronghold!.StrongholdNumber, FindGuildOf(player.Id)?.CurrentStronghold?.GetNodesCompletedByGuild() ?? 0);
        if (won < 1) return new() { StrongholdNumber = number, Result = StrongholdResolveResult.NoScore };

        // Every milestone up to the score pays, not just the highest. With requirements of 10, 20
        // and 30 and 25 nodes won, two are reached: both rewards are summed up and the tracking
        // data says 2.
        var reached = GlobalDynamicConfiguration.CreateDefault().Stronghold.MilestoneRewards.FindAll(milestone => milestone.Requirement <= won);
        return new()
        {
            StrongholdNumber = number, Result = StrongholdResolveResult.Success, Rewards = RewardBlueprintFixedResource.SumUp(reached.Select(static milestone => milestone.RewardBlueprint)),
            GuildTrackingData = new() { NodesCompletedGuild = won, HighestMilestoneReachedGuild = reached.Count },
        };
    }

    /// <summary>Somebody who plays here and was not met lately, or else somebody new, as strong as the player.</summary>
    SiCmdChangeRumbleOpponent FindRival(Player player, RumbleInstance rumble)
    {
        if (Sessions.Select(static session => session.Account.State).FirstOrDefault(other => other.Player != player && !rumble.PreviousOpponents.Contains(other.Player.Id)) is { } known)
            return new() { OpponentData = new(known.Player.Rumbles.CurrentRumble?.Fame ?? 0, known, BadgeOf(known.Player.Id), DynamicConfiguration.CreateDefault()) };

        // The invented rival gets the player's own average item power and his present fame, and
        // the time is the seed, so a later search can bring somebody different.
        var power = player.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower();
        var rival = PlayerFactory.CreateDummyPlayer(power, player, App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), new SynchronizedRandom((uint)Now));
        return new() { OpponentData = new() { Fame = rumble.Fame, Power = power, IsDummy = true, PlayerData = rival } };
    }

    /// <summary>What a member wins there fills the chest of his guild, which is opened at the end.</summary>
    void ShareTournament(Session session)
    {
        var player = session.Account.State.Player;
        if (FindGuildOf(player.Id) is not { } guild || player.Tournaments.CurrentTournamentInstance is not { } own) return;

        var (number, won) = (own.BucketMetadata.TournamentNumber, own.GetHighestCompletedNodeNumber());
        var share = guild.TournamentChests.GetValueOrDefault(number)?.GetContribution(player.Id);
        if (!own.BucketMetadata.HasEnded(Now))
        {
            // A member without a share is entered even with 0 nodes. After that only a higher node
            // counts, so calls without progress send nothing.
            if (share == null || share.NodesContributed < won) Contribute(player.Id, number, won);
        }
        else if (share is { RewardClaimed: false, NodesContributed: > 0 }) OpenChest(session, number);
    }

    /// <summary>What a member wins and builds there belongs to his whole guild.</summary>
    void ShareStronghold(Player player)
    {
        if (FindGuildOf(player.Id) is not { } guild || player.Strongholds.CurrentStronghold is not { } own || own.HasEnded(Now)) return;

        // This also holds when the guild has no stronghold yet. A new number replaces the whole
        // shared state, so counts from the last stronghold do not run into this one.
        if (guild.CurrentStronghold?.InstanceTemplateV2?.StrongholdNumber != own.StrongholdNumber)
            guild.CurrentStronghold = new() { InstanceTemplateV2 = new() { StrongholdNumber = own.StrongholdNumber } };
        var (shared, won) = (guild.CurrentStronghold, own.CompletedNodeNumbers.Count);
        var isKnown = shared.PlayerSpecificNodesCompleted.TryGetValue(player.Id, out var known) && known == won;
        // The indexer needs isKnown first: both dictionaries are written together below, so an
        // entry in one means an entry in the other. Abilities are compared by their number only.
        // If nothing has changed, the guild is neither saved nor told.
        if (isKnown && shared.PlayerSpecificTowerUpgrades[player.Id] is var built && (built.Level, built.AbilityUpgrades.Count) == (own.TowerUpgradeCount, own.ClaimedTowerAbilities.Count)) return;

        shared.PlayerSpecificNodesCompleted[player.Id] = won;
        shared.PlayerSpecificTowerUpgrades[player.Id] = new() { Level = own.TowerUpgradeCount, AbilityUpgrades = [.. own.ClaimedTowerAbilities] };
        // Refreshed is called just for its time stamp, so this message takes its turn in the same
        // rising order as the guild refreshes.
        Tell(guild, new RefreshGuildStrongholdMessage { StrongholdState = shared, TimestampMs = Refreshed(guild, default).TimestampMs });
    }
}
