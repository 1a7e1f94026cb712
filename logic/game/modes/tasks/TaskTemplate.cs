namespace GameLogic;

public abstract class TaskTemplate : UnionBase;
