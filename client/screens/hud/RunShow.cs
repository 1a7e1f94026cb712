/*
 * Stages the moments around fights as coroutines that move the camera, change the HUD and play
 * effects, so that whoever runs them can wait until they have been seen. Make registers the
 * component as GameLogic.Binder.RunShow. LeaveRoom and EnterRoom belong together: the first hides
 * the party and sinks the camera into clouds, the second lowers the camera from above and shows
 * the party again. MeetBoss dims the lights and may change the weather, which Win and
 * LeaveWildBoss turn back.
 */
using System.Collections;

namespace View;

/// <summary>Plays what lies between the phases of a run: clouds between two rooms, a boss who is announced, a victory that is enjoyed.</summary>
public sealed partial class RunShow : Component, IRunShow
{
    const float DiveDepth = 20, AnnouncementSeconds = 2.6f, CloseUp = 0.68f, CloseUpSeconds = 3.2f;

    static ScreenTransitionEffect Cover => Binder.ScreenTransitionEffect;
    /// <summary>
    /// Looked up at each use and not kept, so a replaced room view is followed. A room view must
    /// exist while a show plays; the exclamation mark checks nothing at run time.
    /// </summary>
    static RoomCamera Camera => Binder.RoomView!.RoomCamera;
    static DungeonHud Hud => Binder.DungeonHud!;

    public bool Revives => Hud.Revives;

    [ViewService(ViewStep.Transitions)]
    static void Make(Transform parent) => GameLogic.Binder.RunShow = new SceneObject(nameof(RunShow), parent).Add<RunShow>();

    protected override void OnDestroy()
    {
        // Clears the entry only if it still points here, so a RunShow that has taken this one's
        // place stays registered.
        if (GameLogic.Binder.RunShow == this) GameLogic.Binder.RunShow = null!;
    }

    public void Abort() => Hud.EndDefeat();

    public IEnumerator Lose(ActiveDungeon dungeon)
    {
        // The question about the defeat comes only when the map and the menus are out of the way.
        yield return AwaitPlayer();
        // Only the player's rival lives on.
        if (dungeon.IsDuel) CheerAll(ConfigGameplay.MONSTER_TEAM);
        yield return Hud.Ask(dungeon);
    }

    /// <summary>He may be looking at something else.</summary>
    static IEnumerator AwaitPlayer()
    {
        while (Binder.NavHud.IsVisible || Binder.MenuSystem.InTransition || Binder.MenuSystem.GetTopmostActiveMenu() != null) yield return null;
    }

    /// <summary>A lesson may itself wait for the fight.</summary>
    public IEnumerator BeginFight(ActiveDungeon dungeon)
    {
        // In the loop's condition && binds tighter than ||: HoldsFirstFight delays the fight in
        // any case, a blocking announcement only while no lesson is being taught.
        var teacher = Binder.TutorialSystem;
        while (teacher.HoldsFirstFight || Binder.AnnouncementSystem.HasGameplayBlockingAnnouncements && !teacher.IsTeaching) yield return null;
    }

    public IEnumerator Rest()
    {
        const float breath = 0.333f;

        Hud.OpenCloseBottomBar(open: false, instant: false);
        yield return AwaitPlayer();
        yield return Wait.RealSeconds(breath);
    }

    public IEnumerator MeetBoss(ActiveDungeon dungeon)
    {
        // Started alongside and not yielded, so the lights fade while the boss is already being
        // announced.
        StartRoutine(Camera.DimLights(dim: true, 1));
        BringStorm(dungeon);
        Hud.AnnounceBoss(dungeon);
        yield return Wait.RealSeconds(AnnouncementSeconds);
        Hud.AnnouncementBanner.Finish();
    }

