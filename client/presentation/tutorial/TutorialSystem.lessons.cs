/*
 * Teaches a new player by a table of lessons, each made of step ids, a condition and a coroutine.
 * In the first dungeon the coroutines stop time, then say a line or lead to a button until
 * something is done; at home they lead through the menus. OnEncounterStarted and OnSkillActivated
 * feed the pack counter and the set of casts that the conditions read. A dungeon condition is also
 * true once its lesson is no longer needed, and the coroutine then checks again and ends at once.
 */
using System.Collections;

namespace View;

// What is taught, in its order.
partial class TutorialSystem
{
    /// <summary>Enemies are near when they are within so many times the reach of the hero.</summary>
    const float Nearness = 2;

    /// <summary>
    /// Used twice: a win here means the player knows the game, and GoToMap leads to this same
    /// place.
    /// </summary>
    const string FirstPlace = "C_D1_A1_N1";

    /// <summary>What the hero has cast since the game began: whoever found that out himself need not be told.</summary>
    readonly HashSet<SkillType> m_cast = [];

    /// <summary>Each pack brings one lesson at most.</summary>
    int m_pack, m_taughtPack = -1;

    /// <summary>
    /// Built at first use and then kept, as a field initializer could not refer to the instance
    /// methods named here.
    /// </summary>
    Lesson[] Lessons => field ??=
    [
        new(["T000A", "T001A"], IsAtHome, NameHero),
        new(["T002A"], IsInFirstFight, () => SayInFight(Loca.TutorialT002A)),
        new(["T002B", "T002C", "T002D"], () => CanCast(0), () => Cast(0)),
        new(["T002E", "T002F"], () => CanCast(1), () => Cast(1)),
        new(["T003A", "T003B"], () => HasPassedFirstFloor || IsInFight() && IsNewPack, () => SayInFight(Loca.TutorialT003B)),
        new(["T004A", "T004B", "T005A"], CanCallBoss, CallBoss),
        new(["T020A", "T020B", "T020C", "T021A", "T021B"], HasWonFirstDungeon, PutOnWeapon),
        new(["T040A", "T040B", "T040C", "T041A", "T041B"], HasWonFirstDungeon, UseSkill),
        new(["T061A", "T061B"], HasWonFirstDungeon, GoToMap),
    ];

    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    static HomeScreen Home => Binder.HomeScreen;
    static DungeonHud Hud => Binder.DungeonHud!;
    static TutorialDungeonNode FirstDungeon => Player.Tutorials.TutorialNodes[0];

    /// <summary>Who has won a place of the campaign found his way without us.</summary>
    static bool KnowsTheGame => Player.CampaignV2.GetNode(FirstPlace) is { IsCompleted: true };

    static bool IsAtHome() => Home.IsIdle;
    static bool HasWonFirstDungeon() => FirstDungeon.IsCompleted && IsAtHome();
    /// <summary>
    /// False without a dungeon, with a dead hero, behind an opaque transition or under an open
    /// menu, so a lesson does not start where the player cannot act.
    /// </summary>
    static bool IsInFight() => Dungeon is { CurrentGameplayState: GameplayState.ACTION, PlayerCharacter.IsDead: false } && !Binder.ScreenTransitionEffect.Opaque && Menus.GetActiveMenuStackSize() == 0;

    /// <summary>Also true once the first floor is behind him: then the lesson finds nothing to teach, and ends.</summary>
    static bool IsInFirstFight() => HasPassedFirstFloor || IsInFight();
    /// <summary>
    /// The first floor is passed as soon as the second can be entered.
    /// </summary>
    static bool HasPassedFirstFloor => FirstDungeon.IsCompleted || FirstDungeon.GetHighestAccessibleFloor() > 1;

