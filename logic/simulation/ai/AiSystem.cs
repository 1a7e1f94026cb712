/*
 * Makes minds for spawned characters, updates them in the fixed step and drops them before their
 * characters are destroyed. The list sets the order of thinking, the dictionary finds a mind by
 * its character. Both must hold the same minds, so AddAiBehaviour and RemoveAiBehaviour change
 * them together. Revival and interruption go through the dictionary and reset the mind.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static AiSystem AiSystem { get; set; }
}

/// <summary>Gives each character its mind, and lets all minds think.</summary>
public sealed class AiSystem : Component
{
    readonly List<AiBehaviour> m_aiBehaviours = new(64);
    readonly Dictionary<Character, AiBehaviour> m_behaviourOf = new(64);

    protected override void OnEnable()
    {
        Hear(On.CharacterSpawned, AddAiBehaviour);
        Hear(On.CharacterPreDestroyed, RemoveAiBehaviour);
        Hear(On.CharacterRevived, OnCharacterRevived);
        Hear(On.CharacterInterrupted, OnCharacterInterrupted);
    }

    /// <summary>Null for who has no mind.</summary>
    public AiBehaviour? GetBehaviour(Character character) => m_behaviourOf.GetValueOrDefault(character);

    protected override void OnFixedStep()
    {
        // Outside an active room and the three states below no mind is updated, so timers that
        // count down in Update stand still too.
        if (Binder.GameState.ActiveDungeon is not { ActiveRoom: not null } dungeon) return;
        if (dungeon.CurrentGameplayState is not (GameplayState.START_CEREMONY_STEP1 or GameplayState.START_CEREMONY_STEP2 or GameplayState.ACTION)) return;

        // Goes by index because foreach over a List throws when a spawn or removal during an
        // update changes it. Count is read anew, so a mind added meanwhile still thinks in this
        // step.
        for (var i = 0; i < m_aiBehaviours.Count; i++)
        {
            var behaviour = m_aiBehaviours[i];
            // One mind that fails does not keep the others from thinking.
            try { behaviour.Update(Time.FixedStep); }
            catch (Exception fault) { Log.Exception(fault, $"The mind of {behaviour.Character}"); }
        }
    }

    void AddAiBehaviour(Character character)
    {
        if (AiBehaviours.Create(character) is not { } behaviour) return;

        // Comes before the mind is listed, so that Update and Reset meet only minds that know
        // their character.
        behaviour.Initialize(character);
        m_behaviourOf[character] = behaviour;
        m_aiBehaviours.Add(behaviour);
    }

    void RemoveAiBehaviour(Character character)
    {
        if (!m_behaviourOf.Remove(character, out var behaviour)) return;

        behaviour.Cleanup();
        m_aiBehaviours.Remove(behaviour);
    }

    void OnCharacterRevived(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk) => GetBehaviour(character)?.Reset();
    void OnCharacterInterrupted(Character character, bool stopSkills) => GetBehaviour(character)?.Reset();

    [LogicService(LogicStep.Rules, 8)] static void Make(Transform parent) => Binder.AiSystem = Context.CreatePersistentSceneObject<AiSystem>(parent);
}
