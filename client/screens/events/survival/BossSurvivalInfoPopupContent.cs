namespace View;

/// <summary>What the boss hunt is about, and what one wins by it.</summary>
public sealed class BossSurvivalInfoPopupContent : MenuContent
{
    IconWithText m_modifier = null!;

    protected override void OnPreShow(object? parameter)
    {
        var rule = Player.Survivals.CurrentSurvival?.DungeonModifier ?? DungeonModifierType.NONE;
        m_modifier.Object.ActiveSelf = rule != DungeonModifierType.NONE;
        if (rule == DungeonModifierType.NONE) return;

        var modifier = ConfigDungeonModifiers.GetDungeonModifierConfig(rule);
        (m_modifier.Icon.Sprite, m_modifier.Text.Value, m_modifier.Text2.Value) = (Sprites.Find(modifier.Sprite), modifier.NameLoca, modifier.DescriptionLoca ?? "");
    }

    [Template("Assets/Menu/BossSurvivalInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<BossSurvivalInfoPopupContent>(screen =>
    [
        Ui.Popup(Loca.SurvivorInfoBox1Title.ToUpperLoca(), screen.Close,
            Ui.Image(Sprites.Find("snapshot_boss_survivor")).Size(620, 350),
            Ui.Story(Loca.SurvivorInfoWelcomeText).Wrapped().Aligned(Align.Center),
            Ui.Column(12,
                screen.m_modifier = Ui.Fact(null, "", ""),
                Ui.Fact("icon_mini_time", Loca.SurvivorInfoBox2Description, Loca.SurvivorInfoBox1Description),
                Ui.Fact("sprite_survivorbox", Loca.SurvivorCaches, Loca.SurvivorMilestonesSubTitle)).Wide()),
    ]);
}
