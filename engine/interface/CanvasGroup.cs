namespace Engine;

/// <summary>Fades and switches a part of the interface as a whole. Groups within groups multiply.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>Whether the buttons of the group answer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether the group is there at all for the pointer; what lies behind it is hit otherwise.</summary>
    public bool BlocksPointer { get; set; } = true;

    public bool IgnoresParents { get; set; }

    public float AlphaInAll => (Enabled ? Alpha : 1) * (IgnoresParents ? 1 : Above?.AlphaInAll ?? 1);
    public bool InteractableInAll => (!Enabled || Interactable) && (IgnoresParents || Above is not { InteractableInAll: false });
    public bool BlocksPointerInAll => (!Enabled || BlocksPointer) && (IgnoresParents || Above is not { BlocksPointerInAll: false });

    /// <summary>Whether something stands there and all groups that it belongs to answer.</summary>
    public static bool LetsAnswer(Component thing) => thing.IsLive && thing.Object.GetInParents<CanvasGroup>() is not { InteractableInAll: false };

    internal CanvasGroup? Above { get; set; }

    protected internal override void OnEnable() => Canvas.MarkOrder(Canvas.Of(Transform));
    protected internal override void OnDestroy() => Canvas.MarkOrder(Canvas.Of(Transform));
}
