namespace View;

/// <summary>Tells a part of a screen when the window turns wide or slim, and which it is for a start.</summary>
sealed class WindowShape : Component
{
    /// <summary>Width by height from which there is room beside the column in which screens stand.</summary>
    const float Wide = 1.45f;

    bool? m_isWide;

    public required Action<bool> Arrange { get; init; }

    protected override void OnEnable() => Look();
    protected override void OnAfterFrame() => Look();

    void Look()
    {
        var isWide = Screen.Width >= Screen.Height * Wide;
        if (isWide == m_isWide) return;
        m_isWide = isWide;
        Arrange(isWide);
    }
}
