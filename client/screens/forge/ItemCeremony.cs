/*
 * Plays the shared show for an item the smith has changed. An heir's OnPreShow calls Show, which
 * sets texts and starting values; the animation's two hooks then set off Burst and Strike, and
 * OnPlayed lets the gain hop to the power if there is one. Layout builds the same screen for all
 * heirs, and one that adds a part of its own gets no tap to continue and must bring another way
 * out. Refining, mintifying and socketing differ only in what they hand to Show.
 */
using System.Collections;

namespace View;

/// <summary>Celebrates what the smith has made of an item: his hammer falls, it bursts out of the light, and below it stands what is new.</summary>
public abstract class ItemCeremony : CeremonyContent
{
    const float SecondsToFall = 0.12f, SecondsToHop = 0.25f;

    /// <summary>
    /// Where the gain starts before it leaps; Show puts it back there, since HopToPower moves it
    /// away.
    /// </summary>
    static readonly Vector2 s_aboveItem = new(0, 310);

    protected RewardCell m_item;
    protected Image m_rays;
    protected Text m_description, m_gain;
    protected Counter m_power;
    Image m_hammer;
    Text m_banner, m_name;
    /// <summary>
    /// Kept from Show until OnPlayed, when the counter may rise.
    /// </summary>
    int m_newPower, m_newGain;

    /// <summary>
    /// All heirs share one animation script under this name unless they override it.
    /// </summary>
    protected override string Script => nameof(ItemCeremony);

    /// <param name="gain">So much power is new.</param>
    protected void Show(ItemInstance item, string banner, string description, int gain = 0)
    {
        m_item.InitializeWithItemInstance(item);
        m_item.Text.Value = "";
        m_banner.Value = banner.ToUpperLoca();
        m_name.Value = item.GetName().ToUpperLoca();
        m_name.Colored(Tone.Rarities[(int)item.GetRarity()].Light);
        (m_newPower, m_newGain) = (item.GetEffectivePower(-1), gain);
        // The item already has its new power, so the counter starts lower by the gain: with a
        // power of 250 and a gain of 50 it stands at 200 and later counts to 250. Without a gain
        // it shows the final power at once.
        m_power.Set(m_newPower - gain);
        m_description.Value = description;
        (m_gain.Value, m_gain.Rect.AnchoredPosition, m_gain.Transform.LocalScale) = ("", s_aboveItem, Vector3.One);
        // The hammer stays invisible until Strike fades it in.
        m_hammer.Color = Color.Clear;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // Hooked up once on waking and not in Show, or each showing would add another burst.
        Animator.CodeHookA += Burst;
        // Whoever does not want to watch sees no blow.
        Animator.CodeHookB += () => { if (Animator.IsPlaying) StartRoutine(Strike()); };
    }

    /// <summary>The power rises once it is to be seen.</summary>
    protected override void OnPlayed()
    {
        // Without a gain the counter already stands at its final value.
        if (m_newGain > 0) StartRoutine(HopToPower(m_newGain, m_newPower));
    }

