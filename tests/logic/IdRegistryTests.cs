public class IdRegistryTests
{
    /// <summary>Monsters travel as numbers, so a new line in the middle of the list would make two versions disagree.</summary>
    [Theory]
    [InlineData("GobboFire001", 0)]
    [InlineData("GobboRoyal005", 67)]
    [InlineData("GobboRoyalChampion007", 133)]
    [InlineData("SurvivalBossChampion005", 144)]
    public void Monsters_keep_their_numbers(string id, short number)
    {
        Assert.Equal(number, MonsterCharacterId.IdToNumber(id));
        Assert.Equal(id, MonsterCharacterId.NumberToId(number));
    }
}
