namespace GameLogic;

/// <summary>Chooses the light and the air of a run by its place and its modifiers.</summary>
static class RunMood
{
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
        if (dungeon.IsTournamentNode && !HasVortex(dungeon)) mood.WeatherEffect = EffectType.Weather_Confetti;
        return mood;
    }

    static DungeonMoodType ChooseType(ActiveDungeon dungeon)
    {
        if (dungeon.HasDungeonModifier(DungeonModifierType.Nightmare)) return DungeonMoodType.MoodNightmare;

        return dungeon.GameplayMode switch
        {
            GameplayMode.Survival => DungeonMoodType.MoodBossHunt,
            GameplayMode.TowerSurvival => ConfigMoods.TOWER_SURVIVAL_MOODS.GetValueOrDefault(dungeon.Theme, DungeonMoodType.MoodBossHunt),
            GameplayMode.Rumble => DungeonMoodType.MoodRumble,
            _ => dungeon.Node switch
            {
                CampaignDungeonNode node => node.Template.OverrideMood ?? Next(dungeon.Theme, node.Template.NodeNumberWithinAct),
                EventDungeonNode { Template: { } template } => ConfigMoods.GetDungeonMoodSetConfig(template.MoodSet).GetNextMood(dungeon.Floor),
                TournamentDungeonNode node => Next(dungeon.Theme, Math.Abs(HashUtil.GetHashCode(node.TournamentInstance.BucketMetadata.TournamentNumber, node.NodeNumber))),
                var node => Next(dungeon.Theme, node.NodeNumber),
            },
        };
    }

    static DungeonMoodType Next(DungeonThemeType theme, int number) =>
        ConfigMoods.GetDungeonMoodSetConfig(ConfigThemes.GetThemeConfig(theme).GetNextMoodSet(number)).GetNextMood(number);

    static bool HasVortex(ActiveDungeon dungeon) => dungeon.ActiveDungeonSynced.GetFirstVortexDungeonModifier() != DungeonModifierType.NONE;

    static DungeonMoodType? GetModifiedType(ActiveDungeon dungeon)
    {
        foreach (var (modifier, mood) in s_vortexMoods)
            if (dungeon.HasDungeonModifier(modifier)) return mood;
        return dungeon.IsBadlandsNode && !HasVortex(dungeon) ? DungeonMoodType.MoodBadlands : null;
    }
}
