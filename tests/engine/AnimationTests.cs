/*
 * Builds a figure with one arm and steps the engine by hand to check clip blending, a state
 * machine, particles, cloth and camera mapping. xUnit makes a new instance for each test case, so
 * the figure and its four clips start fresh. Clip tests either set weights with Set and call
 * Sample, or start clips with Play and let Run pass the time; then they read the arm's X, which
 * tells whose motion won.
 */
using System.Numerics;
using Engine;

public sealed class AnimationTests
{
    readonly SceneObject m_figure = new("Figure");
    readonly Transform m_arm;
    readonly ClipPlayer m_player;

    public AnimationTests()
    {
        m_arm = new SceneObject("Arm", m_figure.Transform).Transform;
        m_arm.LocalPosition = new(0, 1, 0);
        m_player = m_figure.Add<ClipPlayer>();
        // A key holds the time and then an offset from the part's rest position: the arm rests at
        // Y 1 and stays there under keys with Y 0.
        m_player.Add(new Clip("Low", 1).Move("Arm", (0, 0, 0, 0)));
        m_player.Add(new Clip("High", 1).Move("Arm", (0, 4, 0, 0)));
        m_player.Add(new Clip("Rise", 1, Wrap.Once).Move("Arm", (0, 0, 0, 0), (1, 2, 0, 0)));
        // The figure has no Leg, so this clip plays without touching the arm.
        m_player.Add(new Clip("Other", 1).Move("Leg", (0, 9, 9, 9)));
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0.5f, 0.5f, 2)]
    [InlineData(1, 3, 3)]         // more than one in all: shares of the sum
    [InlineData(0.1f, 0.1f, 2)]   // less than one in all: the same
    public void Clips_share_a_part_by_their_weights(float low, float high, float expected)
    {
        // Low puts the arm at X 0 and High at 4, so the result is 4 * high / (low + high), for
        // example 4 * 3 / 4 = 3.
        Set("Low", low);
        Set("High", high);
        m_player.Sample();
        Assert.Equal(expected, m_arm.LocalPosition.X, 0.001f);
        Assert.Equal(1, m_arm.LocalPosition.Y);
    }

    [Fact]
    public void Without_weight_or_when_switched_off_the_pose_holds()
    {
        Set("High", 1);
        m_player.Sample();
        // At weight 0 no clip has a say, and the arm keeps the 4 of the last sample instead of
        // going back to rest.
        Set("High", 0);
        m_player.Sample();
        m_player["High"]!.Enabled = false;
        Host.Step(0.1f);
        Assert.Equal(4, m_arm.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void What_only_the_last_clip_moved_goes_back_to_rest()
    {
        m_player.Play("High");
        Run(0.1f);
        m_player.Play("Other");
        Run(0.1f);
        Assert.Equal(0, m_arm.LocalPosition.X);
    }

    [Fact]
    public void A_queued_clip_takes_over_where_the_first_one_ends()
    {
        m_player.Play("Rise");
        m_player.CrossFadeQueued("High", 0.2f);
        // Rise lasts 1 s and the fade 0.2 s, so High has to start at 0.8 s: off at 0.7, on at 0.9,
        // alone at 1.3.
        Run(0.7f);
        Assert.False(m_player["High"]!.Enabled);
        Run(0.2f);
        Assert.True(m_player["High"]!.Enabled);
        Run(0.4f);
        Assert.Equal(4, m_arm.LocalPosition.X, 0.001f);
        Assert.False(m_player["Rise"]!.Enabled);
    }

    [Fact]
    public void The_machine_changes_state_by_trigger_and_comes_back_at_the_end()
    {
        var machine = m_figure.Add<StateMachine>();
        machine.Add("Wait", "Low").On("Go", "Work");
        machine.Add("Work", "Rise").AtEnd("Wait");
        Run(0.2f);
        machine.SetTrigger("Go");
        Run(0.1f);
        Assert.Equal("Work", machine.Current!.Name);
        Run(1.2f);
        Assert.Equal("Wait", machine.Current!.Name);
        // The trigger has to be used up by the change to Work, or Wait would leave again at once.
        Assert.False(machine.GetBool("Go"));
    }

    [Fact]
    public void Particles_outlive_a_stop_and_wait_while_time_stands()
    {
        var parent = new SceneObject("Effect").Add<ParticleSystem>();
        var child = new SceneObject("Child", parent.Transform).Add<ParticleSystem>();
        foreach (var system in new[] { parent, child }) (system.Rate, system.Life) = (50, 0.5f);
        Run(0.3f);
        parent.Stop();
        Assert.True(child is { IsPlaying: false, IsAlive: true });

        Time.Scale = 0.001f;
        // Fifty steps at this scale make 0.001 s of play, far less than the 0.5 s a particle
        // lives.
        Run(1);
        Assert.True(child.IsAlive);
    }

    [Fact]
    public void Cloth_trails_behind_who_runs_and_hangs_still_where_it_is_switched_on_again()
    {
        var cloth = new SceneObject("Cloak", m_figure.Transform).Add<Cloth>();
        var hem = new SceneObject("Hem", cloth.Transform).Transform;
        hem.LocalPosition = new(0, -1, 0);
        Run(0.1f);
        for (var i = 0; i < 90; i++)
        {
            m_figure.Transform.LocalPosition += new Vector3(0.1f, 0, 0);
            Host.Step(0.02f);
        }
        Assert.InRange(hem.Position.X - m_figure.Transform.Position.X, -0.9f, -0.15f);
        cloth.Enabled = false;
        cloth.Enabled = true;
        // The step is too short for a swing, so the hem hangs straight only if switching on
        // forgets the old motion.
        Host.Step(0.001f);
        Assert.Equal(m_figure.Transform.Position.X, hem.Position.X, 0.01f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Points_go_to_the_screen_and_back(bool isOrthographic)
    {
        Screen.Resize(540, 960);
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsOrthographic = isOrthographic;
        camera.Transform.Position = new(3, 4, -5);
        camera.Transform.LocalEuler = new(30, 40, 0);
        var point = camera.Transform.Point(new(0.5f, 0.7f, 6));
        var onScreen = camera.WorldToScreen(point);
        // The point lies right of, above and 6 units ahead of the camera, hence beyond the
        // screen's centre (270, 480) with 6 as its depth.
        Assert.True(onScreen is { X: > 270, Y: > 480, Z: > 5.99f and < 6.01f });
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(onScreen)) < 0.001f);
        var (origin, direction) = camera.ScreenRay(new(onScreen.X, onScreen.Y));
        // The cross product vanishes when the point lies on the ray.
        Assert.True(Vector3.Cross(point - origin, direction).Length() < 0.001f);
    }

    void Set(string clip, float weight) => (m_player[clip]!.Enabled, m_player[clip]!.Weight) = (true, weight);

    static void Run(float seconds)
    {
        // The bound of 0.001 keeps a rounding remainder from adding a step: 0.7 s makes 35 steps.
        for (; seconds > 0.001f; seconds -= 0.02f) Host.Step(0.02f);
    }
}
