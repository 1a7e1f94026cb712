/*
 * Supplies the character pool with new characters. Instantiate takes a scene object, adds a
 * physics body, ties a Character to it through Character.On, and leaves it inactive. Returning and
 * destroying go the other way, from the character through its body to the scene object.
 */
using Engine;

namespace GameLogic;

partial class Binder
{
    public static ObjectPool<Character> CharacterInstancePool { get; set; }
}

/// <summary>Makes characters with their bodies for the pool.</summary>
public sealed class CharacterProvider(int layer) : IInstanceProvider<Character>
{
    static int s_count;

    readonly SceneObjectProvider m_objects = new(null, App.Binder.PersistentObjectRootTm, layer);

    public Character Instantiate()
    {
        var body = m_objects.Instantiate();
        body.Name = $"Character_{s_count++}";
        var character = Character.On(body.Add<PhysicsBody>());
        body.ActiveSelf = false;
        return character;
    }

    public void OnReset() => m_objects.OnReset();
    /// <summary>
    /// Finds the scene object through the character's body, so that link must still be there when a
    /// character is given back.
    /// </summary>
    public void OnReturn(Character character) => m_objects.OnReturn(character.PhysicsBody.Object);
    public void OnDestroy(Character character) => m_objects.OnDestroy(character.PhysicsBody.Object);

    [LogicService(LogicStep.Characters)] static void Make(Transform parent) => Binder.CharacterInstancePool = ObjectPoolUtils.PoolFor(new CharacterProvider(Layers.CHARACTERS), 64);
}

partial class Character
{
    /// <summary>A new character with this body.</summary>
    public static Character On(PhysicsBody body)
    {
        var character = new Character { PhysicsBody = body, SkillQueuer = body.Object.GetOrAdd<SkillQueuer>() };
        // Queuer and body each need to know their character, so the links are closed here before
        // anyone receives it.
        character.SkillQueuer.Character = character;
        body.Initialize(character);
        return character;
    }
}
