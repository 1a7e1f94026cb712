using System.Collections;
using static View.ClipAnimator.State;

namespace View;

// What is said or shown when it fits: on the map bosses who boast, and enemies who resist an element; after a defeat what would have helped.
partial class TutorialSystem
{
    const string EmpowermentHint = "CT002";
    internal static readonly SpeechBubbleMenu.InputParams ZombieKing = new()
    {
        OverrideCharacterId = "ZombieChampion001", AvatarOnRightSide = true, OverrideAnimationState = (TUTORIAL_THREAT, 1),
    };
    internal static readonly SpeechBubbleMenu.InputParams GobboKing = ZombieKing with
    {
        OverrideCharacterId = "GobboRoyalChampion002", AvatarRotation = Rotations.Euler(0, 14, 0), AvatarAnchoredPosOffest = new(0, 170), AvatarScale = 0.8f,
    };

    /// <summary>First the map shows what is new on it.</summary>
    const float SecondsOnMap = 1.5f;

    /// <summary>So long a hero who has fallen before fights a boss alone; then the hand shows his master a skill.</summary>
    const float SecondsAlone = 3;

    readonly record struct Hint(string Id, Func<bool> Fits, params (string Text, SpeechBubbleMenu.InputParams? Speaker)[] Talk);

    Hint[] Hints => field ??=
    [
        new("CT003A", static () => HasBeaten("C_D1_A1_N3"), (Loca.TutorialCT003A, ZombieKing)),
        new("CT003B", static () => HasBeaten("C_D1_A1_N4"), (Loca.TutorialCT003B_1, InDefeat(ZombieKing)), (Loca.TutorialCT003B_2, GobboKing), (Loca.TutorialCT003B_3, null)),
        new("CT003C", static () => HasBeaten("C_D1_A2_N2"), (Loca.TutorialCT003C, GobboKing)),
        new("CT003D", static () => HasBeaten("C_D1_A2_N5"), (Loca.TutorialCT003D_1, InDefeat(GobboKing)), (Loca.TutorialCT003D_2, null)),
        new("CT004A", static () => LooksAt(Acts.CampaignAct10), (Loca.TutorialCTT004A, null)),
        new("CT004B", static () => LooksAt(Acts.CampaignAct13), (Loca.TutorialCTT004B, null)),
        new("CT004C", static () => LooksAt(Acts.CampaignAct19), (Loca.TutorialCTT004C, null)),
        new("CT004D", static () => LooksAt(Acts.CampaignAct21), (Loca.TutorialCTT004D, null)),
    ];

    /// <summary>He bends down, and still has to be seen.</summary>
    internal static SpeechBubbleMenu.InputParams InDefeat(SpeechBubbleMenu.InputParams king) =>
        king with { OverrideAnimationState = (TUTORIAL_DEFEAT, 1), AvatarAnchoredPosOffest = king.AvatarAnchoredPosOffest + new Vector2(0, 200) };

    Routine? m_hint;
    float m_secondsOnMap, m_lastCast;

    /// <summary>Some are told a second time, but not in the same breath.</summary>
    string m_lastHint = "";
    bool m_hasFallen;

    static ConfigCampaignV2 Acts => App.Binder.DynamicConfig.ConfigCampaignV2;

    protected override void OnFrame()
    {
        if (m_course != null && !IsTeaching && FindForgottenSkill() is { } slot) m_hint = StartRoutine(RemindOfSkill(slot));

        if (m_course == null || ActiveFtueTutorialId != "" || m_hint is { IsRunning: true } || !IsOnMap) m_secondsOnMap = 0;
        else m_secondsOnMap += Time.RealStep;
        if (!Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_MAP)) m_lastHint = "";
        if (m_secondsOnMap < SecondsOnMap) return;

        m_secondsOnMap = 0;
        foreach (var hint in Hints)
            if (hint.Id != m_lastHint && MayTell(hint.Id) && hint.Fits())
            {
                m_lastHint = hint.Id;
                m_hint = StartRoutine(Tell(hint));
                return;
            }
    }

    static bool IsOnMap => Binder.NavHud.IsOpenOnTab(NavHud.TAB_IDX_MAP) && Binder.NavHud.IsUndisturbed;
    static bool HasBeaten(string place) => App.Binder.DynamicConfig.Tutorials.CampaignNarrativeEnabled && Player.CampaignV2.HasCompletedNode(place);
    static bool LooksAt(CampaignActTemplate act) => Screen<MapMenuContent>() is var map
        && map.GetActiveTabIdx() == MapMenuContent.TAB_DUNGEON && map.GetActiveDungeonTabContent() is CampaignMapContent
        && Player.CampaignV2.HighlightedAct.Number == act.ActId.Number && Player.CampaignV2.GetHighestAccessibleAct(1)?.ActId.Number >= act.ActId.Number;

    static bool MayTell(string id) => Player.Tutorials.CountContextTutorialTriggerCount(id) < ConfigTutorials.ContextTutorialTriggerLimits[id];

    static IEnumerator Tell(Hint hint)
    {
        Count(hint.Id);
        foreach (var (text, speaker) in hint.Talk) yield return Say(text, overMenus: true, speaker);
        Complete(hint.Id);
    }

    void OnGameplayStateChanged(GameplayState from, GameplayState to) => m_hasFallen |= to == GameplayState.REVIVAL;

    /// <summary>Without skills nobody wins the first dungeon, and there is no way round it.</summary>
    int? FindForgottenSkill()
    {
        if (!m_hasFallen || Dungeon is not { IsTutorialDungeon: true, ActiveRoom.BossEncounterTriggered: true } || !IsInFight() || Time.Now - m_lastCast < SecondsAlone) return null;
        for (var slot = 0; slot < Hud.ActiveSkillButtons.Count; slot++)
            if (CanStrike(slot)) return slot;
        return null;
    }

    IEnumerator RemindOfSkill(int slot)
    {
        var before = m_lastCast;
        m_isLost = false;
        // Who is beaten may rather want to put on what he has found.
        yield return LeadToSkill(slot, () => m_lastCast != before || m_isLost || !IsInFight(), locksOthers: false);
        LetGo();
    }

    /// <summary>Whoever falls before he has won his first place is given an empowerment, and the panel of the defeat leads to it.</summary>
    public bool TryGiveEmpowerment(ActiveDungeon dungeon)
    {
        if (m_course == null || KnowsTheGame || !MayTell(EmpowermentHint) || !dungeon.Node.AdvisesNewcomers && !dungeon.IsTutorialDungeon) return false;

        Count(EmpowermentHint);
        Complete(EmpowermentHint);
        return true;
    }

    /// <summary>He looks for what he was given: the hand shows where it is used, and the way back.</summary>
    public void LeadToEmpowerment()
    {
        if (m_course != null && !IsTeaching && Player.Rewards.FreeRiggedItemEmpowerement != null
            && Hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon) is { } weapon) m_hint = StartRoutine(ShowEmpowerment(weapon));
    }

    IEnumerator ShowEmpowerment(ItemInstance weapon)
    {
        m_isLost = false;
        // The inventory is still on its way in.
        while (Binder.NavHud.IsAnimating) yield return null;
        yield return Lead(() => WayToItem(weapon, Screen<ItemPopupContent>().EmpowerButton), () => Player.Rewards.FreeRiggedItemEmpowerement == null || m_isLost || !Binder.NavHud.IsVisible);
        if (!m_isLost && Binder.NavHud.IsVisible) yield return GoBack();
        LetGo();
    }

    static void Count(string id) => GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdStartContextTutorial { TutorialId = id });
}
