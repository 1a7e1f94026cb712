namespace App;

/// <summary>What the device can carry.</summary>
public static partial class ConfigDevice
{
    public static DeviceQualityType DeviceQuality => DeviceQualityType.High;
}
