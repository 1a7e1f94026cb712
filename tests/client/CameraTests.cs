/// <summary>
/// Checks the camera's field of view and its shaking on bare scene objects, without starting a
/// game. Make builds a camera with an animator, and frames pass through Host.Step; the shake is
/// stepped by hand instead.
/// </summary>
public sealed class CameraTests
{
    /// <summary>
    /// 73.125 is 60 × (1950 / 900) ÷ (1920 / 1080). Screens no taller in shape than 1080 by 1920
    /// keep the 60.
    /// </summary>
    [Theory]
    [InlineData(900, 1950, 73.125f)]
    [InlineData(1080, 1920, 60)]
    [InlineData(1600, 1200, 60)]
    public void Tall_screens_see_more(int width, int height, float expected)
    {
        var animator = Make();
        Screen.Resize(width, height);
        Assert.Equal(expected, animator.DefaultFov, 0.01f);
    }

    [Fact]
    public void An_animation_begins_after_three_frames_and_yields_to_a_direct_change()
    {
        var animator = Make();
        var camera = animator.Object.Get<Camera>()!;
        animator.Animate(40, 0);
        for (var frame = 0; frame < 2; frame++) Host.Step();
        Assert.Equal(60, camera.FieldOfView);
        Host.Step();
        Assert.Equal(40, camera.FieldOfView);

        animator.Animate(80, 1);
        for (var frame = 0; frame < 20; frame++) Host.Step();
        Assert.InRange(camera.FieldOfView, 41, 79);
        // Comes in the middle of the animation to 80. The 90 frames after it would show if that
        // animation still went on.
        animator.SetDefaultFov();
        for (var frame = 0; frame < 90; frame++) Host.Step();
        Assert.Equal(60, camera.FieldOfView);
        Assert.False(animator.IsAnimating);
    }

    [Fact]
    public void A_shake_that_dies_down_leaves_the_camera_as_it_was()
    {
        var shake = new SceneObject("Camera").Add<CameraShake>();
        // A hundred shakes in a row, so that even a tiny remainder of each would add up and fail
        // the exact comparison.
        for (var i = 0; i < 100; i++)
        {
            shake.Shake(0.2f, 0.01f);
            while (shake.Shaking)
            {
                shake.Calm();
                shake.Step(1 / 60f);
            }
        }
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (shake.Transform.Position, shake.Transform.Rotation));
    }

    /// <summary>
    /// The camera has its 60 before the animator joins it, and the tests expect that as the
    /// default.
    /// </summary>
    static CameraFieldOfViewAnimator Make()
    {
        var camera = new SceneObject("Camera");
        camera.Add<Camera>().FieldOfView = 60;
        return camera.Add<CameraFieldOfViewAnimator>();
    }
}
