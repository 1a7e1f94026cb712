/*
 * Adds the panel with which developers set up fights in the debug dungeon. Three rows step through
 * family, encounter and count; each arrow goes through Change, which writes the choice into the
 * ActiveDungeon, asks for a new start and has ShowChoices print the values again. The choices are
 * kept in the dungeon itself, not in this class, so they end with it.
 */
namespace View;

// The developers' own dungeon: which family comes, in which fight, and how many at once.
partial class DebugHud
{
    const CharacterFamily FirstFamily = CharacterFamily.CravenFire;
    /// <summary>
    /// Up from 0 the counts are 1, 5, 10; down from 10 they are 5, 1, 0. The 1 breaks the even
    /// steps, which is why ChooseCount treats 0, 1 and 5 apart, and Math.Max holds 1 - 5 at 0.
    /// </summary>
    const int CountStep = 5;

    /// <summary>
    /// Only families with at least one entry in the spawn weights, since the others have no minions
    /// to send.
    /// </summary>
    static readonly CharacterFamily[] s_families = [.. Enum.GetValues<CharacterFamily>().Where(family => ConfigDungeons.MinionSpawnWeightsByFamily.GetValueOrDefault(family) is { Count: > 0 })];

    Text m_family = null!, m_encounter = null!, m_count = null!;
    LinearLayout m_choices = null!;

    static ActiveDungeon Dungeon => GameLogic.Binder.GameState.ActiveDungeon!;
    /// <summary>
    /// Depends on the family chosen now, so an index into it means nothing once the family changes.
    /// </summary>
    static List<Encounter> Encounters => GameLogic.Binder.EncounterSystem.GetDebugEncountersForCharacterFamily(Dungeon.DebugMinionFamily);

    Element MakeChoices()
    {
        m_choices = Ui.Panel(
            Choice(m_family = Ui.Label(), ChooseFamily),
            Choice(m_encounter = Ui.Label(), ChooseEncounter),
            Choice(m_count = Ui.Label(), ChooseCount),
            Ui.Button("New measurement", ForgetDamage).With(Small).Width(520)).Padding(16, 16).At(Align.UpperRight, 16, 230);
        m_choices.Object.ActiveSelf = false;
        return m_choices;
    }

    /// <param name="choose">Is told -1 or 1.</param>
    Element Choice(Text value, Action<int> choose) => Ui.Row(12,
        Ui.Button("<", () => Change(choose, -1)).With(Small), value.Sized(30).Aligned(Align.Center).Width(360), Ui.Button(">", () => Change(choose, 1)).With(Small));

    static void Small(PrettyButton button)
    {
        button.Text!.Sized(30);
        button.Size(68, 68);
    }

    void ShowChoices()
    {
        // The other members here take the dungeon for granted; hiding the panel outside a debug
        // dungeon keeps their buttons out of reach.
        m_choices.Object.ActiveSelf = GameLogic.Binder.GameState.ActiveDungeon is { IsDebugDungeon: true };
        if (!m_choices.Object.ActiveSelf) return;

        if (Dungeon.DebugMinionFamily == CharacterFamily.UNSPECIFIED) Dungeon.DebugMinionFamily = FirstFamily;
        m_family.Value = $"{Dungeon.DebugMinionFamily}";
        m_count.Value = $"{Dungeon.DebugMinionSpawnCount} / spawn";
        // A negative index stands for no encounter. Champion fights share one id, so they are told
        // apart by their first champion.
        m_encounter.Value = Dungeon.DebugEncounterIdx < 0 ? "<none>" : Encounters[Dungeon.DebugEncounterIdx] is var encounter && encounter.Id == EncounterId.EC_ChampionBossFight
            ? encounter.GetFirstChampionCharacterId() : encounter.Id;
    }

    /// <summary>Who is there goes, and those who were chosen come.</summary>
    void Change(Action<int> choose, int step)
    {
        choose(step);
        // Left out while a transition runs; the choice is already stored by then.
        if (GameLogic.Binder.TransitionSystem is { InTransition: false } run) run.EnqueueHeroWaiting();
        ShowChoices();
    }

    static void ChooseFamily(int step)
    {
        // Adding the length keeps the remainder from going negative: from the first family, 0 - 1
        // becomes the last. The encounter goes back to -1, as its index belonged to the old
        // family.
        var next = Array.IndexOf(s_families, Dungeon.DebugMinionFamily) + step;
        (Dungeon.DebugMinionFamily, Dungeon.DebugEncounterIdx) = (s_families[(next + s_families.Length) % s_families.Length], -1);
    }

    /// <summary>Before the first one, and after the last, comes the usual fight.</summary>
    static void ChooseEncounter(int step)
    {
        var count = Encounters.Count + 1;
        // Shifted by one so that -1, the usual fight, becomes place 0. With two encounters count
        // is 3: a step back from -1 gives (0 - 1 + 3) % 3 - 1 = 1, the last one, and a step on
        // from 1 gives -1 again.
        Dungeon.DebugEncounterIdx = (Dungeon.DebugEncounterIdx + 1 + step + count) % count - 1;
    }

    /// <summary>0, 1, 5, 10 and so on.</summary>
    static void ChooseCount(int step) => Dungeon.DebugMinionSpawnCount = (Dungeon.DebugMinionSpawnCount, step) switch
    {
        (0, 1) or (CountStep, -1) => 1,
        (1, 1) => CountStep,
        var (count, _) => Math.Max(count + step * CountStep, 0),
    };
}
