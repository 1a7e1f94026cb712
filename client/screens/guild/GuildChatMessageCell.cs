/*
 * Draws one chat message in one of three forms: spoken words in a bubble, an item or title on a
 * card, or a line about an event. Show picks the form from the parsed content, turns the panels on
 * or off and hands over to the method that fills the chosen one. The same cell can be shown again
 * with another message, so each of these methods sets everything that may differ.
 */
namespace View;

/// <summary>
/// One message of the chat. What others say stands on the left with their sign, what the player says on the right; things that
/// are shown to all lie on a card, and what has happened stands between them.
/// </summary>
public sealed class GuildChatMessageCell : Component
{
    const float SignSize = 96, MostWords = 760, MostEvent = 980, ThingSize = 168;
    const int NowSeconds = 60;

    /// <summary>
    /// A type without an entry here gets the sign of the player concerned instead of an icon;
    /// ShowEvent makes that choice.
    /// </summary>
    static readonly Dictionary<ChatMessageType, string> s_icons = new()
    {
        [ChatMessageType.PlayerUnlockedActMessage] = "sprite2_botmenu_icon_map", [ChatMessageType.PlayerFoundItemMessage] = "sprite4_icon_mystery_random",
        [ChatMessageType.PlayerGainedChampionBoostMessage] = "sprite4_icon_simplecrown", [ChatMessageType.StrongholdPerkGainedMessage] = "icon_mini_upgrade",
        [ChatMessageType.GuildInfoEditedMessage] = "icon_mini_settings", [ChatMessageType.PlayerRoleChangedMessage] = "icon_mini_arrow_up",
    };

    MemberSign m_sign, m_askingSign;
    LinearLayout m_unread, m_words, m_head, m_thing, m_event;
    Image m_bubble, m_icon, m_ribbon;
    Text m_speaker, m_time, m_text, m_thingText, m_thingName, m_eventText;
    RewardCell m_reward;

    public ChatMessage Message { get; private set; }
    public ChatMessageContent Content { get; private set; }
    /// <summary>
    /// Tooltips stand beside the panel that is visible, tried in the same order as in Show.
    /// </summary>
    public RectTransform TooltipTm => (RectTransform)(m_words.Object.ActiveSelf ? m_bubble : m_thing.Object.ActiveSelf ? m_thing : (Component)m_event).Transform;

    /// <param name="isFirstUnread">The line above says that all is new from here on.</param>
    public void Show(Guild guild, ChatMessage message, ChatMessageContent content, bool isFirstUnread)
    {
        (Message, Content) = (message, content);
        m_unread.Object.ActiveSelf = isFirstUnread;
        m_words.Object.ActiveSelf = content.Type == ChatMessageType.PlayerChatMessage;
        m_thing.Object.ActiveSelf = content.Object != null;
        // Computed from the two lines above, so it has to come after them. The event line is what
        // remains when there are neither words nor a thing.
        m_event.Object.ActiveSelf = !m_words.Object.ActiveSelf && !m_thing.Object.ActiveSelf;
        if (m_words.Object.ActiveSelf) ShowWords(guild.GetPlayer(content.OwnerPlayerId));
        else if (content.Object is ItemInstance item) ShowItem(item);
        else if (content.Object is TitleInfo title) ShowTitle(title);
        else ShowEvent();
    }

    public void RefreshTimestamp()
    {
        var seconds = App.Binder.Time.ServerSynchronizedTime - Message.Timestamp;
        // An age of 59 seconds still reads as now, 60 is the first with a number. A timestamp
        // slightly ahead of the synchronized time gives a negative age and also reads as now.
        m_time.Value = seconds < NowSeconds ? Loca.TimeIndicationNow : Loca.TimeIndicationAgo(StringHelpers.SecondsToStringDaysHoursOrMinutes(seconds));
    }

    void ShowWords(GuildMember? speaker)
    {
        var isOwn = Content.OwnerPlayerId == GameLogic.Binder.GameState.Player.Id;
        m_words.Gather(isOwn ? Align.Right : Align.Left);
        m_sign.Object.ActiveSelf = !isOwn;
        // The speaker may be null; the sign then gets the name from the message, no title, and
        // counts as offline.
        m_sign.Show(Content.OwnerPlayerId, Content.PlayerName, speaker?.EquippedTitle, speaker != null && MemberSign.IsOnline(speaker));
        m_bubble.Sprite = Skins.Card(isOwn ? Tone.Blue : Tone.Navy);
        m_speaker.Object.ActiveSelf = !isOwn;
        m_speaker.Value = Content.Title;
        // Leaves 580 of the 760 for the name. The remaining 180 must hold the gap of 30 and the
        // time, because Math.Clamp below throws if the head is wider than MostWords.
        m_speaker.Sized(34, MostWords - 180);
        // The time must be written before its width is measured below.
        RefreshTimestamp();
        m_text.Value = Content.Message;
        // Wrapping is off while measuring, so that PreferredWidth is that of the whole text on one
        // line.
        m_text.Wraps = false;
        // The speaker's name is hidden on the player's own messages, so only the time counts for
        // their head.
        var (line, head) = (m_text.PreferredWidth + 2, m_time.PreferredWidth + (isOwn ? 0 : m_speaker.PreferredWidth + 30));
        m_text.Wraps = true;
        // The bubble is as wide as its text, but no narrower than its head and no wider than 760.
        // With a head of 250, a text of 90 gives 250, one of 400 gives 400 and one of 1200 wraps
        // at 760.
        var width = Math.Clamp(line, head, MostWords);
        m_text.Width(width);
        m_head.Width(width);
    }

