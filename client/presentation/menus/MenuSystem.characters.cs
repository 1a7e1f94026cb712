/*
 * Chooses the figures on the menus' stage and sets where each stands. The public methods pass a
 * fill action to Show, which clears the stage, runs the action and then announces the change
 * unless it is silent. The action gets its figures through Primary and Secondary; both use Enter,
 * which keeps a fitting view or has Make build another, and puts it in the middle. Any other place
 * must therefore be set with Put afterwards. All of it needs the CharacterMenuScene that
 * BuildStage makes.
 */
namespace View;

/// <summary>Puts heroes, pets and towers on the menus' stage. Who stands there already, dressed the same, stays.</summary>
partial class MenuSystem
{
    /// <summary>
    /// In order of preference: the first clip that the figure has is played.
    /// </summary>
    static readonly string[] s_restingClips = ["Armature|Stance", "Stance", "Idle", "Armature|Idle"];

    public static readonly Vector3 SCENE_WORLD_POSITION = new(999, 999, 0);

    /// <summary>
    /// The instance made last for a figure known only by its id. Asking for the same id again gives
    /// the same instance, which lets Enter keep the view. It holds one id only, so going from one
    /// to another and back makes a new instance each time.
    /// </summary>
    CharacterInstance? m_tempCi;

    public CharacterMenuScene CharacterMenuScene { get; private set; } = null!;

    public void ResetAndShowMenuCharacter(string characterId) => Show(silent: false, () => Primary(GetTemporaryCharacter(characterId)));
    /// <summary>
    /// Dress makes a new instance at each call, even for the same data.
    /// </summary>
    public void ResetAndShowMenuHero(PlayerInspectData inspectData, bool silent = false) => ResetAndShowMenuHero(Dress(inspectData), silent);
    /// <summary>
    /// With skipPreInitialize the stage is neither hidden nor its rotation stopped before the hero
    /// enters.
    /// </summary>
    public void ResetAndShowMenuHero(CharacterInstance hero, bool silent = false, bool skipPreInitialize = false) => Show(silent, () => Primary(hero), skipPreInitialize);
    public void ResetAndShowMenuPet(PetInstance pet) => ResetAndShowMenuPet(pet.CharacterId, pet.ActiveCosmeticNumber);

    public void ResetAndShowMenuPet(string petCharacterId, int petCosmeticNumber) => Show(silent: false, () =>
    {
        var pet = Primary(GetTemporaryCharacter(petCharacterId), petCosmeticNumber);
        var place = ConfigCharacters.GetMenuSceneHeroPetConfig(pet.CharacterAsset);
        Put(pet, new(0, place.PositionY_Alone, 0), 0, place.Scale);
    });

    public void ResetAndShowMenuHeroAndPet(PlayerInspectData inspectData, PetInstance pet, bool silent = false) => ResetAndShowMenuHeroAndPet(Dress(inspectData), pet, silent);

    public void ResetAndShowMenuHeroAndPet(CharacterInstance hero, PetInstance pet, bool silent = false) =>
        ResetAndShowMenuHeroAndPet(hero, pet.CharacterId, pet.ActiveCosmeticNumber, silent);

    public void ResetAndShowMenuHeroAndPet(CharacterInstance hero, string petCharacterId, int petCosmeticNumber, bool silent = false) => Show(silent, () =>
    {
        // Both figures have entered before the first is placed, since the array is filled before
        // the loop starts.
        foreach (var view in new[] { Primary(hero), Secondary(GetTemporaryCharacter(petCharacterId), petCosmeticNumber) })
        {
            var place = ConfigCharacters.GetMenuSceneHeroPetConfig(view.CharacterAsset);
            // What flies stays behind his shoulder, or its wings would strike his face.
            var back = place.PositionY_WithCompanion > 0 ? 0.7f : 0;
            // With a PositionY_WithCompanion of 1 and a PositionZ_WithCompanion of 0, the figure
            // stands at z -0.7; with a height of 0 it keeps z 0.
            Put(view, new(place.PositionX_WithCompanion, place.PositionY_WithCompanion, place.PositionZ_WithCompanion - back), place.Rotation_WithCompanion, place.Scale);
        }
    });

    public void ResetAndShowMenuHeroPair(CharacterInstance hero1, CharacterInstance hero2, bool silent = false) => Show(silent, () =>
    {
        // The two stand as mirror images, 0.75 to each side and turned by 25 degrees in opposite
        // directions.
        Put(Primary(hero1), new(0.75f, 0, 0), -25, 0.65f);
        Put(Secondary(hero2), new(-0.75f, 0, 0), 25, 0.65f);
    });

    public void ResetAndShowMenuTower(string towerId, bool silent = false) => Show(silent, () => Put(Primary(GetTemporaryCharacter(towerId)), default, 0, 0.46f));

