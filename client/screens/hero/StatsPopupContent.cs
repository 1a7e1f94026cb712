namespace View;

/// <summary>Every figure of a hero, in three groups. A click explains each.</summary>
public sealed class StatsPopupContent : MenuContent
{
    Text m_playerName;
    TabBar m_tabs;
    ScrollView m_list;
    CellGrid<StatCell> m_stats;

    public sealed record InputParameters(CharacterInstance Character);

    public InputParameters InputParams { get; private set; }

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static ConfigBalance Caps => Dc.Balance;
    CharacterInstance Hero => InputParams.Character;

    readonly record struct Figure(string Name, string Description, string Value, string Note = "");

    public override void Reconstruct()
    {
        m_playerName.Value = Loca.StatsTitle(Player.Name).ToUpperLoca();
        m_stats.Show(m_tabs.Selected switch { 0 => Offense(), 1 => Defense(), _ => Utility() }, static (cell, figure) => cell.Initialize(figure.Name, figure.Value, figure.Note, figure.Description));
    }

    protected override void OnAwake() => m_tabs.Changed += _ =>
    {
        m_list.VerticalPosition = 1;
        Reconstruct();
    };

    public static void Open(CharacterInstance hero) => OpenPopup<StatsPopupContent>(new InputParameters(hero));

    protected override void OnPreShow(object? parameter)
    {
        InputParams = (InputParameters)parameter!;
        Reconstruct();
    }

    IEnumerable<Figure> Offense()
    {
        var damage = Hero.GetWeaponDamage(Dc);
        yield return Big(StatId.WeaponDps, Hero.GetWeaponDps(Dc));
        yield return Big(StatId.WeaponDamage, damage);
        var speed = Hero.GetAttacksPerSecond(Dc);
        yield return Stat(StatId.AttacksPerSecond, $"{speed:0.0}", speed >= Caps.StatsCapAttacksPerSecond ? Loca.UiStatusMax : "");
        yield return Percent(StatId.CriticalHitChancePct, Hero.GetCriticalHitChancePct(Dc), Caps.StatsCapCriticalHitChancePct);
        yield return Big(StatId.CriticalDamage, damage * Hero.GetCriticalHitMultiplier(), $"{Hero.GetCriticalHitMultiplier() * 100:0}%");
        yield return Big(StatId.CleaveDamage, damage * Hero.GetCleaveDamagePct(Dc) * 0.01, $"{Hero.GetCleaveDamagePct(Dc)}%");
        yield return Big(StatId.SkillDamage, Hero.GetSkillDamage(SkillType.NONE, Dc));
        var curse = Hero.GetPerkInstanceCount(PerkType.CursedSlash) > 0 ? ConfigPerks.GetPerkConfig(PerkType.CursedSlash).ModifierMax : 0;
        yield return Percent(StatId.EliteDamageModifier, Hero.GetEliteDamageBonusPct() + curse);
        yield return Percent(StatId.PhysicalDamageModifier, Hero.GetPhysicalDamageModifier());
        yield return Percent(StatId.FrostDamageModifier, Hero.GetElementalDamageModifier(Dc, ElementType.Frost));
        yield return Percent(StatId.FireDamageModifier, Hero.GetElementalDamageModifier(Dc, ElementType.Fire));
        yield return Percent(StatId.VoidDamageModifier, Hero.GetElementalDamageModifier(Dc, ElementType.Void));
    }

    IEnumerable<Figure> Defense()
    {
        yield return Big(StatId.MaxHp, Hero.GetMaxHp(Dc, Player.Pets));
        yield return Percent(StatId.DamageReductionPct, Hero.GetDamageReductionPct(Dc), Caps.StatsCapDamageReductionPct);
        yield return Percent(StatId.BlockChancePct, Hero.GetBlockChancePct(Dc), Caps.StatsCapBlockChancePct);
        var dodge = Hero.GetDodgeChancePct(Dc) + (Player.Pets.GetEquippedInstance(0)?.GetGenericModifierForPerkType(PerkType.CatReflexes) ?? 0);
        yield return Percent(StatId.DodgeChancePct, Math.Clamp(dodge, 0, Caps.StatsCapDodgeChancePct), Caps.StatsCapDodgeChancePct);
        yield return Percent(StatId.EliteDamageReductionPct, Hero.GetEliteDamageReductionPct(Dc), Caps.StatsCapEliteDamageReductionPct);
        yield return Resistance(StatId.FrostDamageReductionPct, ElementType.Frost);
        yield return Resistance(StatId.FireDamageReductionPct, ElementType.Fire);
        yield return Resistance(StatId.VoidDamageReductionPct, ElementType.Void);
        yield return Percent(StatId.DebuffResistance, Hero.GetGenericModifierForPerkType(PerkType.DebuffDurationReduction));
        yield return Percent(StatId.BurnDebuffResistance, Hero.GetGenericModifierForPerkType(PerkType.ResistBurn));
        yield return Percent(StatId.PoisonDebuffResistance, Hero.GetGenericModifierForPerkType(PerkType.ResistPoison));
    }

