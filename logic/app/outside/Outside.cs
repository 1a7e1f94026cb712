using System.Runtime.InteropServices;

namespace App;

/// <summary>
/// What a device has around the game. Nothing of it is there on a desktop, and then no screen offers what would need it. It is
/// set before the game starts and stays when the game begins anew.
/// </summary>
public static class Outside
{
    public static IAdMediation? Advertiser { get; set; }

    /// <summary>Without one, the store is one that takes no money.</summary>
    public static IPlatformStore? Store { get; set; }

    /// <summary>The player's account with the platform, with his friends' network, and with the players' community.</summary>
    public static ISignIn? Platform { get; set; }
    public static ISignIn? Friends { get; set; }
    public static ISignIn? Community { get; set; }

    /// <summary>Asks what a player must allow; null where nobody need ask.</summary>
    public static IConsent? Consent { get; set; }

    /// <summary>What a login tells of the device, under the publisher's names. His own kit knows more than a desktop does.</summary>
    public static Func<Dictionary<string, object?>> Attributes { get; set; } = DescribeDesktop;

    /// <summary>A new one must start before it can hear everything.</summary>
    public static IReceiver Receiver
    {
        get;
        set
        {
            field = value;
            FirebaseReady.Close();
        }
    } = new DesktopReceiver();

    static Dictionary<string, object?> DescribeDesktop() => new()
    {
        ["client_version"] = ConfigVersioning.GameVersion,
        ["device_platform"] = Environment.OSVersion.Platform,
        ["device_platform_version"] = Environment.OSVersion.Version,
        ["device_architecture"] = RuntimeInformation.OSArchitecture,
        ["device_cpu_cores"] = Environment.ProcessorCount,
        ["device_memory_kb"] = Math.Min(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 1024, int.MaxValue),
        ["utc_offset"] = (int)DateTimeOffset.Now.Offset.TotalSeconds,
    };

    internal static void Report(Service to, string what, params (string Key, object? Value)[] values) => Receiver.Receive(new(to, what, values));
}

/// <summary>Signs a player in to something outside the game. Answers come on the game's own thread.</summary>
public interface ISignIn
{
    /// <summary>Null while nobody is signed in.</summary>
    string? UserId { get; }

    /// <summary>What he is called there, if that is known.</summary>
    string? UserName => null;
    bool CanSignOut { get; }

    /// <param name="asksPlayer">False only takes up what he has agreed to before.</param>
    /// <param name="ended">Hears whether he is signed in now, and else why not; null when he did not want to.</param>
    void SignIn(bool asksPlayer, Action<bool, string?> ended);
    void SignOut();

    /// <summary>Gets what tells a server that this is he; null when there is nothing.</summary>
    void RequestToken(Action<string?> received);
}

public enum QuorvAttAuthorizationStatus : uint { NotDetermined = 0, Restricted = 1, Denied = 2, Authorized = 3 }

/// <summary>Asks the player in the platform's own windows.</summary>
public interface IConsent
{
    /// <param name="answered">Whether he agrees to the terms, and whether he was asked now and not earlier.</param>
    void AskForAgreement(Action<bool, bool> answered);

    /// <summary>Lets him see again what he has allowed, and change it.</summary>
    void ShowAgain();

    /// <summary>Whether he may be recognised in other games.</summary>
    void GetTrackingStatus(Action<QuorvAttAuthorizationStatus> answered);
    void RequestTracking(Action<QuorvAttAuthorizationStatus> answered);
}

/// <summary>Who wants to know what.</summary>
public enum Service { Analytics, Attribution, Publisher, Crashes, Community, Mail }

/// <param name="What">An event, an order or a key, as the service calls it.</param>
public sealed record Report(Service To, string What, (string Key, object? Value)[] Values);

/// <summary>Hears what the game reports to the services around it.</summary>
public interface IReceiver
{
    /// <param name="ready">To be called once it can hear of crashes and push messages.</param>
    void Start(Action ready);
    void Receive(Report report);
}

/// <summary>Nobody is there to hear, but what belongs to a fault stands in the log beside it.</summary>
public sealed class DesktopReceiver : IReceiver
{
    public void Start(Action ready) => ready();

    public void Receive(Report report)
    {
        if (report.To == Service.Crashes) Engine.Log.Info($"{report.What}: {string.Join(", ", report.Values.Select(static value => value.Value))}");
    }
}
