namespace App;

/// <summary>How the camera follows a fight, and how much it shakes.</summary>
public static class ConfigCamera
{
    public const float CRIT_SHAKE_INTENSITY = 0.075f, CRIT_SHAKE_DECAY = 0.01f;
    public const float ENEMY_SHAKE_INTENSITY = 0.05f, ENEMY_SHAKE_DECAY = 0.01f;
    public const float CHAMPION_DEATH_SHAKE_INTENSITY = 0.075f, CHAMPION_DEATH_SHAKE_DECAY = 0.01f;

    public const float CAMERA_ULTIMATE1_FOLLOW_SPEED = 25;

    /// <summary>How far it looks ahead of who keeps his way.</summary>
    public const float CAMERA_ULTIMATE1_DISTANCE_FACTOR = 1.5f;
    public const float CAMERA_ULTIMATE1_STATIONARY_SENSITIVITY = 0.008f;
    public const float CAMERA_ULTIMATE1_RUNNING_SENSITIVITY = 0.015f;
}
