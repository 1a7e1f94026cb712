namespace View;

/// <summary>A skill that is carried from a list up into a fight: low on the screen it is a card, higher up a button of the fight.</summary>
public sealed class DraggableSkillButton : Component
{
    /// <summary>Shares of the screen's height.</summary>
    const float ListEnds = 0.17f, FightBegins = 0.22f;

    CardCell m_card = null!;
    Image m_icon = null!;
    CanvasGroup m_inventory = null!, m_gameplay = null!;

    public SkillInstance SkillInstance { get; private set; } = null!;

    public void Initialize(SkillInstance skill)
    {
        SkillInstance = skill;
        m_card.Initialize(skill);
        m_icon.Sprite = Sprites.Find(skill.GetSprite());
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (Canvas.Of(Transform) is not { } canvas) return;

        var height = canvas.ToScreen(((RectTransform)Transform).Middle).Y / Screen.Height;
        m_gameplay.Alpha = Math.Clamp((height - ListEnds) / (FightBegins - ListEnds), 0, 1);
        m_inventory.Alpha = 1 - m_gameplay.Alpha;
    }

    internal static DraggableSkillButton Make(float size = 200) => Ui.Part<DraggableSkillButton>(button =>
    {
        button.m_card = Ui.CardCell(size);
        button.m_icon = Ui.Icon(null, size);
        (button.m_inventory, button.m_gameplay) = (button.m_card.Object.Add<CanvasGroup>(), button.m_icon.Object.Add<CanvasGroup>());
        return [button.m_card, button.m_icon];
    });
}
