/*
 * Builds the events for a player's progress and for his guild: bounties, achievements, titles,
 * levels, tutorials, his looks, and guilds made, joined or left. Plain facts go straight to Now
 * under an event name of their own. Families with several actions, such as bounties and guilds, go
 * through one private method that sets the pairs they have in common, and the public methods add
 * only what is special to their action. Act, Now and With are shared with the rest of the class.
 */
namespace App;

// How the player comes on, and whom he meets.
partial class TrackingEvent
{
    /// <summary>
    /// Receiving and completing share one builder, so both events of a bounty carry the same keys
    /// and can be matched by id.
    /// </summary>
    public static TrackingEvent CreateReceiveBountyEvent(BountyInstance bounty, int previousCompletions) => CreateBounty("received", bounty, previousCompletions);
    public static TrackingEvent CreateCompleteBountyEvent(BountyInstance bounty, int previousCompletions) => CreateBounty("completed", bounty, previousCompletions);

    /// <summary>
    /// The name is looked up in default English, so that one bounty has one name in the data
    /// whatever language the player uses.
    /// </summary>
    static TrackingEvent CreateBounty(string action, BountyInstance bounty, int completions) => Act("bounty", action,
        ("category", $"{bounty.Template.Category}"), ("name", ConfigLoca.LookupDefaultEnglish(bounty.Template.Name)), ("id", Text(bounty.Id)), ("previous_completions", Text(completions)));

    public static TrackingEvent CreateAchievement(short achievementId, short titleId, int titleCompletions) =>
        Now("achievement", ("achievement_id", Text(achievementId)), ("title_id", Text(titleId)), ("title_completions", Text(titleCompletions)));

    /// <param name="action">"equipped" or "unlocked_tier".</param>
    public static TrackingEvent CreateTitleEvent(string action, TitleInfo? title) =>
        Act("title", action, ("title_id", title is { } one ? Text(one.TitleId) : "none"), ("title_tier", title is { } same ? Text(same.Tier) : "none"));

    public static TrackingEvent CreateLevelUpEvent(int newLevel) => Now("level_up", ("new_level", Text(newLevel)));
    public static TrackingEvent CreateTutorialStepEvent(string tutorialId) => Now("tutorial", ("tutorial_id", tutorialId));
    /// <summary>
    /// An event of its own, not an action of "tutorial", and its key is from_tutorial_id: the
    /// tutorial at which the player began to skip.
    /// </summary>
    public static TrackingEvent CreateSkipTutorialsEvent(string tutorialId) => Now("skip_tutorials", ("from_tutorial_id", tutorialId));
    public static TrackingEvent CreateReceiveGuildchest(int chestLevel) => Now("receive_guild_chest", ("chest_level", Text(chestLevel)));
    public static TrackingEvent CreateGameRatedEvent() => Now("game_rated");

    /// <summary>
    /// The facial hair is cast to int so that it goes out as a number and not as the name of an
    /// enum member. The name is sent only once there has been a rename: with a renameCount of 0 the
    /// key new_name is left out.
    /// </summary>
    public static TrackingEvent CreateCharacterCustomizationEvent(bool isFemale, string name, int renameCount, CharacterCustomizationData look) => Now("character_customization",
        ("skin_color", look.SkinColorId), ("eye_color", look.EyeColorId), ("hair_color", look.HairColorId), ("hair_style", look.HairStyleId), ("facial_hair", (int)look.FacialHairId),
        ("is_female", isFemale), ("hide_helmet", look.HelmetHidden), (If(renameCount > 0, "new_name"), name));

    public static TrackingEvent CreateCreateGuildEvent(Guid guildId, string name, int members, int powerRequirement) => CreateGuild("created", guildId, name, members, powerRequirement);

    /// <summary>
    /// Leaving and being thrown out are both the action "left", and only the kicked pair tells them
    /// apart.
    /// </summary>
    public static TrackingEvent CreateLeaveGuildEvent(Guid guildId, string name, int members, int powerRequirement, bool kicked) =>
        CreateGuild("left", guildId, name, members, powerRequirement).With(("kicked", Text(kicked)));

    /// <summary>
    /// Joining adds how the guild was found and how it takes members to the pairs that the other
    /// guild actions have.
    /// </summary>
    public static TrackingEvent CreateJoinGuildEvent(
        Guid guildId, string name, int members, string searchSource, int searchPosition, JoiningMode joiningMode, long guildScore, int powerRequirement) => CreateGuild("joined", guildId, name, members, powerRequirement).With(
        ("joining_mode", Lower(joiningMode)), ("guild_score", Text(guildScore)), ("search_source", searchSource), ("search_position", Text(searchPosition)));

    /// <summary>
    /// The common part of created, left and joined. A key added here appears in all three.
    /// </summary>
    static TrackingEvent CreateGuild(string action, Guid guildId, string name, int members, int powerRequirement) => Act("guild", action,
        ("guild_id", $"{guildId}"), ("guild_name", name), ("power_requirement", Text(powerRequirement)), ("member_count", Text(members)));

    /// <summary>
    /// Does not go through CreateGuild, so it carries neither the member count nor the power
    /// requirement.
    /// </summary>
    public static TrackingEvent CreateGuildLinkEvent(Guid guildId, string name, ItemInstance item) =>
        Now("guild_link", ("guild_id", $"{guildId}"), ("guild_name", name), ("item_id", IdOf(item)));
}
