namespace View;

/// <summary>Celebrates what the smith has made of an item: it bursts out of the light, and below it stands what is new.</summary>
public abstract class ItemCeremony : CeremonyContent
{
    protected RewardCell m_item;
    protected Image m_rays;
    protected Text m_description;
    protected Counter m_power;
    Text m_banner, m_name;
    int m_newPower;

    protected override string Script => nameof(CardCeremony);

    /// <param name="gain">So much power is new.</param>
    protected void Show(ItemInstance item, string banner, string description, int gain = 0)
    {
        m_item.InitializeWithItemInstance(item);
        m_item.Text.Value = "";
        m_banner.Value = banner.ToUpperLoca();
        m_name.Value = item.GetName().ToUpperLoca();
        m_name.Colored(Tone.Rarities[(int)item.GetRarity()].Light);
        m_newPower = item.GetEffectivePower(-1);
        m_power.Set(m_newPower - gain);
        m_description.Value = description;
    }

    /// <summary>It rises once it is to be seen.</summary>
    protected override void OnPlayed() => m_power.CountTo(m_newPower);

    /// <param name="more">What a ceremony has of its own, below the words.</param>
    protected static SceneObject Layout<T>(Func<T, Element>? more = null) where T : ItemCeremony, new() => Ui.Screen<T>(screen =>
    [
        Ui.Stack(
            (screen.m_rays = Ui.Rays(Tone.Gold, 1500)).Named("Rays"),
            Ui.Glow(Tone.Gold, 1000),
            (screen.m_item = Ui.Reward(420)).Named("Card")).At(Align.Center, 0, 380),
        Ui.Plate(screen.m_banner = Ui.Heading()).At(Align.Center, 0, 40).Named("Banner"),
        Ui.Column(20,
            screen.m_name = Ui.Title(),
            Ui.Row(14, Ui.Icon("icon_mini_power", 92), (screen.m_power = Ui.Title().Golden().Counting()).Text),
            screen.m_description = Ui.Story().Wrapped(960).Aligned(Align.Center),
            more?.Invoke(screen) ?? Ui.Space()).At(Align.Center, 0, -400).Named("Words"),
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
        if (perks.Count > 0) perks[^1] += $" <color=#FFCA10>{Loca.UiStatusNew2.ToUpperLoca()}</color>";
        Show(item, ConfigUi.Items.ItemRarityVisualConfigs[item.GetRarity()].NameLoca, string.Join("\n", perks));
    }

    [Template("Assets/Menu/ItemRefineCeremony")]
    static SceneObject Layout() => Layout<ItemRefineCeremony>();
}

/// <summary>An item has turned mint.</summary>
public sealed class ItemMintifyCeremony : ItemCeremony
{
    public static void Open(ItemInstance item) => OpenCeremony<ItemMintifyCeremony>(item);

    protected override void OnPreShow(object? parameter) => Show((ItemInstance)parameter!, Loca.TournamentItemShort, Loca.ForgeMintifyResult);

    [Template("Assets/Menu/ItemMintifyCeremony")]
    static SceneObject Layout() => Layout<ItemMintifyCeremony>();
}

/// <summary>A stone shines in an item and makes it stronger.</summary>
public sealed class PowerStoneSocketingCeremony : ItemCeremony
{
    public sealed record InputParameters(ItemInstance ItemInstance, ResourceType PowerStone);

    public static void Open(ItemInstance item, ResourceType stone) => OpenCeremony<PowerStoneSocketingCeremony>(new InputParameters(item, stone));

    protected override void OnPreShow(object? parameter)
    {
        var (item, stone) = (InputParameters)parameter!;
        var gain = App.Binder.DynamicConfig.Resources.GetResourceTypeConfig(stone).PowerBoost;
        Show(item, Loca.UiPromptSocket, $"{ConfigUi.GetResourceTypeVisualConfig(stone).NameLoca}  <color=#FFCA10>+{gain}</color>", gain);
    }

    [Template("Assets/Menu/PowerStoneSocketingCeremony")]
    static SceneObject Layout() => Layout<PowerStoneSocketingCeremony>();
}