    IEnumerable<Figure> Utility()
    {
        yield return Stat(StatId.MaxMana, $"{Hero.GetMaxMana()}");
        yield return Stat(StatId.ManaRegenRate, $"{Hero.GetManaRegenRatePerSecond()}/s");
        yield return Stat(StatId.MovementSpeed, $"{Hero.GetMovementSpeed():0}");
        yield return Percent(StatId.CoinBonusModifier, ConfigLoot.CalculateUnscaledCoinBonusModifier(Player));
        yield return Percent(StatId.ShardBonusModifier, ConfigLoot.CalculateUnscaledShardBonusModifier(Player, includeBoosts: true));
        if (GameLogic.Binder.ResourceSystem is { } resources)
            yield return Percent(StatId.KeyRegenBoost, resources.GetResourceRegenBonusPercent(ResourceType.Key), Dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationIntervalCap);
        foreach (var boost in Hero.Boosts.Instances.Where(boost => !boost.Ended))
            yield return new(boost.Template.NameLoca, boost.Template.DescriptionLoca, StringHelpers.SecondsToStringDaysHoursOrMinutes(boost.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime), verbose: true));
    }

    Figure Resistance(StatId stat, ElementType element) =>
        Percent(stat, Math.Clamp(Hero.GetElementalDamageReductionPct(element), 0, Caps.StatsCapElementalDamageReductionPct), Caps.StatsCapElementalDamageReductionPct);

    /// <param name="cap">There is no more than that; 0 for none.</param>
    static Figure Percent(StatId stat, int value, int cap = 0) => Stat(stat, $"{value}%", cap > 0 && value >= cap ? Loca.UiStatusMax : "");
    static Figure Big(StatId stat, double value, string note = "") => Stat(stat, StringHelpers.MinimizeBigValue(value), note);
    static Figure Stat(StatId stat, string value, string note = "") => new(ConfigUi.StatVisualConfigs[stat].NameLoca, ConfigUi.StatVisualConfigs[stat].DescriptionLoca, value, note);

    [Template("Assets/Menu/StatsPopupContent")]
    static SceneObject Layout() => Ui.Screen<StatsPopupContent>(screen =>
    [
        Ui.Popup(screen.m_playerName = Ui.Heading(), screen.Close,
            screen.m_tabs = Ui.Tabs(96, ("", Loca.StatsOffenseTab.ToUpperLoca()), ("", Loca.StatsDefenseTab.ToUpperLoca()), ("", Loca.StatGroupUtilityTitle.ToUpperLoca())),
            Ui.Well(screen.m_list = Ui.Scroll(screen.m_stats = Ui.Rows(10, StatCell.Make)).Height(1240).Wide()).Wide()),
    ]);
}

/// <summary>One figure by its name; a click explains it.</summary>
public sealed class StatCell : Component
{
    Text m_title, m_value, m_note;
    string m_description = "";

    public void Initialize(string title, string value, string note, string description)
    {
        (m_title.Value, m_value.Value, m_note.Value, m_description) = (title, value, note, description);
        m_note.Object.ActiveSelf = note != "";
    }

    void OnClick() => InfoTooltip.Open(m_value.Rect, m_title.Value, m_description);

    internal static StatCell Make() => Ui.Part<StatCell>(cell =>
    [
        Ui.Pressable(cell.OnClick, Ui.Card(cell.m_title = Ui.Label().Sized(40), Ui.Space(), cell.m_note = Ui.Caption().Golden(), cell.m_value = Ui.Label().Heavy())).Wide(),
    ]).Wide();
}
