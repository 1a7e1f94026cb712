namespace View;

/// <summary>A way to attack, and the boost that goes with it once the towers know both.</summary>
public sealed class TowerAbilityRow : Component
{
    TowerAbilityCell m_attack, m_boost;
    Image m_link;

    public void Initialize(TowerAbilityInstance attack, TowerAbilityInstance boost)
    {
        m_attack.Initialize(attack);
        m_boost.Initialize(boost);
        m_link.Color = attack.IsUnlocked() && boost.IsUnlocked() ? Tone.Gold.Light : Tone.Navy.Light.WithAlpha(0.3f);
    }

    internal static TowerAbilityRow Make() => Ui.Part<TowerAbilityRow>(row =>
    [
        Ui.Row(0, row.m_attack = TowerAbilityCell.Make(), row.m_link = Ui.Fill(Color.White).Size(90, 16), row.m_boost = TowerAbilityCell.Make()).Gather(Align.Center),
    ]);
}
