/*
 * Answers whether single values of an offer or promotion are acceptable, from rewards and avatars
 * to prices, placements and product ids. The methods are static and keep no state; those that need
 * to know what exists get the configuration passed in. Where a check takes an optional flag, a
 * missing value passes only if the flag is set.
 */
namespace GameLogic;

/// <summary>Whether an offer of the server can be shown and given by this version of the game.</summary>
public static class PromotionValidator
{
    /// <summary>
    /// All or nothing: of three blueprints with one unknown, this gives false, while FindKnown
    /// returns the other two. A null entry counts as invalid.
    /// </summary>
    public static bool ValidateRewardBlueprintList(List<RewardBlueprint> blueprints, StaticConfiguration sc, DynamicConfiguration dc) =>
        blueprints is { Count: > 0 } && blueprints.TrueForAll(blueprint => blueprint?.IsValid(sc, dc) == true);

    /// <summary>A newer server may send what this version does not know. The player gets the rest all the same.</summary>
    public static List<RewardBlueprint> FindKnown(List<RewardBlueprint>? blueprints, StaticConfiguration sc, DynamicConfiguration dc) =>
        blueprints?.FindAll(blueprint => blueprint?.IsValid(sc, dc) == true) ?? [];

    /// <summary>None is fine too.</summary>
    public static bool ValidateAvatarId(string avatarId, StaticConfiguration sc)
    {
        if (string.IsNullOrEmpty(avatarId)) return true;

        var (characterId, number) = ParseAvatarId(avatarId);
        // An unknown character gives null, and comparing that with true yields false, so it is
        // refused like an unknown cosmetic.
        return sc.CharacterDatabase.FindEntry(characterId)?.HasCosmetic(number) == true;
    }

    /// <summary>
    /// An empty id gives a null character and number 0, so a caller has to tell that case apart
    /// before it looks the character up.
    /// </summary>
    public static (string CharacterId, int CosmeticNumber) ParseAvatarId(string avatarId) =>
        string.IsNullOrEmpty(avatarId) ? default : CharacterCosmetic.ParseCharacterIdIdAndCosmeticNumber(avatarId);

    public static bool ValidatePriority(int priority) => priority >= 0;
    public static bool ValidateIngamePrice(KeyValuePair<ResourceType, long> price) => price.Value >= 0;

    /// <summary>
    /// The flag excuses only a missing sprite. One that is present needs both its ids, even when it
    /// is optional.
    /// </summary>
    public static bool ValidateImageSprite(SpriteAtlasEntry sprite, bool optional) =>
        sprite == null ? optional : !string.IsNullOrEmpty(sprite.AtlasId) && !string.IsNullOrEmpty(sprite.SpriteId);

    public static bool ValidateIngamePlacement(ShopOffers.IngamePlacement placement, bool optional) => optional || placement != ShopOffers.IngamePlacement.None;
    public static bool ValidateItemId(string itemId, bool optional, StaticConfiguration sc) => string.IsNullOrEmpty(itemId) ? optional : sc.ItemDatabase.HasEntry(itemId);
    /// <summary>
    /// Zero passes here, while IsValid of an offer asks for more than zero.
    /// </summary>
    public static bool ValidateStackSize(int stackSize) => stackSize >= 0;
    /// <summary>
    /// With the flag set, any number passes, also a negative one such as -1.
    /// </summary>
    public static bool ValidateOverrideDurationSeconds(int seconds, bool optional) => optional || seconds > 0;
    public static bool ValidateProductId(string productId, bool optional, RealtimeConfiguration rc) => string.IsNullOrEmpty(productId) ? optional : rc.IapProducts.HasMultiEntry(productId);
    /// <summary>
    /// Letter case matters, so a scheme written in capitals is refused, as is null.
    /// </summary>
    public static bool ValidateDeeplinkTarget(string address) => address != null && (address.StartsWith("http://") || address.StartsWith("https://"));

    public static bool ValidateGemBundleProductId(string productId, bool optional, RealtimeConfiguration rc) =>
        string.IsNullOrEmpty(productId) ? optional : rc.IapProducts.HasGemBundle(productId);

    public static bool ValidateGemBundleAmount(int amount) => amount > 0;
    public static bool ValidateGemBundleBonusEndTimeEpoch(long end) => end >= 0;
    public static bool ValidateGlobalModifierTracking(string name, bool optional) => optional || !string.IsNullOrEmpty(name);
}
