/*
 * Shows one skill as a button and turns presses into queued casts. Initialize binds a skill and
 * its owner; Refresh reads cooldown, charges, meter and cost from the game and sets m_isUsable, on
 * which Press and Activate rely. OnFrame eases the covers towards the targets that Refresh left
 * and lets a held charge grow. Press starts a channelled skill at once or begins a build-up;
 * Release marks the channelled one to stop and casts the others with the charge gathered.
 */
namespace View;

/// <summary>
/// One skill of the hero: a press casts it when it is let go. Skills that are channelled go on for as long as it is held, and
/// others grow stronger meanwhile. It shows what the skill waits for: its cooldown, its charges, or what it costs.
/// </summary>
public sealed partial class SkillHudButton : Component, IPointerDown, IPointerUp
{
    const float DrainRate = 10;

    static readonly Material s_disabled = Resources.Load<Material>("Materials/ui_disabled")!;
    static readonly Color s_faded = new(1, 1, 1, 130f / 255);

    /// <summary>
    /// m_isAfforded starts as true, so a skill that can be paid for at the first Refresh doesn't
    /// flash.
    /// </summary>
    bool m_holding, m_growing, m_isUsable, m_isAfforded = true;
    /// <summary>
    /// The two fills are targets set by Refresh; the images follow them in OnFrame.
    /// </summary>
    float m_chargeTime, m_cooldownFill, m_meterFill;

    public SkillType SkillType { get; private set; }
    public Character? OwningCharacter { get; private set; }

    /// <summary>Nothing but its costs keeps it from being cast.</summary>
    public bool IsInteractable => m_isUsable;

    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;

    public void Initialize(SkillType skillType, Character? owner)
    {
        (SkillType, OwningCharacter) = (skillType, owner);
        var icon = skillType == SkillType.NONE ? s_emptySlot : Sprites.Find(ConfigSkills.GetSpecializedSkillIcon(skillType, owner?.Template?.FixedPerks!));
        Image.Sprite = m_cooldown.Sprite = m_chargeUp.Sprite = m_meter.Sprite = icon;
        (m_holding, m_meterFill, m_meter.FillAmount) = (false, 0, 0);
        // A press under way is forgotten without a cast, and the button stays unusable until the
        // next Refresh allows it.
        ResetChargeBuildup();
        Refresh(visible: true, preventInteraction: true);
    }

    /// <summary>Shows how the skill stands; each frame.</summary>
    public void Refresh(bool visible, bool preventInteraction)
    {
        var isShown = visible && SkillType != SkillType.NONE && OwningCharacter != null && Dungeon != null;
        Image.OverrideSprite = isShown ? null : s_emptySlot;
        m_key.Object.ActiveSelf = m_cost.Object.ActiveSelf = isShown;
        if (!isShown)
        {
            // Usability goes with the display, so an empty or hidden slot can't cast.
            m_isUsable = m_cooldown.Enabled = m_meter.Enabled = m_seconds.Enabled = m_charges.Enabled = m_gauge.Object.ActiveSelf = m_glow.Enabled = false;
            Wear(null, Color.White);
            return;
        }

        var (owner, dungeon) = (OwningCharacter!, Dungeon!);
        var skill = ConfigGameplay.GetSharedSkillConfig(SkillType, owner);
        var isBuffed = GameLogic.Binder.BuffSystem.HasBuffFromSkill(owner, SkillType);
        var isCooling = ShowCooldown(owner, skill, isBuffed);
        ShowCharges(owner, skill, isCooling, isBuffed);
        ShowMeter(owner, skill);
        // Shows the larger of the price of a cast and that of one channelling tick: 5 to cast and
        // 20 a second with ticks of 0.5 s give max(5, 10) = 10. A cost of 0 is hidden below.
        m_cost.Value = SmallNumbers.Write(Math.Max(owner.GetSkillManaCost(SkillType), (int)(skill.ChannelingTickInterval * owner.GetSkillManaCostPerSecond(SkillType))));
        m_cost.Object.ActiveSelf = m_cost.Value != "0";

        // A skill with a gauge is blocked while its own buff runs and until the gauge is full.
        m_isUsable = !isCooling && !(skill.UsesChargeGauge && (isBuffed || !IsGaugeFull(owner, skill)));
        var isAfforded = owner.CanAffordSkill(SkillType, dungeon);
        var looksUsable = m_isUsable && !preventInteraction && !owner.IsDead && isAfforded;
        Wear(looksUsable ? null : s_disabled, looksUsable ? Color.White : s_faded);
        // Cost, death and preventInteraction count from here on, so IsInteractable is false while
        // mana is missing, and a press then shows what is missing.
        m_isUsable &= looksUsable;
        // Flashes only when the cost has just become affordable, so the old value must be compared
        // before it is overwritten. If that happens during a cooldown, this flash is left out.
        if (looksUsable && !m_isAfforded) PlayCooldownFlash();
        m_isAfforded = isAfforded;
        m_glow.Enabled = looksUsable && skill.UsesChargeGauge;
    }

