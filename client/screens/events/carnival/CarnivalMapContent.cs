/*
 * Shows the host at his place, with the time left, the progress of the tasks and the buttons to
 * shop and tasks. Reconstruct sets what belongs to the carnival as a whole and ends in Refresh,
 * which OnFrame repeats each second for the values that move. Completed tasks and changes of the
 * menu hero are only noted in flags. OnFrame acts on these when nothing disturbs the map: first
 * the greeting, then the host's return, then the thanks.
 */
namespace View;

/// <summary>The place of the carnival: its host greets each player once, and thanks him for what he does.</summary>
public sealed partial class CarnivalMapContent : MenuContent
{
    const float RefreshSeconds = 1;

    /// <summary>
    /// The host last shown. OnMenuHeroChanged compares the character in the scene with him, so
    /// FindHost has to store whomever it returns.
    /// </summary>
    CharacterInstance? m_host;
    float m_refreshAt;
    bool m_isGreetingDue, m_areThanksDue, m_isHostGone;

    static CarnivalInstance? Carnival => Player.Carnivals.CurrentCarnival;

    /// <summary>
    /// A missing splash counts as quiet, because null does not match the pattern either.
    /// </summary>
    bool IsQuiet => Binder.NavHud.IsUndisturbed && Splash.Instance is not { IsVisible: true };

    /// <summary>From wherever the player is.</summary>
    public static void Open() => MenuSystem.StartRoutine(Go());

    static System.Collections.IEnumerator Go()
    {
        // The tab is shown only after the other menus have closed, which takes time and is why Go
        // runs as a routine.
        yield return MenuSystem.WaitAndCloseAllMenus();
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP, MenuContentType.CarnivalMapContent);
    }

    protected override void OnPreShow(object? parameter) => Reconstruct();

    protected override void OnEnable()
    {
        Hear(Leave, On.CarnivalRefreshed);
        Hear(On.CarnivalTaskCompleted, OnTaskCompleted);
        Hear(QueueRefresh, On.CarnivalTaskInspected);
        Hear(OnMenuHeroChanged, On.MenuHeroChanged);
    }

    public override void Reconstruct()
    {
        if (Carnival is not { } carnival) return;

        CarnivalTasksPopupContent.CountVisit(carnival);
        m_title.Value = carnival.GetTitleLoca().ToUpperLoca();
        // The default ground is replaced by the stall. Any other is looked up among the sent
        // sprites, with the stall again where it is not found.
        m_ground.Sprite = carnival.BackgroundSprite?.SpriteId == ConfigCarnival.DefaultBackgroundSprite.SpriteId ? Scenery.Stall : Sprites.FindSent(carnival.BackgroundSprite) ?? Scenery.Stall;
        m_banner.Sprite = Sprites.FindSent(carnival.BannerSprite) ?? Sprites.Find(ConfigCarnival.DefaultBannerSprite);
        ShopButton.Object.ActiveSelf = carnival.HasShop;
        m_isGreetingDue = PlayerPreferences.BoolKeyExistsAndIsTrue(PlayerPreferencesBoolKey.CarnivalPendingGreetings);
        // While the greeting is due the avatar stays hidden. Once Greet has cleared the flag,
        // OnFrame finds the avatar inactive in a later quiet frame and calls ShowHost.
        m_avatar.Object.ActiveSelf = !m_isGreetingDue;
        if (!m_isGreetingDue) ShowHost();
        Refresh();
    }

    public override void Refresh()
    {
        m_refreshAt = Time.RealNow + RefreshSeconds;
        if (Carnival is not { } carnival) return;

        var (sc, deeds) = (App.Binder.StaticConfig, HeroStatsCacheUtils.CachedHeroStats);
        m_timeLeft.Value = MenuHelpers.TimeLeft(carnival.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime));
        TasksButton.Notifier = carnival.HasTaskNotifiers(sc, Player, deeds) ? "!" : null;
        // The logic counts from 0 to 100 and the bar from 0 to 1, so 45 becomes 0.45.
        m_progress.Value = carnival.GetTaskTotalProgressNormalized0100(sc, Player, deeds) / 100f;
    }

    protected override void OnFrame()
    {
        if (Carnival == null) return;
        if (Time.RealNow >= m_refreshAt) Refresh();
        if (!IsQuiet) return;

        // One step a frame at most. Thanks wait until the host is visible and is the one in the
        // scene, as the gesture goes to whoever stands there.
        if (m_isGreetingDue) Greet();
        else if (m_isHostGone || !m_avatar.Object.ActiveSelf) ShowHost();
        else if (m_areThanksDue) Thank();
    }

    void Greet()
    {
        // The field keeps the next frame from greeting again, and the stored preference keeps the
        // next Reconstruct from doing so.
        m_isGreetingDue = false;
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.CarnivalPendingGreetings, false);
        SpeechBubbleMenu.Open(new() { OverrideCharacterInstance = FindHost(), Message = ConfigLoca.Lookup(Carnival!.HostTemplate.Greetings), Gesture = "Greetings" });
    }

    void Thank()
    {
        m_areThanksDue = false;
        MenuSystem.Gesture("thanks");
    }

    /// <summary>
    /// Needs a current carnival, which both Reconstruct and OnFrame check before they call it.
    /// </summary>
    void ShowHost()
    {
        var host = FindHost();
        // The pet comes along only if its id is set and known to the static configuration.
        // Otherwise the host stands alone, and the id is not parsed.
        if (string.IsNullOrEmpty(Carnival!.HostPetCosmeticId) || !PromotionValidator.ValidateAvatarId(Carnival.HostPetCosmeticId, App.Binder.StaticConfig))
            MenuSystem.ResetAndShowMenuHero(host);
        else
        {
            var (pet, look) = CharacterCosmetic.ParseCharacterIdIdAndCosmeticNumber(Carnival.HostPetCosmeticId);
            MenuSystem.ResetAndShowMenuHeroAndPet(host, pet, look);
        }
        MenuSystem.CharacterMenuScene.Transform.LocalEuler = new(0, -15, 0);
        m_avatar.Object.ActiveSelf = true;
        m_isHostGone = false;
    }

    CharacterInstance FindHost() => m_host = CarnivalTasksPopupContent.FindHost(Carnival!, m_host);

    void Leave() => MapMenuContent.LeaveMap(ContentType);
    /// <summary>
    /// Another hero in the scene only sets the flag. The host is brought back by OnFrame, so he
    /// does not push in while another menu is showing its own hero.
    /// </summary>
    void OnMenuHeroChanged() => m_isHostGone = MenuSystem.CharacterMenuScene.PrimaryCharacter?.CharacterInstance != m_host;

    void OnTaskCompleted(CarnivalTaskInstance task)
    {
        m_areThanksDue = true;
        QueueRefresh();
    }
}
