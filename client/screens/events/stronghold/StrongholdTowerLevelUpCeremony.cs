/*
 * Shows the risen tower on a card with its level, its picture and the damage bonus that one level
 * adds.
 */
namespace View;

/// <summary>The towers have risen.</summary>
public sealed class StrongholdTowerLevelUpCeremony : CardCeremony
{
    public static void Open(TowerInstance tower) => OpenCeremony<StrongholdTowerLevelUpCeremony>(tower);

    protected override void OnPreShow(object? parameter)
    {
        // The tower must already carry its new level, because Level is shown as it stands.
        var tower = (TowerInstance)parameter!;
        Show(tower.Level, tower.Template.Sprite, StrongholdTexts.Towers, Loca.StrongholdTowerStatsUpgradeTitle(App.Binder.DynamicConfig.Stronghold.TowerDamageBonusPctPerLevel));
    }

    [Template("Assets/Menu/StrongholdTowerLevelUpCeremony")]
    static SceneObject Layout() => Layout<StrongholdTowerLevelUpCeremony>();
}