    /// <summary>The skill can be cast again.</summary>
    public void PlayCooldownFlash()
    {
        if (!Object.ActiveInHierarchy) return;

        Image.Shine(0.4f);
        m_face.Pulse(1.12f, 0.25f);
    }

    /// <summary>
    /// Queues the cast and doesn't run it. Outside the ACTION state, without an owner, while he
    /// blinks or is silenced or stunned, or when the tutorial refuses, the call does nothing.
    /// </summary>
    public void Activate(Vector3? manualTargetWorldPos = null, float chargeBuildupTime = 0)
    {
        if (!IsInteractable || Dungeon is not { CurrentGameplayState: GameplayState.ACTION }) return;
        if (OwningCharacter is not { IsBlinking: false, Silenced.IsActive: false, Stunned.IsActive: false } owner || Binder.TutorialSystem.Refuses(this)) return;

        PlayCooldownFlash();
        owner.SkillQueuer.QueueSkillActivation(SkillType, manualTargetWorldPos: manualTargetWorldPos, chargeTime: chargeBuildupTime);
    }

    public void OnPointerDown(PointerEvent pointer) => Press();
    public void OnPointerUp(PointerEvent pointer) => Release();

    internal void Press()
    {
        if (Binder.TutorialSystem.Refuses(this)) return;

        // Even a press on an unusable skill counts as held: if a skill without channelling is
        // ready by the time of Release, it is cast then with a charge of 0.
        m_holding = true;
        ResetChargeBuildup();
        m_face.Transform.LocalScale = new(0.93f);
        if (SkillType == SkillType.NONE) return;

        if (!IsInteractable)
        {
            ShowWhatIsMissing();
            return;
        }
        var skill = ConfigSkills.GetDefaultSharedData(SkillType);
        if (skill.UsesChanneling)
        {
            // An earlier Release left this flag; it must go before the cast, or the new
            // channelling would already be marked to stop. The owner can't be null here, since
            // Refresh makes the button usable only with one.
            OwningCharacter!.SkillDeactivationFlags.Remove(SkillType);
            Activate();
        }
        else m_growing = skill.UsesChargeBuildup;
    }

    /// <summary>Whoever presses it too early sees what it waits for.</summary>
    void ShowWhatIsMissing() => (m_seconds.Enabled ? m_seconds : m_cost).Pulse(1.6f);

    internal void Release()
    {
        // Both are read before the reset clears them. A release without a press, such as after one
        // the tutorial refused, ends below without a cast.
        var (wasHeld, charge) = (m_holding, m_chargeTime);
        m_holding = false;
        ResetChargeBuildup();
        m_face.Transform.LocalScale = Vector3.One;
        if (!wasHeld || SkillType == SkillType.NONE) return;

        if (ConfigSkills.GetDefaultSharedData(SkillType).UsesChanneling) OwningCharacter?.SkillDeactivationFlags.Add(SkillType);
        else Activate(chargeBuildupTime: charge);
    }

    public void ResetChargeBuildup()
    {
        (m_growing, m_chargeTime) = (false, 0);
        m_chargeUp.Enabled = false;
    }

    /// <summary>
    /// A button disabled while held acts as if let go, so channelling doesn't run on without a
    /// finger on it.
    /// </summary>
    protected override void OnDisable()
    {
        if (m_holding) Release();
    }

    protected override void OnFrame()
    {
        if (OwningCharacter == null || SkillType == SkillType.NONE) return;

        // A growing cover jumps, as 9999 times a frame of 0.016 s is clamped to 1, the whole way;
        // a shrinking one covers 16% of the distance in that frame.
        if (m_cooldown.Enabled) m_cooldown.FillAmount = Approach(m_cooldown.FillAmount, m_cooldownFill, m_cooldownFill > m_cooldown.FillAmount ? 9999 : DrainRate);
        if (m_meter.Enabled) m_meter.FillAmount = Approach(m_meter.FillAmount, m_meterFill, DrainRate);
        if (m_holding && m_growing) Grow(OwningCharacter);
    }

    /// <summary>
    /// The clamp keeps a long frame from overshooting: 0.2 s at rate 10 would be twice the
    /// distance, but ends on the target.
    /// </summary>
    static float Approach(float value, float target, float rate) => value + (target - value) * Math.Clamp(Time.RealStep * rate, 0, 1);

