/*
 * Brings the current account into a state for testing. The two account cheats send a row of
 * commands through RewardCheats, one raising things to their maximum, the other to the fixed
 * levels and purse of a tournament. Wipe sends no command: it clears the slot and the preferences,
 * then restarts with a new player.
 */
namespace View;

/// <summary>Whole accounts for tests.</summary>
static class AccountCheats
{
    const int TournamentPower = 360, TournamentLevel = 10, TournamentPurse = 300;

    static Player Player => GameLogic.Binder.GameState.Player;
    /// <summary>
    /// One command levels skills and talents together, so it gets the larger maximum: with 20 and
    /// 15, it asks for 20.
    /// </summary>
    static int HighestCardLevel => Math.Max(ConfigSkills.Instance.MaxLevel, ConfigTalents.MaxLevel);

    static void Execute(BasePlayerCommand command) => RewardCheats.Execute(command);

    [Cheat("Rewards", "Account: best")]
    static void MakeBest()
    {
        RewardCheats.GainAllItems();
        Execute(new CmdCheatSetAllItemPowerLevel { TargetPower = App.Binder.DynamicConfig.Items.MaximumPower });
        Execute(new CmdCheatUnlockAllItemCosmetics());
        Execute(new CmdCheatSetSkillsAndTalentsLevel { TargetLevel = HighestCardLevel, ResetDuplicates = true });
        Execute(new CmdCheatSetPetsLevel { TargetLevel = ConfigPets.MaxLevel, ResetDuplicates = true });
        // The uncharted nodes stay out: if they start at 101, the list is asked for up to 100.
        Execute(new CmdCheatCompleteBadlandNodes { NodeNumbers = EventCheats.UpTo(ConfigBadlands.UnchartedStartNodeNumber - 1) });
    }

    [Cheat("Rewards", "Account: tournament")]
    static void MakeReadyForTournament()
    {
        Execute(new CmdCheatSetAllItemPowerLevel { TargetPower = TournamentPower });
        Execute(new CmdCheatSetSkillsAndTalentsLevel { TargetLevel = TournamentLevel, ResetDuplicates = true });
        // Passes the difference, not the purse: an account with 120 gems asks for 180 more, and
        // one with 500 for -200.
        foreach (var type in new[] { ResourceType.Gem, ResourceType.Token }) RewardCheats.Gain(type, TournamentPurse - Player.Resources.GetResourceAmount(type));
        Execute(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = "C_D1_A10_N1", UpToFloor = 1 });
    }

    [Cheat("Debug", "Wipe this device")]
    static void Wipe()
    {
        // Both must be read before DeleteAll, which would take them along. They are written back
        // before the reset, so that the new start finds the same server and tutorial setting.
        var (server, skipsTutorials) = (PlayerPreferences.GetString(PlayerPreferencesStringKey.DevServerId), PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevSkipTutorials));
        PlayerLoader.Wipe(PlayerLoader.CurrentSlot);
        PlayerPreferences.DeleteAll();
        PlayerPreferences.SetString(PlayerPreferencesStringKey.DevServerId, server);
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.DevSkipTutorials, skipsTutorials);
        App.Binder.AppContext.HardReset(PlayerLoader.CreateNew());
    }
}
