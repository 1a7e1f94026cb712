/*
 * Explains the boss hunt in a popup whose texts are nearly all fixed in Layout. Only the line
 * about the hunt's dungeon modifier changes, and OnPreShow fills it from the current hunt each
 * time before the popup is shown.
 */
namespace View;

/// <summary>What the boss hunt is about, and what one wins by it.</summary>
public sealed class BossSurvivalInfoPopupContent : MenuContent
{
    IconWithText m_modifier;
    Text m_modifierTitle;

    public static void Open() => OpenPopup<BossSurvivalInfoPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // Without a current hunt the modifier counts as NONE, so the popup can be opened between
        // hunts too.
        m_modifier.Show(Player.Survivals.CurrentSurvival?.DungeonModifier ?? DungeonModifierType.NONE);
        // The heading copies the visibility of the line below it, so Show must have run first;
        // otherwise a heading could stand over nothing.
        m_modifierTitle.Object.ActiveSelf = m_modifier.Object.ActiveSelf;
    }

    [Template("Assets/Menu/BossSurvivalInfoPopupContent")]
    static SceneObject Layout() => Ui.Screen<BossSurvivalInfoPopupContent>(screen =>
    [
        Ui.Popup(Loca.SurvivorInfoBox1Title, screen.Close,
            Ui.Image(Sprites.Find("snapshot_boss_survivor")).Size(620, 350),
            Ui.Story(Loca.SurvivorInfoWelcomeText).Wrapped().Aligned(Align.Center),
            Ui.Column(12,
                screen.m_modifierTitle = Ui.Label(Loca.SurvivorInfoSubtitle).Golden(),
                screen.m_modifier = Ui.Fact(null, "", ""),
                Ui.Fact("icon_mini_time", Loca.SurvivorInfoBox2Description, Loca.SurvivorInfoBox1Description),
                Ui.Fact("sprite_survivorbox", Loca.SurvivorCaches, Loca.SurvivorMilestonesSubTitle)).Wide()),
    ]);
}
