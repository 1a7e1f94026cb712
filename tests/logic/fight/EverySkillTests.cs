/*
 * Casts skills one after another in the same room and looks for those that hang, raise faults or
 * keep hold of a character who is gone. Casts lists the pairs of caster and skill; for each, Spawn
 * sets up the caster, CastToEnd steps the game until the skill ends, and Clear empties the room
 * for the next. The situations disturb the cast: others stand around, the caster dies, or the
 * others vanish halfway. Faults are gathered in a list, so one run names all failing skills.
 */
using System.Numerics;
using Binder = GameLogic.Binder;

/// <summary>Whoever has a skill can cast it, whatever happens around.</summary>
public sealed class EverySkillTests
{
    public enum Case { AmidOthers, Alone, KilledAsItBegins, OthersVanish }

    /// <summary>
    /// Counted in steps of 0.03 seconds: a skill may last 18 seconds, and the button is let go
    /// after 1.8.
    /// </summary>
    const int Longest = 600, ButtonHeld = 60;

    static readonly CharacterDatabase s_characters = App.Binder.StaticConfig.CharacterDatabase;

    readonly TestRoom m_test = new();

    /// <summary>A hero can have all that there is, by cards, items, perks and boosts. Of others, one of each kind and element.</summary>
    static IEnumerable<(string Caster, SkillType Skill)> Casts() =>
        ConfigSkills.Instance.DefaultSharedData.Keys.Select(skill => ("Hero001", skill)).Concat(
            from character in s_characters.GetEntries().Values
            from skill in character.FixedSkills?.Instances ?? []
            group character.Id by (skill.SkillType, character.Type, character.Element) into alike
            select (alike.First(), alike.Key.SkillType));

    [Fact]
    public void No_skill_lacks_its_body() => Assert.Empty(Casts().Select(cast => cast.Skill).Distinct().Except(ConfigGameplay.SKILL_EXECUTE_ROUTINES.Keys));

    [Theory]
    [InlineData(Case.AmidOthers)]
    [InlineData(Case.Alone)]
    [InlineData(Case.KilledAsItBegins)]
    [InlineData(Case.OthersVanish)]
    public void Every_skill_ends_without_a_fault(Case situation)
    {
        var failures = new List<string>();
        foreach (var (id, skill) in Casts())
        {
            var caster = Spawn(id, 0, 0);
            if (situation != Case.Alone)
                foreach (var other in (string[])["Hero001", "Zombie001", "Zombie001", "BatChampion001"]) Spawn(other, 2 + m_test.Room.ActiveCharacters.Count, 1);
            if (!CastToEnd(caster, skill, situation)) failures.Add($"{skill} of {id} hangs, or holds on to somebody who is gone");
            // What it has left behind acts on.
            TestRoom.Steps(30);
            Clear();
            // Taken only after the clean-up, so that faults from leftovers and from dying are put
            // down to the skill that caused them.
            failures.AddRange(Faults.Take().Select(fault => $"{skill} of {id}: {fault}"));
        }
        Assert.Empty(failures);
    }

    bool CastToEnd(Character caster, SkillType skill, Case situation)
    {
        // Who has no mana holds no beam.
        if (caster.IsHero) caster.CurrentMana = 1000;
        // Without build-up the skill begins at once, and the step numbers below count from its
        // true start.
        Binder.SkillSystem.ActivateSkill(caster, new() { SkillType = skill, BuildupTimeOverride = 0 });
        for (var i = 0; i < Longest && caster.IsExecutingSkill(skill); i++)
        {
            // Some skills go on for as long as the button is held. The flag stands for letting go,
            // without which they would run into the limit.
            if (i == ButtonHeld) caster.SkillDeactivationFlags.Add(skill);
            // A skill that has already ended by step 3, or by step 10 below, is never disturbed,
            // because the loop stops with it.
            if (i == 3 && situation == Case.KilledAsItBegins) Binder.DeathSystem.KillCharacter(caster, null, critted: false, instantDestruction: false, DamageSource.NONE);
            if (i == 10 && situation == Case.OthersVanish) Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: false, instantDestruction: true);
            TestRoom.Steps(1);
            // Checked after every step, since a reference to somebody gone may last only a moment.
            if (IsGone(caster.TargetCharacter) || m_test.Room.ActiveBeams.Exists(beam => IsGone(beam.FixedTargetCharacter))) return false;
        }
        // Still executing here means that the limit was reached.
        return !caster.IsExecutingSkill(skill);
    }

    /// <summary>His body may be somebody else's at any time.</summary>
    bool IsGone(Character held) => held != null && !m_test.Room.ActiveCharacters.Contains(held);

    /// <summary>Pets and supports come with the hero whom they help.</summary>
    static Character Spawn(string id, float x, float z)
    {
        var template = s_characters.GetEntry(id);
        // A template without a type is treated as a hero.
        var type = template.Type == CharacterType.UNSPECIFIED ? CharacterType.Hero : template.Type;
        // A pet or support first gets a hero as owner, 3 to its left, through this same method.
        // The recursion ends there, as a hero needs no owner.
        var owner = type is CharacterType.Pet or CharacterType.Support ? Spawn("Hero001", x - 3, z) : null;
        var pet = type == CharacterType.Pet ? new PetInstance { CharacterId = id, Level = 1 } : null;
        // The pet instance needs the configuration before it is handed to the spawn command.
        pet?.Inject(App.Binder.StaticConfig);
        return CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = template, CharacterInstance = type == CharacterType.Hero ? Binder.GameState.Player.Characters.ActiveCharacter : null, PetInstance = pet,
            CharacterType = type, OwningCharacter = owner, SpawnWorldPos = new(x, 0, z), SpawnWorldRot = Quaternion.Identity,
            IsLocalPlayerCharacter = type == CharacterType.Hero, Team = type is CharacterType.Minion or CharacterType.Champion ? 1 : 0,
        });
    }

    void Clear()
    {
        // This kills the hero too, so a few steps are run to let the bodies go, and the dungeon is
        // then set back to ACTION for the next cast.
        Binder.DeathSystem.KillCharacters(instantDestruction: true);
        TestRoom.Steps(3);
        m_test.Room.ResetFight();
        Binder.GameState.ActiveDungeon.CurrentGameplayState = GameplayState.ACTION;
    }
}
