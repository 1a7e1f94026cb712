namespace View;

/// <summary>Makes figures for a pool, each with what moves it and what speaks for it.</summary>
public sealed class CharacterViewProvider(int layer, Transform objectPoolParentTm) : KindProvider<CharacterView, CharacterAsset>(objectPoolParentTm)
{
    protected override CharacterView Prepare(SceneObject made, CharacterAsset asset)
    {
        made.SetLayerRecursively(layer);
        return Equip(made, asset);
    }

    protected override CharacterAsset KindOf(CharacterView view) => view.CharacterAsset;

    /// <summary>Gives a figure its view, and whoever acts for it.</summary>
    public static CharacterView Equip(SceneObject figure, CharacterAsset asset)
    {
        var view = figure.GetOrAdd<CharacterView>();
        view.PostAwake(asset);
        view.Animator = Add(Repertoires.AnimatorFor(asset));
        view.Audio = Add(asset == CharacterAsset.Vuvuzi ? new HeroSteps() : Voice.Of(asset) is { } voice ? new CharacterVoice(voice) : null);
        return view;

        Performer? Add(Performer? performer)
        {
            if (performer == null) return null;
            performer.Initialize(view);
            return figure.Add(performer);
        }
    }

    public override void OnReturn(CharacterView view)
    {
        view.Audio?.OnCleanup();
        view.Animator?.OnCleanup();
        base.OnReturn(view);
    }
}
