namespace View;

/// <summary>The player may have one of several rewards. What he takes is opened at once; who leaves can come back and choose.</summary>
public sealed class LootCeremonyChoice : MenuContent
{
    const float CellSize = 540;

    InputParameters m_inputParams;
    CellGrid<LootChoiceCell> m_choices;

    /// <param name="PickCallback">Claims the one at that place; null when it was refused.</param>
    public sealed record InputParameters(IReadOnlyList<RewardBlueprint> BlueprintChoices, Func<int, Reward?> PickCallback);

    /// <summary>Leaves the screen that is open now where it is.</summary>
    public static void Open(InputParameters choice) => OpenCeremony<LootCeremonyChoice>(choice);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_choices.Show(m_inputParams.BlueprintChoices.Select(static (choice, place) => (choice, place)), static (cell, choice) => cell.Initialize(choice.choice, choice.place));
        Binder.AudioSystem?.PlayCeremony();
    }

    protected override System.Collections.IEnumerator OnShow(object? parameter)
    {
        var delay = 0f;
        foreach (var cell in m_choices.Cells) cell.Pop(delay += 0.1f, from: 0.25f, seconds: 0.3f);
        yield break;
    }

    /// <summary>What towers learn has to be explained first.</summary>
    void OnPicked(LootChoiceCell cell)
    {
        if (MenuSystem.InTransition) return;

        if (m_inputParams.BlueprintChoices[cell.Place] is RewardBlueprintFixedTowerAbility one)
            TowerAbilityTooltip.Open((RectTransform)cell.Transform, one.TowerAbilityType, () => Pick(cell.Place));
        else Pick(cell.Place);
    }

    void Pick(int place)
    {
        if (m_inputParams.PickCallback(place) is { } reward) AnnouncementSystem.Celebrate(new(reward) { ForceHighlightAllRewardEntries = true }, closeTop: true);
        else Close();
    }

    [Template("Assets/Menu/LootCeremonyChoice")]
    static SceneObject Layout() => Ui.Screen<LootCeremonyChoice>(screen =>
    [
        Ui.Stack(Ui.Rays(Tone.Gold, 1900), Ui.Glow(Tone.Gold, 1400, 0.6f)).At(Align.Center, 0, 60),
        Ui.Plate(Loca.UiPromptChooseOne).At(Align.Center, 0, 700),
        (screen.m_choices = Ui.Cells(2, CellSize, size => LootChoiceCell.Make(size, screen.OnPicked))).At(Align.Center, 0, 60),
    ]);
}

/// <summary>One of the rewards between which the player chooses.</summary>
sealed class LootChoiceCell : Component
{
    RewardCell m_reward;
    Text m_name, m_kind;

    public int Place { get; private set; }

    public void Initialize(RewardBlueprint reward, int place)
    {
        Place = place;
        m_reward.InitializeWithRewardBlueprint(reward);
        (m_name.Value, m_kind.Value) = MenuHelpers.DescribeReward(reward);
        m_name.Sized(46, width: 480);
    }

    internal static LootChoiceCell Make(float size, Action<LootChoiceCell> picked) => Ui.Part<LootChoiceCell>(cell =>
    [
        Ui.Pressable(() => picked(cell),
            Ui.Panel(
                cell.m_reward = Ui.Reward(size * 0.56f),
                Ui.Column(0, cell.m_name = Ui.Label().Heavy(), cell.m_kind = Ui.Caption())).Padding(20, 30).Gather(Align.Center).Size(size, size)).Size(size, size),
    ]);
}
