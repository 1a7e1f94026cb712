using Engine;
using Newtonsoft.Json;

namespace App;

/// <summary>How often this device has shown a promotion, and when last. All who play on it share that.</summary>
public sealed class AnnouncementInfo
{
    [JsonProperty("promotionId")] public string PromotionId { get; set; }
    [JsonProperty("lastDisplayTimestamp")] public long LastDisplayTimestamp { get; set; }
    [JsonProperty("displayCount")] public int DisplayCount { get; set; }
}

/// <summary>A popup by which the server draws attention to something: so many times, and each time after a rest.</summary>
public abstract class PromotedPopup
{
    /// <summary>Null until somebody has looked whether it is due.</summary>
    [MessagePack.IgnoreMember, JsonIgnore] public AnnouncementInfo? LocalInfo { get; set; }

    protected abstract (string Id, int Times, float CooldownHours) Limit { get; }

    public bool DisplayPopup(long timeNow) => LocalInfo != null && LocalInfo.DisplayCount < Limit.Times && CheckCooldownOff(timeNow);
    public bool CheckCooldownOff(long timeNow) => LocalInfo != null && Limit.CooldownHours * 3600 <= timeNow - LocalInfo.LastDisplayTimestamp;

    /// <summary>Reads what the device remembers. What it cannot read, it has never shown.</summary>
    public void PrepareInfo()
    {
        if (LocalInfo != null) return;

        try { LocalInfo = JsonConvert.DeserializeObject<AnnouncementInfo>(SettingsStore.Text(Limit.Id)); }
        catch (JsonException) { }
        LocalInfo ??= new() { PromotionId = Limit.Id };
    }

    public void UpdateDisplayInfo(long timeNow)
    {
        if (LocalInfo == null) return;

        LocalInfo.LastDisplayTimestamp = timeNow;
        LocalInfo.DisplayCount++;
        SettingsStore.Set(Limit.Id, JsonConvert.SerializeObject(LocalInfo));
    }
}
