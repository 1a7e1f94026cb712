/*
 * Builds and fills one row of a ranking, for a player or a guild alike. Make lays out the parts
 * once and keeps them in fields; Initialize then writes an entry into them, with ShowWho for name,
 * emblem and detail. LeaderboardList uses its rows again for other entries, so Initialize must set
 * whatever can differ between two of them. The row keeps entry and type for a later click, which
 * opens the tooltip of the guild or player.
 */
namespace View;

/// <summary>One line of a board: who stands at that place, and with what. Players and guilds look alike.</summary>
public sealed class LeaderboardCell : Component
{
    /// <summary>
    /// NamesFrom adds up to 84 + 92 + 3 * 14 = 218, and LeaderboardList makes its rank heading that
    /// wide, so a change here moves the headings too.
    /// </summary>
    const float Height = 124, EmblemSize = 92, RankWidth = 84, NameWidth = 352, GuildNameWidth = 520, ScoreWidth = 130, Gap = 14;

    /// <summary>Where the names begin.</summary>
    internal const float NamesFrom = RankWidth + EmblemSize + 3 * Gap;

    Image m_ground, m_title, m_crown;
    Text m_percentile;
    CanvasGroup m_look;
    LeaderboardType m_type;
    GuildEmblemCell m_emblem;
    Text m_rank, m_name, m_detail;
    IconWithText m_power;
    Text m_score;

    /// <summary>
    /// Unset until Initialize runs; IsOwn, IsGuild and HasCrown read it, so they must not be asked
    /// before.
    /// </summary>
    public LeaderboardEntry Entry { get; private set; }

    /// <summary>The place of the player or of his guild.</summary>
    public bool IsOwn => IsGuild ? Entry.GuildId == OwnGuild?.Id : Entry.PlayerId == Player.Id;

    bool IsGuild => Entry.EntryType == LeaderboardEntry.LeaderboardEntryType.Guild;

    static Player Player => GameLogic.Binder.GameState.Player;
    static Guild? OwnGuild => GameLogic.Binder.GameState.ClientsideGuildState.Guild;
    static BoostInventory OwnBoosts => Player.Characters.ActiveCharacter.Boosts;

    /// <param name="rank">Null for whoever has none yet.</param>
    /// <param name="isRaised">Every other line, so that the eye keeps to its own.</param>
    /// <param name="isGrey">Whoever does not count any more.</param>
    /// <param name="percentile">Among how many of a hundred.</param>
    public void Initialize(LeaderboardType type, LeaderboardEntry entry, int? rank, bool isRaised = false, bool isGrey = false, int? percentile = null)
    {
        (Entry, m_type) = (entry, type);
        (m_ground.Sprite, m_ground.Enabled) = (Skins.Card(IsOwn ? Tone.Gold : Tone.Navy), IsOwn || isRaised);
        m_rank.Value = rank is { } place ? $"{place}." : "–";
        m_rank.Sized(46, RankWidth);
        // Without a percentile this leaves a bare "%", which the next line hides.
        m_percentile.Value = $"{percentile}%";
        m_percentile.Object.ActiveSelf = percentile != null;
        m_look.Alpha = isGrey ? 0.5f : 1;

        ShowWho(entry);
        m_title.ShowTitle(entry.EquippedTitle);
        m_crown.Enabled = PlayerInspectTooltip.Crowns.Any(HasCrown);

        var isHunt = type == LeaderboardType.BossSurvival;
        m_power.Object.ActiveSelf = entry.ShowPower;
        m_power.Icon.Sprite = Sprites.Find(isHunt ? "icon_mini_skully" : "icon_mini_power");
        // Boss survival swaps the columns: Score stands here beside the skull, and Damage takes
        // the last column, shortened. ShowPower still decides whether this number is seen.
        m_power.Text2.Value = $"{(isHunt ? entry.Score : entry.Power)}";
        m_score.Value = isHunt ? StringHelpers.MinimizeBigValue(entry.Damage) : $"{(type == LeaderboardType.Stronghold ? entry.Score2 : entry.Score)}";
        (IsOwn ? m_score.Colored(TextColor.White) : m_score.Golden()).Sized(50, ScoreWidth);
    }

