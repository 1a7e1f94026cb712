/*
 * Equips and levels talents through the talent menu and checks the outcome in the player's
 * inventory. The constructor starts the game before the view and sets the levels before the menu
 * opens. xUnit creates a new object for each test, so each begins with no choices left over from
 * another.
 */
using App;
using Engine;
using GameLogic;
using View;
using Binder = View.Binder;

/// <summary>What a player does with talents, by nothing but the screens.</summary>
public sealed class TalentTests : IDisposable
{
    readonly TalentInventory m_talents;

    public TalentTests()
    {
        Screen.Resize(540, 960);
        m_talents = Game.Start().Characters.ActiveCharacter.Talents;
        ViewContext.Start();
        foreach (var talent in m_talents.Instances.Take(6)) talent.Level = 1;
        Binder.MenuSystem.TransitionToMenu(MenuType.InstantPopupMenu, MenuContentType.TalentMenuContent);
        Person.Wait(0.5f);
    }

    /// <summary>
    /// Game and Input are static and would otherwise carry their state into the next test.
    /// </summary>
    public void Dispose()
    {
        Game.Stop();
        Input.Reset();
    }

    static TalentMenuContent Menu => Binder.MenuContentResources.GetSharedResource<TalentMenuContent>();
    static void Choose(TalentInstance talent) => Person.Click(Menu.GetFirstTalentCellForTalentType(talent.TalentType)!.Button);

    /// <summary>
    /// With a place free this equips the talent at once; with all four taken it only leads to the
    /// question which one to replace.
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
        // The newcomer takes over place 2 from the old talent, whose index becomes -1, meaning not
        // equipped.
        Assert.Equal((-1, 2), (m_talents.Instances[2].EquippedSlotIdx, m_talents.Instances[4].EquippedSlotIdx));
        Assert.False(Person.Sees(Loca.TalentReplaceDescription));
    }

    [Fact]
    public void Enough_cards_make_a_talent_stronger_and_the_player_is_told_so()
    {
        var talent = m_talents.Instances[0];
        talent.Duplicates = 1000;
        Choose(talent);
        Person.Click("LEVEL UP");
        Person.Wait(1);
        Assert.True(Person.Sees("Level 2"));
        Assert.Equal(2, talent.Level);
    }
}
