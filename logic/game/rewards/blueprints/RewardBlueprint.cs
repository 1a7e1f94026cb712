namespace GameLogic;

/// <summary>A recipe from which rewards are made.</summary>
public abstract class RewardBlueprint : UnionBase
{
    public virtual Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        throw new NotImplementedException($"{GetType().Name} has no rules yet.");
}
