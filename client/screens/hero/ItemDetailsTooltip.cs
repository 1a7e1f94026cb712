/*
 * Explains the kind of an item in a tooltip: a title in the colour of its rarity, and a text that
 * depends on whether it is a weapon and has an element. Everything is worked out in OnPreShow from
 * the item passed to Open.
 */
namespace View;

/// <summary>What all items of one kind have in common: how a weapon strikes, or which perks chance may give.</summary>
public sealed class ItemDetailsTooltip : MenuContent
{
    Text m_title, m_text;

    public static void Open(RectTransform beside, ItemInstance item) => OpenTooltip<ItemDetailsTooltip>(beside, item);

    protected override void OnPreShow(object? parameter)
    {
        var item = (ItemInstance)parameter!;
        // The rarity is asked of the item itself, type and element of its template.
        var (kind, rarity, element) = (item.Template, item.GetRarity(), ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[item.Template.Element]);
        var name = ConfigUi.Items.ItemTypeVisualConfigs[kind.Type].NameLoca;
        // A weapon is called by its subtype.
        if (kind.Type == ItemType.Weapon) name = Loca.ItemTitleWeapon(ConfigUi.Items.ItemSubTypeVisualConfigs[kind.SubType].NameLoca);
        m_title.Colored(Tone.Rarities[(int)rarity].Light).Value = Loca.ItemTitleShort(ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca, name).ToUpperLoca();

        var elementName = kind.Element == ElementType.NONE ? element.NameLoca : StringHelpers.ColoredText(element.NameLoca, ColorUtil.ColorToHex((Color)element.ColorMenu));
        // Weapons get damage and attacks per second with one decimal, so 2 reads 2.0. Other items
        // get a text about perks, which names the element if there is one.
        m_text.Value = kind.Type == ItemType.Weapon
            ? $"{Loca.ItemDetailsWeapon($"{kind.WeaponDamageMultiplier:0.0}", $"{kind.GetBaseStatFloat(BaseStatType.AttacksPerSecond):0.0}")}\n\n{Loca.ElementDamageSourceForWeapon(elementName)}"
            : kind.Element == ElementType.NONE ? Loca.ItemDetailsBasicPerks : Loca.ItemDetailsElementPerks(elementName);
    }

    [Template("Assets/Menu/ItemDetailsTooltip")]
    static SceneObject Layout() => Ui.Tooltip<ItemDetailsTooltip>(screen => [screen.m_title = Ui.Label().Heavy(), screen.m_text = Ui.Story().Wrapped(760).Aligned(Align.Left)]);
}
