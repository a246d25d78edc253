namespace Core;

/// <summary>Where usage events and crash reports go. It is called from any thread.</summary>
public interface IReportService
{
    /// <summary>Whether reports can be sent; asked once, before the first.</summary>
    Task<bool> CheckAvailability();

    /// <param name="name">Letters, digits and underscores.</param>
    /// <param name="parameters">Each value is a text, a long or a double.</param>
    void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters);

    void SetUserProperty(string name, string value);

    void SetCrashKeys(IReadOnlyList<KeyValuePair<string, string>> keys);

    void LogCrashLine(string message);

    void RecordException(Exception exception);

    /// <summary>Empty where there are no push notifications.</summary>
    Task<string> GetPushToken();
}
