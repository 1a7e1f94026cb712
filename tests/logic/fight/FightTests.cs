using System.Numerics;
using Engine;
using Binder = GameLogic.Binder;

/// <summary>Whole fights on a bare floor: everybody thinks, walks and strikes by itself.</summary>
public sealed class FightTests : IDisposable
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;

    public FightTests()
    {
        m_hero = CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterInstance = Binder.GameState.Player.Characters.ActiveCharacter, CharacterType = CharacterType.Hero, IsLocalPlayerCharacter = true,
            SpawnWorldPos = Vector3.Zero, SpawnWorldRot = Quaternion.Identity,
        });
    }

    Room Room => m_test.Room;
    public void Dispose() => m_test.Dispose();

    [Fact]
    public void A_new_hero_kills_a_pack_of_zombies_and_nobody_is_left_behind()
    {
        var killed = 0;
        Binder.EventBus.OnCharacterKilled += (target, killer, _, _) => killed += target.IsMonster && killer == m_hero ? 1 : 0;
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(Room, new(0, 0, 9), 5, ConfigGameplay.DEFAULT_MONSTER_SPAWN_PARAMS, CharacterFamily.UNSPECIFIED, "Zombie001");
        var steps = 0;
        for (; steps < 3000 && (steps < 30 || Room.CountMonstersAlive() > 0) && !m_hero.IsDead; steps++) TestRoom.Steps(1);
        TestRoom.Steps(2);
        Assert.False(m_hero.IsDead, $"The hero died after {steps * 0.03f:0} s and {killed} kills.");
        Assert.Equal(5, killed);
        Assert.InRange(steps * 0.03f, 5, 60);

        TestRoom.Steps(400);
        Assert.Equal([m_hero], Room.ActiveCharacters);
        Assert.True(Binder.DeathSystem.AllQueuedCharactersDestroyed());
        Assert.Equal(m_hero.GetMaxHp(), m_hero.CurrentHp);
    }
}
