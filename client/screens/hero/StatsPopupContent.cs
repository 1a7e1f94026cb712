/*
 * Shows a hero's figures in a popup with three tabs. OnPreShow keeps the hero, and Reconstruct
 * picks Offense, Defense or Utility by the selected tab and gives its groups to the grid. Each
 * group becomes a StatGroupCell, which makes one StatCell per figure. Figures are finished texts
 * by the time they reach the cells, so all reckoning, capping and rounding happens in the three
 * builders and in the small helpers Percent, Big, Stat and Resistance.
 */
namespace View;

/// <summary>Every figure of a hero, in three groups. A click explains each.</summary>
public sealed class StatsPopupContent : MenuContent
{
    Text m_playerName;
    TabBar m_tabs;
    ScrollView m_list;
    CellGrid<StatGroupCell> m_stats;

    public sealed record InputParameters(CharacterInstance Character);

    public InputParameters InputParams { get; private set; }

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static ConfigBalance Caps => Dc.Balance;
    CharacterInstance Hero => InputParams.Character;

    /// <summary>
    /// Needs InputParams, because the builders read the hero from it.
    /// </summary>
    public override void Reconstruct()
    {
        m_playerName.Value = Loca.StatsTitle(Player.Name).ToUpperLoca();
        // The numbers follow the order of the tabs in Layout, so a tab added or moved there must
        // be changed here too. Whatever is neither 0 nor 1 shows Utility.
        m_stats.Show(m_tabs.Selected switch { 0 => Offense(), 1 => Defense(), _ => Utility() }, static (cell, group) => cell.Initialize(group));
    }

    protected override void OnAwake() => m_tabs.Changed += _ =>
    {
        // Without this the new tab would open wherever the last one had been scrolled to.
        m_list.VerticalPosition = 1;
        Reconstruct();
    };

    public static void Open(CharacterInstance hero) => OpenPopup<StatsPopupContent>(new InputParameters(hero));

    protected override void OnPreShow(object? parameter)
    {
        // Must be set before Reconstruct, which would otherwise find no hero or the one from the
        // last opening.
        InputParams = (InputParameters)parameter!;
        Reconstruct();
    }

    IEnumerable<StatGroup> Offense()
    {
        // The base for the critical and the cleave figure below, so both move with the weapon's
        // damage.
        var damage = Hero.GetWeaponDamage(Dc);
        var speed = Hero.GetAttacksPerSecond(Dc);
        // The critical multiplier is a factor and the cleave share a whole percentage, hence the
        // 0.01. With 200 damage, a multiplier of 2.5 gives 500 with the note 250%, and a cleave of
        // 30 gives 60 with the note 30%.
        yield return new(Loca.StatGroupWeaponTitle,
            Big(StatId.WeaponDps, Hero.GetWeaponDps(Dc)),
            Big(StatId.WeaponDamage, damage),
            Stat(StatId.AttacksPerSecond, $"{speed:0.0}", speed >= Caps.StatsCapAttacksPerSecond ? Loca.UiStatusMax : ""),
            Percent(StatId.CriticalHitChancePct, Hero.GetCriticalHitChancePct(Dc), Caps.StatsCapCriticalHitChancePct),
            Big(StatId.CriticalDamage, damage * Hero.GetCriticalHitMultiplier(), $"{Hero.GetCriticalHitMultiplier() * 100:0}%"),
            Big(StatId.CleaveDamage, damage * Hero.GetCleaveDamagePct(Dc) * 0.01, $"{Hero.GetCleaveDamagePct(Dc)}%"));

        yield return new(Loca.StatGroupSkillsTitle,
            Big(StatId.SkillDamage, Hero.GetSkillDamage(SkillType.NONE, Dc)),
            Stat(StatId.MaxMana, $"{Hero.GetMaxMana()}"),
            Stat(StatId.ManaRegenRate, Loca.UnitSecondsShortPer(Hero.GetManaRegenRatePerSecond())));

        // The perk counts once, at its highest modifier, however many instances the hero has. It
        // is added to the elite bonus alone.
        var curse = Hero.GetPerkInstanceCount(PerkType.CursedSlash) > 0 ? ConfigPerks.GetPerkConfig(PerkType.CursedSlash).ModifierMax : 0;
        yield return new(Loca.StatGroupDamageBonusTitle,
            Percent(StatId.EliteDamageModifier, Hero.GetEliteDamageBonusPct() + curse),
            Percent(StatId.PhysicalDamageModifier, Hero.GetPhysicalDamageModifier()),
            Percent(StatId.FrostDamageModifier, Hero.GetElementalDamageModifier(Dc, ElementType.Frost)),
            Percent(StatId.FireDamageModifier, Hero.GetElementalDamageModifier(Dc, ElementType.Fire)),
            Percent(StatId.VoidDamageModifier, Hero.GetElementalDamageModifier(Dc, ElementType.Void)));
    }

