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
}
