namespace View;

/// <summary>On weak devices a picture is painted at a quarter of its resolution and shown as large as before.</summary>
public sealed class RawImageLowDevice : Component
{
    const float SIZE_SCALE = 4;

    protected override void OnStart()
    {
        if (Object.Get<RawImage>() == null)
        {
            Log.Error($"\"{Object.Name}\" has no raw image.", Object);
            return;
        }
        if (ConfigDevice.DeviceQuality != DeviceQualityType.Low) return;

        ((RectTransform)Transform).SizeDelta /= SIZE_SCALE;
        Transform.LocalScale = new Vector3(SIZE_SCALE);
    }
}
