using MessagePack;

namespace GameLogic;

/// <summary>Replaces cards on the vendor's table that the player can no longer gain from.</summary>
[UnionKey(44)]
[MessagePackObject]
public class CmdRerollInvalidVendorCards : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var cards = Player.Vendor.CurrentShopCards;
        for (var slot = 0; slot < cards.Count; slot++)
            if (cards[slot] is { } card && !IsWorthBuying(card.RewardBlueprint)) cards[slot] = CmdRefreshVendor.RollForSlot(card.VendorRefreshId, slot, Player, Dc, Sc, m_random);
        return null;
    }

    bool IsWorthBuying(RewardBlueprint blueprint) => blueprint switch
    {
        null => false,
        RewardBlueprintFixedSkill skill => IsWorthBuying(Player.Characters.GetFirstSkillInstanceOfType(skill.SkillType), skill.Amount),
        RewardBlueprintFixedTalent talent => IsWorthBuying(Player.Characters.GetFirstTalentInstanceOfType(talent.TalentType), talent.Amount),
        RewardBlueprintFixedPet pet => IsWorthBuying(Player.Pets.GetFirstInstanceWithId(pet.PetCharacterId), pet.Amount),
        _ => true,
    };

    /// <summary>A single card is there to unlock, a pile of them to level up.</summary>
    static bool IsWorthBuying(Card card, int amount) => card == null || !(amount == 1 ? card.IsUnlocked() : card.IsAtMaxLevel());
}
