/*
 * Equips, exchanges and levels talents and skills through their menus, and reads the outcome from
 * the player's own instances. The constructor gives the hero six talents of level 1 and opens the
 * talent menu, so tests about talents can start with Choose or Equip. The test about skills opens
 * its own menu over that and also scrolls it.
 */
using Binder = View.Binder;

/// <summary>What a player does with skills and talents, by nothing but the screens.</summary>
public sealed class CardScreenTests : ScreenTests
{
    readonly TalentInventory m_talents;

    public CardScreenTests()
    {
        m_talents = Player.Characters.ActiveCharacter.Talents;
        // Six are needed: four to fill the places, one to exchange, and one whose exchange is
        // called off.
        foreach (var talent in m_talents.Instances.Take(6)) talent.Level = 1;
        Open(TalentMenuContent.Open);
    }

    static void Open(Action open)
    {
        open();
        Person.Wait(0.5f);
    }

    static TalentMenuContent Menu => Binder.MenuContentResources.GetSharedResource<TalentMenuContent>();
    static void Choose(TalentInstance talent) => Person.Click(Menu.GetFirstTalentCellForTalentType(talent.TalentType)!.Button);

    /// <summary>
    /// With all places taken this ends in the question which talent is to go, and the next Choose
    /// answers it.
    /// </summary>
    void Equip(TalentInstance talent)
    {
        Choose(talent);
        Person.Click("EQUIP");
    }

    [Fact]
    public void When_all_places_are_taken_a_new_talent_is_exchanged_for_an_old_one()
    {
        for (var slot = 0; slot < 4; slot++) Equip(m_talents.Instances[slot]);
        Assert.Equal([0, 1, 2, 3], m_talents.Instances.Take(4).Select(talent => talent.EquippedSlotIdx));

        Equip(m_talents.Instances[4]);
        Assert.True(Person.Sees(Loca.TalentReplaceDescription));
        Choose(m_talents.Instances[2]);
        // The new talent takes over place 2 from the old one, and -1 means that a talent is in no
        // place.
        Assert.Equal((-1, 2), (m_talents.Instances[2].EquippedSlotIdx, m_talents.Instances[4].EquippedSlotIdx));
        Assert.False(Person.Sees(Loca.TalentReplaceDescription));

        // Whoever clicks the question away keeps them all.
        Equip(m_talents.Instances[5]);
        Person.Press(Keys.Escape);
        Person.Wait(0.5f);
        Choose(m_talents.Instances[0]);
        // UNEQUIP shows that the click opened the talent's own popup. Had the question still been
        // open, it would have exchanged the talent.
        Assert.True(Person.Sees("UNEQUIP"));
        Person.Press(Keys.Escape);

        // Looked at as a prize there is none beside it to take the place of.
        TalentPopupContent.Open(new(m_talents.Instances[5].TalentType, TalentPopupContent.Mode.View));
        Person.Wait(0.5f);
        Assert.False(Person.Sees("EQUIP"));
    }

    [Fact]
    public void Enough_cards_make_a_talent_stronger_and_the_player_is_told_so()
    {
        var talent = m_talents.Instances[0];
        talent.Duplicates = 1000;
        Choose(talent);
        Person.Click("LEVEL UP");
        Person.Wait(1.5f);
        Assert.True(Person.Sees("Level 2"));
        // Enter closes the message about the new level, and the talent's popup must be on top
        // again.
        Person.Press(Keys.Enter);
        Person.Wait(1);
        Assert.Equal((2, MenuContentType.TalentPopupContent), (talent.Level, Binder.MenuSystem.GetTopmostActiveMenuContentType()));
    }

    [Fact]
    public void The_wheel_brings_the_last_skills_and_each_group_has_one_in_use()
    {
        var skills = GameLogic.Binder.GameState.Player.Characters.ActiveCharacter.Skills.Instances;
        var ultimate = skills.FindAll(skill => skill.GetSlot() == 2);
        // Puts the whole group at level 1 and already seen, with only the first in use, whatever
        // the player had before.
        foreach (var skill in ultimate) (skill.Level, skill.Inspected, skill.Equipped) = (1, true, skill == ultimate[0]);
        Open(SkillMenuContent.Open);
        var menu = Binder.MenuContentResources.GetSharedResource<SkillMenuContent>();
        Assert.Equal(1, menu.SkillsScrollRect.VerticalPosition);
        // The pointer has to be over the list before the wheel is turned. A position of 1 is the
        // top and 0 the bottom.
        Input.MovePointer(new(270, 480));
        for (var turn = 0; turn < 6; turn++)
        {
            Input.TurnWheel(-1);
            Person.Wait(0.2f);
        }
        Person.Wait(1);
        Assert.Equal(0, menu.SkillsScrollRect.VerticalPosition, 0.01f);
        // FindAll makes its list before the first click, so equipping one skill does not change
        // which two are tried. Each must push out the one used before it.
        foreach (var chosen in ultimate.FindAll(skill => !skill.Equipped).TakeLast(2))
        {
            Person.Click(menu.GetFirstSkillCellForSkillType(chosen.SkillType)!.Button);
            Person.Click("EQUIP");
            Assert.Equal([chosen], ultimate.Where(skill => skill.Equipped));
        }
    }
}
