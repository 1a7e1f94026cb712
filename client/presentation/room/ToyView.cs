/*
 * Draws a toy apart from its physics body, so that the picture can glide, bounce, flash and float
 * while the body goes its own way. Initialize ties a pooled view to a toy and hides it; Follow
 * then shows it, moves it and advances the running animations; CleanUpForReuse cuts the tie and
 * sets the view back. Contacts reported by the body only start a bounce or a flash, which later
 * calls of Follow play out. ToyViewProvider builds the views and picks their template by type,
 * theme and tournament.
 */
namespace View;

/// <summary>What a toy is made of: it chooses how it breaks and sounds.</summary>
public enum ToyAssetType { None, Barrel, Cache, Urn, Pumpkin }

/// <summary>How a small thing of a room looks. It follows the thing's body, shakes when it is touched, and hangs in the air when somebody lifts it.</summary>
public sealed class ToyView : Component, IPoolable
{
    const float BODY_FOLLOW_RATE = 18, BounceDuration = 0.8f, BounceFrom = 0.4f, LiftRoundness = 0.1f;

    readonly List<FlashMaterial> m_flashMaterials = [];
    readonly HitFlash m_flash = new();
    List<Renderer> m_renderers = [];
    /// <summary>
    /// At the full duration no bounce is running; a contact starts one by setting it to 0.
    /// </summary>
    float m_bounceTime = BounceDuration;
    /// <summary>
    /// A duration above 0 is the mark of a running lift, for Lift as well as for Follow.
    /// </summary>
    float m_liftTime, m_liftDuration, m_liftHeight;
    /// <summary>
    /// Visible at first, so that the first SetVisible(false) passes its equality test and really
    /// turns the renderers off.
    /// </summary>
    bool m_isFlashing, m_isVisible = true;

    public ToyAssetType AssetType { get; set; }

    /// <summary>With which it was taken from the pool.</summary>
    public ToyType Type { get; set; }

    /// <summary>Null while it rests in the pool.</summary>
    public Toy? AttachedToToy { get; private set; }

    protected override void OnCreate()
    {
        // Renderers of all kinds are shown and hidden, but only mesh renderers that have a
        // material can flash.
        m_renderers = Object.GetAllInChildren<Renderer>(Search.All);
        foreach (var renderer in m_renderers)
            if (renderer is MeshRenderer && renderer.SharedMaterials.Length > 0) m_flashMaterials.Add(new(renderer, Shader.Flash));
    }

    public void Initialize(Toy toy)
    {
        AttachedToToy = toy;
        (Transform.Position, Transform.Rotation, Transform.LocalScale) = (toy.PhysicsBody.Tm.Position, toy.PhysicsBody.Tm.Rotation, Vector3.One);
        // CleanUpForReuse takes this back, so it must run before the view gets another toy;
        // otherwise the former body would still report to it.
        toy.PhysicsBody.OnContact += OnContact;
        SetVisible(false);
    }

