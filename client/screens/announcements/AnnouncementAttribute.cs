namespace View;

/// <summary>Technical ones come over a fight and over menus; all others wait until nothing else wants the player's attention.</summary>
public enum AnnouncementLayer { Technical, Menu }

/// <summary>
/// Marks a static function that looks whether there is something to tell the player, begins to show it, and answers whether
/// it did. It is asked many times a second, after those with a smaller place and only while the screen is free.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AnnouncementAttribute(AnnouncementLayer layer, int place) : MarkAttribute
{
    public AnnouncementLayer Layer => layer;
    public int Place => place;

    /// <summary>The command that ends an event. It waits until this function has shown the result and runs it.</summary>
    public Type? Ends { get; init; }
}