    IEnumerator NameHero()
    {
        // A popup closed without a new name is opened again, as RenameCount is still 0. A hero who
        // already has a name goes straight on to the fight button.
        while (Player.RenameCount == 0)
        {
            yield return Menus.TransitionToMenu(MenuType.CustomPopupMenu, MenuContentType.HeroNamingPopupContent, true);
            // A screen that does not open is not asked for again and again.
            if (!Menus.IsMenuContentTypeInActiveStack(MenuContentType.HeroNamingPopupContent)) break;
            while (Menus.InTransition || Menus.IsMenuContentTypeInActiveStack(MenuContentType.HeroNamingPopupContent)) yield return null;
        }
        yield return Lead(() => AtHomeOr(Home.FightButton), static () => Dungeon != null || !Home.IsShown);
    }

    static IEnumerator SayInFight(string text)
    {
        if (HasPassedFirstFloor) yield break;
        StopTime();
        yield return Say(text);
    }

    /// <summary>
    /// Asks for the skill now in the slot, so a slot given another skill counts as not cast until
    /// that one is used.
    /// </summary>
    bool HasCast(int slot) => HasPassedFirstFloor || m_cast.Contains(Hud.ActiveSkillButtons[slot].SkillType);

    /// <summary>
    /// Needs a living target within twice the attack range: a reach of 3 allows 6. The button must
    /// also be usable, or the player would be led to one that does nothing.
    /// </summary>
    bool CanCast(int slot) => HasCast(slot)
        || IsInFight() && IsNewPack && Hud.ActiveSkillButtons[slot].IsInteractable && Dungeon!.PlayerCharacter is { TargetCharacter: { IsDead: false } enemy } hero
        && Vector3.Distance(hero.Position, enemy.Position) <= hero.GetAttackRange() * Nearness;

    IEnumerator Cast(int slot)
    {
        if (HasCast(slot)) yield break;
        // Marks the pack as used up before the lesson starts, so IsNewPack stays false until the
        // next encounter begins.
        m_taughtPack = m_pack;
        StopTime();
        yield return Lead(() => Hud.ActiveSkillButtons[slot], () => HasCast(slot));
    }

    /// <summary>
    /// Starts true, with 0 against -1. After a lesson in pack 1 both are 1, and the next encounter
    /// makes it 2 against 1.
    /// </summary>
    bool IsNewPack => m_pack != m_taughtPack;
    void OnEncounterStarted(Encounter encounter) => m_pack++;
    void OnSkillActivated(Character character, SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        // The casts of pets and monsters do not count, as the lessons ask what the player himself
        // has tried.
        if (character == Dungeon?.PlayerCharacter) m_cast.Add(skill);
    }

    static bool CanCallBoss() => FirstDungeon.IsCompleted || IsInFight() && Hud.FloorProgressionRibbon.ChallengeButton.IsLive;

    IEnumerator CallBoss()
    {
        if (FirstDungeon.IsCompleted) yield break;
        StopTime();
        yield return Say(Loca.TutorialT004A);
        // Ends when the boss encounter is triggered, but also when there is no dungeon or room any
        // more, so leaving does not keep the lesson waiting.
        yield return Lead(static () => Hud.FloorProgressionRibbon.ChallengeButton, static () => Dungeon?.ActiveRoom is not { BossEncounterTriggered: false });
    }

    IEnumerator PutOnWeapon()
    {
        // Takes the first better weapon found, not the best. With none there is nothing to teach
        // and the lesson ends.
        var weapon = Hero.ItemInventory.ItemInstances.Find(static item => item.Template.Type == ItemType.Weapon && HeroWorth.IsBetter(Hero, item));
        if (weapon == null) yield break;

        yield return Say(Loca.TutorialT020B);
        // The target is asked for again as screens change. Once the weapon is worn it is the close
        // button, until no menu is left open. A popup of another item leads to the cell of the
        // right one, and a screen not listed is closed by AtHomeOr.
        yield return Lead(() => IsWorn() ? CloseButton() : Menus.GetTopmostActiveMenuContentType() switch
        {
            MenuContentType.HeroMenuContent => Screen<HeroMenuContent>().GetItemCellForItemType(ItemType.Weapon)?.Button,
            MenuContentType.ItemPopupContent when Screen<ItemPopupContent>().GetActiveItemInstance() == weapon => Screen<ItemPopupContent>().EquipButton,
            MenuContentType.ItemPopupContent => Screen<ItemPopupContent>().GetInventoryCellWithSpecificItem(weapon.ItemId)?.Button,
            _ => AtHomeOr(Home.HeroButton),
        }, () => IsWorn() && Menus.GetActiveMenuStackSize() == 0);

        bool IsWorn() => Hero.ItemInventory.IsItemEquipped(weapon);
    }

