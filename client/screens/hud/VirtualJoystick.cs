namespace View;

/// <summary>
/// Steers the hero by hand: he runs towards the mouse while it is held on the ground, or to where W, A, S and D point in the
/// picture. When they are let go, he fights by himself again.
/// </summary>
public sealed class VirtualJoystick : Component, IPointerDown, IPointerUp
{
    /// <summary>In units of the floor: from there on he runs as fast as he can, and so near he has arrived.</summary>
    const float FullSpeedDistance = 1, Arrival = 0.25f;

    /// <summary>Whoever only clicks on something need not have seen that the hero came.</summary>
    const float SecondsToNotice = 0.2f;

    int? m_pointerId;
    Character? m_steered;
    float m_steeredFor;

    /// <summary>Up, left, down and right.</summary>
    internal static string[] KeyNames => [Input.NameOf(Keys.W), Input.NameOf(Keys.A), Input.NameOf(Keys.S), Input.NameOf(Keys.D)];

    /// <summary>Somebody at this device has found out how.</summary>
    internal static bool IsKnown
    {
        get => PlayerPreferences.GetBool(PlayerPreferencesBoolKey.HasSteered);
        private set => PlayerPreferences.SetBool(PlayerPreferencesBoolKey.HasSteered, value);
    }

    internal static bool IsSteering => Hero is { ManualJoystickControllingActive: true };
    internal static bool CanSteer => HearsKeys && Hero is { PhysicsBody: not null, IsDead: false };

    /// <summary>In ceremonies he stands where they want him.</summary>
    static Character? Hero => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION } dungeon ? dungeon.PlayerCharacter : null;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (m_pointerId != null) return;

        m_pointerId = pointer.PointerId;
        StopAttack();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (m_pointerId == pointer.PointerId) m_pointerId = null;
    }

    /// <summary>Menus and written lines have the keys for themselves, but not a bubble that explains something.</summary>
    internal static bool HearsKeys =>
        Binder.InputSystem.InputEnabled && !Binder.NavHud.IsVisible && Binder.MenuSystem.ActiveMenus is [] or [TooltipMenu]
            && EventSystem.Current?.Selected?.Get<InputField>() is not { IsFocused: true };

    protected override void OnDisable()
    {
        m_pointerId = null;
        LetGo();
    }

    protected override void OnAfterFrame()
    {
        var keys = HearsKeys ? ReadKeys() : Vector2.Zero;
        var isKeyed = keys != Vector2.Zero;
        if (Hero is not { PhysicsBody: not null, IsDead: false } hero || !isKeyed && (m_pointerId == null || Binder.MenuSystem.GetTopmostActiveMenu() != null))
        {
            LetGo();
            return;
        }
        if (isKeyed) TooltipMenu.Leave();

        if (m_steered != hero)
        {
            LetGo();
            m_steered = hero;
            StopAttack();
        }
        hero.ManualJoystickControllingActive = true;
        if (hero.ExternallyControlled || hero.IsAttacking) return;

        var way = isKeyed ? ToFloor(keys) : WayToPointer(hero);
        CmdSetCharacterTarget.ExecuteStatic(hero, null!, Vector3.Zero);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(hero, way * hero.GetMovementSpeed(), way == Vector3.Zero ? hero.Facing : way);
        m_steeredFor += Time.Step;
        if (m_steeredFor > SecondsToNotice && !IsKnown) IsKnown = true;
    }

    static Vector2 ReadKeys()
    {
        var way = Vector2.Zero;
        if (Input.IsHeld(Keys.W)) way.Y++;
        if (Input.IsHeld(Keys.S)) way.Y--;
        if (Input.IsHeld(Keys.A)) way.X--;
        if (Input.IsHeld(Keys.D)) way.X++;
        return way;
    }

    /// <summary>What is up and right in the picture, as a direction on the floor.</summary>
    static Vector3 ToFloor(Vector2 way)
    {
        var eye = Binder.RoomView!.RoomCamera.Transform;
        var (right, ahead) = (Level(eye.Right), Level(eye.Forward));
        return Level(right * way.X + ahead * way.Y);

        static Vector3 Level(Vector3 direction) => Vector3.Normalize(direction with { Y = 0 });
    }

    static Vector3 WayToPointer(Character hero)
    {
        if (FloorAt(Binder.InputSystem.GetTouchOrMouseCurrentScreenPos(), hero) is not { } goal) return Vector3.Zero;

        var way = (goal - hero.Position) with { Y = 0 };
        var distance = way.Length();
        return distance < Arrival ? Vector3.Zero : way / MathF.Max(distance, FullSpeedDistance);
    }

    /// <summary>The ground that is seen there, as high as he stands.</summary>
    internal static Vector3? FloorAt(Vector2 pixel, Character hero)
    {
        var (eye, ray) = Binder.RoomView!.RoomCamera.Camera.ScreenRay(pixel);
        return ray.Y > -0.01f ? null : eye + ray * ((hero.Position.Y - eye.Y) / ray.Y);
    }

    static void StopAttack()
    {
        if (Hero is { IsAttacking: true } hero) CmdStopAttack.ExecuteStatic(hero);
    }

    void LetGo()
    {
        m_steered?.ManualJoystickControllingActive = false;
        (m_steered, m_steeredFor) = (null, 0);
    }
}
