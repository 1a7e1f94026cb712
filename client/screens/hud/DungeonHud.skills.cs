/*
 * Keeps the skill buttons in step with the hero and his state. ReinitializeSkillButtons assigns
 * the equipped skills, while RefreshSkillButtons decides which buttons are visible and usable.
 * PressSkillKeys turns number keys into the same Press and Release that a button gets, and
 * remembers held keys between calls.
 */
namespace View;

// The buttons of the hero's skills, and the keys 1 to 3 that press them too.
partial class DungeonHud
{
    /// <summary>
    /// The setters only store these flags; they take effect with the next RefreshSkillButtons and
    /// last until ForgetForcedSkills clears them.
    /// </summary>
    readonly bool[] m_skillButtonForceHidden = new bool[SkillSlots], m_skillButtonForceDisabled = new bool[SkillSlots], m_heldKeys = new bool[SkillSlots];

    int m_shownFocus;

    static int SkillSlots => ConfigSkills.Instance.MaxSkillSlotsCount;

    public IReadOnlyList<SkillHudButton> ActiveSkillButtons => m_skillButtons;

    /// <summary>Lessons show one thing after another.</summary>
    public void SetSkillButtonForceHidden(int slot, bool locked) => m_skillButtonForceHidden[slot] = locked;
    public void SetSkillButtonForceDisabled(int slot, bool disabled) => m_skillButtonForceDisabled[slot] = disabled;
    public void SimulateSkillButtonClick(int slot) => m_skillButtons[slot].Activate();

    /// <summary>Shows what the hero has equipped now.</summary>
    public void ReinitializeSkillButtons()
    {
        if (!GameLogic.Binder.GameState.GameplayRunning || Hero is not { } hero) return;

        // An empty slot yields null and becomes SkillType.NONE, so a button does not keep a skill
        // that was taken off.
        for (var slot = 0; slot < m_skillButtons.Length; slot++)
            m_skillButtons[slot].Initialize(hero.CharacterInstance.GetEquippedSkillInstance(slot, out _)?.SkillType ?? SkillType.NONE, hero);
    }

    void EmptySkillButtons()
    {
        foreach (var button in m_skillButtons) button.Initialize(SkillType.NONE, null);
    }

    void ForgetForcedSkills()
    {
        Array.Clear(m_skillButtonForceHidden);
        Array.Clear(m_skillButtonForceDisabled);
    }

    void RefreshSkillButtons()
    {
        var isLocked = IsCastingLocked();
        for (var slot = 0; slot < m_skillButtons.Length; slot++) m_skillButtons[slot].Refresh(!m_skillButtonForceHidden[slot], isLocked || m_skillButtonForceDisabled[slot]);
    }

    static bool IsCastingLocked()
    {
        if (Hero is not { IsDead: false, Silenced.IsActive: false, Stunned.IsActive: false } hero || hero.Has(PerkType.SkillLock)) return true;

        var dungeon = Dungeon!;
        // The first condition holds only in duels, until the rivals have clashed; the ban of the
        // node holds in any dungeon.
        return dungeon.IsDuel && !dungeon.ActiveRoom.RivalHeroesHaveClashed || !dungeon.Node.AreSkillsAllowed(App.Binder.DynamicConfig);
    }

    void RefreshFocusMeter()
    {
        var focus = Hero?.CurrentFocus ?? 0;
        m_focus.Object.ActiveSelf = focus > 0;
        // The text is written only when the number changes, which saves building the same string
        // again and again.
        if (focus > 0 && focus != m_shownFocus) m_focus.Value = $"Focus x{focus}";
        m_shownFocus = focus;
    }

    void PressSkillKeys()
    {
        var (hears, menus) = (VirtualJoystick.HearsKeys, Binder.MenuSystem);
        // While the last menu is closing, a key already held still counts as held, though new
        // presses are not yet heard.
        var isHandFree = hears || menus is { InTransition: true, TransitioningToMenuType: MenuType.NONE };
        for (var slot = 0; slot < m_skillButtons.Length; slot++)
        {
            // Slot 0 belongs to key 1, slot 2 to key 3.
            if (hears && Input.WentDown(Keys.One + slot))
            {
                TooltipMenu.Leave();
                m_skillButtons[slot].Press();
                m_heldKeys[slot] = true;
            }
            // A window that loses the focus never hears the key come up, and a menu that opens takes the hand from it.
            if (!m_heldKeys[slot] || isHandFree && Input.IsHeld(Keys.One + slot)) continue;
            // Clearing the flag along with it gives each press by key just one release.
            m_skillButtons[slot].Release();
            m_heldKeys[slot] = false;
        }
    }

    void OnSkillCooldownEnded(Character character, SkillType skillType)
    {
        // A skill without a config fails the pattern too, so it gets no flash.
        if (!character.IsLocalPlayerCharacter || ConfigGameplay.GetSharedSkillConfig(skillType, character) is not { Cooldown: > 0, CooldownBlocksUi: true }) return;

        foreach (var button in m_skillButtons)
            if (button.SkillType == skillType) button.PlayCooldownFlash();
    }
}
