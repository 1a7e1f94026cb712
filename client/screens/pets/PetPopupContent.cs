/*
 * Shows one pet with its description, perk and looks, and the buttons to equip it or raise its
 * level. The Mode in InputParameters decides what is offered: only Default, for the player's own
 * pets, marks the pet as inspected and allows equipping and levelling. OnPreShow stores the
 * parameters and calls Reconstruct, which redraws all parts from Pet; a changed look of this pet
 * queues another rebuild. Tooltips dress the same pet on the menu stage, so Refresh puts the
 * popup's own choice back.
 */
using System.Collections;

namespace View;

/// <summary>One pet, large and alive: what it does at its level, its looks, and what the player can do with it.</summary>
public sealed partial class PetPopupContent : MenuContent
{
    static readonly Quaternion s_halfTurned = Rotations.Euler(0, -25, 0);

    /// <summary>Of the player; of another one; one that can be won.</summary>
    public enum Mode { Default, Inspect, View }

    public sealed record InputParameters
    {
        public Mode Mode { get; init; }
        public required PetInstance PetInstance { get; init; }

        /// <summary>Tells which looks are there; none for another player's pet.</summary>
        public PetInventory? PetInventory { get; init; }

        /// <summary>The look in which it is shown, if not in its own.</summary>
        public int? CosmeticNumberPreview { get; init; }
    }

    public InputParameters InputParams { get; private set; }

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    PetInstance Pet => InputParams.PetInstance;

    public override void Reconstruct()
    {
        ShowOnStage();
        m_title.Value = Pet.Template.NameLoca.ToUpperLoca();
        m_cell.Initialize(Pet, OnPetCellClicked, isForeign: InputParams.Mode == Mode.Inspect);

        var canLevelUp = InputParams.Mode == Mode.Default && Pet.CanLevelUp(Dc, Player);
        // The difference between the next level and this one: 12 after 10 gives a gain of 2. The
        // next level is asked for only when the pet can rise, otherwise the description gets no
        // gain.
        var gain = canLevelUp ? MenuHelpers.Gain(Pet.GetBaseDamageBonusModifierPct(Dc, Pet.Level + 1) - Pet.GetBaseDamageBonusModifierPct(Dc)) : "";
        m_description.Value = MenuHelpers.GetFormattedPetDescription(Pet, gain);
        ShowPerk();
        ShowLooks();
        ShowButtons(canLevelUp);
        // Looked up among the player's own pets and not taken from Pet, which in Inspect mode
        // belongs to somebody else.
        m_luckyCharm.Show(WishType.Pet, Pet.CharacterId, Player.Pets.GetFirstInstanceWithId(Pet.CharacterId), Loca.PetLuckyCharmDescription2, Loca.PetLuckyCharmDescription1);
    }

    /// <summary>What lay over the popup may have shown another look.</summary>
    public override void Refresh() => ShowOnStage();

    /// <summary>
    /// A look given for preview goes before the one that the pet wears.
    /// </summary>
    void ShowOnStage() => MenuSystem.ResetAndShowMenuPet(Pet.CharacterId, InputParams.CosmeticNumberPreview ?? Pet.ActiveCosmeticNumber);

    public static void Open(InputParameters what) => OpenPopup<PetPopupContent>(what, what.Mode == Mode.Default ? null : PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        InputParams = (InputParameters)parameter!;
        // Sent only for an unlocked pet of the player that is not yet marked, so later openings
        // send nothing.
        if (InputParams.Mode == Mode.Default && Pet.IsUnlocked() && !Pet.Inspected) Execute(new CmdInspectPet { PetCharacterId = Pet.CharacterId });
        Reconstruct();
        MenuSystem.CharacterMenuScene.Transform.LocalRotation = s_halfTurned;
    }

    /// <summary>A look that can be won is named at once.</summary>
    protected override IEnumerator OnShow(object? parameter)
    {
        while (MenuSystem.InTransition) yield return null;
        // Without a preview the number is null, which equals no look, so no tooltip opens.
        // Otherwise the first cell that offers this look is treated as if clicked, once the menu's
        // transition is over.
        if (m_looks.Cells.FirstOrDefault(cell => ((CharacterCosmetic)cell.Payload!).CosmeticNumber == InputParams.CosmeticNumberPreview) is { } look) OnPetCosmeticClicked(look);
    }

    protected override void OnEnable() => Hear(On.PetCosmeticChanged, OnPetCosmeticChanged);

    void OnPetCosmeticChanged(PetInstance pet)
    {
        // The event also comes for other pets, which don't concern this popup.
        if (pet == Pet) QueueReconstruct();
    }

    /// <summary>All perks of a pet are steps of one, which grows with its level.</summary>
    void ShowPerk()
    {
        var perk = Pet.Template.GatedPerks?.TryGetInstance(0);
        m_perk.Object.ActiveSelf = perk != null;
        if (perk == null) return;
        // With 2 of 5 steps reached the note reads "2/5" and the text gives the total at the
        // present level. With none reached there is no total to tell, so the general description
        // stands in.
        var reached = Pet.CountUnlockedGatedPerks();
        m_perk.Initialize(perk, PerkCell.PerkVisualStyle.Gated, note: $"{reached}/{Pet.Template.GatedPerks!.Instances.Count}", clicked: OnGatedPerkCellClick, description: reached == 0
            ? Loca.ItemPerkPetGatedDescription : MenuHelpers.GetFormattedPerkDescription(perk.Type, Pet.GetGatedPerksTotalModifierAtLevel(Pet.Level)));
    }

