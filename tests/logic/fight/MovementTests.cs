/*
 * Checks how bodies walk, turn, avoid one another, get pushed and return to the floor, by stepping
 * a test room and looking at positions. Tests that need a route place their boxes first, then scan
 * the pathfinder, switch on path following and set a target. Where the route itself must not vary,
 * the planner is switched off and a single waypoint is put into its active path by hand. The
 * bounds are ranges, since steering decides the exact place.
 */
using System.Numerics;
using Binder = GameLogic.Binder;

public sealed class MovementTests
{
    readonly TestRoom m_test = new();

    Character Walker(float x, float z, float yaw = 0) => m_test.Add(CharacterType.Minion, x, z, yaw: yaw);
    static void Steps(int count) => TestRoom.Steps(count);

    [Fact]
    public void A_body_turns_and_then_walks_around_what_stands_in_its_way()
    {
        // A yaw of 180 turns him away from his goal at z = 8, so he has to turn around before the
        // first stride.
        var walker = Walker(0, -8, yaw: 180);
        TestRoom.Box(Layers.OBSTACLES, new(0, 1, 0), new(8, 2, 1));
        // The scan comes after the box, because the pathfinder must know about it before a way is
        // asked for.
        m_test.Room.Pathfinder.Scan();
        walker.PhysicsBody.SteeringBehaviours.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
        CmdSetCharacterTarget.ExecuteStatic(walker, null, new(0, 0, 8));
        Steps(1);
        Assert.True(walker.Position.Z <= -8 + 1e-3f, "It walks before it has turned.");

        var widest = 0f;
        for (var i = 0; i < 600 && walker.Position.Z < 7; i++)
        {
            Steps(1);
            // The box is 8 wide and centred on x = 0, so its ends lie at 4 on either side. The way
            // around must reach at least that far, and a detour beyond 8 would be too long.
            widest = MathF.Max(widest, MathF.Abs(walker.Position.X));
            Assert.True(walker.GetCurrentSpeed() <= walker.GetMovementSpeed() + 1e-3f);
        }
        Assert.InRange(walker.Position.Z, 7, 9);
        Assert.InRange(widest, 4, 8);
    }

    /// <summary>At a fence, before a box that stands askew, and behind it in a corner: the nearest ground is not what he can walk to.</summary>
    [Theory]
    [InlineData(0.1f, 0.5f, 90, new float[] { 0.8f, 0, 0.5f, 14, 0 })]
    [InlineData(-0.52f, -1.25f, 45, new float[] { -0.125f, -0.375f, 0.9f, 0.9f, 45 })]
    [InlineData(-0.26f, -0.16f, 45, new float[] { 0.7f, 0, 1, 10, 0, -4, 0.8f, 10, 1, 0, -1.6f, -1.5f, 0.9f, 0.9f, 45 })]
    public void Whoever_stands_at_an_obstacle_finds_his_way_around(float x, float z, float yaw, float[] boxes)
    {
        var goal = new Vector3(2, 0, 5);
        var walker = Walker(x, z, yaw);
        // Five numbers describe a box: x, z, width, depth and yaw. The first case is a fence half
        // a unit wide and 14 long, which ends at z = 7, so the goal on its other side can only be
        // reached around an end.
        foreach (var box in boxes.Chunk(5)) TestRoom.Box(Layers.OBSTACLES, new(box[0], 1, box[1]), new(box[2], 2, box[3])).Transform.Euler = new(0, box[4], 0);
        m_test.Room.Pathfinder.Scan();
        walker.PhysicsBody.SteeringBehaviours.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
        CmdSetCharacterTarget.ExecuteStatic(walker, null, goal);
        Steps(900);
        Assert.True(Vector3.Distance(walker.Position, goal) < 1, $"He stands at {walker.Position}.");
    }

    [Fact]
    public void Who_turns_slowly_is_not_held_up()
    {
        var walker = m_test.Add(CharacterType.Minion, 0, 0, yaw: 180, id: "Zombie003");
        walker.PhysicsBody.SteeringBehaviours.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
        // With the planner off, the waypoint added below stays as it is and no new route replaces
        // it.
        walker.PhysicsBody.PathPlanner.Enabled = false;
        walker.PhysicsBody.PathPlanner.ActiveVectorPath.Add(new(0, 0, 6));
        Steps(40);
        // The waypoint lies straight behind him. Walking while still turning would carry him off
        // in a curve, which would show as a shift in x.
        Assert.Equal(0, walker.Position.X, 0.01f);
    }

    [Fact]
    public void Who_meets_another_walks_around_him()
    {
        var (first, second) = (Walker(0, 0), Walker(0, -6));
        m_test.Room.Pathfinder.Scan();
        second.PhysicsBody.SteeringBehaviours.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
        // Right through him: a way is asked for some time before somebody steps into it.
        second.PhysicsBody.PathPlanner.Enabled = false;
        second.PhysicsBody.PathPlanner.ActiveVectorPath.Add(new(0, 0, 6));
        Steps(200);
        Assert.InRange(second.Position.Z, 5, 7);
        // The one who stands in the way must not be shoved aside: he may shift by a tenth of a
        // unit at most.
        Assert.InRange(first.Position.Length(), 0, 0.1f);
    }

