/*
 * Shows guild messages as short lines that come and go by themselves. Received messages wait in a
 * queue; OnFrame first removes lines whose time is over, then turns at most one waiting message
 * into a line. Each line tracks its own end and fades itself, but only the ticker destroys it. A
 * click on a line opens the guild tab.
 */
namespace View;

/// <summary>What is said in the guild floats up beside a fight, line by line, and leads to the chat.</summary>
public sealed class GuildChatTicker : Component
{
    const int MAX_TICKER_CELLS = 3;
    /// <summary>
    /// All in seconds. A line stands for 30 and then takes 2 more to fade.
    /// </summary>
    const float TICKER_MIN_INTERVAL = 2, TICKER_CELL_MAX_LIFETIME = 30, FadeIn = 0.2f, FadeOut = 2;

    readonly Queue<ChatMessage> m_messageQueue = new();
    readonly List<Line> m_lines = [];
    float m_nextLine;
    LinearLayout m_column;

    protected override void OnEnable() => Hear(On.GuildMessageReceived, m_messageQueue.Enqueue);

    protected override void OnDisable()
    {
        foreach (var line in m_lines) line.Object.Destroy();
        m_lines.Clear();
    }

    protected override void OnFrame()
    {
        // Runs backwards because RemoveAt moves the later lines down by one.
        for (var i = m_lines.Count - 1; i >= 0; i--)
        {
            if (m_lines[i].End > Time.RealNow) continue;

            m_lines[i].Object.Destroy();
            m_lines.RemoveAt(i);
        }
        if (m_messageQueue.Count == 0 || Time.RealNow < m_nextLine || GameLogic.Binder.GameState.ClientsideGuildState.Guild is not { } guild) return;
        // A message that gives no content is used up without starting the 2 second wait, so the
        // next one gets its turn in the next frame.
        if (!ChatMessageContent.TryParse(guild, m_messageQueue.Dequeue(), out var content)) return;

        m_nextLine = Time.RealNow + TICKER_MIN_INTERVAL;
        m_lines.Add(Ui.Add(m_column.Transform, () => Line.Make(content)));
        m_lines[^1].FadeIn(FadeIn);
        // With four lines, ^4 is the oldest, which now leaves in 0.2 seconds. It stays in the list
        // until its End has passed.
        if (m_lines.Count > MAX_TICKER_CELLS) m_lines[^(MAX_TICKER_CELLS + 1)].Leave(FadeIn);
        if (!Binder.NavHud.IsVisible) Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_ChatReceive);
    }

    static void OnClicked()
    {
        if (!Binder.MenuSystem.InTransition && !Binder.NavHud.IsVisible) Binder.NavHud.Show(NavHud.TAB_IDX_GUILD, source: TrackingEvent.TrackingNavigationSource.DungeonHud);
    }

    internal static GuildChatTicker Make() => Ui.Part<GuildChatTicker>(static ticker => [ticker.m_column = Ui.Column(8).Gather(Align.Left)]);

    sealed class Line : Component
    {
        const float Width = 520;

        bool m_isLeaving;

        /// <summary>
        /// Set when the line is made, to 32 seconds ahead. Leave moves it closer when the line has
        /// to go early.
        /// </summary>
        public float End { get; private set; } = Time.RealNow + TICKER_CELL_MAX_LIFETIME + FadeOut;

        public void Leave(float seconds)
        {
            // OnFrame asks again in each frame of the fade; without this guard End would keep
            // moving away and the line would not be removed.
            if (m_isLeaving) return;

            (m_isLeaving, End) = (true, Time.RealNow + seconds);
            this.FadeOut(seconds);
        }

        protected override void OnFrame()
        {
            if (Time.RealNow > End - GuildChatTicker.FadeOut) Leave(GuildChatTicker.FadeOut);
        }

        internal static Line Make(ChatMessageContent content)
        {
            var isOwn = content.OwnerPlayerId == GameLogic.Binder.GameState.Player.Id;
            var words = Ui.Label(content.Message).Sized(34).Aligned(Align.Left);
            // One line is enough to know what it is about.
            var (isLong, line) = (words.PreferredWidth > Width, Ui.Make("Words").Size(MathF.Min(words.PreferredWidth, Width), 46));
            // Cuts the words off at the width of the row, at most 520; the dots after it appear
            // only if the text was longer.
            line.Object.Add<Mask>();
            Ui.Put(line, words.At(Align.Left));
            var speaker = Ui.Caption(content.Title).Aligned(Align.Left).Colored(Color.Hex(isOwn ? "FF7900" : "8974F4")).Hidden(content.Title == "");
            return Ui.Part<Line>(_ => [Ui.Pressable(OnClicked, Ui.Column(0, speaker, Ui.Row(4, line, Ui.Label("...").Sized(34).Hidden(!isLong))).Gather(Align.Left))]);
        }
    }
}
