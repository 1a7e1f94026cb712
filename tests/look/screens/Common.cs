namespace Look;

static class CommonSamples
{
    [Sample(MenuContentType.YesNoPopupContent)]
    static object Question() => new YesNoPopupContent.InputParameters
    {
        TitleText = Loca.UiPromptQuit, DescriptionText = Loca.UiPromptQuitDescription, LeftButtonText = Loca.UiPromptNo, RightButtonText = Loca.UiPromptYes,
    };

    [Sample(MenuContentType.InfoTooltip)]
    static object Info() => new InfoTooltip.InputParameters { Title = Loca.StatOverallHealthTitle, Text = Loca.UiPromptQuitDescription, CornerText = "120", CornerSprite = Sprites.Find("icon_stat_health") };
}
