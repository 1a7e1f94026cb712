namespace View;

/// <summary>What lies over what. Menus take one step each, in the order in which they were opened.</summary>
public static class CanvasOrder
{
    public const int DungeonHud = 0, Drops = 50, NavHud = 100, Menus = 200, ResourceHud = 300, Tutorial = 400, Transition = 500, TechnicalMenus = 600, Choice = 650, Waiting = 700;
}
