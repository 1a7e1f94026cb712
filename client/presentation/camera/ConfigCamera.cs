/*
 * Holds the tuning numbers for camera shakes and for each way of following, with CAMERA_MODE
 * naming the way chosen. All are compile-time constants, so code in other assemblies takes up a
 * new value only when it is rebuilt.
 */
namespace App;

public enum CameraMode { Follow, ZoomInOut, TargetEnemy, Behind, Predictive, Ultimate1 }

/// <summary>How the camera follows a fight, and how much it shakes.</summary>
public static class ConfigCamera
{
    /// <summary>
    /// Handed to CameraShake.Shake, each pair sets strength and length together: 0.075 with a decay
    /// of 0.01 fades in about 7.5 frames at sixty a second, and 0.05 in about 5. Raising the
    /// intensity alone also makes the shake longer.
    /// </summary>
    public const float CRIT_SHAKE_INTENSITY = 0.075f, CRIT_SHAKE_DECAY = 0.01f;
    public const float ENEMY_SHAKE_INTENSITY = 0.05f, ENEMY_SHAKE_DECAY = 0.01f;
    public const float CHAMPION_DEATH_SHAKE_INTENSITY = 0.075f, CHAMPION_DEATH_SHAKE_DECAY = 0.01f;

    public const CameraMode CAMERA_MODE = CameraMode.Ultimate1;

    public const float CAMERA_FOLLOW_SPEED = 11, CAMERA_TARGET_ENEMY_FOLLOW_SPEED = 2;
    public const float CAMERA_ZOOM_FOLLOW_SPEED = 20, CAMERA_ZOOM_OUT_SENSITIVITY = 12, CAMERA_ZOOM_IN_SENSITIVITY = 0.2f, CAMERA_ZOOM_MAX_DIST = 150;
    public const float CAMERA_BEHIND_FOLLOW_SPEED = 5, CAMERA_BEHIND_SENSITIVITY = 0.02f, CAMERA_BEHIND_OFFSET_Y = 7, CAMERA_BEHIND_OFFSET_Z = 10;
    public const float CAMERA_PREDICTIVE_STATIONARY_SMOOTHING = 2, CAMERA_PREDICTIVE_RUN_SMOOTHING = 4, CAMERA_PREDICTIVE_DISTANCE_FACTOR = 1.3f, CAMERA_PREDICTIVE_SENSITIVITY = 0.05f;

    public const float CAMERA_ULTIMATE1_FOLLOW_SPEED = 25;

    /// <summary>How far it looks ahead of who keeps his way.</summary>
    public const float CAMERA_ULTIMATE1_DISTANCE_FACTOR = 1.5f;
    public const float CAMERA_ULTIMATE1_STATIONARY_SENSITIVITY = 0.008f;
    public const float CAMERA_ULTIMATE1_RUNNING_SENSITIVITY = 0.015f;
}
