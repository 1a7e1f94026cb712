namespace GameLogic;

public abstract class RewardBlueprint : UnionBase;
