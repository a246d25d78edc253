using System.Collections;

namespace Core;

/// <summary>A message of chat or news, filled from a table of named parameters.</summary>
public abstract class MessageBarView_core : Component
{
    public const string CustomDataParamKey = "CustomData";

    public object? CustomData { get; protected set; }

    /// <summary>A table that does not fit leaves the bar as it is.</summary>
    public void Setup(Hashtable? parameters, bool showHeader = true)
    {
        if (parameters is not null && areParametersValid(parameters))
            setupView(parameters, showHeader);
    }

    public virtual void RefreshSendTimeText() { }

    public virtual void SetupAdditionalIcon(Hashtable parameters) { }

    protected abstract bool areParametersValid(Hashtable parameters);

    protected abstract void setupView(Hashtable parameters, bool showHeader);
}
