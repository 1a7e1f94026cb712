namespace View;

/// <summary>
/// Shows a skill, a talent or a pet as the player has it: its level, how many more cards the next level wants, whether it
/// is in use, and in grey what is still to be found.
/// </summary>
public sealed class CardCell : Cell<CardCell>
{
    ProgressBar m_progress = null!;
    Image m_levelPlate = null!;
    Text m_level = null!, m_note = null!;
    HoverTransformAnimation m_hover = null!;

    public Card? Card { get; private set; }
    public SkillType SkillType => Card is SkillInstance skill ? skill.SkillType : SkillType.NONE;
    public TalentType TalentType => Card is TalentInstance talent ? talent.TalentType : TalentType.NONE;
    public PetInstance? PetInstance => Card as PetInstance;

    /// <summary>The place that the cell stands for, if it is one of those in which cards are used; else -1.</summary>
    public int SlotIdx { get; private set; }

    /// <summary>Says that the card can be exchanged.</summary>
    public bool IsShaking { get => m_hover.IsHovering; set => m_hover.IsHovering = value; }

    /// <summary>Some words over the picture, such as the level at which it opens.</summary>
    public string Note { set => m_note.Value = value; }

    /// <param name="isForeign">Of somebody else, or lent by an item: no cards are gathered for it.</param>
    /// <param name="isUsed">When an item's skill may have taken its place.</param>
    public void Initialize(SkillInstance skill, Action<CardCell>? clicked = null, bool isForeign = false, bool? isUsed = null) =>
        Show(skill, ConfigSkills.GetDefaultSharedData(skill.SkillType)!.Icon, isUsed ?? skill.Equipped, WishType.Skill, $"{skill.SkillType}", clicked, isForeign);

    public void Initialize(TalentInstance talent, Action<CardCell>? clicked = null, int slotIdx = -1, bool isForeign = false)
    {
        Show(talent, talent.GetSprite(), talent.IsEquipped(), WishType.Talent, $"{talent.TalentType}", clicked, isForeign);
        SlotIdx = slotIdx;
    }

    public void Initialize(PetInstance pet, Action<CardCell>? clicked = null, bool isForeign = false)
    {
        var cosmetic = pet.Template.GetCosmetic(pet.ActiveCosmeticNumber);
        Show(pet, cosmetic.Sprite, pet.IsEquipped(), WishType.Pet, pet.CharacterId, clicked, isForeign);
        var isDisabled = pet.IsDisabled(App.Binder.DynamicConfig);
        Grey(pet.IsLocked() || isDisabled);
        m_progress.ShinesWhenFull &= !isDisabled;
        Mark(ItemCell.CosmeticMark, !cosmetic.IsDefaultCosmetic);
    }

    /// <summary>A place without a card.</summary>
    /// <param name="icon">What a click does there.</param>
    public void InitializeEmpty(Action<CardCell>? clicked = null, int slotIdx = -1, string? icon = null)
    {
        Clear(clicked);
        if (icon != null) Draw(new("Menu", icon), "", scale: 0.5f);
        (Card, SlotIdx, IsShaking, Note) = (null, slotIdx, false, "");
        Backdrop.Sprite = Skins.Well(Tone.Navy);
        Backdrop.Enabled = true;
        m_progress.Object.ActiveSelf = m_levelPlate.Object.ActiveSelf = false;
    }

    protected override void Add(Transform face, float size)
    {
        m_progress = Ui.Bar(Tone.Green, height: size * 0.2f).Bottom(size * 0.04f, size * 0.06f);
        m_progress.Label.Sized(size * 0.15f).FitsBest = true;
        m_level = Ui.Label().Sized(size * 0.18f).Fill();
        m_levelPlate = Ui.Image(Skins.Disc(Tone.Navy), size * 0.3f).At(Align.LowerLeft, -size * 0.04f, size * 0.23f);
        Ui.Put(m_levelPlate.Transform, m_level);
        m_note = Ui.Caption().Heavy().Golden().Sized(size * 0.19f).Within(size * 0.9f).At(Align.Up, 0, size * 0.06f);
        m_note.OutlineWidth = 0.12f;
        Ui.Put(face, m_progress, m_levelPlate, m_note);
        m_hover = face.Object.Add(new HoverTransformAnimation { Translate = false, Rotate = true, Frequency = new(18), Amplitude = new(3) });
    }

    /// <summary>Gold is for the highest level; a card that can rise is green.</summary>
    public static Tone ToneWhenFull(Card card) => card.IsAtMaxLevel() ? Tone.Gold : Tone.Green;

    void Show(Card card, SpriteAtlasEntry icon, bool isUsed, WishType kind, string name, Action<CardCell>? clicked, bool isForeign)
    {
        Clear(clicked);
        (Card, SlotIdx, IsShaking, Note) = (card, -1, false, "");
        Draw(icon, "", new("Menu", isUsed ? "icon_backdrop_legendary" : "icon_backdrop"));
        Grey(card.IsLocked());
        var player = GameLogic.Binder.GameState.Player;
        Mark("icon_mini_clover", player?.WishList.IsItemLuckyCharmed(new() { Item = name, ItemType = kind }) == true);

        m_level.Value = $"{card.Level}";
        m_levelPlate.Sprite = Skins.Disc(isUsed ? Tone.Fire : Tone.Navy);
        m_levelPlate.Object.ActiveSelf = card.IsUnlocked();
        m_progress.Object.ActiveSelf = !isForeign;
        (m_progress.ToneWhenFull, m_progress.ShinesWhenFull) = (ToneWhenFull(card), !card.IsAtMaxLevel());
        m_progress.Value = card.GetProgressToNextLevel(App.Binder.DynamicConfig);
        m_progress.Label.Value = card.IsAtMaxLevel() ? Loca.UiStatusMax.ToUpperLoca() : card.GetProgressText(App.Binder.DynamicConfig);
        Button.Notifier = !isForeign && card.IsUnlocked() && !card.Inspected ? "!" : null;
    }
}

public static partial class Ui
{
    public static CardCell CardCell(float size = 200) => View.CardCell.Make(size);
}