    void ShowItem(ItemInstance item)
    {
        var (rarity, dc) = (item.GetRarity(), App.Binder.DynamicConfig);
        var name = ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca;
        // The names nest: a refined mint item has the refined name placed inside the mint one.
        if (item.IsRefined()) name = Loca.ItemRefinedRarity(name);
        if (item.IsMint(dc)) name = Loca.ItemTagMint(name);
        m_reward.InitializeWithItemInstance(item);
        // The rarity's number is the index, so Tone.Rarities must keep the order of the enum and
        // have an entry for each rarity in use.
        ShowThing(name, Tone.Rarities[(int)rarity]);
    }

    void ShowTitle(TitleInfo title)
    {
        m_reward.InitializeWithTitle(title);
        // Relies on the configuration knowing the title; FindTier must not come back empty here.
        ShowThing(ConfigTitles.FindTier(title)!.NameLoca, Tone.Epic);
    }

    void ShowThing(string name, Tone tone)
    {
        m_ribbon.Sprite = Skins.Sign(tone);
        m_thingName.Value = name.ToUpperLoca();
        m_thingName.Sized(36, 520);
        m_thingText.Value = Content.Message;
    }

    void ShowEvent()
    {
        var icon = s_icons.GetValueOrDefault(Content.Type);
        m_icon.Sprite = icon == null ? null : Sprites.Find(icon);
        m_icon.Object.ActiveSelf = icon != null;
        // Icon and sign exclude each other, so exactly one of them stands before the text.
        m_askingSign.Object.ActiveSelf = icon == null;
        m_askingSign.Show(Content.OwnerPlayerId, Content.PlayerName);
        m_eventText.Value = Content.Message;
        m_eventText.Sized(34, MostEvent);
    }

    /// <summary>
    /// The click hands over the cell itself, so the receiver reads the message shown at that moment
    /// and not the one from when the cell was made. The images of the card and the plate are kept
    /// because the Show methods change their sprites.
    /// </summary>
    internal static GuildChatMessageCell Make(Action<GuildChatMessageCell> clicked) => Ui.Part<GuildChatMessageCell>(cell =>
    [
        Ui.Column(10,
            cell.m_unread = Ui.Row(20, Line(), Ui.Caption(Loca.GuildChatNewMessageDivider.ToUpperLoca()).Golden(), Line()).Gather(Align.Center).Padding(0, 10).Wide(),
            Ui.Pressable(() => clicked(cell), Ui.Column(0,
                cell.m_words = Ui.Row(14,
                    cell.m_sign = MemberSign.Make(SignSize),
                    Ui.Card(Ui.Column(4,
                        cell.m_head = Ui.Row(30,
                            cell.m_speaker = Ui.Caption().Colored(Tone.Void.Light),
                            cell.m_time = Ui.Caption().Sized(28).Colored(TextColor.Soft).At(Align.Right)).Height(40),
                        cell.m_text = Ui.Story().Colored(TextColor.White).Aligned(Align.Left)).Gather(Align.Left)).Padding(26, 14).With(card => cell.m_bubble = card.Object.Get<Image>()!)).Padding(8, 0).Wide(),
                cell.m_thing = Ui.Card(Tone.Royal,
                    cell.m_reward = Ui.Reward(ThingSize),
                    Ui.Column(12,
                        Ui.Plate(cell.m_thingName = Ui.Label().Heavy()).Padding(36, 4).With(plate => cell.m_ribbon = plate.Object.Get<Image>()!),
                        cell.m_thingText = Ui.Story().Wrapped(600).Aligned(Align.Left)).Gather(Align.Left)).Padding(24, 16),
                cell.m_event = Ui.Row(16,
                    cell.m_icon = Ui.Icon(null, 52), cell.m_askingSign = MemberSign.Make(52),
                    cell.m_eventText = Ui.Story().Sized(34).Aligned(Align.Left).With(static text => text.Wraps = false)).Padding(0, 4)).Gather(Align.Center).Wide()).Wide()).Wide(),
    ]).Wide();

    /// <summary>
    /// Makes a new image at each call, as the divider needs one on either side of its caption.
    /// </summary>
    static Image Line() => Ui.Fill(TextColor.Gold.WithAlpha(0.5f)).Height(3).Wide();
}
