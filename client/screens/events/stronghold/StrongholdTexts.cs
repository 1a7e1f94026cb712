namespace View;

/// <summary>Whose towers these are: without a server there is no guild, and the player defends his own.</summary>
static class StrongholdTexts
{
    static bool IsAlone => ServerSelection.OfflineSelected;

    public static string Towers => IsAlone ? Loca.StrongholdTowerTitleAlone : Loca.StrongholdTowerTitle;
    public static string TowerStats => IsAlone ? Loca.StrongholdTowerStatsDescriptionAlone : Loca.StrongholdTowerStatsDescription;
    public static string TowerAbilities => IsAlone ? Loca.StrongholdInfoTowerAbilitiesDescriptionAlone : Loca.StrongholdInfoTowerAbilitiesDescription;
    public static string Defence => IsAlone ? Loca.StrongholdInfoDefenceTitleAlone : Loca.StrongholdInfoGuildCompetitionTitle;
    public static string DefenceDescription => IsAlone ? Loca.StrongholdInfoDefenceDescriptionAlone : Loca.StrongholdInfoGuildCompetitionDescription;
}
