/*
 * Shows one text at a time over the fight, fed by two paths. Praise and overtime go through Show,
 * which drops what waits and replaces what is seen at once; kills and simple notices wait in a
 * queue, from which OnFrame takes one when nothing is visible. Both paths end in Begin, which
 * resets the look and restarts the routine Run. The field m_stay is the link between them: Begin
 * fills it, Run counts it down, and others may shorten it meanwhile.
 */
using System.Collections;

namespace View;

/// <summary>Large letters over the fight: praise for many kills at once, what changes a duel, and short notices, one after another.</summary>
public sealed class FloaterText : Component
{
    const float ENTRY_DURATION = 0.2f, STAY_DURATION_MAX = 2.5f, STAY_DURATION_MIN = 1.5f, EXIT_DURATION = 0.2f;
    const int LeastKills = 3, MostPraised = 10, Many = 5, VeryMany = 8;
    const float SmallPraise = 70, LargePraise = 170, UsualPraise = 130, PRAISE_STAY = 1.2f;

    /// <summary>Waiting to be told: a word, or who has killed whom.</summary>
    readonly record struct Notice(string Text, Character? Killer = null, Character? Victim = null);

    readonly Queue<Notice> m_notices = [];
    CanvasGroup m_group;
    Text m_praise, m_description;
    KillSide m_killer, m_victim;
    LinearLayout m_kill;
    Routine? m_routine;
    /// <summary>
    /// The kill count of the praise now shown; 0 lets any sufficient count through.
    /// </summary>
    int m_visibleKillCount;
    float m_stay;

    /// <summary>
    /// Stays true through the fade at the end, so the next notice waits until the letters are gone.
    /// </summary>
    public bool IsVisible => m_routine is { IsRunning: true };

    internal static FloaterText Make()
    {
        var floater = new FloaterText { m_praise = Ui.Title(), m_description = Ui.Label().Sized(46) };
        floater.m_kill = Ui.Row(20, floater.m_killer = KillSide.Make(), Ui.Icon("sprite4_modifier_2swords", 90), floater.m_victim = KillSide.Make()).Hidden();
        var place = Ui.Column(0, floater.m_praise, floater.m_kill, floater.m_description);
        floater.m_group = place.Object.Add<CanvasGroup>();
        (floater.m_group.Alpha, floater.m_group.BlocksPointer) = (0, false);
        return place.Object.Add(floater);
    }

    /// <summary>Fewer kills never take the place of more.</summary>
    public void ShowOrRefreshMultikill(int killCount)
    {
        // An equal count passes and starts the praise again.
        if (killCount < LeastKills || killCount < m_visibleKillCount) return;

        m_visibleKillCount = killCount;
        // Runs from 0 at three kills to 1 at ten and more. Five kills give 2/7, and so a size of
        // about 99 between 70 and 170.
        var share = (Math.Min(killCount, MostPraised) - LeastKills) / (float)(MostPraised - LeastKills);
        Show(ConfigLoca.Lookup($"AnnouncementMultikill{Math.Min(killCount, MostPraised)}"), killCount >= Many ? Loca.AnnouncementMultikillDescription(killCount) : "");
        // Size, colour and stay must be set after Show, because Begin sets all three to their
        // usual values. Five to seven kills keep the gold from there.
        m_praise.Sized(float.Lerp(SmallPraise, LargePraise, share));
        if (killCount < Many)
        {
            m_praise.Colored(Color.White);
            m_stay = PRAISE_STAY;
        }
        else if (killCount >= VeryMany) (m_praise.Color, m_praise.LowerColor) = (Tone.Red.Light, Tone.Red.Color);
    }

    public void ShowOvertimeText() => Show(Loca.RumbleOvertime, $"<color=#FD8E82>{Loca.RumbleNoHealing}</color>");

    public void EnqueueKillInfo(Character target, Character? killer) => Enqueue(new("", killer, target));
    public void EnqueuSimpleInfo(string text) => Enqueue(new(text));

    /// <summary>What is shown now makes room the sooner, the more waits.</summary>
    void Enqueue(Notice notice)
    {
        m_notices.Enqueue(notice);
        // Each newcomer takes one second: 2.5 becomes 1.5, then 0.5, and a third ends the stay at
        // once.
        if (IsVisible) m_stay -= STAY_DURATION_MAX - STAY_DURATION_MIN;
    }

