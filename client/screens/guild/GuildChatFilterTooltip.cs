/*
 * Lets the player switch three groups of chat messages on or off. Each switch writes its
 * preference at once, and the callback given to Open runs when the tooltip is cleaned up, which is
 * when the chat rebuilds its list.
 */
using Key = App.PlayerPreferencesBoolKey;

namespace View;

/// <summary>What kinds of message the player wants to see in the chat.</summary>
public sealed class GuildChatFilterTooltip : MenuContent
{
    /// <summary>
    /// The stored values mean the reverse of the key names: true hides the group, so a switch that
    /// is on stores false.
    /// </summary>
    static readonly Key[] s_keys = [Key.GuildChatFilterChatEnabled, Key.GuildChatFilterGameplayEnabled, Key.GuildChatFilterGuildEnabled];

    /// <summary>
    /// Filled by Choice while the layout is built, so the order of the Choice calls must match
    /// s_keys.
    /// </summary>
    readonly List<Toggle> m_switches = [];
    Action m_closed;

    public static void Open(RectTransform beside, Action closed) => OpenTooltip<GuildChatFilterTooltip>(beside, closed);

    protected override void OnPreShow(object? parameter)
    {
        m_closed = (Action?)parameter ?? (static () => { });
        for (var i = 0; i < s_keys.Length; i++) m_switches[i].IsOn = !PlayerPreferences.GetBool(s_keys[i]);
    }

    protected override void OnCleanup() => m_closed();

    LinearLayout Choice(Key key, string name) =>
        Ui.Row(40, Ui.Label(name), Ui.Space(), Ui.Switch(true, isOn => PlayerPreferences.SetBool(key, !isOn)).Named(name).With(m_switches.Add)).Wide();

    [Template("Assets/Menu/GuildChatFilterTooltip")]
    static SceneObject Layout() => Ui.Tooltip<GuildChatFilterTooltip>(screen =>
    [
        Ui.Label(Loca.GuildChatFilterTitle.ToUpperLoca()).Heavy(),
        Ui.Caption(Loca.GuildChatFilterDescription),
        screen.Choice(s_keys[0], Loca.GuildChatFilterGroupChat), screen.Choice(s_keys[1], Loca.GuildChatFilterGroupGameplay), screen.Choice(s_keys[2], Loca.GuildChatFilterGroupGuild),
    ]);
}
