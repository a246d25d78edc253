namespace Spare;

/// <summary>Shows the texts of two keys, the second in a color of its own.</summary>
public sealed class TwoStringLocalize : Localize
{
    public string secondKey = "";
    public Color secondStringColor = Color.White;

    public void SetKey(string newKey, string newSecondKey)
    {
        secondKey = newSecondKey;
        SetKey(newKey);
    }

    protected override string Compose() =>
        $"{base.Compose()}<color=#{ImageProcessing.RGB2Hex(secondStringColor)}> {LanguageManager.GetLocalized(secondKey)}</color>";
}

/// <summary>Takes another key on some platforms.</summary>
public sealed class PlatformDependentLocalize_core : Localize
{
    public List<LocalizePair> exceptions = [];

    protected override string Compose() =>
        exceptions.Find(pair => PlatformVerifier.IsCurrentPlatform(pair.PlatformType)) is { Key: not "" and var other }
            ? LanguageManager.GetLocalized(other)
            : base.Compose();

    public sealed record LocalizePair(PlatformVerifier.PlatformType PlatformType, string Key);
}

/// <summary>A key, or a text that is shown as it is.</summary>
public sealed record LocalizationValue(string Value = "", bool IsKey = true)
{
    public string Text => IsKey ? LanguageManager.GetLocalized(Value) : Value;
}

/// <summary>Puts several texts into a pattern, or simply one after the other.</summary>
public sealed class LocalizeMultiple : LocalizedLabel
{
    public LocalizationValue formatedPattern = new();
    public List<LocalizationValue> values = [];

    public override void OnLocalize()
    {
        var texts = values.Select(value => value.Text).ToArray();
        try
        {
            Show(string.IsNullOrWhiteSpace(formatedPattern.Value) || texts.Length == 0
                ? string.Concat(texts)
                : string.Format(formatedPattern.Text, texts));
        }
        catch (FormatException)
        {
            EngineLog.Write(LogKind.Warning, $"The pattern \"{formatedPattern.Value}\" does not fit its {texts.Length} values.");
            Show(string.Concat(texts));
        }
    }
}
