/*
 * Takes a new player from naming his hero through the first dungeon, then to shop, empowerment,
 * map, talents, pets and quests. A lesson is a set of ids, a condition and a routine, and the
 * routines are built from Say, which speaks, and Lead, which points until something has happened.
 * Lessons read the player's own progress, so one whose matter is already settled ends without a
 * word. Game events feed m_pack, m_cast and m_lastCast, which decide when a skill is taught or
 * recalled. AtPlace, WayToItem and WayToCard turn whatever screen is open into the next button to
 * press.
 */
using System.Collections;

namespace View;

// What is taught, in its order.
partial class TutorialSystem
{
    /// <summary>Enemies are near when they are within so many times the reach of the hero.</summary>
    const float Nearness = 2;

    /// <summary>
    /// The two lesson ids have names because HoldsFirstFight and HoldsBossBack ask for them: while
    /// those lessons are still to come, the first enemies and the boss button wait.
    /// </summary>
    const string FirstPlace = "C_D1_A1_N1", GreetingLesson = "T002A", BossLesson = "T004A";

    /// <summary>What the hero has cast since the game began: whoever found that out himself need not be told.</summary>
    readonly HashSet<SkillType> m_cast = [];

    /// <summary>Each pack brings one lesson at most.</summary>
    int m_pack, m_taughtPack = -1;

    /// <summary>
    /// Many conditions hold in two cases: when the moment has come, and when it has gone by. Once
    /// floor 2 is accessible, HasPassedFloor(1) makes CanCast(0) true even outside a fight, and
    /// Cast(0) then ends at once. Without that second half a lesson would wait for a moment that
    /// does not return. A new lesson needs the same pair: a condition that lets it through, and a
    /// routine that checks again and breaks off.
    /// </summary>
    Lesson[] Lessons => field ??=
    [
        new(["T000A", "T001A"], static () => AwaitsFirstFight() || IsFree(), NameHero),
        new([GreetingLesson], static () => AwaitsFirstFight() || IsInFirstFight(), () => SayInFight(Loca.TutorialT002A)),
        new(["T002B", "T002C", "T002D"], () => CanCast(0), () => Cast(0)),
        new(["T002E", "T002F"], () => CanCast(1), () => Cast(1)),
        new(["T003A", "T003B"], () => HasPassedFloor(1) || IsInFight() && IsNewPack, () => SayInFight(Loca.TutorialT003B)),
        new([BossLesson, "T004B", "T005A"], static () => HasPassedFloor(1) || CanCallBoss(), () => CallBoss(1, Loca.TutorialT004A)),
        new(["T020A", "T020B", "T020C", "T021A"], static () => HasPassedFloor(1) && IsFree(), PutOnWeapon),
        new(["T021B"], static () => HasPassedFloor(2) || CanCallBoss(), () => CallBoss(2)),
        new(["T040A", "T040B", "T040C", "T041A", "T041B"], static () => (HasPassedFirstDungeon || HasPassedFloor(2) && Player.Rank >= App.Binder.DynamicConfig.UnlockUdi.SkillsUnlockRank) && IsFree(), UseSkill),
        // The shop itself says when its first gift is taken.
        new(["T120A", "T120B"], static () => HasWonFirstDungeon() && Player.Vendor != null, TakeGift),
        new(["T060A", "T060B", "T060C", "T060D", "T060E"], HasWonFirstDungeon, EmpowerWeapon),
        new(["T061A", "T061B"], HasWonFirstDungeon, GoToMap),
        new(["T100A", "T100B", "T100C"], static () => Player.Rank >= App.Binder.DynamicConfig.UnlockUdi.TalentsUnlockRank && IsAtHome(), UseTalent) { IsLate = true },
        new(["T140A", "T140B", "T140C"], static () => Player.Rank >= App.Binder.DynamicConfig.UnlockUdi.PetsUnlockRank && IsAtHome(), UsePet) { IsLate = true },
        new(["CT001"], static () => IsInFight() && !Dungeon!.IsDuel && Hud is { BountiesButton.IsLive: true, AnnouncementBanner.IsVisible: false }, ShowQuests) { IsLate = true },
    ];

    static CharacterInstance Hero => Player.Characters.ActiveCharacter;
    static DungeonHud Hud => Binder.DungeonHud!;
    static bool HasPassedFirstDungeon => Player.Tutorials.HasPassedFirstDungeon();
    static TutorialDungeonNode FirstDungeon => Player.Tutorials.TutorialNodes[0];