    /// <summary>In the place of the look that it has stands the one that it was found with.</summary>
    void ShowLooks()
    {
        var pets = InputParams.PetInventory;
        // Without an inventory the list is empty, so the callback below never runs and may take
        // pets as present. The default look is left out here, and a disabled one stays only if it
        // is already unlocked.
        var looks = pets == null ? [] : Pet.Template.AllCosmetics.FindAll(look => !look.IsDefaultCosmetic && (!look.IsDisabled(Dc) || pets.IsCosmeticUnlocked(look.Id)));
        m_looks.Object.ActiveSelf = looks.Count > 0;
        m_looks.Show(looks, (cell, look) =>
        {
            // With looks 1 and 2 beside the default and 2 being worn, the cells offer 1 and the
            // default. If the default is worn nothing is swapped, and they offer 1 and 2.
            var offered = look.CosmeticNumber == Pet.ActiveCosmeticNumber ? Pet.Template.GetDefaultCosmetic() : look;
            cell.InitializeWithPetCosmetic(offered.Id, dimmed: !pets!.IsCosmeticUnlocked(offered.Id), OnPetCosmeticClicked);
            // Holds the look that is offered, not the one from the list, because OnShow and the
            // click handler read it back from here.
            cell.Payload = offered;
        });
    }

    void ShowButtons(bool canLevelUp)
    {
        // Both buttons need all three conditions; a pet that is locked, disabled or not the
        // player's shows neither.
        var isOwn = InputParams.Mode == Mode.Default && Pet.IsUnlocked() && !Pet.IsDisabled(Dc);
        EquipButton.Object.ActiveSelf = LevelUpButton.Object.ActiveSelf = isOwn;
        EquipButton.Word = Pet.IsEquipped() ? Loca.UiPromptUnequip : Loca.UiPromptEquip;
        LevelUpButton.Interactable = canLevelUp;
        LevelUpButton.Word = Pet.IsAtMaxLevel() ? Loca.UiStatusMaxLevel : Loca.UiPromptLevelUp;
        // Disabled is asked before locked, so a pet that is both is called disabled. Outside
        // Default the note is empty, and the next line hides it.
        m_note.Value = InputParams.Mode != Mode.Default ? "" : Pet.IsDisabled(Dc) ? Loca.UiStatusDisabled.ToUpperLoca() : Pet.IsLocked() ? Loca.UiStatusNotFoundYet.ToUpperLoca() : "";
        m_note.Object.ActiveSelf = m_note.Value != "";
    }

    void OnEquip()
    {
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_SkillEquip);
        // The one button does both: an equipped pet gets slot -1, which takes it off, any other
        // gets slot 0.
        Execute(new CmdEquipPet { PetCharacterId = Pet.CharacterId, NewEquippedSlotIdx = Pet.IsEquipped() ? -1 : 0 });
        Close();
    }

    void OnLevelUp()
    {
        // A refused command ends here with nothing opened or redrawn. The ceremony has to wait for
        // success, since it compares the level reached with the one below.
        if (!Execute(new CmdLevelUpPet { PetCharacterId = Pet.CharacterId })) return;
        PetLevelUpCeremony.Open(Pet);
        Reconstruct();
    }

    void OnGatedPerkCellClick(PerkCell cell) => PerkTooltip.Open(
        new(cell.VisualStyle, PerkCell.NameOf(cell.PerkInstance, cell.VisualStyle), string.Join("\n", PerkSteps()), Loca.ItemPerkPetGatedDescription), cell.TooltipTm);

    IEnumerable<string> PerkSteps()
    {
        // The index of the last step reached: 3 unlocked steps give 2, and only that line is
        // coloured. With none unlocked it is -1, which matches no step.
        var reached = Pet.CountUnlockedGatedPerks() - 1;
        for (var step = 0; step < Pet.Template.GatedPerks.Instances.Count; step++)
        {
            var level = ConfigPets.GetUnlockLevelForPerk(step);
            // Gives the total that the perk has at the level of this step, not what the step alone
            // adds.
            var text = MenuHelpers.GetFormattedPerkDescription(Pet.Template.GatedPerks.Instances[step].Type, Pet.GetGatedPerksTotalModifierAtLevel(level), useColors: step == reached);
            yield return step == reached ? Loca.UiStatusLabelled(Loca.UiStatusLevelNumber(level).Golden(), text) : Loca.UiStatusLabelled(Loca.UiStatusLevelNumber(level), text);
        }
    }

    /// <summary>Above stands the pet, which tries the look on.</summary>
    void OnPetCosmeticClicked(RewardCell cell) => ExplainLook(cell.RectTm, (CharacterCosmetic)cell.Payload!);
    /// <summary>
    /// The card stands for the look that the pet wears now, so a click on it explains that one.
    /// </summary>
    void OnPetCellClicked(CardCell cell) => ExplainLook(cell.RectTm, Pet.GetActiveCosmetic());

    /// <summary>
    /// Outside Default the tooltip is told to disable equipping, so the looks of a foreign pet or
    /// of a prize can be viewed but not put on.
    /// </summary>
    void ExplainLook(RectTransform beside, CharacterCosmetic look) => PetCosmeticTooltip.Open(beside, new()
    {
        PetCosmetic = look, PetInstance = Pet, PetInventory = InputParams.PetInventory, DisableEquip = InputParams.Mode != Mode.Default,
    });
}
