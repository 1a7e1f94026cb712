/*
 * Filters log lines, writes them to the engine's log and gathers them for the server. Lines come
 * in two ways: the static Log methods pass through IsWanted and Write, while lines that others
 * write to the engine's log arrive through OnLogMessageReceived. Both ways end in Keep, which
 * fills the static list of unsent lines once OnCreate has made it. OnFrame and OnFocus hand that
 * list to SendLogMessagesToServer, which posts through Upload and empties it. The overrides for
 * level and channels are static too; they are read from the player's preferences at creation and
 * replaced when the server's state is refreshed.
 */
using Engine;
using Time = Engine.Time;

namespace App;

static partial class Binder
{
    public static CentralLogger CentralLogger { get; set; }
}

/// <summary>Where kept log lines go while the player is logged in to a server.</summary>
public interface ILogUpload
{
    bool LoggedIn { get; }
    void Send(ClientLogsRequest lines, Action sent, Action<string> failed);
}

/// <summary>
/// The end of every log line: it drops what is not wanted, writes the rest to the engine's log and keeps it for the server.
/// The server may ask for more or fewer lines.
/// </summary>
public sealed class CentralLogger : Component
{
    const int MaxSameMessageInSession = 30;
    const int MaxStackTraceLength = 2000;
    const float MinLogSendInterval = 5;
    const float MaxLogSendInterval = 30;
    const int MaxLogCountPerSend = 20;

    /// <summary>Without a server nothing is ever sent, and a fault in each frame must not fill the memory.</summary>
    const int MaxUnsent = 1000;

    public const ClientLogLevel DefaultLogLevel = ClientLogLevel.Error;

    static readonly string s_platform = Environment.OSVersion.Platform.ToString();
    static readonly string[] s_noise = ["[EGL]", "Stale touch", "GLSL"];

    /// <summary>Null until there is a logger that can send them.</summary>
    static List<ClientLogMessage> s_unsent;
    /// <summary>
    /// Counts by message text alone, so the same text from two channels or levels shares one count.
    /// It is made together with s_unsent, and sending does not reset it.
    /// </summary>
    static Dictionary<string, int> s_counts;
    static ClientLogChannel? s_overrideChannels;
    static ClientLogLevel? s_overrideLevel;
    /// <summary>
    /// In real time. It starts at creation, so the first post waits its interval as well.
    /// </summary>
    static float s_lastSend;

    bool m_sendingLogs;

    /// <summary>Developers read along.</summary>
    public static ClientLogLevel MinLogLevel => s_overrideLevel ?? (ConfigApp.IsForDevelopers ? ClientLogLevel.Debug : DefaultLogLevel);
    public static ClientLogChannel ActiveChannelsFlag => s_overrideChannels ?? ClientLogChannel.All;

    /// <summary>Null while there is no server.</summary>
    public ILogUpload Upload { get; set; }
    /// <summary>
    /// This is the live list and not a copy: it is null before OnCreate and is emptied by each
    /// send.
    /// </summary>
    public IReadOnlyList<ClientLogMessage> Unsent => s_unsent;

    public static bool ShouldLog(ClientLogLevel level) => level.ShouldBeLoggedWithMinLevel(MinLogLevel);

    public static void Log(string message, ClientLogLevel level, ClientLogChannel channel, SceneObject? context = null, bool bypassLevelAndChannel = false)
    {
        if (bypassLevelAndChannel || IsWanted(level, channel)) Write(new() { Message = message, Level = level, Channel = channel }, context);
    }

    public static void Log(Exception ex, ClientLogChannel channel, SceneObject? context = null)
    {
        if (!IsWanted(ClientLogLevel.Error, channel)) return;

        // The pattern does not match null, so an exception that was not thrown passes on its
        // missing trace. A trace of 2500 characters is cut to its first 2000.
        var stack = ex.StackTrace is { Length: > MaxStackTraceLength } whole ? whole[..MaxStackTraceLength] : ex.StackTrace;
        Write(new() { Message = ex.Message, StackTrace = stack, Level = ClientLogLevel.Error, Channel = channel }, context);
    }

    /// <summary>
    /// A kind that is not listed becomes None, which lies below each minimum level, so ShouldLog
    /// refuses it.
    /// </summary>
    public static ClientLogLevel LogTypeToLevel(LogKind type) => type switch
    {
        LogKind.Error or LogKind.Assert or LogKind.Exception => ClientLogLevel.Error,
        LogKind.Warning => ClientLogLevel.Warning,
        LogKind.Plain => ClientLogLevel.Debug,
        _ => ClientLogLevel.None,
    };

    static bool IsWanted(ClientLogLevel level, ClientLogChannel channel) => ShouldLog(level) && ActiveChannelsFlag.HasChannel(channel);

    static void Write(ClientLogMessage line, SceneObject context)
    {
        // Lines can be logged before the clock service exists; they get an empty timestamp.
        line.Timestamp = Binder.Time?.LogTimestamp ?? "";
        var text = line.ToString();
        switch (line.Level)
        {
            case ClientLogLevel.Development or ClientLogLevel.Debug: Engine.Log.Info(text, context); break;
            case ClientLogLevel.Warning: Engine.Log.Warning(text, context); break;
            case ClientLogLevel.Error: Engine.Log.Error(text, context); break;
            default: Engine.Log.Error($"Received log message with an invalid log level: {text}"); break;
        }
        // This comes after the text was built and written, because Keep may replace the line's
        // message.
        Keep(line);
    }