    /// <summary>Who has won a place of the campaign found his way without us.</summary>
    static bool KnowsTheGame => Player.CampaignV2.GetNode(FirstPlace) is { IsCompleted: true };

    /// <summary>
    /// News on the campaign map counts as a disturbance, so lessons that begin at home wait until
    /// it has been shown.
    /// </summary>
    static bool IsAtHome() => Dungeon == null && Binder.NavHud.IsUndisturbed && !Screen<CampaignMapContent>().HasNews;
    static bool IsFree() => IsInFight() || IsAtHome();
    static bool HasWonFirstDungeon() => HasPassedFirstDungeon && IsAtHome();

    /// <summary>
    /// The pattern fails when there is no dungeon, so what follows this call behind an &amp;&amp;
    /// may use Dungeon without asking again. A dead hero or any open menu also ends the fight in
    /// this sense.
    /// </summary>
    static bool IsInFight() => Dungeon is { CurrentGameplayState: GameplayState.ACTION, PlayerCharacter.IsDead: false } && IsRunInView;
    static bool IsRunInView => !Binder.NavHud.IsVisible && !Binder.ScreenTransitionEffect.Opaque && !Menus.InTransition && Menus.GetActiveMenuStackSize() == 0;

    /// <summary>The hero has a name and has greeted his master before the first enemies come: they wait for that.</summary>
    public bool HoldsFirstFight => WillTeach(GreetingLesson) && FirstLesson.IsIn(Dungeon!);
    /// <summary>
    /// The start ceremony is not yet ACTION, so IsInFight is false during it. That is why the first
    /// two lessons ask for either one.
    /// </summary>
    static bool AwaitsFirstFight() => FirstLesson.IsIn(Dungeon!) && Dungeon!.CurrentGameplayState == GameplayState.START_CEREMONY_STEP2 && IsRunInView;

    /// <summary>Also true once the first floor is behind him: then the lesson finds nothing to teach, and ends.</summary>
    static bool IsInFirstFight() => HasPassedFloor(1) || IsInFight();
    /// <summary>
    /// A floor is passed when a higher one is accessible: with 2 as the highest, HasPassedFloor(1)
    /// is true and HasPassedFloor(2) false. Once the whole dungeon is passed, the floor no longer
    /// matters.
    /// </summary>
    static bool HasPassedFloor(int floor) => HasPassedFirstDungeon || FirstDungeon.GetHighestAccessibleFloor() > floor;

    static IEnumerator NameHero()
    {
        StopTime();
        // Closing the popup without choosing a name leaves the count at 0, and it is opened again.
        // Whoever has renamed his hero before skips the loop.
        while (Player.RenameCount == 0)
        {
            while (Menus.InTransition || Menus.GetActiveMenuStackSize() > 0) yield return null;
            yield return HeroNamingPopupContent.OpenForFirstName();
            // A screen that does not open is not asked for again and again.
            if (!Menus.IsMenuContentTypeInActiveStack(MenuContentType.HeroNamingPopupContent)) break;
            while (Menus.InTransition || Menus.IsMenuContentTypeInActiveStack(MenuContentType.HeroNamingPopupContent)) yield return null;
        }
    }

    static IEnumerator SayInFight(string text)
    {
        // The condition also lets in players who are past this floor. They must leave before time
        // is slowed and the borders open, since only the end of this routine closes the borders.
        if (HasPassedFloor(1)) yield break;
        StopTime();
        Hud.OpenCloseCutsceneBorders(open: true, ConfigTutorials.CutsceneBorderOpenDuration);
        yield return Say(text);
        Hud.OpenCloseCutsceneBorders(open: false, ConfigTutorials.CutsceneBorderCloseDuration);
    }

    /// <summary>
    /// What counts is the type of the skill, not the slot: if another skill is put into the slot,
    /// it has to be cast itself before this is true.
    /// </summary>
    bool HasCast(int slot) => HasPassedFloor(1) || m_cast.Contains(Hud.ActiveSkillButtons[slot].SkillType);

    /// <summary>
    /// And binds before or: a skill already cast passes anywhere, an untried one needs a fight, a
    /// pack without a skill lesson so far, and an enemy near. With a reach of 3, near means up to
    /// 6.
    /// </summary>
    bool CanCast(int slot) => HasCast(slot) || IsInFight() && IsNewPack && CanStrike(slot);

    /// <summary>The skill is ready, and somebody is near.</summary>
    static bool CanStrike(int slot) => Hud.ActiveSkillButtons[slot].IsInteractable && Dungeon!.PlayerCharacter is { TargetCharacter: { IsDead: false } enemy } hero
        && Vector3.Distance(hero.Position, enemy.Position) <= hero.GetAttackRange() * Nearness;

