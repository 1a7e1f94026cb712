namespace View;

/// <summary>The frames in which screens are shown. A popup over a popup takes the next number.</summary>
public enum MenuType
{
    NONE, CeremonyMenu, CeremonyMenu2, CustomPopupMenu, CustomPopupMenu2, CustomPopupMenu3, FullscreenAdMenu, InstantPopupMenu,
    InstantPopupMenu2, SlidingAdventurePanel, SlidingInventoryMenu, SpeechBubble, StackedPopupMenu, TechPopupMenu, ThroneRoomMenu, TooltipMenu,
}
