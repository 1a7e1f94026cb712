namespace GameLogic;

/// <summary>The paths that the campaign map draws from each place to those that it opens: straight, or with one right angle.</summary>
public static class CampaignMapNodeLWGenerator
{
    const float SamePlace = 0.001f;

    /// <summary>The points of each path. Corners keep off the places and off one another, as far as two choices allow.</summary>
    public static List<Vector2[]> GenerateActGraph(IReadOnlyList<(CampaignNodeTemplate? Template, Vector2 Position)> markers)
    {
        var (paths, places) = (new List<Vector2[]>(), new Dictionary<string, Vector2>());
        var blocked = markers.Select(marker => marker.Position).ToList();
        var nodes = markers.Where(marker => marker.Template != null && places.TryAdd(marker.Template.NodeId, marker.Position)).ToList();
        foreach (var (template, position) in nodes)
            foreach (var parent in template.ParentNodeIds ?? [])
                if (places.TryGetValue(parent, out var from)) paths.Add(Connect(from, position, blocked));
        return paths;
    }

    static Vector2[] Connect(Vector2 from, Vector2 to, List<Vector2> blocked)
    {
        if (from.X == to.X || from.Y == to.Y) return [from, to];

        var (corner, other) = (new Vector2(to.X, from.Y), new Vector2(from.X, to.Y));
        if (to.X >= from.X != to.Y >= from.Y) (corner, other) = (other, corner);
        if (blocked.Exists(place => Vector2.Distance(place, corner) <= SamePlace)) corner = other;
        blocked.Add(corner);
        return [to, corner, from];
    }
}