    IEnumerator Cast(int slot)
    {
        if (HasCast(slot)) yield break;
        // Marked before the hand appears, so the lesson for the second skill cannot follow in the
        // same pack. If m_pack is 1, both are now 1 and IsNewPack is false until the next
        // encounter makes it 2.
        m_taughtPack = m_pack;
        yield return LeadToSkill(slot, () => HasCast(slot));
    }

    /// <summary>
    /// Lead calls this function in each frame in which no menu of the game is in the way, so the
    /// slowdown follows the hero: off while he executes a skill, on again when he is done. Without
    /// a dungeon the comparison gives false, and time is not slowed.
    /// </summary>
    IEnumerator LeadToSkill(int slot, Func<bool> hasCast, bool locksOthers = true) => Lead(() =>
    {
        // He may just have cast another one: before it has ended, he cannot cast this one.
        GameLogic.Binder.TimeSystem.TutorialSlowdown(Dungeon?.PlayerCharacter.IsExecutingSkill() == false);
        return Hud.ActiveSkillButtons[slot];
    }, hasCast, locksOthers);

    bool IsNewPack => m_pack != m_taughtPack;
    void OnEncounterStarted() => m_pack++;
    void OnSkillActivated(Character character, SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        // Enemies cast too. Counted here, their skills would pass for learned and would put off
        // the reminder, which waits until the hero has cast nothing for SecondsAlone.
        if (character != Dungeon?.PlayerCharacter) return;
        m_cast.Add(skill);
        m_lastCast = Time.Now;
    }

    static bool CanCallBoss() => IsInFight() && Dungeon!.CanChallengeBoss();

    /// <summary>The button that calls the boss comes when he has been spoken of.</summary>
    public bool HoldsBossBack => WillTeach(BossLesson) && m_next.Ids?.Contains(BossLesson) == true;

    /// <summary>Before the second one the hero can put on what he has found meanwhile.</summary>
    IEnumerator CallBoss(int floor, string? news = null)
    {
        if (HasPassedFloor(floor)) yield break;
        StopTime();
        if (news != null) yield return Say(news);
        // Must come before Lead. HoldsBossBack keeps the button away while this lesson is still to
        // be taught, and the hand would have nothing to point at.
        if (floor == 1) Complete(BossLesson);
        // On the first floor everything else is locked. On the second the player may open his
        // inventory first, and Lead then does not count his presses or the time he takes.
        yield return Lead(static () => Hud.FloorProgressionRibbon.ChallengeButton, static () => Dungeon?.ActiveRoom is { BossEncounterTriggered: true }, locksOthers: floor == 1);
    }

    IEnumerator PutOnWeapon()
    {
        // Takes the first weapon that is better than what the hero has, not the best of them. If
        // none is better, the lesson ends in silence.
        var weapon = Hero.ItemInventory.ItemInstances.Find(static item => item.Template.Type == ItemType.Weapon && HeroWorth.IsBetter(Hero, item));
        if (weapon == null) yield break;

        StopTime();
        yield return Say(Loca.TutorialT020B);
        yield return PutOn(weapon);
        yield return GoBack();
        if (!HasPassedFirstDungeon) yield return Say(Loca.TutorialT021A);
    }

    IEnumerator UseSkill()
    {
        // Only a skill whose own slot is empty will do, so equipping it pushes out no other.
        var skill = Hero.Skills.Instances.Find(static skill => skill.IsUnlocked() && !Hero.Skills.IsSlotOccupied(skill.GetSlot()));
        if (skill == null) yield break;

        StopTime();
        yield return Use(Loca.TutorialT040B, () => skill.Equipped, () => WayToCard(
            Screen<HeroMenuContent>().SkillsButton,
            MenuContentType.SkillMenuContent, Screen<SkillMenuContent>().GetFirstSkillCellForSkillType(skill.SkillType),
            MenuContentType.SkillPopupContent, Screen<SkillPopupContent>().EquipButton));
        yield return Say(Loca.TutorialT041A);
    }

    IEnumerator UseTalent()
    {
        var talent = Hero.Talents.Instances.Find(static talent => talent.IsUnlocked() && !talent.IsEquipped());
        // Without a free slot the talent could not simply be put on, and the hand would lead to a
        // button that does not help.
        if (talent == null || Hero.Talents.CountFreeTalentSlots(Player) == 0) yield break;

        yield return Use(Loca.TutorialT100B, talent.IsEquipped, () => WayToCard(
            Screen<HeroMenuContent>().TalentsButton,
            MenuContentType.TalentMenuContent, Screen<TalentMenuContent>().GetFirstTalentCellForTalentType(talent.TalentType),
            MenuContentType.TalentPopupContent, Screen<TalentPopupContent>().EquipButton));
        yield return GoTo("C_D1_A1_N2", HasLeftMap);
    }

