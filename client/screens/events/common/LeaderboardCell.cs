namespace View;

/// <summary>One line of a board: who stands at that place, and with what. Players and guilds look alike.</summary>
public sealed class LeaderboardCell : Component
{
    const float Height = 124, EmblemSize = 92, RankWidth = 84, NameWidth = 340, ScoreWidth = 130, Gap = 14;

    /// <summary>Where the names begin.</summary>
    internal const float NamesFrom = RankWidth + EmblemSize + 3 * Gap;

    Image m_ground, m_title, m_crown;
    GuildEmblemCell m_emblem;
    Text m_rank, m_name, m_detail;
    IconWithText m_power;
    Text m_score;

    public LeaderboardEntry Entry { get; private set; }

    /// <summary>The player's own place.</summary>
    public bool IsOwn => Entry.PlayerId == Player.Id;

    static Player Player => GameLogic.Binder.GameState.Player;
    static BoostInventory OwnBoosts => Player.Characters.ActiveCharacter.Boosts;

    /// <param name="rank">Null for whoever has none yet.</param>
    /// <param name="isRaised">Every other line, so that the eye keeps to its own.</param>
    public void Initialize(LeaderboardType type, LeaderboardEntry entry, int? rank, bool isRaised = false)
    {
        Entry = entry;
        (m_ground.Sprite, m_ground.Enabled) = (Skins.Card(IsOwn ? Tone.Gold : Tone.Navy), IsOwn || isRaised);
        m_rank.Value = rank is { } place ? $"{place}." : "–";
        m_rank.Sized(46, RankWidth);

        ShowWho(entry);
        ShowTitle(entry);
        m_crown.Enabled = IsOwn ? HasCrown(OwnBoosts) : HasCrown(entry);

        var isHunt = type == LeaderboardType.BossSurvival;
        m_power.Object.ActiveSelf = entry.ShowPower;
        m_power.Icon.Sprite = Sprites.Find(isHunt ? "icon_mini_skully" : "icon_mini_power");
        m_power.Text2.Value = $"{(isHunt ? entry.Score : entry.Power)}";
        m_score.Value = isHunt ? StringHelpers.MinimizeBigValue(entry.Damage) : $"{(type == LeaderboardType.Stronghold ? entry.Score2 : entry.Score)}";
        (IsOwn ? m_score.Colored(TextColor.White) : m_score.Golden()).Sized(50, ScoreWidth);
    }

    /// <summary>What others know of the player may be old; he knows better.</summary>
    void ShowWho(LeaderboardEntry entry)
    {
        var ownGuild = GameLogic.Binder.GameState.ClientsideGuildState.Guild;
        var guildName = IsOwn ? ownGuild?.Name : entry.GuildName;
        var isGuild = entry.EntryType == LeaderboardEntry.LeaderboardEntryType.Guild;
        m_emblem.Initialize(IsOwn ? ownGuild?.GuildSettings?.EmblemId ?? GuildEmblemId.Default : entry.GuildEmblemId);
        Write(m_name, isGuild ? guildName : IsOwn ? Player.Name : entry.PlayerName, 42);
        Write(m_detail, !isGuild ? guildName : entry.GuildPlayerCount is { } members ? Loca.GuildMemberCountPlain(members) : null, 32);
    }

    void ShowTitle(LeaderboardEntry entry)
    {
        var template = entry.EquippedTitle is { } title && !App.Binder.DynamicConfig.KillSwitches.TitlesDisabled ? ConfigTitles.GetTemplate(title) : null;
        m_title.Enabled = template != null;
        if (template != null) m_title.Sprite = Sprites.Find(template.Tiers[entry.EquippedTitle!.Value.Tier].Icon);
    }

    static bool HasCrown(BoostInventory boosts) =>
        boosts.IsBoostActive(BoostType.TournamentChampion) || boosts.IsBoostActive(BoostType.RumbleChampion) || boosts.IsBoostActive(BoostType.BadlandsChampion);

    static bool HasCrown(LeaderboardEntry entry) =>
        App.Binder.Time.ServerSynchronizedTime < Math.Max(entry.ChampionCrownExpiresAt, Math.Max(entry.RumbleCrownExpiresAt, entry.BadlandsCrownExpiresAt));

    static void Write(Text text, string? value, float size)
    {
        text.Value = value.Plain();
        text.Object.ActiveSelf = text.Value != "";
        text.Sized(size, NameWidth);
    }

    internal static LeaderboardCell Make() => Ui.Part<LeaderboardCell>(cell =>
    [
        Ui.Pressable(() => InspectMenuContent.Open(cell.Entry.PlayerId), Ui.Card(
            Ui.Stack(cell.m_rank = Ui.Label().Heavy()).Width(RankWidth),
            Ui.Stack(
                cell.m_emblem = GuildEmblemCell.Make(EmblemSize),
                cell.m_title = Ui.Icon(null, 56).At(Align.LowerRight, -6, -8),
                cell.m_crown = Ui.Icon("sprite4_icon_simplecrown", 56).At(Align.Up, 0, -26)),
            Ui.Column(0, cell.m_name = Ui.Label().Heavy(), cell.m_detail = Ui.Caption()).Gather(Align.Left).Width(NameWidth),
            Ui.Space(),
            cell.m_power = Number(),
            Ui.Stack(cell.m_score = Ui.Label().Heavy().Golden()).Width(ScoreWidth)).Padding(Gap, 4).Height(Height).Wide().With(row => (cell.m_ground, row.Spacing) = (row.Object.Get<Image>()!, Gap))).Wide(),
    ]).Wide();

    static IconWithText Number()
    {
        var (icon, value) = (Ui.Icon(null, 52), Ui.Label());
        var number = Ui.Row(8, icon, value).Object.Add<IconWithText>();
        (number.Icon, number.Text2) = (icon, value);
        return number;
    }
}
