namespace App;

/// <summary>What is fixed for a build of the game, and the switches of its developers.</summary>
public static partial class ConfigApp
{
    public static readonly bool ProductionBuild = true;
    public static readonly bool DevelopmentBuild = false;
    public const RuntimeClientBuildType ClientBuildType = RuntimeClientBuildType.Release;
    public const string AppId = "com.torvane.two";

    /// <summary>The step of the simulation, and the longest step that a frame may take.</summary>
    public const float FixedDeltaTime = 0.03f;
    public const float MaximumDeltaTime = 0.2f;

    public static bool LocalNotificationsEnabled { get; set; }

    /// <summary>Whether saves are unreadable to the curious.</summary>
    public static bool PersistentStorageEncryptionEnabled { get; set; } = true;

    /// <summary>Hides what disturbs a picture for the press.</summary>
    public static bool CheatMarketingModeEnabled { get; set; }
    public static bool CheatEditorAppFocusSimulatesPausing { get; set; }
    public static bool CheatEditorAudioMute { get; set; }
    public static bool CheatShowFpsCounter { get; set; }

    /// <summary>Anything but Auto takes the place of the measured quality.</summary>
    public static DeviceQualityType CheatSimulateDeviceQuality { get; set; }
    public static bool CheatFastNotifications { get; set; }
    public static bool CheatAllowServerSelection { get; set; } = true;

    /// <summary>Opens the developers' shortcuts. Only who starts the game can: with <c>./play --dev</c>.</summary>
    public static bool IsForDevelopers { get; set; }
    public static bool CheatsEnabled => IsForDevelopers;
    public static bool CheatSpeedButtonVisible => IsForDevelopers;
    public static bool CheatPopupEnabled => IsForDevelopers;
    public static bool CheatConsoleEnabled => IsForDevelopers;

    /// <summary>Slot 0 is the player's own; developers keep others.</summary>
    public static string LocalPlayerProfileFile(int saveSlot) => $"player_{saveSlot}.json";

    /// <summary>Names of the game at the service that brings advertisements.</summary>
    public static class AdMediation
    {
        public static string AppKey => OperatingSystem.IsAndroid() ? "3fa0b71c" : "7c1e0f3a";
        public static string InterstitialAdUnitId => OperatingSystem.IsAndroid() ? "p3xk8rn2ja7dqv4m" : "c6tz1wo9hf3lk8ys";
    }
}

public enum RuntimeClientBuildType
{
    DevelopmentQuelt = 0,
    DevelopmentQA = 1,
    Stable = 2,
    Release = 3,
}

/// <summary>How much the machine can carry. One that is not measured counts as strong.</summary>
public static class ConfigDevice
{
    public enum Classification
    {
        Unknown = 0,
        LowEnd = 1,
        MidRange = 2,
        HighEnd = 3,
    }

    public static Classification MeasuredClass { get; set; }

    /// <summary>By what was usual when machines of a kind were sold.</summary>
    public static Classification Classify(int processors, long memory)
    {
        const long Gigabyte = 1 << 30;
        // The system and the graphics keep a part of the memory for themselves.
        if (processors <= 2 || memory < 3 * Gigabyte) return Classification.LowEnd;
        return processors < 4 || memory < 6 * Gigabyte ? Classification.MidRange : Classification.HighEnd;
    }

    public static DeviceQualityType DeviceQuality => (ConfigApp.CheatSimulateDeviceQuality, MeasuredClass) switch
    {
        (not DeviceQualityType.Auto and var simulated, _) => simulated,
        (_, Classification.LowEnd) => DeviceQualityType.Low,
        (_, Classification.MidRange) => DeviceQualityType.Med,
        _ => DeviceQualityType.High,
    };

    /// <summary>The name under which the server knows the quality.</summary>
    public static string GetDeviceQualityTrackingId() => $"Android_{DeviceQuality}";
}

/// <summary>Diagnostics, most of them off.</summary>
public static class ConfigTech
{
    /// <summary>Tells in the terminal how long the steps of a start and of a floor take.</summary>
    public static bool LogDebugStopwatchEnabled { get; [Cheat("Debug", "Stopwatch")] set; }
    public static bool LogConnectionObjectStatusesInUpdate { get; [Cheat("Debug", "Connection log")] set; }

    /// <summary>The player goes along with each command, so that a server tells at once what differs.</summary>
    public static bool CheatSendPlayerStateOverride { get; [Cheat("Debug", "Synch debug")] set; } = true;
    public static bool CheatIgnorePurchaseConfirmations { get; [Cheat("Debug", "Purchase bug")] set; }
    public static bool CheatIgnoreServerAdRewards { get; [Cheat("Debug", "Ignore ad rewards")] set; }
    public static bool CheatForceCompleteDungeonTasks { get; set; }

    /// <summary>The saves in content/FixedSaveFiles, which the developers' panel offers beside its slots.</summary>
    public static readonly List<string> FixedPlayerSaves = [.. ContentFile.NamesIn(PlayerLoader.FixedSaveFolder)];

    public static bool ShouldSerializePlayerStateWithEveryCommand() => CheatSendPlayerStateOverride;
}