    /// <summary>It shows itself once its toy is there.</summary>
    internal void Follow(float step)
    {
        if (AttachedToToy is not { } toy || !toy.PhysicsBody.Exists()) return;

        SetVisible(toy.Object.ActiveInHierarchy);
        // While hidden, nothing below advances: a lift, bounce or flash waits and goes on when the
        // toy is shown again.
        if (!m_isVisible) return;

        var body = toy.PhysicsBody.Tm;
        // A step of 1/60 s closes 0.3 of the distance and 0.6 of the turn; from 1/18 s on the view
        // lands right on the body.
        var share = Math.Clamp(step * BODY_FOLLOW_RATE, 0, 1);
        // The lift replaces the body's height instead of adding to it, so m_liftHeight is measured
        // from Y = 0.
        Transform.Position = Vector3.Lerp(Transform.Position, m_liftDuration > 0 ? body.Position with { Y = LiftedBy(step) } : body.Position, share);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, body.Rotation, MathF.Min(1, 2 * share));
        Bounce();
        m_flash.Advance();
        Flash();
    }

    /// <summary>Does nothing while it hangs in the air already.</summary>
    public void Lift(float seconds, float height)
    {
        if (m_liftDuration <= 0) (m_liftTime, m_liftDuration, m_liftHeight) = (0, seconds, height);
    }

    /// <summary>
    /// Advances the lift as well as reading it, so call it once a step. The small exponent makes a
    /// steep rise, a long hover and a steep fall: for 1 s and height 2, it gives about 1.78 after
    /// 0.1 s and 2 at the half. At the end it clears the duration, which lets Lift start anew.
    /// </summary>
    float LiftedBy(float step)
    {
        m_liftTime += step;
        if (m_liftTime < m_liftDuration) return MathF.Pow(MathF.Sin(MathF.PI * m_liftTime / m_liftDuration), LiftRoundness) * m_liftHeight;

        m_liftDuration = 0;
        return 0;
    }

    void Bounce()
    {
        if (m_bounceTime >= BounceDuration) return;

        // Capped at the duration, so the last pass sets the scale to exactly 1 before the early
        // return takes over.
        m_bounceTime = MathF.Min(m_bounceTime + Time.RealStep, BounceDuration);
        Transform.LocalScale = new(BounceFrom + (1 - BounceFrom) * Easing.Apply(m_bounceTime / BounceDuration, Easing.Function.OUT_ELASTIC));
    }

    void Flash()
    {
        var white = m_flash.White;
        var isLit = white.A > 0;
        // Once the white is gone, one more pass must get through to switch the materials off;
        // m_isFlashing remembers that it is due.
        if (!isLit && !m_isFlashing) return;

        foreach (var flash in m_flashMaterials)
        {
            if (isLit != m_isFlashing) flash.SetEnabled(isLit);
            if (isLit) flash.SetColorProperties(new(white));
        }
        m_isFlashing = isLit;
    }

    void OnContact(Character character, SkillType withSkill)
    {
        if (AttachedToToy is not { } toy) return;

        // A trampoline springs whether it is active or not; other toys, and those without
        // properties, flash only while active.
        if (toy.Properties?.Type == ToyType.Trampoline) m_bounceTime = 0;
        else if (toy.Active) m_flash.Begin();
    }

    public bool IsOnScreen()
    {
        foreach (var renderer in m_renderers)
            if (renderer.IsVisible) return true;
        return false;
    }

    void SetVisible(bool visible)
    {
        if (visible == m_isVisible) return;

        m_isVisible = visible;
        foreach (var renderer in m_renderers) renderer.Enabled = visible;
    }

    public void CleanUpForReuse()
    {
        if (AttachedToToy is { } toy && toy.PhysicsBody.Exists()) toy.PhysicsBody.OnContact -= OnContact;
        AttachedToToy = null;
        (m_liftDuration, m_bounceTime) = (0, BounceDuration);
        // End comes before Flash, which then finds no white and switches the materials off. It has
        // to happen here, because Follow returns early once the toy is gone.
        m_flash.End();
        Flash();
        SetVisible(false);
    }
}

/// <summary>Makes toys in the manner of the run's theme.</summary>
public sealed class ToyViewProvider(int layer, Transform objectPoolParentTm, string themeId, bool isTournament) : KindProvider<ToyView, ToyType>(objectPoolParentTm)
{
    protected override ToyView Prepare(SceneObject made, ToyType type)
    {
        made.SetLayerRecursively(layer);
        var view = made.GetOrAdd<ToyView>();
        // KindOf reads this back, so it must be set before the view is handed out.
        view.Type = type;
        return view;
    }

    protected override ToyType KindOf(ToyView view) => view.Type;
    protected override SceneObjectProvider FindTemplate(ToyType type) => new SceneObjectDirectoryProvider(FolderOf(type), Parent, layer);

    /// <summary>
    /// The tournament's explosive box is decided first and so never takes a theme's look, whatever
    /// its config says.
    /// </summary>
    string FolderOf(ToyType type) => isTournament && type == ToyType.ExplosiveBox ? AssetUtil.GetPath(type, "Tournament")
        : ConfigToys.ToyConfigs[type].VisualsChangedPerTheme ? AssetUtil.GetPath(type, themeId) : AssetUtil.GetPath(type);
}
