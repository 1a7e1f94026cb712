namespace GameLogic;

/// <summary>A part of the player's record with places that he can enter. Their ids tell whose they are.</summary>
public interface INodeHolder
{
    bool Owns(string nodeId);

    /// <summary>Null while there is no such place.</summary>
    DungeonNode GetNode(string nodeId);

    void Inject(StaticConfiguration sc, DynamicConfiguration dc);
}
