/*
 * Lists boosts with their name, effect and time. It is opened either with boosts the hero has or
 * with a mere type, and OnPreShow turns both into rows of BoostEntry. A time left of 0 tells an
 * entry to show the full duration instead of a remaining time.
 */
namespace View;

/// <summary>Bonuses that a hero has for a time: what they give, and for how long.</summary>
public sealed class BoostTooltip : MenuContent
{
    CellGrid<BoostEntry> m_boosts;

    /// <summary>Those that he has, or a kind that could be won.</summary>
    public sealed record InputParameters(IReadOnlyList<BoostInstance> Boosts, BoostType BoostType = BoostType.NONE);

    public static void Open(RectTransform beside, params BoostInstance[] boosts) => OpenTooltip<BoostTooltip>(beside, new InputParameters(boosts));
    public static void Open(RectTransform beside, BoostType type) => OpenTooltip<BoostTooltip>(beside, new InputParameters([], type));

    protected override void OnPreShow(object? parameter)
    {
        var (boosts, type) = (InputParameters)parameter!;
        // An ended boost is passed as 0 instead of being asked for its remaining time, and so
        // appears like one not yet won.
        if (boosts.Count > 0) m_boosts.Show(boosts, static (entry, boost) => entry.Show(boost.Template, boost.Ended ? 0 : boost.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime)));
        else m_boosts.Show([ConfigBoosts.GetTemplate(type)], static (entry, template) => entry.Show(template, 0));
    }

    [Template("Assets/Menu/BoostTooltip")]
    static SceneObject Layout() => Ui.Tooltip<BoostTooltip>(screen => [(screen.m_boosts = Ui.Rows(30, BoostEntry.Make)).Width(640)]);

    sealed class BoostEntry : Component
    {
        Text m_name, m_description, m_time;

        /// <param name="left">Seconds; below 1 for one that does not run.</param>
        public void Show(BoostTemplate boost, long left)
        {
            m_name.Value = boost.NameLoca.ToUpperLoca();
            m_description.Value = boost.DescriptionLoca;
            // For a boost of 3600 seconds, a left of 0 says that it lasts 3600 seconds, while a
            // left of 90 says that it ends in 90.
            m_time.Value = left < 1 ? Loca.TimeIndicationLasts(Interval(boost.DurationSeconds)) : Loca.TimeIndicationEnds(Interval(left));
        }

        static string Interval(long seconds) => StringHelpers.SecondsToStringDaysHoursOrMinutes(seconds, verbose: true);

        internal static BoostEntry Make() => Ui.Part<BoostEntry>(entry =>
        [
            Ui.Column(8, entry.m_name = Ui.Label(), entry.m_description = Ui.Story().Wrapped().Aligned(Align.Center), entry.m_time = Ui.Caption().Golden()).Wide(),
        ]).Wide();
    }
}
