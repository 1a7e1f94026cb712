namespace Bench;

/// <summary>Sees where a way leads in the next seconds, with all hunters on the hero's heels: a single step often ends in a corner.</summary>
sealed class Foresight(Func<Vector3, bool> isMarked)
{
    const float Moment = 0.3f, Step = 0.5f, Body = 0.5f, NearBlow = 0.3f;
    const int Moments = 10, SeenMarks = 3, TurnStep = 30;

    public static readonly Vector3[] Ways = [.. Enumerable.Range(0, 16).Select(i => Turn(Vector3.UnitZ, i * 360f / 16))];

    readonly Dictionary<(int, int), bool> m_ground = [];
    readonly List<Vector3> m_places = [];

    public void Forget() => m_ground.Clear();

    public bool IsFree(Vector3 point)
    {
        var cell = ((int)MathF.Round(point.X / Step), (int)MathF.Round(point.Z / Step));
        if (!m_ground.TryGetValue(cell, out var isFree))
            m_ground.Add(cell, isFree = PhysicsUtil.IsAboveGround(point + Vector3.UnitY) && !Physics.SphereOverlap(point, Body, Layers.ObstacleLayerMask));
        return isFree;
    }

    /// <param name="last">The way that he runs, which he does not change for little.</param>
    public Vector3 FindWay(Character hero, List<Character> hunters, Vector3 last)
    {
        var (best, least) = (default(Vector3), float.PositiveInfinity);
        foreach (var way in Ways)
            if (IsFree(hero.Position + way) && IsFree(hero.Position + way * 0.5f) && Foresee(hero, hunters, way) - 0.3f * Vector3.Dot(way, last) is var fear && fear < least)
                (best, least) = (way, fear);
        return best;
    }

    /// <summary>How often he would be within reach; what comes later counts less.</summary>
    float Foresee(Character hero, List<Character> hunters, Vector3 way)
    {
        var (place, fear, stride) = (hero.Position, 0f, hero.GetMovementSpeed() * Moment);
        m_places.Clear();
        foreach (var hunter in hunters) m_places.Add(hunter.Position);
        for (var moment = 1; moment <= Moments; moment++)
        {
            if (FindTurn(place, way, stride) is { } open) place += (way = open) * stride;
            if (moment <= SeenMarks && isMarked(place)) fear += 2;
            for (var i = 0; i < hunters.Count; i++)
            {
                var (reach, far) = (hunters[i].GetAttackRange() + 0.4f, Vector3.Distance(m_places[i], place));
                var walked = Math.Clamp(far - reach, 0, hunters[i].GetMovementSpeed() * Moment);
                if (far > 0) m_places[i] += (place - m_places[i]) / far * walked;
                var gap = far - walked - reach;
                fear += (gap < NearBlow ? 1 : NearBlow / (1 + gap)) / moment;
            }
        }
        return fear;
    }

    /// <summary>The open way that turns least; null in a hole.</summary>
    Vector3? FindTurn(Vector3 from, Vector3 way, float stride)
    {
        for (var turn = 0; turn <= 180; turn += TurnStep)
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
                if (Turn(way, turn * side) is var then && IsFree(from + then * stride) && IsFree(from + then * (stride / 2))) return then;
        return null;
    }

    static Vector3 Turn(Vector3 way, float degrees) => Vector3.Transform(way, Rotations.Euler(0, degrees, 0));
}
