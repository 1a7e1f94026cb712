using System.Collections;

namespace View;

/// <summary>
/// A small stage far from every dungeon, on which menus show who they speak of. A camera of its own paints it into a
/// picture, as long as somebody looks: <see cref="Ui.Avatar"/> shows it and lets the player turn it.
/// </summary>
public sealed class CharacterMenuScene : Component
{
    /// <summary>Wider than high: long weapons stick out.</summary>
    internal const float Aspect = 1.5f;

    /// <summary>As much of the world as its picture is high.</summary>
    internal const float SeenHeight = 3.26f;

    const float DegreesPerPixel = -0.35f, FastestTurn = 35, KeptEachFrame = 0.94f;

    /// <summary>So high the camera looks.</summary>
    const float Breast = 1.05f;

    float m_lastDragDeltaX;
    int m_watchers;

    public CharacterView? PrimaryCharacter { get; internal set; }
    public CharacterView? SecondaryCharacter { get; internal set; }
    public Camera Camera { get; private set; } = null!;
    public RenderTexture RenderTexture { get; } = new(0, 0, mipmaps: true);

    /// <summary>As high as the largest figure is on the screen.</summary>
    static int Side => Math.Min(ConfigDevice.DeviceQuality >= DeviceQualityType.Med ? 1280 : 512, Math.Min(Screen.Width * 4 / 3, Screen.Height));

    public void Hide()
    {
        PrimaryCharacter?.Object.ActiveSelf = false;
        SecondaryCharacter?.Object.ActiveSelf = false;
    }

    public void StopCurrentRotation() => m_lastDragDeltaX = 0;
    public void OnDrag(PointerEvent pointer) => m_lastDragDeltaX = pointer.Delta.X;

    internal void Watch(bool isWatched)
    {
        m_watchers += isWatched ? 1 : -1;
        if (isWatched) Fit();
        if (Camera.Exists()) Camera.Enabled = m_watchers > 0;
        if (GameLogic.Binder.GameState.ActiveDungeon != null) Rest();
    }

    protected override void OnCreate() => Camera = Film(RenderTexture, Transform.Position + new Vector3(0, Breast, 0), Transform.Parent!);

    /// <summary>A camera that paints what stands there, in the light of the menus.</summary>
    internal static Camera Film(RenderTexture picture, Vector3 middle, Transform parent)
    {
        var camera = new SceneObject("MenuSceneCamera", parent).Add<Camera>();
        (camera.Target, camera.FieldOfView, camera.BackgroundColor, camera.Far, camera.Enabled) = (picture, 23, Color.Clear, 20, false);
        (camera.Transform.Position, camera.Transform.LocalEuler) = (middle + new Vector3(0, 0, 8), new(0, 180, 0));
        var light = camera.Object.Add<CustomShaderParameters>();
        (light.FogEnabled, light.VerticalFogRamp, light.PropColor, light.AmbientColor) = (false, new(-8, -9), Color.White, Color.Hex("a9aed2"));
        (light.SunColor, light.SunIntensity, light.SunOrientation) = (Color.Hex("dfe4ff"), 0.6f, Vector3.Normalize(new(-0.45f, -1, -0.6f)));
        (light.HeroLightColor, light.HeroLightIntensity, light.HeroLightRange, light.HeroLightWorldPos) = (Color.Hex("ffb060"), 1.4f, 9, middle + new Vector3(2, 3 - Breast, 3));
        light.CharacterVertexColorContribution = 0.25f;
        return camera;
    }

    protected override void OnEnable()
    {
        Hear(OnGameplayStarted, On.GameplayStarted);
        Hear(Straighten, On.GameplayEnded);
        StartRoutine(Turn());
    }

    protected override void OnDestroy() => RenderTexture.Release();

    void OnGameplayStarted()
    {
        Straighten();
        Rest();
    }

    void Fit() => RenderTexture.Resize((int)(Side * Aspect), Side);

    /// <summary>The picture takes up to ninety megabytes: a fight has no use for it, once its boss is announced.</summary>
    void Rest()
    {
        if (m_watchers == 0) RenderTexture.Release();
    }

    void Straighten()
    {
        StopCurrentRotation();
        Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Turns with the finger, and for a while after it.</summary>
    IEnumerator Turn()
    {
        while (true)
        {
            if (m_watchers > 0) Fit();
            if (MathF.Abs(m_lastDragDeltaX) > 0.1f)
            {
                Transform.Rotate(new(0, Math.Clamp(m_lastDragDeltaX * DegreesPerPixel, -FastestTurn, FastestTurn), 0));
                m_lastDragDeltaX *= KeptEachFrame;
            }
            yield return null;
        }
    }
}

/// <summary>Shows the stage while it is on the screen.</summary>
sealed class AvatarImage : Component, IDrag, IPointerClick
{
    /// <summary>How far to each side a hero and his pet reach, as a share of the picture's height: it is much wider than they are.</summary>
    const float Reach = 0.3f;

    public Action? Clicked { get; init; }

    public void OnPointerClick(PointerEvent pointer)
    {
        var (place, canvas) = ((RectTransform)Transform, Canvas.Of(Transform)!);
        if (MathF.Abs(pointer.Position.X - canvas.ToScreen(place.Middle).X) < place.Height * canvas.ScaleFactor * Reach) Clicked?.Invoke();
    }

    public void OnDrag(PointerEvent pointer) => Binder.MenuSystem.CharacterMenuScene.OnDrag(pointer);

    protected override void OnEnable()
    {
        Object.Get<RawImage>()!.Texture = Binder.MenuSystem.CharacterMenuScene.RenderTexture;
        Binder.MenuSystem.CharacterMenuScene.Watch(true);
    }

    protected override void OnDisable() => Binder.MenuSystem.CharacterMenuScene.Watch(false);
}

public static partial class Ui
{
    /// <summary>Who stands on the menus' stage; the player can turn him around.</summary>
    public static RawImage Avatar(float height, Action? clicked = null)
    {
        var picture = Picture().Tall(height);
        picture.TakesPointer = true;
        picture.Object.Add(new AvatarImage { Clicked = clicked });
        return picture;
    }

    /// <summary>Shows the stage in that height.</summary>
    internal static RawImage Tall(this RawImage avatar, float height) => avatar.Size(height * CharacterMenuScene.Aspect, height);

    /// <summary>The same in a frame. A figure higher than that is cut; so far below the middle it stands.</summary>
    public static Image Portrait(float size, float figureHeight, float down)
    {
        var frame = Image(Skins.Well(Tone.Navy)).Size(size, size);
        (frame.Type, frame.KeepsAspect) = (ImageType.NinePart, false);
        frame.Object.Add<Mask>();
        Put(frame.Transform, Avatar(figureHeight).At(Align.Center, 0, -down).With(static figure => figure.TakesPointer = false));
        return frame;
    }
}
