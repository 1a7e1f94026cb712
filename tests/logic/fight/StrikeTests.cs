using Binder = GameLogic.Binder;

public sealed class StrikeTests : IDisposable
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;
    readonly Character[] m_zombies;
    readonly HashSet<Character> m_struck = [], m_afflicted = [];
    string m_phases = "";

    public StrikeTests()
    {
        Binder.EngineRandom = new Unlucky();
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new TutorialDungeonNode();
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_hero.CurrentHp = m_hero.GetMaxHp();
        m_zombies = [m_test.Add(CharacterType.Minion, 0, 2), m_test.Add(CharacterType.Minion, -1.3f, 2), m_test.Add(CharacterType.Minion, 1.3f, 2.2f)];
        foreach (var zombie in m_zombies) zombie.CurrentHp = 1e6;
        m_hero.TargetCharacter = m_zombies[0];
        Binder.EventBus.OnCharacterDealtDamage += (_, target, _, _, _, _, _, _, _, _, _, _, _, _) => m_struck.Add(target);
        Binder.EventBus.OnSkillExecutionMidpoint += (_, _, ep) => m_phases += ep.Phase;
        Binder.EventBus.OnCharacterConditionPushed += (character, _) => m_afflicted.Add(character);
    }

    public void Dispose() => m_test.Dispose();

    void Cast(SkillType skill)
    {
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = skill, BuildupTimeOverride = 0 });
        for (var i = 0; i < 300 && m_hero.IsExecutingSkill(); i++) TestRoom.Steps(1);
    }

    /// <summary>How many are struck and how many afflicted, and the moments that the picture hears of.</summary>
    [Theory]
    [InlineData(SkillType.MeleeHit, 1, 0, "")]
    [InlineData(SkillType.Punch, 1, 1, "")]
    [InlineData(SkillType.TailSlap, 1, 1, "")]
    [InlineData(SkillType.FishPunch, 1, 1, "0")]
    [InlineData(SkillType.Klonk, 1, 1, "")]
    [InlineData(SkillType.CleaveStrike, 3, 0, "12")]
    [InlineData(SkillType.CravenCleave, 3, 0, "0")]
    [InlineData(SkillType.Swipe, 2, 0, "0")]
    [InlineData(SkillType.Pincushion, 3, 0, "011111")]
    [InlineData(SkillType.FreezeCleave, 3, 3, "0")]
    [InlineData(SkillType.Knocker, 3, 3, "")]
    [InlineData(SkillType.AxeStorm, 3, 0, "0")]
    [InlineData(SkillType.GroundSlam, 3, 3, "")]
    [InlineData(SkillType.Hook, 3, 1, "123")]
    [InlineData(SkillType.Pull, 0, 0, "")]
    [InlineData(SkillType.Lift, 3, 3, "000")]
    [InlineData(SkillType.Omnislash, 3, 0, "0000")]
    [InlineData(SkillType.Switch, 0, 0, "0")]
    [InlineData(SkillType.Taunt, 3, 3, "")]
    [InlineData(SkillType.Whirlwind, 3, 0, "0000000")]
    public void Each_strike_reaches_whom_it_should_and_frees_everybody(SkillType skill, int struck, int afflicted, string phases)
    {
        Cast(skill);
        Assert.Equal((struck, afflicted, phases), (m_struck.Count, m_afflicted.Count, m_phases));
        TestRoom.Steps(60);
        Assert.Equal((false, false, Layers.HERO_CHARACTERS), (m_hero.IsExecutingSkill(), m_hero.ExternallyControlled, m_hero.PhysicsBody.Object.Layer));
        Assert.All(m_zombies, zombie => Assert.Equal((false, Layers.CHARACTERS), (zombie.ExternallyControlled, zombie.PhysicsBody.Object.Layer)));
    }

    /// <summary>Only what is certain happens.</summary>
    sealed class Unlucky : IRandom
    {
        public uint GetSeed() => 0;
        public int Range(int min, int max) => max - 1;
        public float Range(float min, float max) => (min + max) / 2;
    }
}
