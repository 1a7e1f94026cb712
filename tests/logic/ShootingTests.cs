/*
 * Checks where ConfigGameplay lets shots start: projectile points for a shooter in a TestRoom, and
 * beam height and distance for a changed champion and for a hero with markers of its own.
 */
using System.Numerics;

public sealed class ShootingTests
{
    readonly TestRoom m_test = new();

    [Theory]
    [InlineData(0, 0, 0.75f)]
    [InlineData(90, -0.25f, 1)]
    public void Shots_begin_before_the_body_and_ahead_of_it_while_it_turns(float yaw, float x, float z)
    {
        var shooter = m_test.Add(CharacterType.Minion, 5, 5, yaw: yaw);

        // Taking away the shooter's place (5, 0, 5) leaves the offset from its feet, so 1.5 stays
        // as the height. At yaw 90 the target still lies along Z, and the point moves to (-0.25,
        // 1.5, 1).
        var point = ConfigGameplay.GetProjectileSpawnpoint(null, shooter, new(5, 3, 12)) - new Vector3(5, 0, 5);

        Assert.True(Vector3.Distance(new(x, 1.5f, z), point) < 1e-3f, $"{point}");
    }

    [Fact]
    public void A_champion_that_changed_its_form_shoots_from_higher_up()
    {
        var champion = new Character { CharacterType = CharacterType.Champion, ActiveForm = 1, CharacterInstance = new() { CharacterId = "BatChampion001" } };
        champion.CharacterInstance.Inject(StaticConfiguration.CreateDefault(), new());

        Assert.Equal(1.333f * 1.35f, ConfigGameplay.GetBeamSpawnHeightAndDistance(null, champion).X, 3);
    }

    [Fact]
    public void The_left_hand_shoots_from_its_own_marker_if_there_is_one()
    {
        var shooter = m_test.Add(CharacterType.Hero, 0, 0);
        shooter.ShootingMarkers = new Markers(new(1, 1, 1), new(-1, 1, 1), new(0, 2, 3));

        Assert.Equal(1, ConfigGameplay.GetProjectileSpawnpoint(null, shooter, Vector3.UnitZ).X);
        shooter.ShootWithRightHand = false;
        Assert.Equal(-1, ConfigGameplay.GetProjectileSpawnpoint(null, shooter, Vector3.UnitZ).X);
        // The beam marker (0, 2, 3) comes back as height 2 and distance 3; its X is not part of
        // the result.
        Assert.Equal(new Vector2(2, 3), ConfigGameplay.GetBeamSpawnHeightAndDistance(null, shooter));
    }

    record Markers(Vector3? Projectile, Vector3? AlternateProjectile, Vector3? Beam, Vector3? OffHand = null) : IShootingMarkers;
}
