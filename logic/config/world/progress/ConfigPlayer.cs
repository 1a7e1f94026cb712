namespace App;

/// <summary>What the player's ranks grant: new skills and talents, and the first pet.</summary>
public static class ConfigPlayer
{
    public const int MilestoneRewardCardAmount = 10;

    /// <summary>In ascending order of ranks. The tutorial expects a skill, a talent and a pet at 2, 3 and 4.</summary>
    public static readonly List<MilestoneReward> MilestoneRankUpRewards =
    [
        Skill(1, SkillType.FireStrike), Skill(1, SkillType.Leap), Skill(2, SkillType.GatheringFall), Talent(3, TalentType.PrimalTactics),
        MilestoneReward.Pet(4, "Pet001", MilestoneRewardCardAmount), Talent(5, TalentType.ShatteringLeap), Skill(6, SkillType.CleaveStrike),
        Talent(7, TalentType.VoidBooster), Skill(8, SkillType.Flashfire), Talent(9, TalentType.Ranger), Skill(10, SkillType.Tornado),
        Skill(15, SkillType.RollingFlame), Skill(20, SkillType.IceBlast), Skill(25, SkillType.Bane), Skill(30, SkillType.Torchform),
        Skill(35, SkillType.ShadowTentacle), Skill(40, SkillType.Frostfall), Skill(45, SkillType.BlazingNova), Skill(50, SkillType.Lifedrain),
        Skill(55, SkillType.SolarSentry), Skill(60, SkillType.Shift), Skill(65, SkillType.Whirlwind), Skill(70, SkillType.FlameBreath),
        Skill(75, SkillType.FrozenPools), Skill(80, SkillType.FireWall), Skill(85, SkillType.Omnislash), Skill(90, SkillType.SmokeBomb),
        Skill(95, SkillType.Implosion), Skill(100, SkillType.FireTornadoStorm), Skill(105, SkillType.Darkbolt), Skill(110, SkillType.Ricochet),
        Skill(115, SkillType.LightningStorm), Skill(120, SkillType.VoidBolt), Skill(125, SkillType.FanOfBlades), Skill(130, SkillType.Roar),
    ];

    public static readonly List<MilestoneReward> SkillMilestoneRankUpRewards = MilestoneRankUpRewards.FindAll(reward => reward.RewardBlueprint is RewardBlueprintDynamicSkill);

    public static MilestoneReward? GetFirstMilestoneReward(int playerRank) => MilestoneRankUpRewards.Find(reward => reward.Requirement == playerRank);
    public static MilestoneReward? GetFirstMilestoneRewardSkill(int requirement) => SkillMilestoneRankUpRewards.Find(reward => reward.Requirement == requirement);
    public static MilestoneReward? GetFirstMilestoneRewardSkill(SkillType skillType) => SkillMilestoneRankUpRewards.Find(reward => SkillOf(reward) == skillType);

    /// <summary>Grants a skill or talent that the hero doesn't have yet.</summary>
    public static bool IsOpen(MilestoneReward reward, Player player) => reward?.RewardBlueprint switch
    {
        RewardBlueprintDynamicSkill skill => !player.Characters.ActiveCharacter.Skills.IsSkillTypeUnlocked(skill.SkillType),
        RewardBlueprintDynamicTalent talent => !player.Characters.ActiveCharacter.Talents.IsTalentTypeUnlocked(talent.TalentType),
        _ => false,
    };

    /// <summary>The next rank's skill, else the first that the hero lacks.</summary>
    public static (MilestoneReward Milestone, SkillType SkillType) GetNextSkillUnlockMilestone(Player player, DynamicConfiguration dc)
    {
        var next = GetFirstMilestoneReward(Math.Min(player.Rank + 1, dc.Balance.XpRankCap));
        if (!IsOpen(next, player) || next.RewardBlueprint is not RewardBlueprintDynamicSkill) next = SkillMilestoneRankUpRewards.Find(reward => IsOpen(reward, player));
        return (next, next == null ? SkillType.NONE : SkillOf(next));
    }

    /// <summary>
    /// The rank at which a skill will come, -1 for never: a skill that was missed comes after all earlier ones that are
    /// still owed, one with each rank that has nothing of its own to give.
    /// </summary>
    public static int GetAdjustedUnlockRankForSkill(SkillType skillType, Player player, DynamicConfiguration dc)
    {
        if (GetFirstMilestoneRewardSkill(skillType) is not { } milestone) return -1;
        if (!IsOpen(milestone, player) || milestone.Requirement > player.Rank || player.Rank >= dc.Balance.XpRankCap) return milestone.Requirement;

        var rank = player.Rank + 1;
        for (var earlier = 1; earlier <= player.Rank && rank <= dc.Balance.XpRankCap; earlier++)
        {
            var owed = GetFirstMilestoneReward(earlier);
            if (owed == milestone) break;
            if (IsOpen(owed, player)) rank++;
        }
        while (rank <= dc.Balance.XpRankCap && IsOpen(GetFirstMilestoneReward(rank), player)) rank++;
        return rank;
    }

    public static SkillType SkillOf(MilestoneReward reward) => ((RewardBlueprintDynamicSkill)reward.RewardBlueprint).SkillType;
    static MilestoneReward Skill(int rank, SkillType type) => MilestoneReward.Skill(rank, type, MilestoneRewardCardAmount);
    static MilestoneReward Talent(int rank, TalentType type) => MilestoneReward.Talent(rank, type, MilestoneRewardCardAmount);
}
