using System.Collections;

namespace GameLogic;

public static partial class IceBlastSkill
{
    /// <param name="instant">Without its own waits, inside another skill.</param>
    public static IEnumerator Blast(Character c, SkillExecutionParameters ep, bool instant) { yield break; }
}