    IEnumerable<StatGroup> Defense()
    {
        // The pet in slot 0 adds its share here, and no pet or no such perk adds 0. The sum can
        // pass the cap, so it is clamped again below: with a cap of 60, 50 from the hero and 15
        // from the pet show as 60% with the note for the maximum.
        var dodge = Hero.GetDodgeChancePct(Dc) + (Player.Pets.GetEquippedInstance(0)?.GetGenericModifierForPerkType(PerkType.CatReflexes) ?? 0);
        yield return new(Loca.StatGroupDefenseTitle,
            Big(StatId.MaxHp, Hero.GetMaxHp(Dc, Player.Pets)),
            Percent(StatId.DamageReductionPct, Hero.GetDamageReductionPct(Dc), Caps.StatsCapDamageReductionPct),
            Percent(StatId.BlockChancePct, Hero.GetBlockChancePct(Dc), Caps.StatsCapBlockChancePct),
            Percent(StatId.DodgeChancePct, Math.Clamp(dodge, 0, Caps.StatsCapDodgeChancePct), Caps.StatsCapDodgeChancePct));

        yield return new(Loca.StatGroupDamageReductionTitle,
            Percent(StatId.EliteDamageReductionPct, Hero.GetEliteDamageReductionPct(Dc), Caps.StatsCapEliteDamageReductionPct),
            Resistance(StatId.FrostDamageReductionPct, ElementType.Frost),
            Resistance(StatId.FireDamageReductionPct, ElementType.Fire),
            Resistance(StatId.VoidDamageReductionPct, ElementType.Void));

        yield return new(Loca.StatGroupDebuffReductionTitle,
            Percent(StatId.DebuffResistance, Hero.GetGenericModifierForPerkType(PerkType.DebuffDurationReduction)),
            Percent(StatId.BurnDebuffResistance, Hero.GetGenericModifierForPerkType(PerkType.ResistBurn)),
            Percent(StatId.PoisonDebuffResistance, Hero.GetGenericModifierForPerkType(PerkType.ResistPoison)));
    }

