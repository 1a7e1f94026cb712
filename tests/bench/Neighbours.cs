/*
 * Fills an empty peer with three guilds of invented players, then keeps them chatting and
 * contributing. The constructor founds the guilds once, and each call of Live lets at most one
 * neighbour per guild speak, depending on how long the chat has been silent. All guilds, chats and
 * contributions live in the peer; this class holds only the fixed texts and a random source.
 */
using Network;

namespace Bench;

/// <summary>Invented players who make the stand-in server a place with people: they have guilds that let everybody in, answer who talks to them, and fill the chest.</summary>
sealed class Neighbours
{
    const int SecondsOfSilence = 25, SecondsToAnswer = 3;

    static readonly (string Name, string Motto, string[] Members)[] s_guilds =
    [
        ("Night Owls", "Late but merry", ["Mira", "Bartholomew", "Finn", "Pip", "Old Gus", "Nell", "Toad"]),
        ("Early Birds", "First in the fort, first at the soup", ["Hild", "Ravi", "Juno", "Sir Crumb"]),
        ("The Last To Leave", "Somebody must put out the torches", ["Mortimer", "Bo", "Wanda", "Ash", "Quill"]),
    ];

    static readonly string[] s_words =
    [
        "Ha, same here!", "Try it with frost, that always works for me.", "Who takes me along as a companion?", "Three more nodes and the chest goes up again.", "I found boots. Again.", "Good luck!",
        "That boss has more life than my whole family.", "Has anybody seen my hen?", "One more dungeon, then I go to bed. Really.",
    ];

    readonly Peer m_peer;
    readonly Random m_chance = new();

    public Neighbours(Peer peer)
    {
        m_peer = peer;
        // A peer that already has guilds is left as it is, so nobody is founded twice.
        if (peer.Guilds.Count > 0) return;

        foreach (var (name, motto, members) in s_guilds)
        {
            var ids = members.Select(peer.Meet).ToList();
            peer.Ask(new CreateGuildRequest
            {
                PlayerId = ids[0], Name = name, Motto = motto, EmblemId = GuildSettingsPopupContent.RollEmblem(default), RequiredPower = ConfigGuild.SettingsRequiredPowerRange.Min,
            });
            // The first member has founded the guild; the others join the newest one, so this
            // relies on the request above having added it at the end.
            foreach (var id in ids.Skip(1)) peer.Ask(new JoinGuildRequest { PlayerId = id, GuildId = peer.Guilds[^1].Id });
        }
    }

    T Choose<T>(IReadOnlyList<T> things) => things[m_chance.Next(things.Count)];

    /// <summary>Only where somebody hears it.</summary>
    public void Live()
    {
        foreach (var guild in m_peer.Guilds)
        {
            var neighbours = guild.Players.Keys.Where(m_peer.IsStranger).ToList();
            // Skips guilds with no invented player to speak, and those with nobody else to listen.
            if (neighbours.Count == 0 || neighbours.Count == guild.Players.Count) continue;

            var last = m_peer.Chats[guild.Id][^1];
            var isAddressed = last is PlayerChatMessage { PlayerId: var speaker } && !m_peer.IsStranger(speaker);
            // A real player's message is answered after 3 seconds; after a neighbour's own, 25
            // must pass.
            if (Game.DeviceTime.ToUnixTimeSeconds() - last.Timestamp < (isAddressed ? SecondsToAnswer : SecondsOfSilence)) continue;

            var one = Choose(neighbours);
            m_peer.Notice(one);
            // Looks at the last 7 messages, two fewer than the 9 sayings, so at least two unused
            // ones always remain to choose from.
            var said = m_peer.Chats[guild.Id].TakeLast(s_words.Length - 2).OfType<PlayerChatMessage>().Select(static message => message.Message);
            m_peer.Say(guild, new PlayerChatMessage { PlayerId = one, Message = Choose([.. s_words.Except(said)]) });
            m_peer.Contribute(one, ConfigTournament.CurrentTournamentNumber(Game.DeviceTime.UtcDateTime), m_chance.Next(1, 80));
        }
    }
}
