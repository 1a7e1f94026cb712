using Engine;

namespace Network;

static partial class Binder
{
    public static ChatService ChatService { get; set; }
}

/// <summary>The guild's chat as far as this player knows it: the newest page of its history, and all that came since.</summary>
public sealed class ChatService : Component
{
    const int MESSAGE_FETCH_COUNT = 50;

    /// <summary>By their numbers, which have gaps.</summary>
    readonly List<ChatMessage> m_messages = [];
    bool m_endOfMessagesReached;

    static Guild? Guild => GameLogic.Binder.GameState?.ClientsideGuildState?.Guild;

    public int MessageCount => m_messages.Count;

    /// <summary>Whether the server has older ones.</summary>
    public bool MessagesToFetch => !m_endOfMessagesReached;

    public void Initialize()
    {
        Clear();
        m_endOfMessagesReached = false;
        FetchNewest();
    }

    public void Clear() => m_messages.Clear();

    /// <summary>It is seen when the server sends it back.</summary>
    public void Send(string message) => Binder.MessageInterface.SendGuildChatRequest(new SendChatMessageRequest { LinkId = Guid.NewGuid(), Message = message, PlayerName = OwnName });

    /// <summary>Shows an item to the guild.</summary>
    public void Send(ItemInstance item)
    {
        if (string.IsNullOrEmpty(item?.ItemId)) Binder.Log.Error("Trying to showcase a NULL item");
        else Binder.MessageInterface.SendGuildChatRequest(new SendItemMessageRequest { LinkId = Guid.NewGuid(), ItemInstance = item, PlayerName = OwnName });
    }

    /// <summary>Whether the player does not want to see it.</summary>
    public static bool FilterChatMessage(ChatMessage message) => message switch
    {
        PlayerChatMessage or PlayerItemMessage => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.GuildChatFilterChatEnabled),
        PlayerGainedChampionBoostMessage or StrongholdPerkGainedMessage or PlayerCompletedDungeonMessage or PlayerTitleUnlockedMessage =>
            PlayerPreferences.GetBool(PlayerPreferencesBoolKey.GuildChatFilterGameplayEnabled),
        null or PlayerGainedItemMessage => false,
        _ => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.GuildChatFilterGuildEnabled),
    };

    public ChatMessage? GetLatestMessage() => m_messages.LastOrDefault();

    /// <summary>Null while there may be older ones.</summary>
    public ChatMessage? GetOldestMessage() => m_endOfMessagesReached ? m_messages.FirstOrDefault() : null;

    public ChatMessage? GetNextMessage(int number) => m_messages.ElementAtOrDefault(CountUpTo(number));
    public ChatMessage? GetPreviousMessage(int number) => m_messages.ElementAtOrDefault(CountUpTo(number - 1) - 1);
    public IEnumerable<ChatMessage> GetMessagesReceivedAfterSequence(int number) => m_messages.Skip(CountUpTo(number));

    /// <summary>The first of those that the player wants to see, if there is one.</summary>
    public ChatMessage? GetFirstMessageReceivedAfter(int number, long timestamp) => m_messages.Find(message => IsNews(message, number, timestamp));

    public int GetMessageCountReceivedAfter(int number, long timestamp)
    {
        var count = 0;
        foreach (var message in m_messages)
            if (IsNews(message, number, timestamp)) count++;
        return count;
    }

    static bool IsNews(ChatMessage message, int number, long timestamp) => (message.Timestamp > timestamp || message.SequenceNumber > number) && !FilterChatMessage(message);

    protected override void OnEnable()
    {
        Hear(On.GuildMessageReceived, Add);
        Hear(On.GetGuildMessagesResponseReceived, OnPageReceived);
        // What was said while the line was dead would be missing.
        Hear(OnConnectionOpened, On.PersistentConnectionOpened);
    }

    static string OwnName => Guild.GetPlayerDisplayName(GameLogic.Binder.GameState.Player.Id);

    static void OnConnectionOpened()
    {
        if (Binder.PersistentConnection.OpenedCount > 1) FetchNewest();
    }

    static void FetchNewest()
    {
        if (Guild is { } guild && guild.Id != Guid.Empty) Binder.MessageInterface.SendGuildChatRequest(new GetChatMessagesRequest { NumberOfResults = MESSAGE_FETCH_COUNT });
    }

    void OnPageReceived(GetChatMessagesResponse page)
    {
        var messages = page.Messages ?? [];
        m_endOfMessagesReached |= messages.Length < MESSAGE_FETCH_COUNT;
        foreach (var message in messages)
            if (message != null) Add(message);
    }

    void Add(ChatMessage message)
    {
        if (message is PlayerChatMessage words) words.Message = InputValidationUtil.UnescapeSpecialCharacters(words.Message);
        if (message is PlayerItemMessage { ItemInstance: { } item }) UnknownContent.DropFromOthers(item);
        var place = CountUpTo(message.SequenceNumber);
        if (place > 0 && m_messages[place - 1].SequenceNumber == message.SequenceNumber) m_messages[place - 1] = message;
        else m_messages.Insert(place, message);
    }

    /// <summary>How many messages have that number or a lower one.</summary>
    int CountUpTo(int number)
    {
        var (low, high) = (0, m_messages.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (m_messages[middle].SequenceNumber <= number) low = middle + 1;
            else high = middle;
        }
        return low;
    }
}
