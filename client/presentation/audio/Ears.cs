namespace View;

/// <summary>Where the player hears the fight from: just above the hero who is followed, turned like the camera that shows him.</summary>
public sealed class Ears : Component
{
    static readonly Vector3 s_aboveHero = new(0, 2, 0);

    public Transform? Hero { get; set; }
    public Transform? Camera { get; set; }

    protected override void OnEnable() => Mixer.Main.Listener = Transform;

    protected override void OnDisable()
    {
        if (Mixer.Main.Listener == Transform) Mixer.Main.Listener = null;
    }

    protected override void OnAfterFrame()
    {
        if (Hero.Exists()) Transform.Position = Hero.Position + s_aboveHero;
        if (Camera.Exists()) Transform.Rotation = Camera.Rotation;
    }
}
