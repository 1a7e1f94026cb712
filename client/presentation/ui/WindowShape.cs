namespace View;

/// <summary>Tells a part of a screen when the window turns wide or slim, and which it is for a start.</summary>
sealed class WindowShape : Component
{
    /// <summary>Width by height from which there is room beside the column in which screens stand.</summary>
    const float Wide = 1.45f;

    bool? m_isWide;

    public static bool IsWide => Screen.Width >= Screen.Height * Wide;
    public required Action<bool> Arrange { get; init; }

    protected override void OnEnable() => Look();
    protected override void OnAfterFrame() => Look();

    void Look()
    {
        if (m_isWide == IsWide) return;
        m_isWide = IsWide;
        Arrange(IsWide);
    }
}
