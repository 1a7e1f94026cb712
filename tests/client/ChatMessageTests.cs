/*
 * Turns each kind of guild chat message into the words a member reads and compares them with a
 * table. The one test builds a guild with Ann as member and Bob as a former member, runs each
 * entry of s_cases through ChatMessageContent.TryParse and strips the markup with Plain. A null in
 * the table means that TryParse must refuse the message, as it does for an unknown item or an act
 * that does not exist.
 */
using Network;

/// <summary>What the guild reads of what its members do.</summary>
public sealed class ChatMessageTests : ScreenTests
{
    /// <summary>
    /// Ann is added to the guild as a member, while Bob is known only from PastMemberNames, so his
    /// cases show that names outlive membership.
    /// </summary>
    static readonly Guid s_ann = Guid.NewGuid(), s_bob = Guid.NewGuid();

    static readonly ItemInstance s_item = new() { ItemId = "Weapon028" };

    /// <summary>
    /// Some entries differ only in what they leave out. An empty PlayerName falls back to the
    /// guild's name for that id, and an id the guild has never known reads UNKNOWN. A role change
    /// without a NewRole reads Member.
    /// </summary>
    static readonly (ChatMessage Message, string? Words)[] s_cases =
    [
        (new PlayerChatMessage { PlayerId = s_ann, Message = "1 < 2" }, "1 < 2"),
        (new PlayerItemMessage { PlayerId = s_ann, ItemInstance = s_item }, "Ann showcases Old Broom."),
        (new PlayerItemMessage { PlayerId = s_ann, ItemInstance = new() }, null),
        (new PlayerGainedItemMessage { PlayerId = s_ann, Item = s_item }, "Ann got Old Broom!"),
        (new PlayerGainedItemMessage { PlayerId = s_ann, Item = new() { ItemId = "Unknown" } }, null),
        (new JoinRequestMessage { PlayerId = Guid.NewGuid(), PlayerName = "Cid" }, "Cid requested to join the guild."),
        (new PlayerJoinedMessage { PlayerId = s_ann, PlayerName = "" }, "Ann joined the guild!"),
        (new PlayerLeftMessage { PlayerId = s_bob }, "Bob left the guild"),
        (new PlayerLeftMessage { PlayerId = Guid.NewGuid() }, "UNKNOWN left the guild"),
        (new PlayerKickedMessage { KickedPlayerId = s_bob, KickingPlayerId = s_ann }, "Ann kicked Bob from the guild"),
        (new PlayerChangedNameMessage { PlayerId = s_ann, OldName = "Anna", NewName = "Ann" }, "Anna changed their name to Ann"),
        (new PlayerCompletedDungeonMessage { PlayerId = s_ann, ActNumber = 99, Difficulty = 1 }, null),
        (new GuildInfoEditedMessage { PlayerId = s_ann }, "Ann edited guild information."),
        (new PlayerRoleChangedMessage { PlayerId = s_ann, AuthorPlayerId = s_bob, ChangeType = ChangePlayerRoleRequest.RoleChangeType.Demotion }, "Bob demoted Ann to Member"),
        (new PlayerRoleChangedMessage { PlayerId = s_ann, AuthorPlayerId = s_bob, NewRole = GuildRole.Officer }, "Bob promoted Ann to Officer"),
        (new PlayerTitleUnlockedMessage { PlayerId = s_ann, Title = new(ConfigTitles.ActiveTitles[0], 99) }, null),
        (new PlayerGainedChampionBoostMessage { PlayerId = s_ann, BoostType = BoostType.TournamentChampion }, "Ann claimed the Champion's Boost."),
        (new StrongholdPerkGainedMessage { PlayerId = s_ann, Perk = TowerAbilityType.MarkArrows }, "Ann added Mark Boost to Stronghold towers!"),
    ];

    [Fact]
    public void Each_message_has_its_words_and_one_that_cannot_be_told_is_left_out()
    {
        var guild = new Guild { PastMemberNames = { [s_bob] = "Bob" } };
        guild.AddPlayer(s_ann, "Ann", GuildRole.Leader, null, 1, 0, 0);
        // Both columns are compared as whole sequences, so position matters and a refused message
        // keeps its place as null.
        Assert.Equal(s_cases.Select(static it => it.Words), s_cases.Select(it => ChatMessageContent.TryParse(guild, it.Message, out var content) ? Plain(content.Message) : null));
    }

    /// <summary>
    /// Removes bold and colour tags and the invisible word joiner U+2060. A bare less-than sign
    /// stays, because the pattern wants b or color right after it; "1 &lt; 2" therefore survives.
    /// </summary>
    static string Plain(string words) => System.Text.RegularExpressions.Regex.Replace(words, "</?(b|color)[^>]*>|\u2060", "");
}
