/*
 * Builds the bar and fills the fields that the rest of the class reads without a null check. Block
 * makes a counter, enters it in m_blocks under its type and lays a click area over it; Keys adds
 * the bonus icon to one such block. Several counters share a place, and ChooseCounters decides
 * later which of them is seen.
 */
namespace View;

partial class ResourceHud
{
    /// <summary>
    /// The height of the level bar and the power panel. Sliding sets both 16 units below the top
    /// edge, so 16 + 64 + 16 fills Height.
    /// </summary>
    const float Middle = 64;

    readonly Dictionary<ResourceType, ResourceBlock> m_blocks = [];
    RectTransform m_mainPanel;
    Image m_ground, m_bonus, m_connectionError;
    /// <summary>
    /// The power panel stands at -18 like the tokens, which ChooseCounters hides while it is open.
    /// </summary>
    OffscreenOpenClose m_level, m_powerPanel;
    Counter m_power;

    /// <summary>Beyond the edge of the window.</summary>
    RectTransform m_outside;

    /// <summary>What a menu gives flies over it, what the fight drops below.</summary>
    ResourceGainVisualizer m_gains, m_drops;

    public MenuTexts Texts;

    /// <summary>
    /// Shards are 160 wide and 174 apart, from -514 to 8, and so cover the level, keys and tokens.
    /// All three have to be hidden while shards show.
    /// </summary>
    [Template("Assets/Menu/ResourceHud")]
    static SceneObject Layout() => Ui.Screen<ResourceHud>(hud =>
    [
        (hud.m_ground = Ui.Fill(Tone.Navy.Dark)).OverWindow().Top().Height(Height),
        hud.m_mainPanel = Ui.Put(Ui.Make("Main panel"),
            hud.m_level = Sliding(Ui.Pressable(OnLevelClicked, PlayerXpBar.Make(216, Middle)).Named("Level"), -496),
            hud.Keys(-254, 220),
            hud.Block(ResourceType.Token, -18, 220),
            // Only one of these is there at a time.
            hud.Block(ResourceType.Coin, 224, 232),
            hud.Block(ResourceType.TournamentChip, 224, 232),
            hud.Block(ResourceType.EpicMark, 224, 232),
            hud.Block(ResourceType.LuckyCharm, 224, 232),
            hud.Block(ResourceType.TowerCore, 224, 232),
            hud.Block(ResourceType.Gem, 476, 232),
            // These take the place of what is not needed beside them.
            hud.Block(ResourceType.ShardFire, -514, 160),
            hud.Block(ResourceType.ShardFrost, -340, 160),
            hud.Block(ResourceType.ShardVoid, -166, 160),
            hud.Block(ResourceType.ShardPhysical, 8, 160),
            hud.m_powerPanel = Sliding(Ui.Purse("icon_mini_power", (hud.m_power = Ui.Label().Heavy().Golden().Counting()).Text).Size(220, Middle).Named("Power"), -18)).Fill(),
        (hud.m_connectionError = Ui.Icon("icon_mini_connection", 72)).At(Align.Up, 560, Height + 10),
        hud.m_outside = Ui.Make("Outside").At(Align.Right, -1600, 0),
        hud.m_gains = Ui.Make("Gains").Object.Add<ResourceGainVisualizer>().OverWindow(),
        hud.Texts = Ui.Make("Texts").Object.Add<MenuTexts>().OverWindow(),
    ]);

    /// <summary>A click explains it.</summary>
    ResourceBlock Block(ResourceType type, float x, float width, Func<long, string>? format = null, Action? onClick = null)
    {
        // A second block of the same type would replace the first here without an error, and the
        // first would no longer be updated.
        var block = m_blocks[type] = ResourceBlock.Make(type, x, width, format);
        Ui.Put(block.Transform, Ui.Pressable(onClick ?? (() => InfoTooltip.Open(block.Amount.Text.Rect, type)), Ui.HitArea()).Fill().Named($"{type}s"));
        return block;
    }

    ResourceBlock Keys(float x, float width)
    {
        // WriteKeys gives amount and cap, such as 25/ and the cap, but from 1000 on only the
        // amount.
        var keys = Block(ResourceType.Key, x, width, WriteKeys, OnKeysClicked);
        Ui.Put(keys.Transform, m_bonus = Ui.Icon("icon_mini_upgrade", 44).At(Align.UpperLeft, 26, -10));
        return keys;
    }

    /// <summary>Whoever has thousands need not know how many come by themselves, and could not read it.</summary>
    static string WriteKeys(long amount) => amount < 1000 ? $"{amount}/{Dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationCap}" : ResourceBlock.Write(amount);

    static OffscreenOpenClose Sliding(Component part, float x)
    {
        part.At(Align.Up, x, 16);
        // Added closed or open as it comes; Slide moves it over the top edge afterwards.
        return part.Object.Add(new OffscreenOpenClose { Edge = OffscreenOpenClose.Side.Top });
    }
}