    [Fact]
    public void Who_cannot_get_past_another_waits_instead_of_running_on_the_spot()
    {
        var (first, second) = (Walker(0, 0), Walker(0, -6));
        // Each box is 20 wide with its centre at 10.6, so the inner edges lie at 0.6 on either
        // side. That leaves a gap of 1.2, and the first walker stands in the middle of it.
        foreach (var side in new[] { -1, 1 }) TestRoom.Box(Layers.OBSTACLES, new(side * 10.6f, 1, 0), new(20, 2, 3));
        m_test.Room.Pathfinder.Scan();
        second.PhysicsBody.SteeringBehaviours.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
        CmdSetCharacterTarget.ExecuteStatic(second, null, new(0, 0, 8));
        // Time to walk up to the other. Moving is counted only after that.
        Steps(100);
        var restless = 0;
        for (var i = 0; i < 300; i++)
        {
            Steps(1);
            if (second.IsMoving) restless++;
        }
        Assert.InRange(second.Position.Z, -3, 0);
        // Some attempts to get through are allowed, but in at least 180 of the 300 steps he must
        // stand still.
        Assert.InRange(restless, 0, 120);

        // Without its controller the first body no longer blocks the gap, and the waiting one must
        // set off without a new command.
        first.PhysicsBody.CharacterController.Enabled = false;
        Steps(250);
        Assert.InRange(second.Position.Z, 7, 9);
    }

    [Fact]
    public void Who_is_interrupted_while_it_seeks_its_way_walks_on_afterwards()
    {
        var walker = Walker(0, 0);
        walker.PhysicsBody.SteeringBehaviours.SetBehaviourActive(SteeringBehaviourType.FollowPath, true);
        CmdSetCharacterTarget.ExecuteStatic(walker, null, new(0, 0, 10));
        for (var i = 0; i < 20; i++)
        {
            Steps(1);
            // Cancelling after each step throws away both the path and the pending request. The
            // target remains, so he has to ask for a way again once this stops.
            walker.PhysicsBody.PathPlanner.ClearActivePath(cancelCurrentPathRequest: true);
        }
        Steps(300);
        Assert.True(walker.Position.Z > 8, $"It stands at {walker.Position}.");
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void A_push_carries_away_and_lets_go_unless_a_skill_has_taken_over(bool explosion, bool beginsInPause)
    {
        var (pushed, dashing) = (Walker(0, 0), Walker(10, 0));
        // In the third case the pushes are given while time stands still, and must work as usual
        // after it goes on.
        Binder.TimeSystem.Pause(beginsInPause);
        Steps(2);
        foreach (var walker in (Character[])[pushed, dashing])
            Binder.CommandProcessor.ExecuteCharacterSpecific(walker, new CmdPushCharacter(walker, new(0, 0, 15), explosion));
        Binder.TimeSystem.Pause(false);
        Steps(2);
        Assert.True(pushed.ExternallyControlled);
        // Plays the part of a skill that takes over a pushed body: the push is stopped and a
        // velocity of its own is set. The end of the old push must then neither release this body
        // nor reset its velocity.
        dashing.PhysicsBody.StopPushes();
        dashing.Velocity = new(0, 0, 40);
        Steps(40);

        // Away from the start but not far: the push has ended by now and given back control with
        // no velocity left.
        Assert.InRange(pushed.Position.Z, 1.2f, 3.4f);
        Assert.Equal((false, Vector3.Zero), (pushed.ExternallyControlled, pushed.Velocity));
        Assert.Equal((true, 40), (dashing.ExternallyControlled, dashing.Velocity.Z));
    }

    [Fact]
    public void Who_is_struck_in_the_middle_of_a_spin_no_longer_spins()
    {
        var spinning = Walker(0, 0);
        Binder.GameplaySystem.BlinkCharacter(spinning, new(5, 0, 0), useSpinAnimation: true);
        Steps(3);
        // The spin must be under way first, or the interruption would prove nothing.
        Assert.True(spinning.SpinningAround);
        CmdInterruptCharacter.ExecuteStatic(spinning, stopSkills: true);
        Steps(3);
        Assert.Equal((false, false), (spinning.SpinningAround, spinning.ExternallyControlled));
    }

    [Fact]
    public void Who_fell_off_the_floor_is_put_back_on_it()
    {
        var lost = Walker(0, 0);
        // At x = 35 there is no floor beneath him. He must be brought back to the side where he
        // fell, not to the middle.
        lost.PhysicsBody.Tm.Position = new(35, 0, 0);
        Steps(40);
        Assert.InRange(lost.Position.X, 10, 20);
    }
}