    /// <summary>One text that comes again and again is kept a few times, announced once and then dropped.</summary>
    static void Keep(ClientLogMessage line)
    {
        // Before OnCreate there is no list, so early lines reach the engine's log but not the
        // server. A line refused because the list is full is not counted either.
        if (s_unsent == null || s_unsent.Count == MaxUnsent) return;

        var text = line.Message ?? "";
        var count = s_counts[text] = s_counts.GetValueOrDefault(text) + 1;
        if (count > MaxSameMessageInSession) return;

        // The 29th repeat is kept as it is, the 30th carries this notice with the whole formatted
        // line inside, and the 31st was dropped above. The count uses the text read earlier, so
        // the new message does not start a count of its own.
        if (count == MaxSameMessageInSession) line.Message = $"Exceeded maximum session count for log message: {line}";
        line.Platform = s_platform;
        if (line.Level == ClientLogLevel.Error) line.DeviceData = "";
        s_unsent.Add(line);
    }

    protected override void OnCreate()
    {
        s_unsent = [];
        s_counts = [];
        s_lastSend = Time.RealNow;
        // A stored text that does not parse leaves the override null, so the usual setting
        // applies. Combined channels survive the round trip, since the flags are written as names
        // such as "App, Network".
        if (Enum.TryParse(PlayerPreferences.GetString(PlayerPreferencesStringKey.LogChannelOverride), out ClientLogChannel channels)) s_overrideChannels = channels;
        if (Enum.TryParse(PlayerPreferences.GetString(PlayerPreferencesStringKey.LogLevelOverride), out ClientLogLevel level)) s_overrideLevel = level;
    }

    protected override void OnEnable()
    {
        Engine.Log.Written += OnLogMessageReceived;
        Hear(Network.On.ServerControlledStateRefreshed, OnServerControlledStateRefreshed);
    }

    protected override void OnDisable() => Engine.Log.Written -= OnLogMessageReceived;

    protected override void OnFrame()
    {
        // One post is under way at a time. While logged out, lines stay in the list.
        if (m_sendingLogs || s_unsent.Count == 0 || Upload is not { LoggedIn: true }) return;

        var waited = Time.RealNow - s_lastSend;
        // With 20 lines waiting a post goes out after 5 seconds; with 3 lines it goes out after
        // 30.
        if (waited >= MaxLogSendInterval || waited >= MinLogSendInterval && s_unsent.Count >= MaxLogCountPerSend) SendLogMessagesToServer();
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused && s_unsent.Count > 0) SendLogMessagesToServer();
    }

    /// <summary>The server asks for other lines than usual, now and after the next start, or for no others any more.</summary>
    public void OnServerControlledStateRefreshed(ServerControlledState state)
    {
        // Both are computed from the overrides, so the old values must be taken before Override
        // changes them.
        var (channels, level) = (ActiveChannelsFlag, MinLogLevel);
        if (state.LogSettingOverride is { } wanted)
        {
            // None means that the server leaves this setting alone. Override replaces both values,
            // so each call passes on the present value of the other one; the second call thus
            // keeps the channels that the first has just set.
            if (wanted.ChannelOverride != ClientLogChannel.None) Override(wanted.ChannelOverride, s_overrideLevel);
            if (wanted.MinimumLogLevelOverride != ClientLogLevel.None) Override(s_overrideChannels, wanted.MinimumLogLevelOverride);
        }
        else Override(null, null);

        // The bypass lets this Debug line through even when the new level is Error or the App
        // channel has just been switched off.
        if (channels != ActiveChannelsFlag || level != MinLogLevel)
            Log($"Changed log settings. Old channel: [{channels}] New channel: [{ActiveChannelsFlag}] Old level: [{level}] New level: [{MinLogLevel}]",
                ClientLogLevel.Debug, ClientLogChannel.App, bypassLevelAndChannel: true);
    }

    static void Override(ClientLogChannel? channels, ClientLogLevel? level)
    {
        s_overrideChannels = channels;
        s_overrideLevel = level;
        // Null is stored as an empty text, which does not parse in OnCreate, so the next start has
        // no override.
        PlayerPreferences.SetString(PlayerPreferencesStringKey.LogChannelOverride, channels?.ToString());
        PlayerPreferences.SetString(PlayerPreferencesStringKey.LogLevelOverride, level?.ToString());
    }

    void OnLogMessageReceived(LogEntry entry)
    {
        var level = LogTypeToLevel(entry.Kind);
        // Lines formatted by Write begin with the prefix and were handed to Keep there. Without
        // this check they would be counted and sent twice.
        if (entry.Text == null || entry.Text.StartsWith(ClientLogMessage.QueltPrefix) || !ShouldLog(level)) return;
        if (Array.Exists(s_noise, entry.Text.StartsWith)) return;

        Keep(new()
        {
            Level = level,
            Channel = ClientLogChannel.External,
            Message = entry.Text,
            StackTrace = level == ClientLogLevel.Error ? entry.StackTrace : null,
            Timestamp = Binder.Time?.LogTimestamp ?? "",
        });
    }

    /// <summary>What does not fit into one post is dropped: a client in trouble must not flood the server.</summary>
    void SendLogMessagesToServer()
    {
        s_lastSend = Time.RealNow;
        if (Upload != null)
        {
            // Set before Send, so that a callback that runs at once still leaves it false.
            m_sendingLogs = true;
            // The oldest lines go first. The range makes a new list, so the Clear below does not
            // empty the request. Lines of a failed post are not put back.
            Upload.Send(new() { LogMessages = s_unsent[..Math.Min(s_unsent.Count, MaxLogCountPerSend)] }, () => m_sendingLogs = false, error =>
            {
                m_sendingLogs = false;
                Binder.Log.Error($"Error posting log messages: {error}");
            });
        }
        s_unsent.Clear();
    }
}
