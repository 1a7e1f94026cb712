/*
 * Shows one banner whose pictures, texts, rewards and callbacks come from the InputParameters
 * handed to Open. OnPreShow keeps them in m_inputParams, which the later steps read, folds the
 * banner flat and has Reconstruct fill it. OnShow then unrolls it, fades the content in and runs
 * the show callback, and OnHide rolls it up again. OnCleanup ends the fireworks and tells
 * HideCallback whether read more was clicked.
 */
using System.Collections;

namespace View;

/// <summary>
/// News and results on a banner that unrolls: who or what it is about, a few words, and what comes with it. What it says and
/// what follows, whoever opens it decides.
/// </summary>
public sealed partial class BannerPopupContent : MenuContent, IPointerClick
{
    /// <summary>
    /// A longer loot list is cut to its first eight ids, and the player is not told that there is
    /// more.
    /// </summary>
    const int LongestTitle = 64, LootPreviewSlots = 8;

    InputParameters m_inputParams;
    /// <summary>
    /// Cleared in OnPreShow, so a click from an earlier showing does not reach the next
    /// HideCallback.
    /// </summary>
    bool m_readMoreClicked;
    Routine? m_fireworks;

    /// <summary>Of the pictures the first that is given is shown.</summary>
    public sealed record InputParameters
    {
        /// <summary>A character's id, with the number of a cosmetic behind an underscore.</summary>
        public string? AvatarId { get; init; }
        public string? ItemId { get; init; }
        public Sprite? ShieldSprite { get; init; }

        /// <summary>Zero is the usual size.</summary>
        public Vector2 OverrideShieldSize { get; init; }
        public IReadOnlyList<string>? LootPreviewItemIds { get; init; }
        public string? Title { get; init; }
        public string? Subtitle { get; init; }
        public string? Description { get; init; }
        public IReadOnlyList<Reward> VisualizedRewards { get; init; } = [];
        public IReadOnlyList<RewardBlueprint> VisualizedRewardBlueprints { get; init; } = [];
        /// <summary>
        /// Runs after the unrolling and the fade, so 0.35 + 0.3 = 0.65 seconds of motion come
        /// before it.
        /// </summary>
        public Action? OnShowCallback { get; init; }

        /// <summary>Learns whether the player wanted to read more.</summary>
        public Action<bool>? HideCallback { get; init; }
        /// <summary>
        /// Without it the read more button is hidden. The click itself does not close the banner;
        /// that is up to the callback.
        /// </summary>
        public Action? ReadMoreCallback { get; init; }
        public ItemRarity? FxRaysRarity { get; init; }

        /// <summary>The player's hero and his pet cheer below the picture, under fireworks.</summary>
        public bool IsFeast { get; init; }

        /// <summary>The same for something great that the player has won: with light and music.</summary>
        public InputParameters Triumphant() => this with { FxRaysRarity = ItemRarity.Legendary, OnShowCallback = static () => Binder.AudioSystem?.PlayVictory() };
    }

