namespace GameLogic;

/// <summary>What a fight asks of its place: who comes, how strong they are, and under which sky.</summary>
partial class DungeonNode
{
    public virtual int GetMonsterHealth(ConfigBalance balance) => balance.EnemyHealthMultiplier;
    public virtual int GetMonsterDamage(ConfigBalance balance) => balance.EnemyDamageMultiplier;
    public virtual int GetChampionHealth(ConfigBalance balance) => balance.EnemyChampionHealthMultiplier;

    /// <summary>In percent, for places that are deep, or too strong for the hero.</summary>
    public virtual int GetMonsterAdjustment(ConfigBalance balance, int power, int heroPower) =>
        balance.CalculateMonsterHealthAndDamageAdjustmentPct(power, heroPower, isBadlands: false);
    public virtual int MonsterSpeedBonusPct => 0;
    public virtual double GetHealthFactor(Character character) => 1;
    public virtual double GetDamageFactor(Character character) => 1;

    /// <summary>Its monsters are as strong as whoever comes: nobody is too weak for it, and more power would not help.</summary>
    public virtual bool MatchesHero => false;

    /// <summary>Another player's hero, whom one meets here.</summary>
    public virtual PlayerCompanionData? GetRival(Player player) => null;

    /// <summary>Who fights beside the hero, and belongs to the place.</summary>
    public virtual void SpawnAllies(Character hero) { }

    /// <summary>How much power they add to his.</summary>
    public virtual int GetAlliedPower() => 0;

    /// <summary>Champions here have powers that nobody knows.</summary>
    public virtual bool IsUncharted() => false;

    /// <summary>Whether a hero's health comes back while no enemy is near.</summary>
    public virtual bool HealsAtRest => true;

    /// <summary>Whether souls come back by themselves.</summary>
    public virtual bool GivesSouls => false;
    public virtual bool ProtectsFromOneShots => false;
    public virtual bool AreSkillsAllowed(DynamicConfiguration dc) => true;

    /// <summary>There are flags, stands and confetti.</summary>
    public virtual bool IsFestive => false;
    public virtual DungeonMoodType GetMood(int floor) => GetMoodOfTheme(NodeNumber);

    /// <summary>Its light and air, above whatever lies behind.</summary>
    public virtual DungeonMoodType? OwnMood => null;

    protected DungeonMoodType GetMoodOfTheme(int number) =>
        ConfigMoods.GetDungeonMoodSetConfig(ConfigThemes.GetThemeConfig(GetTheme()).GetNextMoodSet(number)).GetNextMood(number);
}

partial class CampaignDungeonNode
{
    (double Damage, double Health)? m_monsterStrength;

    /// <summary>Asked with every blow.</summary>
    (double Damage, double Health) MonsterStrength => m_monsterStrength ??= ConfigCampaignStrength.FindAt(Template, DynamicConfiguration);

    public override double GetHealthFactor(Character character) => HasOwnStrength(character) ? MonsterStrength.Health : 1;
    public override double GetDamageFactor(Character character) => HasOwnStrength(character) ? MonsterStrength.Damage : 1;

    /// <summary>Who was called to help a monster is a part as strong as it is.</summary>
    static bool HasOwnStrength(Character character) => character is { IsMonster: true, IsSupport: false };
}