    IEnumerable<StatGroup> Utility()
    {
        // A list, since the key figure joins it only when there is a resource system to ask.
        List<StatFigure> own =
        [
            Stat(StatId.MovementSpeed, $"{Hero.GetMovementSpeed():0}"),
            Percent(StatId.CoinBonusModifier, ConfigLoot.CalculateUnscaledCoinBonusModifier(Player)),
            Percent(StatId.ShardBonusModifier, ConfigLoot.CalculateUnscaledShardBonusModifier(Player, includeBoosts: true)),
        ];
        if (GameLogic.Binder.ResourceSystem is { } resources)
            own.Add(Percent(StatId.KeyRegenBoost, resources.GetResourceRegenBonusPercent(ResourceType.Key), Dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationIntervalCap));
        yield return new(Loca.StatGroupUtilityTitle, [.. own]);

        // The time left is measured against the server's clock and written as text once, so it
        // does not count down while the popup stays open; the next Reconstruct renews it. Boosts
        // bring their own name and description and need no StatId.
        var boosts = Hero.Boosts.Instances.Where(boost => !boost.Ended).Select(static boost =>
            new StatFigure(boost.Template.NameLoca, boost.Template.DescriptionLoca, StringHelpers.SecondsToStringDaysHoursOrMinutes(boost.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime), verbose: true))).ToArray();
        // Without a running boost the group is left out, so that no title stands over an empty
        // list.
        if (boosts.Length > 0) yield return new(Loca.BoostTitle, boosts);
    }

    /// <summary>
    /// Keeps the figure between 0 and the cap. With a cap of 75, -10 shows as 0% and 90 as 75% with
    /// the note for the maximum.
    /// </summary>
    StatFigure Resistance(StatId stat, ElementType element) =>
        Percent(stat, Math.Clamp(Hero.GetElementalDamageReductionPct(element), 0, Caps.StatsCapElementalDamageReductionPct), Caps.StatsCapElementalDamageReductionPct);

    /// <param name="cap">There is no more than that; 0 for none.</param>
    static StatFigure Percent(StatId stat, int value, int cap = 0) => Stat(stat, $"{value}%", cap > 0 && value >= cap ? Loca.UiStatusMax : "");
    /// <summary>
    /// For figures that can grow very large: the number is shortened for display, so the full value
    /// is not to be had from the result.
    /// </summary>
    static StatFigure Big(StatId stat, double value, string note = "") => Stat(stat, StringHelpers.MinimizeBigValue(value), note);
    /// <summary>
    /// Percent and Big end here too. The name and the explanation come from StatVisualConfigs, so a
    /// new StatId needs an entry there before it can be shown.
    /// </summary>
    static StatFigure Stat(StatId stat, string value, string note = "") => new(ConfigUi.StatVisualConfigs[stat].NameLoca, ConfigUi.StatVisualConfigs[stat].DescriptionLoca, value, note);

    [Template("Assets/Menu/StatsPopupContent")]
    static SceneObject Layout() => Ui.Screen<StatsPopupContent>(screen =>
    [
        Ui.Popup(screen.m_playerName = Ui.Heading(), screen.Close,
            screen.m_tabs = Ui.Tabs(96, ("", Loca.StatsOffenseTab), ("", Loca.StatsDefenseTab), ("", Loca.StatGroupUtilityTitle)),
            Ui.Well(screen.m_list = Ui.Scroll(screen.m_stats = Ui.Rows(24, StatGroupCell.Make)).Height(1240).Wide()).Wide()),
    ]);
}

/// <summary>
/// One line of the popup. An empty Note means that there is nothing to add, and StatCell then hides
/// that label.
/// </summary>
public readonly record struct StatFigure(string Name, string Description, string Value, string Note = "");

public sealed record StatGroup(string Title, params StatFigure[] Figures);

/// <summary>Figures that belong together, under their title.</summary>
public sealed class StatGroupCell : Component
{
    Text m_title;
    CellGrid<StatCell> m_figures;

    public void Initialize(StatGroup group)
    {
        m_title.Value = group.Title.ToUpperLoca();
        m_figures.Show(group.Figures, static (cell, figure) => cell.Initialize(figure));
    }

    internal static StatGroupCell Make() => Ui.Part<StatGroupCell>(group =>
    [
        Ui.Column(10, group.m_title = Ui.Caption().Golden(), group.m_figures = Ui.Rows(10, StatCell.Make)).Wide(),
    ]).Wide();
}

/// <summary>One figure by its name; a click explains it.</summary>
public sealed class StatCell : Component
{
    Text m_title, m_value, m_note;
    StatFigure m_figure;

    public void Initialize(StatFigure figure)
    {
        // Kept for OnClick, so that the cell explains the figure it shows now, even after it has
        // been filled anew.
        m_figure = figure;
        (m_title.Value, m_value.Value, m_note.Value) = (figure.Name.ToUpperLoca(), figure.Value, figure.Note);
        // Set both ways, because a cell that is filled again may have hidden or shown its note
        // before.
        m_note.Object.ActiveSelf = figure.Note != "";
    }

    void OnClick() => InfoTooltip.Open(m_value.Rect, m_figure.Name, m_figure.Description);

    internal static StatCell Make() => Ui.Part<StatCell>(cell =>
    [
        Ui.Pressable(cell.OnClick, Ui.Card(cell.m_title = Ui.Label().Sized(40), Ui.Space(), cell.m_note = Ui.Caption().Golden(), cell.m_value = Ui.Label().Heavy()).Padding(24, 11)).Wide(),
    ]).Wide();
}
