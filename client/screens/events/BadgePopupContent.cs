/*
 * Lists the feats of a given set under a heading for each category. While the layout is built,
 * Category makes the sections and notes them in m_categories; OnPreShow later walks through that
 * map, fills the grids and hides sections without feats. BadgeRow draws a single feat from its
 * configuration.
 */
namespace View;

/// <summary>The feats that count in a mode, with their scores.</summary>
public sealed class BadgePopupContent : MenuContent
{
    /// <summary>
    /// Filled by the layout, so it must be complete before OnPreShow runs. A feat whose category
    /// has no entry here does not appear, even if it is in the given set.
    /// </summary>
    readonly Dictionary<DungeonBadgeCategoryType, (LinearLayout Section, CellGrid<BadgeRow> Badges)> m_categories = [];

    public sealed record InputParameters(HashSet<DungeonBadgeType> DungeonBadgeTypes);

    public static void Open(HashSet<DungeonBadgeType> badges) => OpenPopup<BadgePopupContent>(new InputParameters(badges));

    protected override void OnPreShow(object? parameter)
    {
        var counting = ((InputParameters)parameter!).DungeonBadgeTypes;
        foreach (var (category, (section, badges)) in m_categories)
        {
            // The configurations are the source, and the given set merely filters them: a type in
            // the set without a configuration gets no row.
            badges.Show(ConfigDungeonScoring.DungeonBadgeConfigs.Where(badge => badge.Category == category && counting.Contains(badge.Type)), static (row, badge) => row.Initialize(badge));
            // Asked after Show, when the cells match the new set. An empty category loses its
            // heading too.
            section.Object.ActiveSelf = badges.Cells.Any();
        }
    }

    /// <summary>
    /// Builds a section and also registers it under its category. A second call for the same
    /// category would replace the entry, and the first section would then no longer be filled.
    /// </summary>
    LinearLayout Category(DungeonBadgeCategoryType category, string title)
    {
        var badges = Ui.Rows(12, BadgeRow.Make);
        var section = Ui.Column(16, Ui.Label(title.ToUpperLoca()).Heavy().Golden(), badges).Wide();
        m_categories[category] = (section, badges);
        return section;
    }

    [Template("Assets/Menu/BadgePopupContent")]
    static SceneObject Layout() => Ui.Screen<BadgePopupContent>(screen =>
    [
        Ui.Popup(Loca.DungeonBadges, screen.Close,
            Ui.Well(Ui.Scroll(40,
                screen.Category(DungeonBadgeCategoryType.Multikill, Loca.DungeonBadgeCategoryTitleMultikikill),
                screen.Category(DungeonBadgeCategoryType.Timer, Loca.DungeonBadgeCategoryTitleTimer),
                screen.Category(DungeonBadgeCategoryType.Completion, Loca.DungeonBadgeCategoryTitleCompletion),
                screen.Category(DungeonBadgeCategoryType.Skill, Loca.DungeonBadgeCategoryTitleSkill)).Height(1400).Wide()).Wide()),
    ]);

    /// <summary>One feat: its badge, how it is done and what it counts.</summary>
    sealed class BadgeRow : Component
    {
        /// <summary>
        /// Bounds both the name and the wrapped description, so the two stay equally wide.
        /// </summary>
        const float TextWidth = 560;

        Image m_bg, m_icon;
        Text m_name, m_description, m_score;

        public void Initialize(ConfigDungeonScoring.DungeonBadgeConfig badge)
        {
            (m_bg.Sprite, m_icon.Sprite) = (Sprites.Find(badge.Bg), Sprites.Find(badge.Icon));
            // The configuration holds the bare name of the material; the folder is added here.
            m_bg.Material = Resources.Load<Material>($"Materials/{badge.BgMaterial}");
            (m_name.Value, m_description.Value, m_score.Value) = (badge.NameLoca.ToUpperLoca(), badge.DescriptionLoca, $"{badge.Score}");
            m_name.Sized(42, TextWidth);
        }

        internal static BadgeRow Make() => Ui.Part<BadgeRow>(row =>
        [
            Ui.Card(
                Ui.Stack(row.m_bg = Ui.Image(null, 130), row.m_icon = Ui.Image(null, 78)),
                Ui.Column(4, row.m_name = Ui.Label().Heavy(), row.m_description = Ui.Caption().Wrapped(TextWidth).Aligned(Align.Left)).Gather(Align.Left).Grow(),
                row.m_score = Ui.Heading().Golden()).Wide(),
        ]).Wide();
    }
}
