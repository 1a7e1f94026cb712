/*
 * Lists the player's unlocked pets and, after them, those still locked, with one character on the
 * menu stage. Reconstruct fills both grids before the screen shows and again, queued, after the
 * pet events that OnEnable listens for. A click on a card opens the popup for its pet, and
 * OnCleanup marks the unlocked pets as inspected.
 */
using System.Collections;

namespace View;

/// <summary>All pets: those that the player has, and those still to be found.</summary>
public sealed partial class PetMenuContent() : CardMenuContent(RewardCategory.Pet)
{
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    /// <summary>
    /// Gives null if no card holds the pet, as with one that is both locked and disabled.
    /// </summary>
    public CardCell? GetFirstPetCellForPetId(string petId) => AllCells.FirstOrDefault(cell => cell.PetInstance?.CharacterId == petId);

    IEnumerable<CardCell> AllCells => m_unlocked.Cells.Concat(m_locked.Cells);

    public override void Reconstruct()
    {
        m_unlocked.Show(Sorted(pet => pet.IsUnlocked()), (cell, pet) => cell.Initialize(pet, OnPetCellClick));
        // Being disabled hides a pet only while it is locked; one that the player has unlocked
        // stays in the first grid.
        m_locked.Show(Sorted(pet => pet.IsLocked() && !pet.IsDisabled(Dc)), (cell, pet) => cell.Initialize(pet, OnPetCellClick));
        m_unlocked.Object.ActiveSelf = m_unlocked.Cells.Any();
        m_acquire.Value = Player.Conquests.Unlocked ? Loca.PetAcquireDescription2 : Loca.PetAcquireDescription1;
        m_acquire.Object.ActiveSelf = SaysWherePetsAre;
    }

    /// <summary>Whoever knows it can put it away.</summary>
    static bool SaysWherePetsAre
    {
        // The stored key says "hidden" and the property says "shown", so both accessors turn the
        // value round. A key that was never written reads as shown.
        get => PlayerPreferences.BoolKeyDoesNotExistOrIsFalse(PlayerPreferencesBoolKey.PetAcquisitionBannerHidden);
        set => PlayerPreferences.SetBool(PlayerPreferencesBoolKey.PetAcquisitionBannerHidden, !value);
    }

    /// <summary>
    /// Runs from right to left: the preference is flipped and stored first, then the same new value
    /// shows or hides the text.
    /// </summary>
    void OnInfoButtonClicked() => m_acquire.Object.ActiveSelf = SaysWherePetsAre = !SaysWherePetsAre;

    public static void Open() => OpenScreen<PetMenuContent>();

    protected override void OnPreShow(object? parameter)
    {
        Reconstruct();
        // The equipped pet comes first, then the first unlocked one in the inventory's order, and
        // the hero if there is neither.
        if ((Player.Pets.GetEquippedInstance(0) ?? Player.Pets.Instances.Find(static pet => pet.IsUnlocked())) is { } pet) MenuSystem.ResetAndShowMenuPet(pet);
        else MenuSystem.ResetAndShowOwnHero();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        m_list.VerticalPosition = 1;
        AllCells.Deal();
        StartRoutine(Strut());
        yield break;
    }

    /// <summary>Whoever stands on the stage wants to be seen.</summary>
    IEnumerator Strut()
    {
        const float Pause = 3;
        // Runs without end, in a routine of its own so that OnShow can finish. The character is
        // looked up anew each round, so a change on the stage is noticed and an empty stage is
        // passed over.
        for (; ; )
        {
            if (MenuSystem.CharacterMenuScene.PrimaryCharacter is { } view) MenuSystem.Greet(view);
            yield return Wait.RealSeconds(Pause);
        }
    }

    protected override void OnCleanup()
    {
        // FindAll gathers the pets into a list of its own before the first command runs, so the
        // commands don't disturb the loop.
        foreach (var pet in Player.Pets.Instances.FindAll(pet => pet.IsUnlocked() && !pet.Inspected)) Execute(new CmdInspectPet { PetCharacterId = pet.CharacterId });
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Hear(QueueReconstruct, On.PetEquipped, On.PetInspected, On.PetLevelUpped, On.PetCosmeticChanged);
    }

    /// <summary>
    /// The id decides between pets of equal rarity, compared ordinally so that the order doesn't
    /// depend on the device's language.
    /// </summary>
    static IEnumerable<PetInstance> Sorted(Func<PetInstance, bool> isWanted) =>
        Player.Pets.Instances.Where(isWanted).OrderBy(pet => pet.Template.Rarity).ThenBy(pet => pet.CharacterId, StringComparer.Ordinal);

    void OnPetCellClick(CardCell cell) => PetPopupContent.Open(new() { PetInstance = cell.PetInstance!, PetInventory = Player.Pets });
}
