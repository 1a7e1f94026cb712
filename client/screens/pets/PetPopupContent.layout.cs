/*
 * Lays out the pet popup in two columns: one with the pet's stage, its card and its looks, the
 * other with description, perk, lucky charm, note and buttons. The fields declared here are
 * assigned while Layout builds the screen, and Reconstruct needs them all in place.
 */
namespace View;

partial class PetPopupContent
{
    /// <summary>
    /// Both are made with an empty word, because ShowButtons sets it by the pet's state: equip or
    /// unequip, level up or highest level.
    /// </summary>
    public PrettyButton EquipButton, LevelUpButton;
    Text m_title, m_description, m_note;
    CardCell m_cell;
    PerkCell m_perk;
    CellGrid<RewardCell> m_looks;
    LuckyCharmPanel m_luckyCharm;

    [Template("Assets/Menu/PetPopupContent")]
    static SceneObject Layout() => Ui.Screen<PetPopupContent>(screen =>
    [
        Ui.BroadPopup(screen.m_title = Ui.Heading(), screen.Close,
            Ui.Column(24,
                Ui.Stack(
                    Ui.Glow(Tone.Gold, 640, 0.4f),
                    Ui.Avatar(1500).At(Align.Center, 0, 320),
                    screen.m_cell = Ui.CardCell(220).At(Align.UpperLeft, 14, 10)).Size(936, 690).With(stage => stage.Object.Add<Mask>()),
                screen.m_looks = Ui.Cells(6, 130, Ui.Reward)),
            Ui.Column(24,
                screen.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
                screen.m_perk = Ui.PerkCell(),
                screen.m_luckyCharm = Ui.LuckyCharm(),
                screen.m_note = Ui.Label().Golden(),
                Ui.Row(24,
                    screen.EquipButton = Ui.Button("", screen.OnEquip, Tone.Gold).OnEnter().Wide(),
                    screen.LevelUpButton = Ui.Button("", screen.OnLevelUp, Tone.Green).Wide()).Wide())),
    ]);
}