    void Burst()
    {
        m_item.Sparkle(EffectType.UI_RareExplosion);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_Empower);
    }

    /// <summary>The hammer falls on the item, sparks fly, and the item gives way.</summary>
    protected IEnumerator Strike()
    {
        // The hammer turns from -62 to 16 degrees, so halfway it stands at -23, and it is fully
        // visible after a quarter of the way.
        const float Raised = -62, Down = 16, Deepest = 0.15f;
        yield return Motions.Run(SecondsToFall, share =>
        {
            m_hammer.Color = Color.White.WithAlpha(Math.Min(1, share * 4));
            m_hammer.Transform.LocalEuler = new(0, 0, Raised + (Down - Raised) * share);
        }, Easing.Function.IN_CUBIC);
        m_item.Sparkle(EffectType.FlyToHudEnd, 2);
        Binder.AudioSystem?.PlaySfxGrp(AudioGroupType.SfxGrpUi_RewardSlamSmall);
        // Runs on its own, so whoever waits for Strike goes on at the blow and not after the
        // recoil. In the middle the item is 1.09 wide and 0.85 high, and at the end it is back at
        // 1, while the hammer swings back half its way and fades.
        StartRoutine(Motions.Run(0.16f, share =>
        {
            var depth = Deepest * MathF.Sin(share * MathF.PI);
            m_item.Transform.LocalScale = new(1 + depth * 0.6f, 1 - depth, 1);
            m_hammer.Color = Color.White.WithAlpha(1 - share);
            m_hammer.Transform.LocalEuler = new(0, 0, Down + (Raised - Down) * share * 0.5f);
        }));
    }

    /// <summary>What was won leaps from the item to its power, which swells and counts up, and stays beside it.</summary>
    protected IEnumerator HopToPower(int gain, int power, float seconds = SecondsToHop)
    {
        const float Gap = 56, Height = 160, Smaller = 0.5f;
        // Set before the width is measured below, because the target depends on how long the
        // number is.
        m_gain.Value = $"+{gain}";
        var (from, beside) = (m_gain.Transform.Position, m_power.Text.Rect.Rect);
        // The number ends at half its size, so half of that smaller width is added to keep the
        // gap: a width of 200 puts its centre 56 + 50 = 106 beyond the right edge of the power.
        var to = m_power.Transform.Point(new(beside.Right + Gap + m_gain.PreferredWidth * Smaller / 2, beside.Center.Y, 0));
        yield return Motions.Run(seconds, share =>
        {
            m_gain.Transform.Position = Vector3.Lerp(from, to, share);
            // Lifts the number into an arc, 160 high in the middle. The line above sets the
            // position anew each time, so the lifts do not add up.
            m_gain.Rect.AnchoredPosition += new Vector2(0, Height * MathF.Sin(share * MathF.PI));
            m_gain.Transform.LocalScale = new(1 - (1 - Smaller) * share);
        }, Easing.Function.IN_QUAD);
        // The counter starts only when the number has landed, so the power seems to rise because
        // of it.
        m_power.CountTo(power);
        m_power.Text.Pulse(1.25f);
    }

    /// <param name="more">What a ceremony has of its own, below the words.</param>
    protected static SceneObject Layout<T>(Func<T, Element>? more = null) where T : ItemCeremony, new() => Ui.Screen<T>(screen =>
    [
        Ui.Stack(
            (screen.m_rays = Ui.Rays(Tone.Gold, 1500)).Named("Rays"),
            Ui.Glow(Tone.Gold, 1000).Named("Glow"),
            Ui.Stack(screen.m_item = Ui.Reward(420)).Named("Card"),
            (screen.m_hammer = Ui.Icon("icon_hammer", 380)).At(Align.Center, 210, 150),
            (screen.m_gain = Ui.Title().Sized(150).Golden()).At(Align.Center)).At(Align.Center, 0, 380),
        Ui.Plate(screen.m_banner = Ui.Heading()).At(Align.Center, 0, 40).Named("Banner"),
        Ui.Column(20,
            screen.m_name = Ui.Title().Within(1120),
            Ui.Row(14, Ui.Icon("icon_mini_power", 92), (screen.m_power = Ui.Title().Golden().Counting()).Text),
            screen.m_description = Ui.Story().Sized(46).Wrapped(960).Aligned(Align.Center),
            more?.Invoke(screen) ?? Ui.Space()).At(Align.Center, 0, -400).Named("Words"),
        more == null ? screen.TapToContinue() : Ui.Space(),
    ]);
}

/// <summary>An item has risen to the next rarity, with one more perk.</summary>
public sealed class ItemRefineCeremony : ItemCeremony
{
    public static void Open(ItemInstance item) => OpenCeremony<ItemRefineCeremony>(item);

    protected override void OnPreShow(object? parameter)
    {
        var item = (ItemInstance)parameter!;
        var perks = item.RandomPerks.Instances.ConvertAll(perk => MenuHelpers.GetFormattedPerkDescription(perk.Type, perk.Modifier));
        // Marks the last perk as new, which counts on a refinement adding its perk at the end of
        // the list. An item without perks has no last one, hence the check.
        if (perks.Count > 0) perks[^1] += $" {Loca.UiStatusNew2.ToUpperLoca().Golden()}";
        Show(item, ConfigUi.Items.ItemRarityVisualConfigs[item.GetRarity()].NameLoca, string.Join("\n", perks));
    }

    [Template("Assets/Menu/ItemRefineCeremony")]
    static SceneObject Layout() => Layout<ItemRefineCeremony>();
}

/// <summary>An item has turned mint.</summary>
public sealed class ItemMintifyCeremony : ItemCeremony
{
    public static void Open(ItemInstance item) => OpenCeremony<ItemMintifyCeremony>(item);

    /// <summary>
    /// Passes no gain, so the power stands still and the texts carry the news.
    /// </summary>
    protected override void OnPreShow(object? parameter) => Show((ItemInstance)parameter!, Loca.TournamentItemShort, Loca.ForgeMintifyResult);

    [Template("Assets/Menu/ItemMintifyCeremony")]
    static SceneObject Layout() => Layout<ItemMintifyCeremony>();
}

/// <summary>A stone shines in an item and makes it stronger.</summary>
public sealed class PowerStoneSocketingCeremony : ItemCeremony
{
    /// <summary>
    /// Bundles both values, because a ceremony is handed a single parameter.
    /// </summary>
    public sealed record InputParameters(ItemInstance ItemInstance, ResourceType PowerStone);

    public static void Open(ItemInstance item, ResourceType stone) => OpenCeremony<PowerStoneSocketingCeremony>(new InputParameters(item, stone));

    protected override void OnPreShow(object? parameter)
    {
        var (item, stone) = (InputParameters)parameter!;
        // The gain comes from the stone's configuration and not from the item. Show subtracts it
        // from the item's present power, so the stone has to be in the item before this ceremony
        // opens.
        var gain = App.Binder.DynamicConfig.Resources.GetResourceTypeConfig(stone).PowerBoost;
        Show(item, Loca.UiStatusSocketed, $"{ConfigUi.GetResourceTypeVisualConfig(stone).NameLoca}  {("+" + gain).Golden()}", gain);
    }

    [Template("Assets/Menu/PowerStoneSocketingCeremony")]
    static SceneObject Layout() => Layout<PowerStoneSocketingCeremony>();
}
