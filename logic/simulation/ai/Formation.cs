namespace GameLogic;

/// <summary>How a pack stands around its leader: two beside him, then rows of three behind.</summary>
public static class Formation
{
    const float Distance = 2;

    /// <summary>As the leader sees it: x to his right, z ahead. He himself is number 0.</summary>
    public static Vector3 GetFormationLocalOffset(int roleCounter)
    {
        if (roleCounter == 0) return Vector3.Zero;

        var column = roleCounter == 1 ? 0 : roleCounter % 3;
        return new((column - 1) * Distance, 0, -Distance * (roleCounter / 3));
    }
}
