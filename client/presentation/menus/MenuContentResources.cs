namespace View;

static partial class Binder
{
    public static MenuContentResources MenuContentResources { get; set; } = null!;
}

/// <summary>Holds the one screen of each kind, and makes it from its template when it is first asked for.</summary>
public sealed class MenuContentResources : Component
{
    static readonly Dictionary<Type, MenuContentType> s_kinds = [];

    readonly Dictionary<MenuContentType, MenuContent> m_sharedMenuContents = [];

    internal static MenuContentType KindOf(Type screen)
    {
        if (s_kinds.TryGetValue(screen, out var known)) return known;
        if (!Enum.TryParse(screen.Name, out MenuContentType kind)) throw new InvalidOperationException($"{screen.Name} must say which kind of screen it is.");
        return s_kinds[screen] = kind;
    }

    /// <summary>Whether somebody has built that screen.</summary>
    public static bool Has(MenuContentType kind) => kind != MenuContentType.NONE && Resources.Exists<Template>(AssetUtil.GetPath(kind));

    public T GetSharedResource<T>() where T : MenuContent => (T)GetSharedResource(KindOf(typeof(T)));

    public MenuContent GetSharedResource(MenuContentType kind)
    {
        if (m_sharedMenuContents.TryGetValue(kind, out var known) && known.Exists()) return known;

        // Chests within chests: the second ceremony is the first once more.
        var path = AssetUtil.GetPath(kind == MenuContentType.LootCeremony2 ? MenuContentType.LootCeremony : kind);
        var made = Resources.Exists<Template>(path) ? Resources.Instantiate<MenuContent>(path, Transform) : Resources.Instantiate<MissingScreen>(path, Transform);
        made.Object.Name = kind.ToString();
        made.Object.ActiveSelf = false;
        return m_sharedMenuContents[kind] = made;
    }

    /// <summary>The next time the screen is made anew.</summary>
    internal void Forget(MenuContentType kind)
    {
        if (m_sharedMenuContents.Remove(kind, out var screen) && screen.Exists()) screen.Object.Destroy();
    }

    [ViewService(ViewStep.Screens)]
    static void Make(Transform parent)
    {
        var place = RectTransform.Make(nameof(MenuContentResources), parent);
        Binder.MenuContentResources = place.Object.Add<MenuContentResources>();
    }

    /// <summary>Stands where nobody built a screen yet.</summary>
    sealed class MissingScreen : MenuContent
    {
        public override MenuContentType ContentType => Enum.Parse<MenuContentType>(Object.Name);
    }
}