    /// <summary>A champion of the storms brings the weather of his element.</summary>
    static void BringStorm(ActiveDungeon dungeon)
    {
        if (!dungeon.HasDungeonModifier(DungeonModifierType.ChampionStormy) || dungeon.ActiveEncounter?.Encounter.GetFirstChampionCharacterId() is not { Length: > 0 } champion) return;

        var element = App.Binder.StaticConfig.CharacterDatabase.GetEntry(champion).Element;
        // The mood is found by its name, the element's name put behind MoodBadlands. Renaming a
        // member of either enum would end the storm without an error, as an element with no such
        // mood leaves the air unchanged.
        if (!Enum.TryParse<DungeonMoodType>($"MoodBadlands{element}", out var type)) return;

        ShowAir(dungeon, GameLogic.Binder.DungeonMoodResources.GetMood(type), element);
    }

    /// <summary>
    /// Changes mood, vignette and weather together so that they agree. BringStorm passes the
    /// champion's element; Win and LeaveWildBoss pass the dungeon's own mood and no element, to go
    /// back to normal.
    /// </summary>
    static void ShowAir(ActiveDungeon dungeon, DungeonMood mood, ElementType? element = null)
    {
        Camera.ChangeMood(mood, 0.5f);
        Hud.RefreshVignetting(dungeon, element);
        Binder.EffectSystem?.RefreshDungeonWeatherEffect(mood.WeatherEffect);
    }

    public IEnumerator Win(ActiveDungeon dungeon)
    {
        StartRoutine(Camera.DimLights(dim: false, 0.666f));
        // Takes back what BringStorm did. Only the modifier is tested, so where no storm came this
        // just sets the dungeon's own mood again.
        if (dungeon.HasDungeonModifier(DungeonModifierType.ChampionStormy)) ShowAir(dungeon, dungeon.Mood);
        yield return Wait.RealSeconds(0.5f);
        CheerAll(ConfigGameplay.HERO_TEAM);
        yield return Wait.RealSeconds(0.5f);
        yield return BossEncounterRewardShow.Play(dungeon);
        yield return AwaitPlayer();
    }

    /// <summary>
    /// Has neither the close-up nor the rewards of Win. The lights are yielded last, so the
    /// coroutine ends only when they are bright again.
    /// </summary>
    public IEnumerator LeaveWildBoss(ActiveDungeon dungeon)
    {
        Cheer(ConfigGameplay.HERO_TEAM);
        ShowAir(dungeon, dungeon.Mood);
        yield return Wait.RealSeconds(0.5f);
        yield return Camera.DimLights(dim: false, 0.666f);
    }

    /// <summary>The picture comes nearer meanwhile: the moment is theirs.</summary>
    void CheerAll(int team)
    {
        // CloseUp is a share of the default field of view: 60 degrees would narrow to 60 * 0.68 =
        // 40.8. Nothing waits for it, so the cheering begins at once.
        Camera.FovAnimator.Animate(Camera.FovAnimator.DefaultFov * CloseUp, CloseUpSeconds);
        Cheer(team);
    }

    /// <summary>Heroes and pets; whoever else helps them has no heart.</summary>
    void Cheer(int team)
    {
        foreach (var view in Binder.RoomView!.CharacterViews)
            if (view.Character is { IsDead: false } one && one.Team == team && (one.IsHero || one.IsPet)) Cheer(view);
    }

