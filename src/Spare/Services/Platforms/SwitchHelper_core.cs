/*
 * Answers the questions that the platform base class asks with fixed results: no parental control,
 * no word check and no masking. Only the online permissions depend on anything, namely on the
 * network connection.
 */
namespace Spare;

/// <summary>The helper of a console build, without the console's services behind it. The desktop never makes one.</summary>
public sealed class SwitchHelper_core : PlatformHelperBase_core
{
    public SwitchHelper_core() => EngineLog.Write(LogKind.Error, "SwitchHelper is created- but the platform is not the Switch!");

    public override bool IsParentalControlEnabled() => false;

    public bool IsParentalControlEnabledWithPopup() => IsParentalControlEnabled();

    /// <summary>
    /// The assignment is also the return value, so both the result and isWordLegal are false.
    /// </summary>
    protected override bool CheckWord(out bool isWordLegal, string wordToCheck, Language currentLanguage) =>
        isWordLegal = false;

    protected override bool MaskWords(out string result, out int maskedWordsCount, string textToCheck, Language currentLanguage)
    {
        // The text comes back unmasked, with a count of 0 to match.
        result = textToCheck;
        maskedWordsCount = 0;
        return false;
    }

    protected override Routine TryToReconnect()
    {
        // Makes this an iterator that ends at its first step, so a caller can wait for it as for
        // any routine.
        yield break;
    }

    protected override Routine ValidateUserOnlinePermissions(OnlineFeatureType featureType, bool backgroundCall)
    {
        if (!IsConnectedToNetwork())
        {
            SetBoth(OnlineFeaturePermissionState.Forbidden);
            yield break;
        }

        // Whoever watches the state sees this value until the end of the frame, and then Allowed,
        // whichever feature was asked for.
        SetBoth(OnlineFeaturePermissionState.Veryfing);
        yield return Wait.EndOfFrame;
        SetBoth(OnlineFeaturePermissionState.Allowed);
    }
}
