namespace View;

/// <summary>The towers have risen.</summary>
public sealed class StrongholdTowerLevelUpCeremony : CardCeremony
{
    public sealed record InputParameters(int Level);

    protected override void OnPreShow(object? parameter) => Show(((InputParameters)parameter!).Level, ConfigUi.Towers.MysteryTowerSprite, Loca.StrongholdTowerTitle,
        Loca.StrongholdTowerStatsUpgradeTitle(App.Binder.DynamicConfig.Stronghold.TowerDamageBonusPctPerLevel));

    [Template("Assets/Menu/StrongholdTowerLevelUpCeremony")]
    static SceneObject Layout() => Layout<StrongholdTowerLevelUpCeremony>();
}