    public static void Open(InputParameters what, MenuType menu, bool closeTop = false) => OpenPopup<BannerPopupContent>(what, menu, closeTop);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_readMoreClicked = false;
        // Flat and transparent is the state from which OnShow starts. Without it the finished
        // banner could be seen before it unrolls.
        Unroll(0);
        m_contentGroup.Alpha = 0;
        Reconstruct();
    }

    /// <summary>
    /// Fills the content from m_inputParams alone and leaves the banner's scale and the content's
    /// alpha as they are, so it can run again while the banner is open.
    /// </summary>
    public override void Reconstruct()
    {
        ShowPicture();
        m_title.Value = InboxPopupContent.Cut(m_inputParams.Title, LongestTitle);
        m_title.Sized(56, width: 820);
        Write(m_subtitle, m_inputParams.Subtitle);
        m_subtitle.Sized(120, width: 900);
        Write(m_description, m_inputParams.Description);

        // Rewards come first, then blueprints, in one list of objects, because both go into the
        // same grid. The cell callback tells them apart by type, so a third kind would fail at the
        // cast.
        var rewards = m_inputParams.VisualizedRewards.Concat<object>(m_inputParams.VisualizedRewardBlueprints).ToList();
        m_rewards.Object.ActiveSelf = rewards.Count > 0;
        m_rewards.Show(rewards, static (cell, reward) =>
        {
            if (reward is Reward received) cell.InitializeWithReward(received);
            else cell.InitializeWithRewardBlueprint((RewardBlueprint)reward);
        });
        ReadMoreButton.Object.ActiveSelf = m_inputParams.ReadMoreCallback != null;
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        yield return Motions.Run(0.35f, Unroll, Easing.Function.OUT_BOUNCE);
        // Not waited for: the pop starts after 0.2 seconds, while the 0.3 second fade below is
        // still running.
        if (m_subtitle.Object.ActiveSelf) m_subtitle.Pop(delay: 0.2f, from: 2).Sparkle(EffectType.UI_LegendaryExplosion);
        yield return Motions.Run(0.3f, share => m_contentGroup.Alpha = share);
        m_inputParams.OnShowCallback?.Invoke();
        // Runs as a routine of its own, so OnShow ends without waiting for the last rocket. The
        // handle is kept for OnCleanup to stop it.
        if (m_inputParams.IsFeast) m_fireworks = StartRoutine(Fireworks());
    }

    IEnumerator Fireworks()
    {
        const int Rockets = 24;
        EffectType[] kinds = [EffectType.UI_LegendaryExplosion, EffectType.UI_RareExplosion, EffectType.UI_StarBurst];
        // With pauses of 0.15 to 0.45 seconds the 24 rockets take between 3.6 and 10.8 seconds.
        // The three effects take turns, and the sound comes with every third rocket (0, 3, 6 up to
        // 21), eight times in all.
        for (var i = 0; i < Rockets; i++)
        {
            foreach (var guest in new[] { MenuSystem.CharacterMenuScene.PrimaryCharacter, MenuSystem.CharacterMenuScene.SecondaryCharacter }) DuelStage.Cheer(guest, i);
            Binder.EffectSystem?.PlayEffectStatic(new(Screen.Width * Chance.Range(0.1f, 0.9f), Screen.Height * Chance.Range(0.45f, 0.95f), 0), kinds[i % kinds.Length]);
            if (i % kinds.Length == 0) Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardMagic);
            yield return Wait.RealSeconds(Chance.Range(0.15f, 0.45f));
        }
    }

    protected override IEnumerator OnHide()
    {
        // The fade starts from the alpha found now, not from 1. If it stands at 0.4, halfway
        // through it is 0.4 * 0.5 = 0.2, without a jump to full strength first.
        var alpha = m_contentGroup.Alpha;
        return Motions.Run(0.15f, share =>
        {
            m_contentGroup.Alpha = alpha * (1 - share);
            // IN_BACK dips below zero at its start, so the scale rises a little above 1 before the
            // banner rolls up.
            Unroll(1 - Easing.Apply(share, Easing.Function.IN_BACK));
        });
    }

    protected override void OnCleanup()
    {
        // A banner closed early would otherwise leave rockets going off after it is gone.
        StopRoutine(m_fireworks);
        m_inputParams.HideCallback?.Invoke(m_readMoreClicked);
    }

    /// <summary>Anywhere: he has read it.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        // Clicks during a menu transition are dropped, so an impatient tap does not cut into the
        // opening or closing.
        if (!MenuSystem.InTransition) Close();
    }

    void OnReadMoreButtonClicked()
    {
        // Set before the callback runs: if that closes the banner, OnCleanup must already find
        // true.
        m_readMoreClicked = true;
        m_inputParams.ReadMoreCallback?.Invoke();
    }

    void ShowPicture()
    {
        var (avatar, item, shield, loot) = (m_inputParams.AvatarId, m_inputParams.ItemId, m_inputParams.ShieldSprite, m_inputParams.LootPreviewItemIds);
        // An empty id counts as not given, so the next kind of picture gets its turn.
        var (hasAvatar, hasItem) = (!string.IsNullOrEmpty(avatar), !string.IsNullOrEmpty(item));
        var isFeast = m_inputParams.IsFeast;
        m_avatar.Object.ActiveSelf = hasAvatar || isFeast;
        m_avatar.Tall(isFeast ? 860 : 1350).At(Align.Center, 0, isFeast ? -130 : 220);
        m_shield.At(Align.Center, 0, isFeast ? 270 : 0);
        m_picture.Height(isFeast ? FeastHeight : PictureHeight);
        if (isFeast) MenuSystem.ResetAndShowOwnHero();
        // These three lines keep the order avatar, item, shield, loot: each asks that the ones
        // before it are missing. With an item and a shield both given, the cell shows and the
        // shield stays hidden.
        m_itemCell.Object.ActiveSelf = !hasAvatar && hasItem;
        m_shield.Object.ActiveSelf = !hasAvatar && !hasItem && shield != null;
        m_lootPreview.Object.ActiveSelf = !hasAvatar && !hasItem && shield == null && loot != null;
        if (hasAvatar)
        {
            var (character, cosmetic) = CharacterCosmetic.ParseCharacterIdIdAndCosmeticNumber(avatar!);
            MenuSystem.ResetAndShowMenuPet(character, cosmetic);
        }
        else if (hasItem) m_itemCell.Initialize(item!);
        m_shield.Sprite = shield;
        // A size left at zero gives a square of 400, set anew here so that an override from an
        // earlier showing does not linger.
        m_shield.Rect.Resize(m_inputParams.OverrideShieldSize == default ? new(ShieldSize) : m_inputParams.OverrideShieldSize);
        m_lootPreview.Show(loot?.Take(LootPreviewSlots) ?? [], static (cell, id) => cell.Initialize(id));

        var rays = m_inputParams.FxRaysRarity;
        m_rays.Object.ActiveSelf = rays != null;
        // Without a rarity the colour of the default one is set, which does not matter because the
        // rays were just hidden.
        m_rays.Color = Tone.Rarities[(int)(rays ?? default)].Light.WithAlpha(0.4f);
        m_picture.Object.ActiveSelf = hasAvatar || hasItem || shield != null || loot != null;
    }

    /// <summary>
    /// Scales the height alone: 0 is flat, 1 is full. The share is not clamped, so the overshoot of
    /// an easing gets through.
    /// </summary>
    void Unroll(float share) => m_banner.Transform.LocalScale = new(1, share, 1);

    /// <summary>
    /// Null and empty text both hide the element. OnShow relies on this when it looks at the
    /// subtitle's ActiveSelf to decide whether to pop it.
    /// </summary>
    static void Write(Text text, string? value)
    {
        text.Value = value ?? "";
        text.Object.ActiveSelf = text.Value != "";
    }
}
