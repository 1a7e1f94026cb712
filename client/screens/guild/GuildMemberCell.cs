/*
 * Draws one guild member as a row with sign, name and role, and at its end either a value or the
 * tools. Show sets the member and the value; ShowTools, called after it, puts the tools in the
 * value's place. The tools change nothing themselves: they hand the cell, the pressed button and
 * the order to the callback given to Make.
 */
namespace View;

/// <summary>One member in a list, with what is compared there, or with what the player can do with him.</summary>
public sealed class GuildMemberCell : Component
{
    const float Height = 128, SignSize = 92, NameWidth = 400;

    MemberSign m_sign;
    Image m_ground, m_icon;
    Text m_name, m_role, m_value;
    LinearLayout m_valueRow, m_tools;
    PrettyButton m_promote, m_demote, m_kick;

    /// <summary>
    /// The names are also given to the tool buttons, so renaming a value renames its button.
    /// </summary>
    public enum Order { Demote, Kick, Promote }

    /// <summary>
    /// Set by Show and read by ShowTools and by the presses, so Show has to come first.
    /// </summary>
    public GuildMember Member { get; private set; }

    /// <param name="isRaised">Every other line, so that the eye keeps to its own.</param>
    /// <param name="icon">Of what is compared.</param>
    public void Show(GuildMember member, bool isRaised, string icon, string value)
    {
        // The player's own row gets the gold card even where isRaised is false, and text colours
        // to go with it.
        var isOwn = member.Id == GameLogic.Binder.GameState.Player.Id;
        Member = member;
        (m_ground.Sprite, m_ground.Enabled) = (Skins.Card(isOwn ? Tone.Gold : Tone.Navy), isOwn || isRaised);
        m_sign.Show(member);
        m_name.Name(member.DisplayName, 42, NameWidth);
        m_role.Value = member.Role.NameLoca();
        m_role.Colored(member.Role switch { GuildRole.Leader => TextColor.Gold, GuildRole.Officer => Tone.Fire.Light, _ => TextColor.Soft }).OnGold(isOwn);
        m_icon.Sprite = Sprites.Find(icon);
        (isOwn ? m_value.Colored(TextColor.White) : m_value.Golden()).Value = value;
        (m_valueRow.Object.ActiveSelf, m_tools.Object.ActiveSelf) = (true, false);
    }

    /// <summary>Shows what somebody of that role may do with the member.</summary>
    public void ShowTools(GuildRole role, bool isOwn)
    {
        (m_valueRow.Object.ActiveSelf, m_tools.Object.ActiveSelf) = (false, true);
        // The first role is that of the player looking on, the second that of the member in the
        // row.
        m_promote.Object.ActiveSelf = ConfigGuild.CanPromoteMember(role, Member.Role);
        m_demote.Object.ActiveSelf = ConfigGuild.CanDemoteMember(role, Member.Role);
        // Nobody is offered to kick himself, whatever the roles would allow.
        m_kick.Object.ActiveSelf = !isOwn && ConfigGuild.CanKickMember(role, Member.Role);
    }

    /// <summary>
    /// Without a callback the tools can still be pressed, but nothing follows.
    /// </summary>
    internal static GuildMemberCell Make(Action<GuildMemberCell, PrettyButton, Order>? order = null) => Ui.Part<GuildMemberCell>(cell =>
    [
        Ui.Pressable(() => InspectMenuContent.Open(cell.Member.Id, InspectPlayerRequest.InspectPlayerRequestSource.Guild), Ui.Card(
            cell.m_sign = MemberSign.Make(SignSize),
            Ui.Column(2, cell.m_name = Ui.Label().Heavy(), cell.m_role = Ui.Caption()).Gather(Align.Left).Width(NameWidth),
            Ui.Space(),
            cell.m_valueRow = Ui.Row(10, cell.m_icon = Ui.Icon(null, 56), cell.m_value = Ui.Label().Heavy().Sized(46)),
            cell.m_tools = Ui.Row(10,
                cell.m_promote = cell.Tool("icon_mini_arrow_up", Tone.Green, order, Order.Promote),
                cell.m_demote = cell.Tool("icon_mini_arrow_down", Tone.Blue, order, Order.Demote),
                cell.m_kick = cell.Tool("icon_mini_button_close", Tone.Red, order, Order.Kick)).Hidden()).Padding(20, 6).Height(Height).Wide().With(row => cell.m_ground = row.Object.Get<Image>()!)).Wide(),
    ]).Wide();

    PrettyButton Tool(string icon, Tone tone, Action<GuildMemberCell, PrettyButton, Order>? order, Order what)
    {
        // Declared before the button is made, because the handler has to pass on the very button
        // that holds it. By the time of a press the variable is filled.
        PrettyButton tool = null!;
        return tool = Ui.IconButton(icon, () => order?.Invoke(this, tool, what), tone, 88).Named($"{what}");
    }
}