    /// <summary>The player's own hero, with the pet that comes along.</summary>
    public void ResetAndShowOwnHero()
    {
        var player = GameLogic.Binder.GameState.Player;
        // Only the pet in slot 0 is asked for; without one the hero stands alone. Either way no
        // MenuHeroChanged is sent.
        if (player.Pets.GetEquippedInstance(0) is { } pet) ResetAndShowMenuHeroAndPet(player.Characters.ActiveCharacter, pet, silent: true);
        else ResetAndShowMenuHero(player.Characters.ActiveCharacter, silent: true);
    }

    /// <summary>Who has just come along says so.</summary>
    public static void Greet(CharacterView view) => view.Animator?.OnIntro();

    /// <summary>Whoever stands there makes a gesture, if he knows it.</summary>
    public void Gesture(string name) => CharacterMenuScene.PrimaryCharacter?.Object.Get<StateMachine>()?.SetTrigger(name);

    static string? FindRestingClip(ClipPlayer player) => Array.Find(s_restingClips, clip => player[clip] != null);

    void Show(bool silent, Action fill, bool skipPreInitialize = false)
    {
        if (!skipPreInitialize)
        {
            // Must come before fill: Enter switches on only the figures it is asked for, and a
            // fill with a primary alone does not touch the secondary of an earlier showing.
            CharacterMenuScene.Hide();
            CharacterMenuScene.StopCurrentRotation();
        }
        fill();
        // Sent after fill, so that listeners find the new figures in place.
        if (!silent) Binder.EventBus.MenuHeroChanged();
    }

    CharacterView Primary(CharacterInstance character, int cosmetic = 0) => CharacterMenuScene.PrimaryCharacter = Enter(CharacterMenuScene.PrimaryCharacter, character, cosmetic);
    CharacterView Secondary(CharacterInstance character, int cosmetic = 0) => CharacterMenuScene.SecondaryCharacter = Enter(CharacterMenuScene.SecondaryCharacter, character, cosmetic);

    /// <summary>
    /// Keeps the view only if it still exists and has the same character instance and cosmetic
    /// number; otherwise it is destroyed and replaced.
    /// </summary>
    CharacterView Enter(CharacterView? before, CharacterInstance character, int cosmetic)
    {
        var view = before;
        if (!before.Exists() || before.CharacterInstance != character || before.CosmeticNumber != cosmetic)
        {
            before?.Object.Destroy();
            view = Make(character, cosmetic);
        }
        // A view that is kept may still have the place and size of its last showing, such as x
        // 0.75 and scale 0.65 from a pair.
        Put(view!, default, 0, 1);
        view!.Object.ActiveSelf = true;
        // Runs for a kept view too, not only for a new one.
        view.Initialize(character, isMenuView: true);
        view.SetVisibility(true);
        return view;
    }

    CharacterView Make(CharacterInstance character, int cosmetic)
    {
        var asset = character.Template.GetCosmetic(cosmetic).Asset;
        var figure = AssetUtil.Instantiate(asset, CharacterMenuScene.Transform);
        figure.Name = $"MenuCharacterView_{character.CharacterId}";
        var view = CharacterViewProvider.Equip(figure, asset);
        // Enter compares this number at the next showing to decide whether the view can stay.
        view.CosmeticNumber = cosmetic;
        if (figure.Get<ClipPlayer>() is not { } player) return view;

        player.UsesRealTime = true;
        // Only a figure without an Animator of its own gets a resting clip here; if it has none of
        // those listed, nothing is played.
        if (view.Animator != null) return view;

        if (FindRestingClip(player) is { } resting) player.Play(resting);
        return view;
    }

    /// <summary>
    /// Place, turn and size are relative to the parent. The yaw is in degrees about the upright
    /// axis.
    /// </summary>
    static void Put(CharacterView view, Vector3 position, float yaw, float scale) =>
        (view.Transform.LocalPosition, view.Transform.LocalEuler, view.Transform.LocalScale) = (position, new(0, yaw, 0), new(scale));

    CharacterInstance GetTemporaryCharacter(string characterId)
    {
        if (m_tempCi?.CharacterId == characterId) return m_tempCi;
        m_tempCi = new() { CharacterId = characterId };
        m_tempCi.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return m_tempCi;
    }

    static CharacterInstance Dress(PlayerInspectData data)
    {
        var hero = new CharacterInstance
        {
            CharacterId = data.CharacterId, ItemInventory = data.ItemInventory, Boosts = data.Boosts, IsFemale = data.IsFemale, CustomizationData = data.CustomizationData,
        };
        hero.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return hero;
    }

    /// <summary>
    /// OnCreate calls this first; until then CharacterMenuScene is null and no figure can be shown.
    /// </summary>
    void BuildStage()
    {
        var stage = new SceneObject(nameof(CharacterMenuScene), Transform);
        stage.Transform.Position = SCENE_WORLD_POSITION;
        CharacterMenuScene = stage.Add<CharacterMenuScene>();
    }
}
