/*
 * Gives the numbers and names by which world objects are sorted for physics, cameras and drawing.
 * A layer is a bit position, and a mask is an int with one bit set for each layer it takes in, so
 * masks are joined with | and tested with IsLayerInLayerMask. Tags and sorting layers are plain
 * names and cannot be combined that way.
 */
namespace App;

/// <summary>The layers that objects of the world lie on, and the masks by which cameras and physics pick among them.</summary>
public static class Layers
{
    /// <summary>
    /// Each number must be unique and stay from 0 to 31: an int shift uses only the low five bits,
    /// so 32 would mean layer 0 again.
    /// </summary>
    public const int DEFAULT = 0;
    public const int TRANSPARENT_FX = 1;
    public const int GROUND = 2;
    public const int OBSTACLES = 3;
    public const int CLICK_COLLIDERS = 4;
    public const int UI = 5;
    public const int GAMEPLAY_UI = 6;
    public const int PARALLAX = 7;
    public const int HERO_CHARACTERS = 8;
    public const int CHARACTERS = 9;
    public const int IGNORE_CHARACTERS = 10;
    public const int SUPPORT_CHARACTERS = 11;
    public const int TOWERS = 12;
    public const int INVISIBLE = 13;
    public const int INVISIBLE_BUT_ATTACKABLE = 14;
    public const int CHARACTER_VIEWS = 15;
    public const int TOYS = 16;
    public const int TOY_VIEWS = 17;
    public const int DECOS = 18;
    public const int PROJECTILES = 19;
    public const int AREA_EFFECTS = 20;
    public const int CAMERA_OCCLUDERS = 21;

    /// <summary>
    /// Shifts bind tighter than |, so this is 256 + 512 + 1024 = 1792.
    /// </summary>
    public const int RegularCharactersLayerMask = 1 << HERO_CHARACTERS | 1 << CHARACTERS | 1 << IGNORE_CHARACTERS;
    public const int AllCharactersLayerMask = RegularCharactersLayerMask | 1 << SUPPORT_CHARACTERS | 1 << TOWERS;
    /// <summary>
    /// The obstacle mask is declared further down, which is fine for constants: 7936 | 8 = 7944.
    /// </summary>
    public const int EmptySpotLayerMask = AllCharactersLayerMask | ObstacleLayerMask;
    public const int ToyEmptySpotLayerMask = ObstacleLayerMask | ToyLayerMask;
    public const int GroundLayerMask = 1 << GROUND;
    public const int ObstacleLayerMask = 1 << OBSTACLES;
    public const int CameraOcclusionLayerMask = 1 << CAMERA_OCCLUDERS;
    /// <summary>
    /// Leaves out IGNORE_CHARACTERS, unlike RegularCharactersLayerMask: 256 + 512 + 8 + 4 = 780.
    /// </summary>
    public const int AstarLayerMask = 1 << HERO_CHARACTERS | 1 << CHARACTERS | ObstacleLayerMask | GroundLayerMask;
    public const int ToyLayerMask = 1 << TOYS;
    public const int DecoLayerMask = 1 << DECOS;
    /// <summary>
    /// Support characters, towers and IGNORE_CHARACTERS are not in it.
    /// </summary>
    public const int CharactersObstaclesToysLayerMask = 1 << HERO_CHARACTERS | 1 << CHARACTERS | ObstacleLayerMask | ToyLayerMask;

    /// <summary>
    /// Takes a layer's number, not its mask. With mask 1792, layer 9 gives 512 and so true; layer
    /// 11 gives 0 and so false.
    /// </summary>
    public static bool IsLayerInLayerMask(int layer, int mask) => (mask & 1 << layer) != 0;
}

/// <summary>
/// Names are matched as text, so case counts: "Fx" is not "FX".
/// </summary>
public static class Tags
{
    public const string UNTAGGED = "Untagged";
    public const string HERO_CHARACTER = "HeroCharacter";
    public const string COMPANION_CHARACTER = "CompanionCharacter";
    public const string SUPPORT_CHARACTER = "SupportCharacter";
    public const string DEFAULT_CHARACTER = "DefaultCharacter";
    public const string CAMERA_OCCLUDER = "CameraOccluder";
    public const string TOY = "Toy";
    public const string Fx = "Fx";
    public const string TOWER = "Tower";
}

/// <summary>What lies on a later one is drawn over all that lies on an earlier one.</summary>
public static class SortingLayers
{
    public const string DEFAULT_MINUS_ONE = "Default-1";
    public const string DEFAULT = "Default";
    public const string DEFAULT_PLUS_ONE = "Default+1";
}
