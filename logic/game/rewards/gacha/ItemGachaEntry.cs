namespace GameLogic;

public abstract class ItemGachaEntry : UnionBase;
