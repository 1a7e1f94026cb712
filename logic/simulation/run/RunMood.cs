/*
 * Picks the mood of a run in two steps: ChooseType finds the basic one, and GetModifiedType may
 * replace all of it but the background effect. Choose works on a copy, so its changes don't reach
 * the shared table.
 */
namespace GameLogic;

/// <summary>Chooses the light and the air of a run by its place and its modifiers.</summary>
static class RunMood
{
    /// <summary>
    /// Order is precedence: with several of these modifiers, the first match wins.
    /// </summary>
    static readonly (DungeonModifierType Modifier, DungeonMoodType Mood)[] s_vortexMoods =
    [
        (DungeonModifierType.FireVortex, DungeonMoodType.MoodBadlandsFire),
        (DungeonModifierType.FrostVortex, DungeonMoodType.MoodBadlandsFrost),
        (DungeonModifierType.VoidVortex, DungeonMoodType.MoodBadlandsVoid),
    ];

    /// <summary>The run's own: others may have the same mood as it stands in the table.</summary>
    public static DungeonMood Choose(ActiveDungeon dungeon)
    {
        var chosen = Binder.DungeonMoodResources.GetMood(ChooseType(dungeon));
        var mood = Binder.DungeonMoodResources.GetMood(GetModifiedType(dungeon) ?? chosen.Type).Copy();
        mood.BackgroundEffect = chosen.BackgroundEffect;
        if (dungeon.Node.IsFestive && !HasVortex(dungeon)) mood.WeatherEffect = EffectType.Weather_Confetti;
        return mood;
    }

    /// <summary>
    /// Nightmare beats all else; then the node's kind may decide by theme, and last the node by
    /// floor.
    /// </summary>
    static DungeonMoodType ChooseType(ActiveDungeon dungeon) => dungeon.HasDungeonModifier(DungeonModifierType.Nightmare)
        ? DungeonMoodType.MoodNightmare : dungeon.Node.Kind.GetMood(dungeon.Theme) ?? dungeon.Node.GetMood(dungeon.Floor);

    static bool HasVortex(ActiveDungeon dungeon) => dungeon.ActiveDungeonSynced.GetFirstVortexDungeonModifier() != DungeonModifierType.NONE;

    static DungeonMoodType? GetModifiedType(ActiveDungeon dungeon)
    {
        foreach (var (modifier, mood) in s_vortexMoods)
            if (dungeon.HasDungeonModifier(modifier)) return mood;
        // A vortex without an entry above gives null, which keeps the basic mood; the node's own
        // mood counts only without a vortex.
        return HasVortex(dungeon) ? null : dungeon.Node.OwnMood;
    }
}
