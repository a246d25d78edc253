/*
 * Tracks whether the player may use each online feature, and runs the platform's word checks.
 * Callers run VerifyOnlineFeaturePermissionIfNeeded to its end and then read
 * GetPermissionStateForOnlineFeature; depending on the state, the routine waits, verifies or
 * reconnects. Subclasses override the virtual steps, whose defaults report a network and allow
 * both features. Word checks pass through Ask, which calls the platform on a worker thread and
 * hands the answer back from a routine.
 */
using State = Core.OnlineFeaturePermissionState;

namespace Core;

/// <summary>Basic is the web services, Multiplayer is online play.</summary>
public enum OnlineFeatureType { None, Basic, Multiplayer }

/// <summary>
/// None is the starting value, meaning that nothing has been verified yet.
/// </summary>
public enum OnlineFeaturePermissionState { None, Forbidden, Veryfing, Allowed, NetworkNotAvaible, Reconnecting }

/// <summary>What depends on the store or console: whether the player may go online now, and which words it forbids.</summary>
public abstract class PlatformHelperBase_core
{
    /// <summary>
    /// Lets one word check at a time into the platform, since several Ask routines may have work
    /// running together.
    /// </summary>
    private readonly Lock _latch = new();
    private State _basic, _multiplayer;

    public delegate void IsWordLegalProfanityWiseResultRecivedEventHandler(bool operationSuccess, string wordToCheck, bool isWordLegal);

    public delegate void ReplaceProfanityResultRecivedEventHandler(bool operationSuccess, string textToCheck, string result,
        int maskedWordsCount);

    public bool LastValidateUserOnlinePermissonsRequestCancelledByUser { get; protected set; }

    public abstract bool IsParentalControlEnabled();

    public virtual void Update() { }

    public virtual void OnDestroy() { }

    /// <summary>
    /// The network is checked first, so a stored Allowed is not reported while offline. The stored
    /// states stay as they are.
    /// </summary>
    public State GetPermissionStateForOnlineFeature(OnlineFeatureType featureType) => !IsConnectedToNetwork()
        ? State.NetworkNotAvaible
        : featureType switch
        {
            OnlineFeatureType.Basic => _basic,
            OnlineFeatureType.Multiplayer => _multiplayer,
            _ => RefuseUnknownFeature(),
        };

    /// <summary>Wait for it, then read the state. A call in the background never tries to get the network back.</summary>
    public Routine VerifyOnlineFeaturePermissionIfNeeded(OnlineFeatureType featureType, bool backgroundCall)
    {
        var state = GetPermissionStateForOnlineFeature(featureType);
        if (IsConnectedToNetwork())
        {
            // Another routine is already verifying this feature, so this one waits for its outcome
            // instead of starting a second check.
            if (state == State.Veryfing)
                yield return WhileVerifying(featureType);
            else if (state != State.Allowed)
                yield return Wait.Inner(VerifyOnlineFeaturePermission(featureType, backgroundCall));
        }
        else if (!backgroundCall && _basic != State.Reconnecting && _multiplayer != State.Reconnecting)
        {
            // Marking both features keeps a second caller from reconnecting at the same time; that
            // caller returns at once.
            SetBoth(State.Reconnecting);
            yield return Wait.Inner(TryToReconnect());
            // TryToReconnect reports success by leaving both states at None, and the check then
            // starts over. The default sets NetworkNotAvaible, so the routine ends here.
            if (_basic == State.None && _multiplayer == State.None)
                yield return Wait.Inner(VerifyOnlineFeaturePermissionIfNeeded(featureType, backgroundCall));
        }
    }

    public void IsWordLegalProfanityWise(Language language, string wordToCheck,
        IsWordLegalProfanityWiseResultRecivedEventHandler? onResultReceived, Component? requester)
    {
        // Stays false if the platform throws before setting it. With a null requester nothing is
        // started and the callback is not called.
        var isLegal = false;
        requester?.Start(Ask(() => CheckWord(out isLegal, wordToCheck, language),
            success => onResultReceived?.Invoke(success, wordToCheck, isLegal)));
    }

    public void ReplaceProfanity(Language language, string text, ReplaceProfanityResultRecivedEventHandler? onResultReceived,
        Component? requester)
    {
        // Starts as the given text, so the callback has something to show if the platform throws
        // before setting a result.
        var result = text;
        var masked = 0;
        requester?.Start(Ask(() => MaskWords(out result, out masked, text, language),
            success => onResultReceived?.Invoke(success, text, result, masked)));
    }

    /// <returns>Whether the platform could tell. Runs on a worker thread, as the next one does.</returns>
    protected abstract bool CheckWord(out bool isWordLegal, string wordToCheck, Language currentLanguage);

    protected abstract bool MaskWords(out string result, out int maskedWordsCount, string textToCheck, Language currentLanguage);

    protected virtual bool IsConnectedToNetwork() => true;

    protected virtual Routine TryToReconnect()
    {
        SetBoth(State.NetworkNotAvaible);
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// Marks only the requested feature. An override of ValidateUserOnlinePermissions has to move
    /// it out of Veryfing, or routines in WhileVerifying go on waiting.
    /// </summary>
    protected virtual Routine VerifyOnlineFeaturePermission(OnlineFeatureType featureType, bool backgroundCall)
    {
        if (featureType == OnlineFeatureType.Basic)
            _basic = State.Veryfing;
        else if (featureType == OnlineFeatureType.Multiplayer)
            _multiplayer = State.Veryfing;
        yield return Wait.Inner(ValidateUserOnlinePermissions(featureType, backgroundCall));
    }

    protected virtual Routine ValidateUserOnlinePermissions(OnlineFeatureType featureType, bool backgroundCall)
    {
        // Allows both features, whichever one was asked for.
        SetBoth(State.Allowed);
        LastValidateUserOnlinePermissonsRequestCancelledByUser = false;
        yield break;
    }

    protected void SetBoth(State state) => _basic = _multiplayer = state;

    private static State RefuseUnknownFeature()
    {
        EngineLog.Write(LogKind.Error, "Unkown Feature Type");
        return State.Forbidden;
    }

    /// <summary>
    /// Losing the network also ends the wait, because the state then reads NetworkNotAvaible.
    /// </summary>
    private Wait WhileVerifying(OnlineFeatureType feature) =>
        Wait.While(() => GetPermissionStateForOnlineFeature(feature) == State.Veryfing);

    private Routine Ask(Func<bool> platform, Action<bool> answered)
    {
        var work = Task.Run(() =>
        {
            lock (_latch)
                return platform();
        });
        // Waits at least one frame, so the callback does not run inside the call that made the
        // request, however quick the platform is.
        do
            yield return Wait.NextFrame;
        while (!work.IsCompleted);
        // The exception is tested first because reading Result of a failed task would throw; a
        // failure is answered with false.
        answered(work.Exception is null && work.Result);
    }
}