    IEnumerator UsePet()
    {
        var pet = Player.Pets.Instances.Find(static pet => pet.IsUnlocked());
        if (pet == null || Player.Pets.GetEquippedInstance(0) != null) yield break;

        yield return Use(Loca.TutorialT140B, pet.IsEquipped, () => WayToCard(
            Screen<HeroMenuContent>().PetsButton,
            MenuContentType.PetMenuContent, Screen<PetMenuContent>().GetFirstPetCellForPetId(pet.CharacterId),
            MenuContentType.PetPopupContent, Screen<PetPopupContent>().EquipButton));
        // There he chooses a companion, and needs no hand for that.
        yield return GoTo("C_D1_A1_N3", static () => Dungeon != null || Menus.GetTopmostActiveMenuContentType() == MenuContentType.DungeonNodePopupContent);
    }

    IEnumerator ShowQuests()
    {
        StopTime();
        yield return Say(Loca.TutorialCT001);
        // Lead asks first whether the bounty popup is on top, so only other menus are closed here.
        yield return Lead(static () => Menus.GetActiveMenuStackSize() > 0 ? CloseButton() : Hud.BountiesButton, static () => Menus.GetTopmostActiveMenuContentType() == MenuContentType.BountyPopupContent);
    }

    IEnumerator TakeGift()
    {
        // The list pattern wants a first card that is free. A missing vendor, an empty shop or a
        // first card with a price ends the lesson, as does a gift already taken.
        if (Player.Vendor?.CurrentShopCards is not [{ ShopPaymentMethod: ShopPaymentType.Free } gift, ..] || gift.IsFullyPurchased()) yield break;

        yield return Say(Loca.TutorialT120B);
        yield return Lead(() => Menus.GetTopmostActiveMenuContentType() switch
        {
            MenuContentType.RewardPopupContent => Screen<RewardPopupContent>().OkButton,
            _ => AtPlace(NavHud.TAB_IDX_SHOP, () => Screen<ShopMenuContent>().GetVendorShopEntryCell(gift)?.Button),
        }, gift.IsFullyPurchased);
        yield return GoBack();
    }

    /// <summary>The first time is free, for the weapon that was the shop's gift.</summary>
    IEnumerator EmpowerWeapon()
    {
        // The worn copy goes first. Only if another weapon is worn is the bag searched, and PutOn
        // then has something to do; for a worn one it ends at once.
        var weapon = Hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon) is { ItemId: ConfigTutorials.RiggedGoodieChesFirstItemId } worn ? worn
            : Hero.ItemInventory.ItemInstances.Find(static item => item.ItemId == ConfigTutorials.RiggedGoodieChesFirstItemId);
        if (weapon == null || weapon.GetEmpowerCount() > 0) yield break;

