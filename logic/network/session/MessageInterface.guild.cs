/*
 * Builds guild requests and passes them to SendMessage. Requests made inside a guild get the
 * guild's and player's ids at the moment of sending, while those to find, create or join one work
 * without a guild. The sending methods return nothing, as answers come back through Route; Order
 * alone returns something to wait on.
 */
namespace Network;

// What a player asks of guilds. Who he is and where he belongs stands in each request.
partial class MessageInterface
{
    static Guid PlayerId => GameLogic.Binder.GameState.Player.Id;

    /// <summary>
    /// The player must be in a guild, as Guild.Guild is read without a null check. Ids the caller
    /// has set are overwritten.
    /// </summary>
    public void SendInternalGuildRequest(InternalGuildRequest request)
    {
        (request.GuildId, request.PlayerId) = (Guild.Guild.Id, PlayerId);
        SendMessage(request);
    }

    /// <summary>The same for whoever waits until it is done.</summary>
    public Inquiry Order(InternalGuildRequest request)
    {
        // The fresh link ties the request to its answer: m_done holds it after a guild refresh,
        // Refused after a refusal.
        request.LinkId = Guid.NewGuid();
        // A player who removes himself waits until he has no guild, not for a refresh with his
        // link. If he is A, removing A is a farewell; removing B is not.
        var isFarewell = request is RemovePlayerFromGuildRequest { RemovedPlayerId: var removed } && removed == PlayerId;
        return new(() => SendInternalGuildRequest(request), () => isFarewell ? Guild.Guild == null : m_done.Contains(request.LinkId), request.LinkId) { IsAskedOnce = true };
    }

    /// <summary>
    /// Needs a guild too, for the same reason as SendInternalGuildRequest.
    /// </summary>
    public void SendGuildChatRequest(GuildChatRequest request)
    {
        (request.GuildId, request.PlayerId) = (Guild.Guild.Id, PlayerId);
        SendMessage(request);
    }

    public void SendCreateGuild(string name, GuildEmblemId emblemId, string motto, JoiningMode joiningMode, int requiredPower) =>
        SendMessage(new CreateGuildRequest { PlayerId = PlayerId, Name = name, EmblemId = emblemId, Motto = motto, JoiningMode = joiningMode, RequiredPower = requiredPower });

    /// <summary>
    /// The defaults leave the ranges open and ask for one page as large as possible, but full
    /// guilds are still left out unless the caller includes them.
    /// </summary>
    public void SendSearchGuilds(string name, int minPlayers = 0, int maxPlayers = int.MaxValue, bool includeFullGuilds = false, int minRequiredPower = 0,
        int maxRequiredPower = int.MaxValue, int minGuildChestLevel = 0, bool onlyJoinable = false, int pageIndex = 0, int pageSize = int.MaxValue) => SendMessage(new SearchGuildsRequest
    {
        PlayerId = PlayerId, Name = name, MinPlayers = minPlayers, MaxPlayers = maxPlayers, IncludeFullGuilds = includeFullGuilds, MinRequiredPower = minRequiredPower,
        MaxRequiredPower = maxRequiredPower, MinGuildChestLevel = minGuildChestLevel, OnlyJoinable = onlyJoinable, PageIndex = pageIndex, PageSize = pageSize,
    });

    /// <summary>
    /// Sends one guild id per friend, repeats included: three friends, two of them in the same
    /// guild, give three ids.
    /// </summary>
    public void SendGetRecommendedGuilds() => SendMessage(new GetRecommendedGuildsRequest
    {
        PlayerId = PlayerId, FriendGuildIds = State.SocialNetworkData.FacebookFriends.ConvertAll(static friend => friend.GuildId),
        PowerLevel = GameLogic.Binder.GameState.Player.Characters.ActiveCharacter.HeroStats.HighestHeroPower,
    });

    public void SendJoinGuild(Guid guildId, string searchSource, int searchPosition) =>
        SendMessage(new JoinGuildRequest { PlayerId = PlayerId, GuildId = guildId, SearchSource = searchSource, SearchPosition = searchPosition });

    /// <summary>
    /// The answer, a GuildInspectData, goes into the ResponseCache without an event, so the caller
    /// has to look there.
    /// </summary>
    public void SendInspectGuild(Guid guildId) => SendMessage(new InspectGuildRequest { GuildId = guildId });
}
