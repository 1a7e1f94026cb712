/*
 * Turns a message of the guild's chat into text for display, together with its type, the player it
 * is about and an item or title to show. TryParse is the way in and turns a null or an exception
 * from Parse into false. Parse picks the words by the class of the message, and its local Tell
 * finds the player's name, decorates it and fills the record.
 */
namespace View;

/// <summary>
/// Two names differ from the message they come from: PlayerUnlockedActMessage stands for a
/// PlayerCompletedDungeonMessage, and PlayerFoundItemMessage for a PlayerGainedItemMessage.
/// </summary>
public enum ChatMessageType
{
    JoinRequestMessage, PlayerChangedNameMessage, PlayerChatMessage, PlayerItemMessage, PlayerJoinedMessage, PlayerLeftMessage, PlayerKickedMessage, PlayerUnlockedActMessage,
    PlayerFoundItemMessage, GuildInfoEditedMessage, PlayerRoleChangedMessage, PlayerTitleUnlockedMessage, PlayerGainedChampionBoostMessage, StrongholdPerkGainedMessage,
}

/// <summary>A message of the guild's chat in words.</summary>
public sealed record ChatMessageContent
{
    static readonly string s_nameColor = ColorUtil.ColorToHex(Tone.Void.Light);

    public ChatMessageType Type { get; init; }

    /// <summary>Whom it is about.</summary>
    public Guid OwnerPlayerId { get; init; }
    public string PlayerName { get; init; } = "";

    /// <summary>Who speaks, with the title that he bears; nothing for what no player has said.</summary>
    public string Title { get; init; } = "";
    public string Message { get; init; } = "";

    /// <summary>The item or the title that is shown.</summary>
    public object? Object { get; init; }

    /// <summary>False for what this game cannot tell.</summary>
    public static bool TryParse(Guild? guild, ChatMessage? message, out ChatMessageContent content)
    {
        // Set first, so the caller gets an empty content and not null even when false comes back.
        content = new();
        try
        {
            if (Parse(guild, message) is not { } parsed) return false;

            content = parsed;
            return true;
        }
        catch (Exception fault)
        {
            // One faulty message is logged and reported as false instead of throwing at the
            // caller.
            Binder.Log.Warning($"Error TryParse chat message: {fault}");
            return false;
        }
    }