    protected override void OnFrame()
    {
        // Without a room, or once the room or run is ending, waiting notices are dropped; the one
        // already seen runs to its end.
        if (GameLogic.Binder.GameState.ActiveDungeon is not { ActiveRoom: not null, CurrentGameplayState: not (GameplayState.ROOM_COMPLETION or GameplayState.END_CEREMONY or GameplayState.ENDED) })
            m_notices.Clear();
        else if (!IsVisible && m_notices.TryDequeue(out var next)) Tell(next);
    }

    void Tell(Notice notice)
    {
        if (notice.Victim is { } victim)
        {
            // A hero who killed himself is not named as killer. Then, as with no killer or one who
            // is no hero, the side opposing the victim gets the credit.
            var isKilledByHero = notice.Killer is { IsHero: true } hero && hero != victim;
            m_killer.Show(isKilledByHero ? notice.Killer : null, Room.GetEnemyTeam(victim.Team));
            m_victim.Show(victim, victim.Team);
        }
        Begin("", notice.Text, isKill: notice.Victim != null);
    }

    void Show(string praise, string description)
    {
        m_notices.Clear();
        Binder.AudioSystem?.PlaySfxIfNotAlreadyPlaying(AudioSourceType.SfxUi_NotificationGreat);
        Begin(praise, description);
    }

    void Begin(string praise, string description, bool isKill = false)
    {
        (m_praise.Value, m_description.Value, m_stay) = (praise, description, STAY_DURATION_MAX);
        // Takes back the white or red and the size that an earlier praise may have left.
        m_praise.Golden().Sized(UsualPraise);
        m_kill.Object.ActiveSelf = isKill;
        // The old routine must stop first, or two would change scale, alpha and m_stay together.
        StopRoutine(m_routine);
        m_routine = StartRoutine(Run());
    }

    public void Hide()
    {
        m_notices.Clear();
        // A stopped routine leaves the letters as they were, so alpha and kill count are reset by
        // hand.
        StopRoutine(m_routine);
        (m_routine, m_group.Alpha, m_visibleKillCount) = (null, 0, 0);
    }

    protected override void OnDisable() => Hide();

    IEnumerator Run()
    {
        m_group.Alpha = 1;
        yield return Motions.Run(ENTRY_DURATION, share => Transform.LocalScale = new(share), Easing.Function.OUT_BACK);
        // Reads the field anew each frame, which is how a shortened stay takes effect while the
        // text is up.
        for (; m_stay > 0; m_stay -= Time.Step) yield return null;
        // Whoever comes now may take its place.
        m_visibleKillCount = 0;
        yield return Motions.Run(EXIT_DURATION, share => m_group.Alpha = 1 - share);
    }
}

/// <summary>One side of a kill: a hero by his picture and name, all others by their team.</summary>
sealed class KillSide : Component
{
    const float LongestName = 300;

    Image m_portrait, m_ground;
    Text m_name;

    public void Show(Character? who, int team)
    {
        var isOurs = team == ConfigGameplay.HERO_TEAM;
        m_ground.Sprite = Skins.Card(isOurs ? Tone.Blue : Tone.Red);
        // Without a character, or when no sprite is found, the picture is switched off and the
        // name stands alone.
        m_portrait.Sprite = who == null ? null : FindPortrait(who);
        m_portrait.Object.ActiveSelf = m_portrait.Sprite != null;
        m_name.Value = who != null ? NameOf(who) : isOurs ? Loca.KillNoticeBlueTeam : Loca.KillNoticeRedTeam;
        m_name.Sized(44, LongestName);
    }

    /// <summary>Heroes are known by their helmets.</summary>
    static Sprite? FindPortrait(Character who) =>
        Sprites.Find(who.ItemInventory?.GetEquippedItemOfType(ItemType.Helmet)?.GetActiveSprite() ?? who.Template.Sprite);

    static string NameOf(Character who) => string.IsNullOrEmpty(who.Nickname) ? who.Template.NameLoca : who.Nickname.Plain();

    internal static KillSide Make()
    {
        var side = new KillSide { m_portrait = Ui.Icon(null, 84), m_name = Ui.Label().Heavy() };
        var plate = Ui.Card(side.m_portrait, side.m_name).Padding(24, 10);
        // The card's own image is kept, so that Show can recolour the plate for either team.
        side.m_ground = plate.Object.Get<Image>()!;
        return plate.Object.Add(side);
    }
}
