namespace View;

/// <summary>What an offer holds, beside the pet that it is about, and how many times its price it is worth.</summary>
public sealed class OfferGoods : Component
{
    const float Width = 1040, PetSize = 300;

    OfferPet m_pet;
    CellGrid<OfferRewardCell> m_rewards;
    LinearLayout m_sticker;
    Text m_value;

    internal static OfferGoods Make() => Ui.Part<OfferGoods>(goods =>
    [
        Ui.Row(30,
            goods.m_pet = OfferPet.Make(PetSize),
            Ui.Column(14,
                goods.m_rewards = Ui.Row(10).Gather(Align.Up).Object.Add(new CellGrid<OfferRewardCell> { Make = OfferRewardCell.Make }),
                goods.m_sticker = Ui.Plate(goods.m_value = Ui.Heading(), Tone.Red).Padding(30, 8)).Gather(Align.Center)).Gather(Align.Center).Padding(0, 14),
    ]);

    protected override void OnCreate() => m_value.Sized(38);

    /// <param name="explained">Hears which reward the player asks about, by its place in the offer.</param>
    public void Show(MultiEntryOfferInstance offer, Action<int>? explained = null)
    {
        var hasPet = m_pet.Show(offer.AvatarId, offer.AvatarShowOnlySpecialCosmetic);
        var rewards = offer.GetRewardBlueprints() ?? [];
        var kinds = rewards.GroupBy(blueprint => blueprint is RewardBlueprintChest chest ? chest.ChestType : (object)blueprint).ToList();
        var room = (hasPet ? Width - PetSize - 30 : Width) / Math.Max(kinds.Count, 1);
        m_rewards.Show(kinds, (cell, kind) => cell.Initialize(kind.First(), kind.Count(), kind == kinds[0], room, () => explained?.Invoke(rewards.IndexOf(kind.First()))));
        m_value.Value = Loca.ShopValueTimes(offer.ValueStickerNumber).ToUpperLoca();
        m_sticker.Object.ActiveSelf = offer.ValueStickerNumber > 1;
    }
}

/// <summary>The pet of an offer, as it is and as it could look. The menus have one stage: of several offers one has the figure, and the others a picture.</summary>
public sealed class OfferPet : Component
{
    /// <summary>In shares of its size: so high is the figure's picture, and so far above the middle.</summary>
    const float FigureHeight = 2.9f, FigureRise = 0.53f;

    /// <summary>What flies or swims hangs lower on the stage than what stands, by about half of what its place says.</summary>
    const float Sinking = 0.55f;

    static OfferPet? s_onStage;

    string m_characterId = "";
    int m_offeredLook, m_shownLook;
    MenuContent? m_screen;
    Image m_figure, m_picture;
    RawImage m_stage;
    PrettyButton m_preview;

    static MenuSystem Menus => Binder.MenuSystem;
    static Player Player => GameLogic.Binder.GameState.Player;

    bool IsSeen => !Menus.InTransition && (Menus.GetTopmostActiveMenu() is not { } top || top.ActiveContentObject == m_screen);

    internal static OfferPet Make(float size) => Ui.Part<OfferPet>(pet =>
    [
        Ui.Stack(
            Ui.Pressable(pet.OnPetClicked, Ui.Stack(
                pet.m_figure = Ui.Portrait(size, size * FigureHeight, size * -FigureRise),
                pet.m_picture = Ui.Image(null, size * 0.7f))).Named("Pet"),
            pet.m_preview = Ui.IconButton("icon_mini_cosmetic", pet.OnPreviewClicked, size: 84).Named("Other look").At(Align.LowerRight, -8, -8)),
    ]);

    /// <summary>False when the offer is about none.</summary>
    public bool Show(string? avatarId, bool isOfferedLookOnly)
    {
        var hasPet = !string.IsNullOrEmpty(avatarId) && PromotionValidator.ValidateAvatarId(avatarId, App.Binder.StaticConfig);
        Object.ActiveSelf = hasPet;
        if (!hasPet) return false;

        (m_characterId, m_offeredLook) = PromotionValidator.ParseAvatarId(avatarId!);
        m_shownLook = isOfferedLookOnly ? m_offeredLook : 0;
        m_preview.Object.ActiveSelf = m_offeredLook != 0 && !isOfferedLookOnly;
        ShowPicture();
        return true;
    }

    protected override void OnCreate() => m_stage = m_figure.Object.GetInChildren<RawImage>(Search.All)!;

    protected override void OnEnable() => m_screen = Object.GetInParents<MenuContent>();

    protected override void OnFrame()
    {
        if (IsSeen)
        {
            if (s_onStage is not { IsLive: true } || s_onStage.m_screen != m_screen) s_onStage = this;
            if (s_onStage == this && !IsFigureThere) Menus.ResetAndShowMenuPet(m_characterId, m_shownLook);
        }
        // Whoever speaks above the screen stands on the stage meanwhile.
        var isOnStage = s_onStage == this && IsFigureThere;
        if (isOnStage) Center();
        m_stage.Object.ActiveSelf = isOnStage;
        m_picture.Object.ActiveSelf = !isOnStage;
    }

    bool IsFigureThere => Menus.CharacterMenuScene.PrimaryCharacter is { Object.ActiveSelf: true } shown && shown.CharacterInstance?.CharacterId == m_characterId && shown.CosmeticNumber == m_shownLook;

    void Center()
    {
        var size = m_figure.Rect.Size.Y;
        m_stage.Rect.AnchoredPosition = new(0, size * (FigureRise - Sinking * Menus.CharacterMenuScene.PrimaryCharacter!.Transform.LocalPosition.Y * FigureHeight / CharacterMenuScene.SeenHeight));
    }

    void ShowPicture() => m_picture.Sprite = Sprites.Find(App.Binder.StaticConfig.CharacterDatabase.GetEntry(m_characterId).GetCosmetic(m_shownLook).Sprite);

    void OnPreviewClicked()
    {
        s_onStage = this;
        m_shownLook = m_shownLook == 0 ? m_offeredLook : 0;
        ShowPicture();
    }

    void OnPetClicked()
    {
        s_onStage = this;
        if (Player.Pets.GetFirstInstanceWithId(m_characterId) is { } own) PetPopupContent.Open(new() { Mode = PetPopupContent.Mode.View, PetInstance = own, PetInventory = Player.Pets });
    }
}