    /// <summary>What others know of the player may be old; he knows better.</summary>
    void ShowWho(LeaderboardEntry entry)
    {
        var guildName = IsOwn ? OwnGuild?.Name : entry.GuildName;
        // The default emblem steps in only on the own row, when guild, settings or emblem are
        // missing; other rows pass on what the entry holds.
        m_emblem.Initialize(IsOwn ? OwnGuild?.GuildSettings?.EmblemId ?? GuildEmblemId.Default : entry.GuildEmblemId);
        var width = IsGuild ? GuildNameWidth : NameWidth;
        m_name.Name(IsGuild ? guildName : IsOwn ? Player.Name : entry.PlayerName, 42, width);
        // A guild without a known number of members gets an empty text here, and the next line
        // then hides the label.
        m_detail.Value = !IsGuild ? guildName.Plain() : entry.GuildPlayerCount is { } members ? Loca.GuildMemberCountPlain(members) : "";
        m_detail.Object.ActiveSelf = m_detail.Value != "";
        m_detail.Sized(32, width);
        foreach (var text in (ReadOnlySpan<Text>)[m_detail, m_percentile]) text.Colored(TextColor.Soft).OnGold(IsOwn);
    }

    /// <summary>
    /// On the player's own row a crown follows the boosts of his active character, and his guild's
    /// row has none. Other rows compare the expiry with server time; at exactly that moment the
    /// crown is gone. A type that the switch does not name is judged by the Badlands expiry.
    /// </summary>
    bool HasCrown(BoostType crown) => IsOwn ? !IsGuild && OwnBoosts.IsBoostActive(crown) : App.Binder.Time.ServerSynchronizedTime < crown switch
    {
        BoostType.TournamentChampion => Entry.ChampionCrownExpiresAt,
        BoostType.RumbleChampion => Entry.RumbleCrownExpiresAt,
        _ => Entry.BadlandsCrownExpiresAt,
    };

    void OnInspectClick()
    {
        // Entry, type and crowns are read at the click, so a reused row opens whom it shows now,
        // and a crown that ran out since Initialize is left out of the tooltip.
        if (IsGuild) GuildInspectTooltip.Open((RectTransform)m_emblem.Transform, Entry.GuildId, Entry.GuildName, m_type);
        else PlayerInspectTooltip.Open((RectTransform)m_name.Transform, new(Entry.PlayerId, IsOwn ? Player.Name : Entry.PlayerName, SourceOf(m_type)) { Crowns = [.. PlayerInspectTooltip.Crowns.Where(HasCrown)] });
    }

    static InspectPlayerRequest.InspectPlayerRequestSource SourceOf(LeaderboardType type) => type switch
    {
        LeaderboardType.Badlands => InspectPlayerRequest.InspectPlayerRequestSource.Badlands,
        LeaderboardType.Tournament => InspectPlayerRequest.InspectPlayerRequestSource.Tournament,
        LeaderboardType.Stronghold => InspectPlayerRequest.InspectPlayerRequestSource.Stronghold,
        LeaderboardType.Rumble => InspectPlayerRequest.InspectPlayerRequestSource.Rumble,
        LeaderboardType.BossSurvival => InspectPlayerRequest.InspectPlayerRequestSource.BossSurvival,
        _ => InspectPlayerRequest.InspectPlayerRequestSource.Leaderboard,
    };

    /// <summary>
    /// The card's own Image becomes m_ground, so Initialize can switch the background off while the
    /// row stays. The CanvasGroup sits on the whole cell, so greying fades all its parts together.
    /// </summary>
    internal static LeaderboardCell Make() => Ui.Part<LeaderboardCell>(cell =>
    [
        Ui.Pressable(cell.OnInspectClick, Ui.Card(
            Ui.Column(0, cell.m_rank = Ui.Label().Heavy(), cell.m_percentile = Ui.Caption()).Gather(Align.Center).Width(RankWidth),
            Ui.Stack(
                cell.m_emblem = GuildEmblemCell.Make(EmblemSize),
                cell.m_title = Ui.Icon(null, 56).At(Align.LowerRight, -6, -8),
                cell.m_crown = Ui.Icon("sprite4_icon_simplecrown", 56).At(Align.Up, 0, -26)),
            Ui.Column(0, cell.m_name = Ui.Label().Heavy(), cell.m_detail = Ui.Caption()).Gather(Align.Left),
            Ui.Space(),
            cell.m_power = Number(),
            Ui.Stack(cell.m_score = Ui.Label().Heavy().Golden()).Width(ScoreWidth)).Padding(Gap, 4).Height(Height).Wide().With(row => (cell.m_ground, row.Spacing) = (row.Object.Get<Image>()!, Gap))).Wide(),
    ]).Wide().With(static cell => cell.m_look = cell.Object.Add<CanvasGroup>());

    static IconWithText Number()
    {
        var (icon, value) = (Ui.Icon(null, 52), Ui.Label());
        // The component is added bare, so its Icon and Text2 must be set here before Initialize
        // writes through them.
        var number = Ui.Row(8, icon, value).Object.Add<IconWithText>();
        (number.Icon, number.Text2) = (icon, value);
        return number;
    }
}
