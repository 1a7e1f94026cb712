using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ResourceCost
{
    public ResourceCost() { }

    public ResourceCost(ResourceType resourceType, int amount)
    {
        ResourceType = resourceType;
        Amount = amount;
    }

    [Key(0)] public ResourceType ResourceType { get; set; }
    [Key(1)] public long Amount { get; set; }
}

/// <summary>A price that changes with time, drawn as a line through points in ascending order.</summary>
public class ResourcePriceTable
{
    public ResourceType Resource { get; set; }
    public List<PricePoint> PricePoints { get; set; } = [];

    /// <summary>Free before the first point; after the last one the price grows in proportion to the time.</summary>
    public double Evaluate(double timeSeconds)
    {
        var index = PricePoints.FindLastIndex(point => timeSeconds >= point.TimeSeconds);
        if (index < 0) return 0;

        var from = PricePoints[index];
        if (index == PricePoints.Count - 1) return from.Cost / from.TimeSeconds * timeSeconds;

        var to = PricePoints[index + 1];
        return from.Cost + (timeSeconds - from.TimeSeconds) * (to.Cost - from.Cost) / (to.TimeSeconds - from.TimeSeconds);
    }

    public record struct PricePoint(double TimeSeconds, double Cost);
}
