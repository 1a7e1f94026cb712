namespace View;

/// <summary>Makes figures for a pool, each with what moves it and what speaks for it.</summary>
public sealed class CharacterViewProvider(int layer, Transform objectPoolParentTm) : ITypedInstanceProvider<CharacterView, CharacterAsset>
{
    readonly Dictionary<CharacterAsset, SceneObjectProvider> m_figures = [];

    public CharacterView Instantiate(CharacterAsset asset)
    {
        if (!m_figures.TryGetValue(asset, out var provider)) m_figures[asset] = provider = new(AssetUtil.GetPath(asset), objectPoolParentTm);
        var figure = provider.Instantiate();
        figure.SetLayerRecursively(layer);
        var view = Equip(figure, asset);
        figure.ActiveSelf = false;
        return view;
    }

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

    public void Reset()
    {
        foreach (var provider in m_figures.Values) provider.OnReset();
    }

    public void OnReturn(CharacterView view)
    {
        view.Audio?.OnCleanup();
        view.Animator?.OnCleanup();
        m_figures[view.CharacterAsset].OnReturn(view.Object);
    }

    public void OnDestroy(CharacterView view) => m_figures[view.CharacterAsset].OnDestroy(view.Object);
}
