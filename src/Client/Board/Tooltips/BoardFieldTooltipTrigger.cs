namespace Client;

/// <summary>Asks the rules what there is to tell about a space, and has it shown.</summary>
public sealed class BoardFieldTooltipTrigger : Component
{
    private BoardFieldTooltip _fieldTooltip = null!;

    public event Action? OnTooltipShowed;

    /// <summary>The space that it tells about; -1 for none.</summary>
    public int fieldId { get; set; } = -1;

    internal void Build(BoardFieldTooltip tooltip) => _fieldTooltip = tooltip;

    public void ShowTooltip()
    {
        if (GameModel.Instance is not { } game || game.Board.GetFieldByFieldID(fieldId) is not { } field)
            return;
        var state = game.GetMessageForTooltip(field);
        if (state == BoardFieldState.NoState)
        {
            HideTooltip();
            return;
        }

        OnTooltipShowed?.Invoke();
        _fieldTooltip.SetupAndShowIfNeeded(state, true);
    }

    public void HideTooltip() => _fieldTooltip.Hide(true);
}