    static ChatMessageContent? Parse(Guild? guild, ChatMessage? message)
    {
        // The arms are tried from the top, so the narrow ones must stand before the wide: a
        // demotion is caught by its own arm, and any other role change falls to the next, which
        // words it as a promotion. An item without an id or a title without a tier fits no arm and
        // ends at null. Only a player's own chat message gets a Title, since its words do not name
        // the speaker.
        return message switch
        {
            PlayerChatMessage it => Tell(ChatMessageType.PlayerChatMessage, it.PlayerId, _ => it.Message.Plain()) with { Title = NameOf(it.PlayerId).Plain() + TitleOf(guild?.GetPlayer(it.PlayerId)) },
            PlayerItemMessage { ItemInstance.ItemId: not (null or "") } it =>
                Tell(ChatMessageType.PlayerItemMessage, it.PlayerId, name => Loca.GuildChatPlayerItemMessage(name, GetDecoratedItemName(it.ItemInstance, static item => item.GetRarity())), thing: it.ItemInstance),
            PlayerGainedItemMessage { Item.ItemId: not (null or "") } it =>
                Tell(ChatMessageType.PlayerFoundItemMessage, it.PlayerId, name => Loca.GuildChatPlayerGainedItemMessage(name, GetDecoratedItemName(it.Item, static item => item.Template.Rarity))),
            JoinRequestMessage it => Tell(ChatMessageType.JoinRequestMessage, it.PlayerId, Loca.GuildChatJoinRequestMessage, it.PlayerName),
            PlayerJoinedMessage it => Tell(ChatMessageType.PlayerJoinedMessage, it.PlayerId, Loca.GuildChatPlayerJoinedMessage, it.PlayerName),
            PlayerLeftMessage it => Tell(ChatMessageType.PlayerLeftMessage, it.PlayerId, Loca.GuildChatPlayerLeftMessage),
            PlayerKickedMessage it => Tell(ChatMessageType.PlayerKickedMessage, it.KickedPlayerId, name => Loca.GuildChatPlayerKickedMessage(GetDecoratedPlayerName(NameOf(it.KickingPlayerId)), name)),
            PlayerChangedNameMessage it => Tell(ChatMessageType.PlayerChangedNameMessage, it.PlayerId, name => Loca.GuildChatPlayerChangedNameMessage(GetDecoratedPlayerName(it.OldName), name), it.NewName),
            PlayerCompletedDungeonMessage it => Tell(ChatMessageType.PlayerUnlockedActMessage, it.PlayerId,
                name => Loca.GuildChatPlayerCompletedDungeonMessage(name, ConfigCampaign.GetCampaignAct(new(it.ActNumber, it.Difficulty)).NameLoca)),
            GuildInfoEditedMessage it => Tell(ChatMessageType.GuildInfoEditedMessage, it.PlayerId, Loca.GuildChatGuildInfoEditedMessage),
            PlayerRoleChangedMessage { ChangeType: ChangePlayerRoleRequest.RoleChangeType.Demotion } it =>
                Tell(ChatMessageType.PlayerRoleChangedMessage, it.PlayerId, name => Loca.GuildChatPlayerRoleChangedMessageDemote(GetDecoratedPlayerName(NameOf(it.AuthorPlayerId)), name, it.NewRole.NameLoca())),
            PlayerRoleChangedMessage it =>
                Tell(ChatMessageType.PlayerRoleChangedMessage, it.PlayerId, name => Loca.GuildChatPlayerRoleChangedMessagePromote(GetDecoratedPlayerName(NameOf(it.AuthorPlayerId)), name, it.NewRole.NameLoca())),
            PlayerTitleUnlockedMessage it when ConfigTitles.FindTier(it.Title) != null => Tell(ChatMessageType.PlayerTitleUnlockedMessage, it.PlayerId, Loca.GuildChatPlayerTitleUnlockedMessage, thing: it.Title),
            PlayerGainedChampionBoostMessage it => Tell(ChatMessageType.PlayerGainedChampionBoostMessage, it.PlayerId, it.BoostType switch
            {
                BoostType.RumbleChampion => Loca.GuildChatPlayerGainedRumbleChampionBoostMessage,
                BoostType.BadlandsChampion => Loca.GuildChatPlayerGainedBadlandsChampionBoostMessage,
                _ => Loca.GuildChatPlayerGainedChampionBoostMessage,
            }),
            StrongholdPerkGainedMessage it => Tell(ChatMessageType.StrongholdPerkGainedMessage, it.PlayerId, name => Loca.GuildChatStrongholdPerkGainedMessage(name, GetDecoratedPlayerName(ConfigTowerAbilities.GetTemplate(it.Perk).NameLoca))),
            _ => null,
        };

        // The owner is the one the message is about, so for a kick it is the kicked player and not
        // the one who kicked. The words function receives the decorated name and returns the whole
        // sentence.
        ChatMessageContent Tell(ChatMessageType type, Guid owner, Func<string, string> words, string? name = null, object? thing = null)
        {
            // A name carried by the message wins; otherwise the guild is asked. Someone who asks
            // to join is not a member yet, so the guild may not know him.
            if (string.IsNullOrEmpty(name)) name = NameOf(owner);
            return new() { Type = type, OwnerPlayerId = owner, PlayerName = name, Message = words(GetDecoratedPlayerName(name)), Object = thing };
        }

        // Without a guild the question goes to an empty one, so null does not end in an exception
        // here.
        string NameOf(Guid player) => (guild ?? new()).GetPlayerDisplayName(player);
    }

    /// <summary>
    /// The rarity comes as a function so that it is read after Inject has handed the configs to the
    /// item, not while the arguments are made.
    /// </summary>
    static string GetDecoratedItemName(ItemInstance item, Func<ItemInstance, ItemRarity> rarity)
    {
        item.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        // The rarity's number picks the colour, so Tone.Rarities must keep the order of
        // ItemRarity.
        return $"<b>{StringHelpers.ColoredText(item.GetName(), ColorUtil.ColorToHex(Tone.Rarities[(int)rarity(item)].Light))}</b>";
    }

    /// <summary>
    /// Brings its own two spaces in front, so the caller can append it to a name, and is empty
    /// where no tier is shown.
    /// </summary>
    static string TitleOf(GuildMember? member) => ConfigTitles.FindShownTier(member?.EquippedTitle) is { } tier ? $"  {tier.NameLoca.Golden()}" : "";

    static string GetDecoratedPlayerName(string? name) => $"<b>{StringHelpers.ColoredText(name.Plain(), s_nameColor)}</b>";
}
