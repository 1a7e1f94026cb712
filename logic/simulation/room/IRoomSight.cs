namespace GameLogic;

partial class Binder
{
    /// <summary>What the player sees; null while the game runs without a picture.</summary>
    public static IRoomSight RoomSight { get; set; }
}

/// <summary>The little that a fight asks of its picture.</summary>
public interface IRoomSight
{
    bool IsToyOnscreen(Toy toy);
    bool IsCharacterOnscreen(Character character);

    /// <summary>Lets the figure jump, while the body slides along the ground.</summary>
    void Leap(Character character, float duration, float height);
    void Leap(Toy toy, float duration, float height);
}
