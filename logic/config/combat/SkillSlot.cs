namespace App;

/// <summary>The places in which a hero carries his skills.</summary>
public static class SkillSlot
{
    public const int Primary = 0;
    public const int Secondary = 1;
    public const int Ultimate = 2;
}
