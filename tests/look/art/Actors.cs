using System.Numerics;
using Engine;
using GameLogic;
using View;

namespace Look;

/// <summary>The game's own figures, set up to be looked at.</summary>
static class Actors
{
    /// <summary>A figure on its feet at a place, in the middle of a movement.</summary>
    public static ClipPlayer Place(CharacterAsset asset, Vector3 position, float yaw, string clip = "Idle", int layer = 0)
    {
        var figure = Resources.Instantiate($"Assets/Characters/{asset}");
        (figure.Transform.Position, figure.Transform.LocalEuler) = (position, new(0, yaw, 0));
        SetLayer(figure.Transform, layer);
        var player = figure.Get<ClipPlayer>()!;
        player.Play(clip);
        return player;
    }

    /// <summary>The hero in what he begins with.</summary>
    public static ClipPlayer Hero(Vector3 position, float yaw, string clip = "Stance", int layer = 0)
    {
        var hero = Place(CharacterAsset.Vuvuzi, position, yaw, "Armature|" + clip, layer);
        Dress(hero.Object, layer: layer);
        return hero;
    }

    public static void Dress(SceneObject hero, bool isFemale = false, string? hairStyle = null, string hairColor = "hair_brown", string? beard = null, int layer = 0)
    {
        Renderer Part<T>(string name) where T : Renderer => hero.Transform.FindDeep(name)!.Object.Get<T>()!;
        foreach (var (part, name) in new[] { ("Body", "Armor_Starter"), ("Arms", "Arms_Starter"), ("Legs", "Legs_Starter") })
        {
            var worn = Resources.Instantiate<Accessory>("Assets/Accessories/" + name);
            ((SkinnedRenderer)Part<SkinnedRenderer>(part)).Mesh = worn.GetMeshFilter(isFemale)!.Mesh;
            worn.Object.DestroyNow();
        }
        SetLayer(Resources.Instantiate("Assets/Accessories/Weapon_RustySword", hero.Transform.FindDeep("WeaponPrimary")).Transform, layer);
        Part<SkinnedRenderer>("HeadM").Object.ActiveSelf = !isFemale;
        Part<SkinnedRenderer>("HeadF").Object.ActiveSelf = isFemale;
        var hair = Resources.Instantiate<Accessory>("Assets/Accessories/" + (hairStyle ?? nameof(AccessoryType.Hair_Classic)));
        var color = Resources.Load<Material>("Materials/" + hairColor)!;
        var slot = 0;
        foreach (var piece in (ReadOnlySpan<string>)["HairFront", "HairFull", "HairTop"])
        {
            var shown = (MeshRenderer)Part<MeshRenderer>(piece);
            (shown.Mesh, shown.SharedMaterial) = (hair.GetExtraMeshFilterAtIndex(slot++)?.Mesh, color);
        }
        hair.Object.DestroyNow();
        if (beard == null) return;
        var grown = Resources.Instantiate<Accessory>("Assets/Accessories/" + beard);
        var face = (SkinnedRenderer)Part<SkinnedRenderer>("FacialHair");
        (face.Mesh, face.SharedMaterial) = (grown.DefaultMeshFilter!.Mesh, color);
        grown.Object.DestroyNow();
    }

    static void SetLayer(Transform part, int layer)
    {
        part.Object.Layer = layer;
        foreach (var child in part.Children) SetLayer(child, layer);
    }
}
