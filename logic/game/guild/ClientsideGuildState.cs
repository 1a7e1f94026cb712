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

        guild?.GuildSettings ??= new();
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

    /// <summary>The leader first. The player knows himself better than the server does.</summary>
    public static List<GuildMember> ListMembers(IEnumerable<GuildMember> members)
    {
        var (player, hero) = (Binder.GameState.Player, Binder.GameState.Player.Characters.ActiveCharacter);
        return
        [
            .. members.Select(member => member.Id != player.Id ? member : new()
            {
                Id = player.Id, DisplayName = player.Name, Role = member.Role, GuildMemberNumber = member.GuildMemberNumber, EquippedTitle = player.Titles.EquippedTitle, Power = hero.GetPower(-1),
                BadlandsHighscore = player.Badlands.CurrentBadlandsInstance?.GetHighestCompletedNodeNumber() ?? 0, LastOnline = App.Binder.Time.ServerSynchronizedTime,
            }).OrderByDescending(static member => member.Role).ThenBy(static member => member.DisplayName, StringComparer.CurrentCulture),
        ];
    }

    /// <summary>Messages that the player has not read. Whoever has never opened the chat is not called to it.</summary>
    public int CountNotifiers()
    {
        var (number, timestamp) = ReadMark;
        return timestamp < 1 ? 0 : Network.Binder.ChatService.GetMessageCountReceivedAfter(number, timestamp);
    }

    /// <summary>Null when there is none, and for whoever sees the chat for the first time.</summary>
    public ChatMessage? FindFirstUnread()
    {
        var (number, timestamp) = ReadMark;
        return timestamp < 1 ? null : Network.Binder.ChatService.GetFirstMessageReceivedAfter(number, timestamp);
    }

    public void MarkMessagesAsRead()
    {
        var (latest, read) = (Network.Binder.ChatService.GetLatestMessage(), ReadMark.Timestamp);
        PlayerPreferences.SetString(PlayerPreferencesStringKey.ChatMessageLargestReadSeqNumber, $"{latest?.SequenceNumber ?? 0}");
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GuildChatReadTimestamp, Math.Max(read < 1 ? App.Binder.Time.ServerSynchronizedTime : read, latest?.Timestamp ?? 0));
    }

    static (int Number, long Timestamp) ReadMark =>
        (int.TryParse(PlayerPreferences.GetString(PlayerPreferencesStringKey.ChatMessageLargestReadSeqNumber), out var number) ? number : 0, PlayerPreferences.GetLong(PlayerPreferencesLongKey.GuildChatReadTimestamp));
}

partial class EventBus
{
    public partial void GuildDataRefreshed(Guild guild, Guid linkId);
    public partial void GuildJoined();
    public partial void GuildLeft();
}
