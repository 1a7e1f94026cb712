/*
 * Empowers the item in the middle of its own ceremony, unlike the other ceremonies, which show
 * work already done. OnPlayed starts Empower, which lets numbers flicker, runs the command,
 * praises the gain and lets it hop to the power before the button to continue appears. A click
 * sets m_isHurried, which cuts the waits short, and m_isOver tells that the ceremony may be
 * closed.
 */
using System.Collections;

namespace View;

/// <summary>The smith strikes, and chance decides how much stronger the item becomes. Whoever clicks sees at once what has come of it.</summary>
public sealed class ItemEmpowerCeremony : ItemCeremony
{
    /// <summary>
    /// Only grows and is used again at the next showing, so it can hold more arrows than the
    /// present item needs.
    /// </summary>
    readonly List<Image> m_steps = [];
    ItemInstance m_empowered;
    LinearLayout m_stepRow;
    bool m_isOver, m_isHurried;

    public PrettyButton ContinueButton { get; private set; }

    protected override string Script => nameof(ItemEmpowerCeremony);

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public static void Open(ItemInstance item, Action closed) => OpenCeremony<ItemEmpowerCeremony>(item, closed);

    protected override void OnAwake()
    {
        base.OnAwake();
        m_description.Heavy().Sized(72);
    }

    protected override void OnPreShow(object? parameter)
    {
        m_empowered = (ItemInstance)parameter!;
        (m_isOver, m_isHurried) = (false, false);
        // No gain is passed, because the item is not empowered yet and the counter should show its
        // power as it is.
        Show(m_empowered, Loca.UiPromptEmpower, " ");
        m_rays.Color = Tone.Navy.Light.WithAlpha(0.35f);
        // Hidden until the result has been shown; Empower brings it in at the end.
        ContinueButton.Object.ActiveSelf = false;
        ShowSteps();
        // Taken back in OnCleanup; the two calls have to stay a pair with the same listener.
        Binder.InputSystem.PushBackNavigationListener(OnContinueClicked);
    }

    protected override void OnCleanup()
    {
        Binder.InputSystem.PopBackNavigationListener(OnContinueClicked);
        base.OnCleanup();
    }

    protected override void OnPlayed() => StartRoutine(Empower());

    protected override void OnContinueClicked()
    {
        // Every click hurries, but it goes on to the base only while the animation plays or once
        // all is over. In between it merely shortens the waits, so the result is not closed away
        // unseen.
        m_isHurried = true;
        if (m_isOver || Animator.IsPlaying) base.OnContinueClicked();
    }

    IEnumerator Empower()
    {
        const float SecondsToRoll = 0.1f, SecondsToRead = 0.9f, SecondsToSeeStep = 0.8f, SecondsToLand = 0.15f;
        if (!m_isHurried) StartRoutine(Strike());
        for (var end = Time.RealNow + SecondsToRoll; Time.RealNow < end && !m_isHurried;)
        {
            // Mere flicker to build suspense; the true gain is known only after the command.
            m_gain.Value = $"+{Chance.Range(1, 10)}";
            yield return null;
        }
        // Measured before and after the command, since the gain is taken as the difference: 100
        // before and 108 after make 8.
        var power = m_empowered.GetEffectivePower(-1);
        if (!Execute(ItemPopupContent.Forge(m_empowered, ForgeFunction.Empower)))
        {
            // If the command is refused there is no result to show, so the ceremony closes without
            // praise.
            Close();
            yield break;
        }
        var gain = m_empowered.GetEffectivePower(-1) - power;
        Praise(gain);
        yield return Pause(SecondsToRead);
        // Not waited for, so the arrows below light up while the number is still on its way; a
        // hurried player gets a leap of no duration.
        StartRoutine(m_isHurried ? HopToPower(gain, power + gain, 0) : HopToPower(gain, power + gain));
        // Called again after the command, so that the arrow just earned is lit before it springs.
        ShowSteps();
        // The count starts at one and the list at zero, so the third step is m_steps[2]. The
        // bounds keep out a count of zero or one beyond the arrows.
        if (m_empowered.GetVisualEmpowerCount(Dc) is > 0 and var steps && steps <= m_steps.Count)
            m_steps[steps - 1].Spring(from: 5, seconds: SecondsToLand).Sparkle(EffectType.UI_StarBurst, 0.5f);
        yield return Pause(SecondsToSeeStep);
        // From here on a click closes the ceremony.
        ContinueButton.Object.ActiveSelf = m_isOver = true;
        ContinueButton.Pop();
    }

    void Praise(int gain)
    {
        // The first fitting case wins, so the order must stay from high to low: 10 and more is the
        // best luck, 7 to 9 the middle, and anything less the plain one.
        var (word, color, light) = gain switch
        {
            >= 10 => (Loca.CeremonyItemEmpowerLuck3Description, Color.Hex("ffc823"), EffectType.UI_LegendaryExplosion),
            >= 7 => (Loca.CeremonyItemEmpowerLuck2Description, Color.Hex("81ddff"), EffectType.UI_RareExplosion),
            _ => (Loca.CeremonyItemEmpowerLuck1Description, Color.White, EffectType.UI_Bling),
        };
        m_gain.Value = $"+{gain}";
        m_gain.Colored(color).Pop(from: 2);
        m_description.Value = word.ToUpperLoca();
        m_description.Colored(color).Pop(from: 2);
        m_rays.Color = color.WithAlpha(0.45f);
        m_item.Sparkle(light);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardMagic);
    }

    /// <summary>So often it has been empowered, of so many times.</summary>
    void ShowSteps()
    {
        // Missing arrows are added up to the number this rarity allows.
        var (done, all) = (m_empowered.GetVisualEmpowerCount(Dc), Dc.Items.GetItemRarityConfig(m_empowered.GetRarity()).NumEmpowerSteps);
        while (m_steps.Count < all) m_steps.Add(Ui.Add(m_stepRow.Transform, static () => Ui.Icon("icon_mini_arrow_up", 60)));
        for (var i = 0; i < m_steps.Count; i++)
        {
            // With 5 steps and 2 done, two arrows are bright and three faint, and any left over
            // from an item with more steps are hidden.
            m_steps[i].Object.ActiveSelf = i < all;
            m_steps[i].Color = Color.White.WithAlpha(i < done ? 1 : 0.2f);
        }
    }

    IEnumerator Pause(float seconds)
    {
        // Looks at m_isHurried in each frame, so a click ends the wait at once, and a player
        // already in a hurry does not lose even one frame.
        for (var end = Time.RealNow + seconds; Time.RealNow < end && !m_isHurried;) yield return null;
    }

    /// <summary>
    /// Adds the row of arrows, which ShowSteps fills, and the button that closes the ceremony in
    /// place of a tap.
    /// </summary>
    [Template("Assets/Menu/ItemEmpowerCeremony")]
    static SceneObject Layout() => Layout<ItemEmpowerCeremony>(static screen => Ui.Column(24,
        screen.m_stepRow = Ui.Row(6),
        Ui.Stack(screen.ContinueButton = Ui.Button(Loca.UiPromptContinue, screen.Close, Tone.Gold).OnEnter()).Height(160)));
}
