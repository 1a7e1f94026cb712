using System.Collections;

namespace GameLogic;

static partial class Binder
{
    /// <summary>Null where nobody can be asked.</summary>
    public static IDefeatPrompt DefeatPrompt { get; set; }
}

/// <summary>Whoever sits before the screen learns that he is beaten, and may pay for another try.</summary>
public interface IDefeatPrompt
{
    /// <summary>The last answer: the hero gets up where he fell.</summary>
    bool Revives { get; }

    IEnumerator Ask(ActiveDungeon dungeon);
}
