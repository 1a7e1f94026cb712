namespace GameLogic;

/// <summary>Whether an offer of the server can be shown and given by this version of the game.</summary>
public static class PromotionValidator
{
    public static bool ValidateRewardBlueprintList(List<RewardBlueprint> blueprints, StaticConfiguration sc, DynamicConfiguration dc) =>
        blueprints is { Count: > 0 } && blueprints.TrueForAll(blueprint => blueprint?.IsValid(sc, dc) == true);

    /// <summary>None is fine too.</summary>
    public static bool ValidateAvatarId(string avatarId, StaticConfiguration sc)
    {
        if (string.IsNullOrEmpty(avatarId)) return true;

        var (characterId, number) = ParseAvatarId(avatarId);
        return !string.IsNullOrEmpty(characterId) && sc.CharacterDatabase.HasEntry(characterId) && sc.CharacterDatabase.GetEntry(characterId).HasCosmetic(number);
    }

    public static (string CharacterId, int CosmeticNumber) ParseAvatarId(string avatarId) =>
        string.IsNullOrEmpty(avatarId) ? default : CharacterCosmetic.ParseCharacterIdIdAndCosmeticNumber(avatarId);
}
