using Engine;

namespace GameLogic;

static partial class Binder
{
    public static VendorSystem VendorSystem { get; set; }
}

/// <summary>Renews the wares of the vendor when their time has come.</summary>
public sealed class VendorSystem : Component;