    IEnumerator UseSkill()
    {
        // A skill that was inspected before is passed over, since the player has already found it.
        var skill = Hero.Skills.Instances.Find(static skill => skill.IsUnlocked() && !skill.Equipped && !skill.Inspected);
        if (skill == null) yield break;

        yield return Say(Loca.TutorialT040B);
        // Works like the way to the weapon: from home through the hero and skill menus to the
        // equip button, then out again. The lesson is done when the skill is equipped and no menu
        // is open.
        yield return Lead(() => skill.Equipped ? CloseButton() : Menus.GetTopmostActiveMenuContentType() switch
        {
            MenuContentType.HeroMenuContent => Screen<HeroMenuContent>().SkillsButton,
            MenuContentType.SkillMenuContent => Screen<SkillMenuContent>().GetFirstSkillCellForSkillType(skill.SkillType)?.Button,
            MenuContentType.SkillPopupContent => Screen<SkillPopupContent>().EquipButton,
            _ => AtHomeOr(Home.HeroButton),
        }, () => skill.Equipped && Menus.GetActiveMenuStackSize() == 0);
        yield return Say(Loca.TutorialT041A);
    }

    IEnumerator GoToMap()
    {
        yield return Say(Loca.TutorialT061A);
        var goal = Player.CampaignV2.GetNode(FirstPlace)!;
        // On the world tab the way goes by the act of the goal, on another tab by its node. A
        // popup of another node falls through to AtHomeOr, which closes it. Entering a dungeon or
        // leaving home ends the lesson.
        yield return Lead(() => Menus.GetTopmostActiveMenuContentType() switch
        {
            MenuContentType.MapMenuContent when Screen<MapMenuContent>().GetActiveTabIdx() == MapMenuContent.TAB_WORLD => Screen<MapMenuContent>().GetActCell(goal.Template.Act.ActId)?.Button,
            MenuContentType.MapMenuContent => Screen<CampaignMapContent>().GetNodeCell(goal)?.Button,
            MenuContentType.DungeonNodePopupContent when Screen<DungeonNodePopupContent>().Node == goal => Screen<DungeonNodePopupContent>().EnterButton,
            _ => AtHomeOr(Home.MapButton),
        }, static () => Dungeon != null || !Home.IsShown);
    }

    /// <summary>
    /// There is one shared screen for each type, so the callers first ask which content is on top
    /// before they use it.
    /// </summary>
    static T Screen<T>() where T : MenuContent => Binder.MenuContentResources.GetSharedResource<T>();

    /// <summary>Whoever has strayed into another screen is led out of it first.</summary>
    static Component? AtHomeOr(Component target) => Menus.GetActiveMenuStackSize() == 0 ? target : CloseButton();

    /// <summary>
    /// For screens not listed, the last live button named "Close" in the topmost menu is taken, so
    /// that name must be kept on the buttons. Without a menu or such a button the result is null.
    /// </summary>
    static Component? CloseButton() => Menus.GetTopmostActiveMenuContentType() switch
    {
        MenuContentType.HeroMenuContent => Screen<HeroMenuContent>().CloseButton,
        MenuContentType.SkillMenuContent => Screen<SkillMenuContent>().CloseButton,
        MenuContentType.ItemPopupContent => Screen<ItemPopupContent>().TutorialCloseButton,
        _ => Menus.GetTopmostActiveMenu()?.Object.GetAllInChildren<PrettyButton>().LastOrDefault(static button => button.Object.Name == "Close" && button.IsLive),
    };
}
