namespace View;

// What the level and the keys answer to a click.
partial class ResourceHud
{
    /// <summary>Shows what the next levels bring. Nobody leaves a contest, his first fight or a ceremony to look.</summary>
    static void OnLevelClicked()
    {
        if (Menus.InTransition || Binder.NavHud.IsAnimating || Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) return;
        if (GameLogic.Binder.GameState.ActiveDungeon is { } dungeon && (dungeon.CurrentGameplayState == GameplayState.END_CEREMONY
            || FirstLesson.IsIn(dungeon) || dungeon.IsContest)) return;
        if (!Binder.NavHud.IsVisible) Binder.NavHud.Show(NavHud.TAB_IDX_HERO, source: TrackingEvent.TrackingNavigationSource.ResourceHud);
        SkillMenuContent.OnRoadmapButtonClicked();
    }

    /// <summary>How fast keys come back, and what makes them come faster for a while.</summary>
    void OnKeysClicked()
    {
        var resources = GameLogic.Binder.ResourceSystem;
        var bonus = resources.GetResourceRegenBonusPercent(ResourceType.Key);
        var text = Loca.ResourceTypeKeyDescription;
        if (Player!.Resources.GetResourceAmount(ResourceType.Key) < Dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationCap)
            text += $"\n\n{Loca.ResourceTypeKeyTimer(StringHelpers.SecondsToStringMinutesSeconds(resources.GetSecondsToNextRefresh(ResourceType.Key)))}";
        var (title, place) = (Loca.ResourceTypeKeyNamePlural.ToUpperLoca(), m_blocks[ResourceType.Key].Amount.Text.Rect);
        if (bonus <= 0) InfoTooltip.Open(place, title, text, isBelow: true);
        else InfoRegenBonusTooltip.Open(place, new()
        {
            Title = title, Text = text, Title2 = Loca.ResourceTypeKeyActiveNow.ToUpperLoca(), Text2 = Loca.ResourceTypeKeyRegenBonusMessage($"{bonus}"),
            TextCooldown = Loca.TimeIndicationLeft(StringHelpers.SecondsToStringDaysHoursOrMinutes(GetBonusSecondsLeft(Player), roundDown: true, verbose: true)),
        });
    }

    /// <summary>Until the first thing that makes them come faster ends.</summary>
    static long GetBonusSecondsLeft(Player player)
    {
        var (now, boosts, carnival) = (App.Binder.Time.ServerSynchronizedTime, player.Characters.ActiveCharacter.Boosts, player.Carnivals?.CurrentCarnival);
        var least = long.MaxValue;
        if (carnival is { KeyRegenerationBonusPercentage: > 0 }) Consider(carnival.EndTimeEpoch - now);
        Consider(boosts?.GetFirstInstanceOfType(BoostType.BadlandsChampion)?.GetSecondsRemaining(now) ?? 0);
        Consider(boosts?.GetFirstInstanceOfType(BoostType.CarnivalKeyRegen)?.GetSecondsRemaining(now) ?? 0);
        return least == long.MaxValue ? 0 : least;

        void Consider(long left)
        {
            if (left > 0) least = Math.Min(least, left);
        }
    }
}