    /// <summary>More or less towards whoever watches.</summary>
    void Cheer(CharacterView view)
    {
        const float MostAside = 30;

        var way = Camera.Transform.Position - view.Character!.Position;
        // Leaving out the height keeps the direction level, so nobody tilts up towards the camera;
        // the random turn of up to 30 degrees to either side keeps a group from facing all the
        // same way.
        var facing = Vector3.Transform(new(way.X, 0, way.Z), Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Binder.EngineRandom.Range(-MostAside, MostAside))));
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(view.Character, Vector3.Zero, facing);
        if (view.Animator is HeroAnimator hero) hero.Cheer();
        else if (view.Animator is ClipAnimator pet && pet.HasState(ClipAnimator.State.CHEER)) StartRoutine(Jump(pet));
    }

    static IEnumerator Jump(ClipAnimator pet)
    {
        const float seconds = 3;
        pet.OverrideAnimationState = (ClipAnimator.State.CHEER, 1);
        yield return Wait.RealSeconds(seconds);
        // The pet may have gone during the three seconds, so it is checked again before its own
        // animation is given back.
        if (pet.Exists()) pet.OverrideAnimationState = default;
    }

    public IEnumerator AwaitRevival()
    {
        yield return Wait.RealSeconds(1);
    }

    public IEnumerator LeaveFloor()
    {
        // The screen is black before the defeat is cleared away, so the change isn't seen;
        // ReenterFloor lifts the overlay again.
        yield return Hud.AnimateOverlay(fadeToBlack: true, 0.5f, Color.Black);
        Hud.EndDefeat();
    }

    public IEnumerator ReenterFloor()
    {
        yield return Hud.AnimateOverlay(fadeToBlack: false, 1);
    }

    /// <summary>The heroes vanish with all who follow them, and the picture falls into the clouds.</summary>
    public IEnumerator LeaveRoom(ActiveDungeon dungeon)
    {
        yield return Wait.RealSeconds(0.5f);
        while (Binder.MenuSystem.GetTopmostActiveMenu() != null) yield return null;
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxGameplay_NextFloorVanish);
        ShowParty(false);
        yield return Wait.RealSeconds(0.3f);

        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxGameplay_NextFloorClouds);
        // Dive writes the camera's position itself, so the camera has no target until EnterRoom
        // gives it the hero.
        Camera.SetCameraModeTarget(null);
        Hud.Clouds.Come(dungeon.Mood.BackgroundColor);
        yield return Dive(Camera.Transform.Position, share => -share, Easing.Function.IN_EXPO);
    }

    public IEnumerator EnterRoom(ActiveDungeon dungeon)
    {
        SetVisible(false);
        // The fall ends at the position read here, so the camera must already stand where the new
        // room needs it.
        var place = Camera.Transform.Position;
        Camera.SetCameraModeTarget(null);
        Hud.Clouds.Go();
        yield return Dive(place, share => 1 - share, Easing.Function.OUT_EXPO);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxGameplay_NextFloorArrive);
        Camera.SetCameraModeTarget(dungeon.PlayerCharacter);
        ShowParty(true);
    }

    /// <summary>
    /// Moves the camera from place along its own up direction, by DiveDepth times height. LeaveRoom
    /// passes -share and sinks from 0 to -20; EnterRoom passes 1 - share and comes down from 20 to
    /// 0. The direction is read once, when Dive is called, so the path stays straight.
    /// </summary>
    static IEnumerator Dive(Vector3 place, Func<float, float> height, Easing.Function easing)
    {
        var up = Camera.Transform.Up * DiveDepth;
        return Motions.Run(Clouds.Seconds, share => Camera.Transform.Position = place + up * height(share), easing);
    }

    /// <summary>Heroes, and who goes with them.</summary>
    static bool IsOfParty(CharacterView view) => view.Character is { IsDead: false } and ({ IsHero: true } or { IsPet: true } or { IsSupport: true });

    static void ShowParty(bool visible)
    {
        foreach (var view in Binder.RoomView!.CharacterViews)
            if (IsOfParty(view)) Binder.EffectSystem?.PlayEffectStatic(view.Character!.Position, EffectType.Blink);
        SetVisible(visible);
    }

    /// <summary>
    /// The dead are passed over and keep the visibility they had. The state indicators are switched
    /// through the HUD, as hiding the view is a separate call.
    /// </summary>
    static void SetVisible(bool visible)
    {
        foreach (var view in Binder.RoomView!.CharacterViews)
        {
            if (!IsOfParty(view)) continue;
            view.SetVisibility(visible);
            Hud.SetAllCharacterStateIndicatorsVisibility(view.Character!, visible);
        }
    }
}
