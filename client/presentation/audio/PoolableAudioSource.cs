/*
 * Keeps sounds for reuse, pooled by their AudioSourceType. The provider fits each made object with
 * a PoolableAudioSource and stamps its type on it, and the component remembers the volume and
 * pitch it was created with so that CleanUpForReuse can put them back.
 */
namespace View;

static partial class Binder
{
    /// <summary>Sounds that are needed in every run and in menus.</summary>
    public static TypedObjectPool<PoolableAudioSource, AudioSourceType>? PersistentAudioSourcePool { get; set; }
}

/// <summary>A sound that is lent out again and again, each time as its table has it.</summary>
public sealed class PoolableAudioSource : Component, IPoolable
{
    public AudioSourceType AudioSourceType { get; set; }
    public SoundSource? AudioSource { get; private set; }
    public float OrigVolume { get; private set; }
    public float OrigPitch { get; private set; }

    /// <summary>
    /// Reads the values before a borrower can change them. An object without a SoundSource keeps
    /// AudioSource null and both values at 0.
    /// </summary>
    protected override void OnCreate()
    {
        AudioSource = Object.Get<SoundSource>();
        if (AudioSource != null) (OrigVolume, OrigPitch) = (AudioSource.Volume, AudioSource.Pitch);
    }

    /// <summary>
    /// Only volume and pitch are put back; whatever else a borrower changes on the source has to be
    /// undone elsewhere.
    /// </summary>
    public void CleanUpForReuse()
    {
        if (AudioSource != null) (AudioSource.Volume, AudioSource.Pitch) = (OrigVolume, OrigPitch);
    }
}

public sealed class PoolableAudioSourceProvider(Transform objectPoolParentTm) : KindProvider<PoolableAudioSource, AudioSourceType>(objectPoolParentTm)
{
    [ViewService(ViewStep.Pools)]
    static void MakePool(Transform parent) => Binder.PersistentAudioSourcePool = new(
        new PoolableAudioSourceProvider(App.Binder.PersistentObjectRootTm), 1, ConfigObjectPools.PERSISTENT_AUDIO_SOURCES, ObjectPoolExpansionMethod.SINGLE);

    protected override PoolableAudioSource Prepare(SceneObject made, AudioSourceType type)
    {
        // The type must be set here, since KindOf reads it back to tell which kind a source
        // belongs to.
        var source = made.GetOrAdd<PoolableAudioSource>();
        source.AudioSourceType = type;
        return source;
    }

    protected override AudioSourceType KindOf(PoolableAudioSource source) => source.AudioSourceType;
}
