namespace GameLogic;

/// <summary>What the client knows of the player's guild.</summary>
public partial class ClientsideGuildState
{
    long m_lastUpdateTimestampMs, m_lastStrongholdUpdateTimestampMs;

    public Guild? Guild { get; set; }

    /// <summary>What others see of the guild beside the player's name.</summary>
    public GuildDisplayData? DisplayData => Guild == null ? null : new() { Id = Guild.Id, Name = Guild.Name, GuildEmblemId = Guild.GuildSettings?.EmblemId ?? GuildEmblemId.Default };

    /// <summary>Without a server the player is his own guild.</summary>
    public StrongholdServerState? OfflineCurrentStronghold => Binder.GameState?.Player is { Strongholds.CurrentStronghold: { } stronghold } player
        ? new()
        {
            HighestCompletedNodeNumber = stronghold.GetHighestCompletedNodeNumber(),
            PlayerSpecificTowerUpgrades = { [player.Id] = new() { Level = stronghold.TowerUpgradeCount, AbilityUpgrades = [.. stronghold.ClaimedTowerAbilities] } },
            PlayerSpecificNodesCompleted = { [player.Id] = stronghold.CompletedNodeNumbers.Count },
        }
        : null;

    public StrongholdServerState? GetCurrentStronghold() => ServerSelection.OfflineSelected ? OfflineCurrentStronghold : Guild?.CurrentStronghold;

    /// <summary>What the members win together. Whoever is his own guild needs one member's share of it.</summary>
    public List<MilestoneReward> GetStrongholdMilestones()
    {
        var milestones = App.Binder.GlobalDynamicConfiguration.Stronghold.MilestoneRewards;
        return !ServerSelection.OfflineSelected ? milestones
            : milestones.ConvertAll(static whole => MilestoneReward.Of(whole.Requirement / ConfigGuild.MaxMembersInGuild, whole.RewardBlueprint));
    }

    /// <param name="linkId">That of the request which this answers; empty when nobody asked.</param>
    public void RefreshGuildData(Guild guild, Guid linkId, long timestampMs, bool force)
    {
        if (!force && timestampMs <= m_lastUpdateTimestampMs) return;

        (Guild, m_lastUpdateTimestampMs) = (guild, timestampMs);
        Binder.EventBus.GuildDataRefreshed(guild, linkId);
        Binder.EventBus.StrongholdStateSynced();
    }

    public void TryRefreshStrongholdData(StrongholdServerState stronghold, long timestampMs)
    {
        if (Guild == null || timestampMs <= m_lastStrongholdUpdateTimestampMs) return;

        (Guild.CurrentStronghold, m_lastStrongholdUpdateTimestampMs) = (stronghold, timestampMs);
        Binder.EventBus.StrongholdStateSynced();
    }

    public void LeaveGuild()
    {
        Guild = null;
        PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.ChatMessageLargestReadSeqNumber);
        Binder.EventBus.StrongholdStateSynced();
    }

    /// <summary>Messages that the player has not read. Whoever has never opened the chat is not called to it.</summary>
    public int CountNotifiers()
    {
        var read = PlayerPreferences.GetLong(PlayerPreferencesLongKey.GuildChatReadTimestamp);
        if (read < 1) return 0;

        int.TryParse(PlayerPreferences.GetString(PlayerPreferencesStringKey.ChatMessageLargestReadSeqNumber), out var number);
        return Network.Binder.ChatService.GetMessageCountReceivedAfter(number, read);
    }
}

partial class EventBus
{
    public partial void GuildDataRefreshed(Guild guild, Guid linkId);
    public partial void GuildJoined();
    public partial void GuildLeft();
}