        yield return Say(Loca.TutorialT060B);
        yield return PutOn(weapon);
        // PutOn can end with the item popup still open. Without overMenus, Say would wait for it
        // to close, which nobody has asked the player to do.
        yield return Say(Loca.TutorialT060D, overMenus: true);
        yield return Lead(() => WayToItem(weapon, Screen<ItemPopupContent>().EmpowerButton), () => weapon.GetEmpowerCount() > 0);
        yield return GoBack();
    }

    IEnumerator GoToMap()
    {
        // The target is null because it is never reached: once the map tab is open, the lesson has
        // arrived.
        yield return Lead(static () => AtPlace(NavHud.TAB_IDX_MAP, static () => null), static () => Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_MAP));
        if (App.Binder.DynamicConfig.Tutorials.CampaignNarrativeEnabled)
        {
            yield return Say(Loca.TutorialT061A_v2_1, speaker: ZombieKing);
            yield return Say(Loca.TutorialT061A_v2_2);
        }
        else yield return Say(Loca.TutorialT061A);
        yield return GoTo(FirstPlace, HasLeftMap);
    }

    static bool HasLeftMap() => Dungeon != null || !Binder.NavHud.IsVisible;

    /// <summary>To a place on the map that has not been won.</summary>
    IEnumerator GoTo(string place, Func<bool> hasArrived)
    {
        // An unknown place, one already won and one still locked all end here, so callers need not
        // check.
        if (Player.CampaignV2.GetNode(place) is not { IsCompleted: false } goal || goal.IsLocked()) yield break;

        // The popup of another place falls to the second arm, where AtPlace closes it. On the
        // world tab the way goes first to the act, then to the place within it.
        yield return Lead(() => Menus.GetTopmostActiveMenuContentType() switch
        {
            MenuContentType.DungeonNodePopupContent when Screen<DungeonNodePopupContent>().Node == goal => Screen<DungeonNodePopupContent>().EnterButton,
            _ => AtPlace(NavHud.TAB_IDX_MAP, () => Screen<MapMenuContent>().GetActiveTabIdx() == MapMenuContent.TAB_WORLD
                ? Screen<MapMenuContent>().GetActCell(goal.Template.Act.ActId)?.Button : Screen<CampaignMapContent>().GetNodeCell(goal)?.Button),
        }, hasArrived);
    }

    IEnumerator PutOn(ItemInstance item) => Lead(() => WayToItem(item, Screen<ItemPopupContent>().EquipButton), () => Hero.ItemInventory.IsItemEquipped(item));

    IEnumerator Use(string news, Func<bool> isUsed, Func<Component?> way)
    {
        yield return Say(news);
        yield return Lead(way, isUsed);
        yield return GoBack();
    }

    /// <summary>Out of all menus, and into the fight that waits.</summary>
    IEnumerator GoBack() => Lead(static () => Menus.GetActiveMenuStackSize() > 0 ? CloseButton() : Binder.NavHud.InstantReturnButton,
        static () => Menus.GetActiveMenuStackSize() == 0 && (Dungeon == null || !Binder.NavHud.IsVisible));

    /// <summary>
    /// The order of the arms matters. A popup for another type of item is closed; one that shows
    /// this very item leads to the goal; one that shows another of the same type leads to the cell
    /// in its list. From anywhere else the way starts at the hero tab.
    /// </summary>
    static Component? WayToItem(ItemInstance item, PrettyButton goal) => Menus.GetTopmostActiveMenuContentType() switch
    {
        MenuContentType.ItemPopupContent when Screen<ItemPopupContent>().InputParams.ItemType != item.Template.Type => CloseButton(),
        MenuContentType.ItemPopupContent when Screen<ItemPopupContent>().GetActiveItemInstance() == item => goal,
        MenuContentType.ItemPopupContent => Screen<ItemPopupContent>().GetInventoryCellWithSpecificItem(item.ItemId)?.Button,
        _ => AtPlace(NavHud.TAB_IDX_HERO, () => Screen<HeroMenuContent>().GetItemCellForItemType(item.Template.Type)?.Button),
    };

    /// <summary>
    /// The arguments are worked out at each call, even for screens that are not open, so the cell
    /// may be null. Read from the end: in the popup equip, in the menu the card, elsewhere the door
    /// on the hero tab.
    /// </summary>
    static Component? WayToCard(PrettyButton door, MenuContentType menu, CardCell? cell, MenuContentType popup, PrettyButton equip)
    {
        var top = Menus.GetTopmostActiveMenuContentType();
        return top == menu ? cell?.Button : top == popup ? equip : AtPlace(NavHud.TAB_IDX_HERO, () => door);
    }

    static T Screen<T>() where T : MenuContent => Binder.MenuContentResources.GetSharedResource<T>();

    /// <summary>Leads to a place and shows what is there. Whoever has strayed into another screen is led out of it first.</summary>
    static Component? AtPlace(int tab, Func<Component?> target) =>
        Menus.GetActiveMenuStackSize() > 0 ? CloseButton()
        : !Binder.NavHud.IsVisible ? Hud.InventoryButton
        : Binder.NavHud.IsOpenOnTab(tab) ? target() : Binder.NavHud.TabButtons[tab];

    /// <summary>
    /// Menus not named here are searched for a live button whose object is called "Close", and the
    /// last one found is taken. Renaming that object in a menu would leave the hand without a way
    /// out of it.
    /// </summary>
    static Component? CloseButton() => Menus.GetTopmostActiveMenuContentType() switch
    {
        MenuContentType.SkillMenuContent => Screen<SkillMenuContent>().CloseButton,
        MenuContentType.TalentMenuContent => Screen<TalentMenuContent>().CloseButton,
        MenuContentType.PetMenuContent => Screen<PetMenuContent>().CloseButton,
        MenuContentType.ItemPopupContent => Screen<ItemPopupContent>().TutorialCloseButton,
        _ => Menus.GetTopmostActiveMenu()?.Object.GetAllInChildren<PrettyButton>().LastOrDefault(static button => button.Object.Name == "Close" && button.IsLive),
    };
}
