/*
 * Explains one look of a pet and offers to put it on, while the pet on the menu stage wears it.
 * OnPreShow works out the texts and whether the look can be equipped, hands them to the inherited
 * Show, and keeps the parameters in m_ip, from which Equip builds its command.
 */
namespace View;

/// <summary>A look of a pet. The pet behind wears it as long as the player looks.</summary>
public sealed class PetCosmeticTooltip : CosmeticTooltip
{
    InputParameters m_ip;

    public sealed record InputParameters
    {
        public required CharacterCosmetic PetCosmetic { get; init; }
        public PetInstance? PetInstance { get; init; }
        public PetInventory? PetInventory { get; init; }
        public bool DisableEquip { get; init; }
    }

    public static void Open(RectTransform beside, InputParameters look) => OpenTooltip<PetCosmeticTooltip>(beside, look, isBelow: true);

    protected override void OnPreShow(object? parameter)
    {
        m_ip = (InputParameters)parameter!;
        var look = m_ip.PetCosmetic;
        MenuSystem.ResetAndShowMenuPet(look.Character.Id, look.CosmeticNumber);

        // Without an inventory the left side is null, and null != false is true, so the look
        // counts as found. Only a clear "not unlocked" makes it missing.
        var isFound = m_ip.PetInventory?.IsCosmeticUnlocked(look.Id) != false;
        var description = look.IsDefaultCosmetic ? Loca.PetCosmeticBasicDescription : string.IsNullOrEmpty(look.SourceLoca) ? "" : Loca.PetCosmeticDescription(look.SourceLoca.Golden());
        // The pet must be given, be unlocked and wear another look. Equip relies on the pet being
        // there.
        Show(look.NameLoca, description, isFound, !m_ip.DisableEquip && isFound && m_ip.PetInstance is { } pet && pet.IsUnlocked() && pet.ActiveCosmeticNumber != look.CosmeticNumber);
    }

    protected override void Equip() => Execute(new CmdChangePetCosmetic { PetCharacterId = m_ip.PetInstance!.CharacterId, CosmeticNumber = m_ip.PetCosmetic.CosmeticNumber });

    [Template("Assets/Menu/PetCosmeticTooltip")]
    static SceneObject Layout() => Layout<PetCosmeticTooltip>();
}
