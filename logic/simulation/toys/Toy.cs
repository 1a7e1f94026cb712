using System.Collections;

namespace GameLogic;

/// <summary>A small thing in a room that breaks, bursts or throws whoever steps on it.</summary>
public partial class Toy;

public static class EmptyBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}

public static class BuffBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}

public static class ExplosiveBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}

public static class ResourceBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}

public static class TrampolineToy
{
    public static bool ContactAllowedForCharacter(Toy toy, Character character, SkillType withSkill) => true;
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}