    /// <summary>It waits when the mana for more is missing.</summary>
    void Grow(Character owner)
    {
        var skill = ConfigSkills.GetDefaultSharedData(SkillType);
        var next = Math.Clamp(m_chargeTime + Time.Step, 0, skill.ChargeBuildupMaxTime);
        // The charge grows only if the mana covers the base cost and the extra share: with 2 s and
        // 30 mana at most and a base of 10, a charge of 1 s needs 15 + 10 = 25. Otherwise it keeps
        // its last value.
        if (owner.CurrentMana >= (int)(next / skill.ChargeBuildupMaxTime * skill.ChargeBuildupMaxManaCost) + owner.GetSkillManaCost(SkillType)) m_chargeTime = next;
        m_chargeUp.Enabled = true;
        m_chargeUp.FillAmount = m_chargeTime / skill.ChargeBuildupMaxTime;
    }

    bool ShowCooldown(Character owner, ConfigSkills.SharedData skill, bool isBuffed)
    {
        var left = GameLogic.Binder.SkillSystem.GetSkillCooldownTimeRemaining(owner, SkillType);
        // A cooldown that doesn't block the UI is neither shown nor counted as cooling, so Refresh
        // can leave the button usable.
        var isCooling = left > 0 && skill.CooldownBlocksUi;
        m_cooldown.Enabled = m_seconds.Enabled = isCooling;
        if (!isCooling) return false;

        m_cooldownFill = 1 - GameLogic.Binder.SkillSystem.GetSkillCooldownNormalizedProgress(owner, SkillType);
        // Rounded up, so 0.2 s reads 1 and not 0. The text is empty while the skill's own buff
        // holds the cooldown back.
        m_seconds.Value = skill.BuffFromSkillBlocksCooldown && isBuffed ? "" : SmallNumbers.Write((int)MathF.Ceiling(left));
        return true;
    }

    void ShowCharges(Character owner, ConfigSkills.SharedData skill, bool isCooling, bool isBuffed)
    {
        var hasGauge = !isCooling && skill.UsesChargeGauge;
        m_gauge.Object.ActiveSelf = hasGauge;
        if (hasGauge) ShowGauge(owner, skill, isBuffed);

        // Counts the extra casts left, and the label adds the ordinary one: 2 extra charges show
        // x3, after one activation x2, and after two the label vanishes.
        var left = isCooling || skill.UsesChargeGauge ? 0
            : owner.GetSkillExtraCharges(SkillType) - GameLogic.Binder.SkillSystem.GetNumberOfActivations(owner, SkillType, sinceCooldown: true);
        m_charges.Enabled = left > 0;
        if (left > 0) m_charges.Value = WriteCharges(left + 1);
    }

    void ShowGauge(Character owner, ConfigSkills.SharedData skill, bool isBuffed)
    {
        if (isBuffed)
        {
            m_gauge.Fill.Sprite = s_goldBar;
            // While the buff runs the bar empties with it: at progress 0.25 it stands at 0.75.
            m_gauge.Value = 1 - GameLogic.Binder.BuffSystem.GetBuffFromSkill(owner, SkillType)!.NormalizedProgress;
            return;
        }
        var value = Math.Clamp((owner.SkillGauges?.GetValueOrDefault(SkillType) ?? 0) / skill.GaugeMax, 0, 1);
        m_gauge.Fill.Sprite = value >= 1 ? s_goldBar : s_blueBar;
        // A running animation is left to finish, and a later Refresh picks up newer values. A bar
        // at rest on its value starts nothing, so a full gauge flashes once and not each frame.
        if (m_gauge.IsAnimating || m_gauge.Value == value) return;

        m_gauge.AnimateTo(value, 0.1f);
        if (value >= 1) PlayCooldownFlash();
    }

    /// <summary>
    /// Without gauges the left side is null, and the comparison is then false: not full.
    /// </summary>
    bool IsGaugeFull(Character owner, ConfigSkills.SharedData skill) => owner.SkillGauges?.GetValueOrDefault(SkillType) >= skill.GaugeMax;

    /// <summary>Covers what is missing.</summary>
    void ShowMeter(Character owner, ConfigSkills.SharedData skill)
    {
        m_meter.Enabled = skill.ShowFuelMeterOnButton || skill.ShowSoulsMeterOnButton;
        if (!m_meter.Enabled) return;

        var (amount, most) = skill.ShowFuelMeterOnButton ? (owner.CurrentFuel, owner.GetMaxFuel()) : (owner.CurrentSouls, owner.GetMaxSouls());
        // Fuel goes before souls if both are set. An amount of 30 out of 120 covers 0.75 of the
        // icon; a maximum of 0 covers nothing.
        m_meterFill = most > 0 ? 1 - Math.Clamp((float)amount / most, 0, 1) : 0;
    }

    /// <summary>
    /// The texts x0 to x19 are made once, so that Refresh needn't build a string each frame; higher
    /// counts are built when asked for.
    /// </summary>
    static readonly string[] s_charges = [.. Enumerable.Range(0, 20).Select(count => $"x{count}")];
    static string WriteCharges(int count) => count < s_charges.Length ? s_charges[count] : $"x{count}";

    void Wear(Material? material, Color color) => (Image.Material, Image.Color) = (material, color);
}
