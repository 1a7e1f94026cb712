/*
 * Fills a card of fixed size with what others may see of a player. Make lays it out in a given
 * tone, and Initialize writes each part anew, so one card can serve several players in turn. The
 * click handler is set apart from that, through Clicked, and stays when the card is filled again.
 */
namespace View;

/// <summary>A player as others meet him: his guild's emblem, his title and name, his guild, and how strong his hero is.</summary>
public sealed class PlayerInfoCell : Component
{
    /// <summary>
    /// TextWidth is handed to the name and the guild line; it is less than Width because the emblem
    /// stands beside them.
    /// </summary>
    const float Width = 460, Height = 148, TextWidth = 300, SignSize = 38;

    GuildEmblemCell m_emblem = null!;
    Image m_title = null!, m_fameSign = null!;
    Text m_name = null!, m_guild = null!, m_power = null!, m_fame = null!;

    internal Action<PlayerInfoCell>? Clicked { get; set; }

    internal static PlayerInfoCell Make(Tone tone) => Ui.Part<PlayerInfoCell>(cell =>
    [
        Ui.Pressable(() => cell.Clicked?.Invoke(cell), Ui.Card(tone,
            Ui.Stack(cell.m_emblem = GuildEmblemCell.Make(96), cell.m_title = Ui.Icon(null, 60).At(Align.LowerRight, -16, -10)),
            Ui.Column(0,
                cell.m_name = Ui.Label().Heavy().Aligned(Align.Left),
                cell.m_guild = Ui.Caption(),
                Ui.Row(8,
                    Ui.Icon("icon_mini_power", SignSize),
                    cell.m_power = Ui.Label().Sized(36).Golden(),
                    cell.m_fameSign = Ui.Icon("sprite_rumble_trophy", SignSize),
                    cell.m_fame = Ui.Label().Sized(36).Golden())).Gather(Align.Left)).Padding(16, 4).Gather(Align.Left).Size(Width, Height)).Size(Width, Height),
    ]);

    /// <param name="fame">What he has won in duels, where that counts.</param>
    public void Initialize(TitleInfo? title, GuildEmblemId emblem, string? guildName, string name, int power, int? fame = null)
    {
        m_emblem.Initialize(emblem);
        m_title.ShowTitle(title);
        m_name.Name(name, 40, TextWidth);
        // Null and empty both mean that he has no guild.
        m_guild.Value = string.IsNullOrEmpty(guildName) ? Loca.GuildNone : guildName.Plain();
        m_guild.Sized(28, TextWidth);
        m_power.Value = $"{power}";
        // A null fame is written as an empty text, and the next line hides it together with its
        // trophy. A fame of 0 is shown; only null hides it.
        m_fame.Value = $"{fame}";
        m_fameSign.Object.ActiveSelf = m_fame.Object.ActiveSelf = fame != null;
    }
}
