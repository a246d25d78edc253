/*
 * Plays, reverses, scrubs and stops skeleton animations by track number. The current entry is
 * looked up anew through Entry on each call, so no playback state is kept here. Direction lives in
 * the sign of the entry's TimeScale, which SetAnimationTrackSpeed and CompleteAnimation read back.
 */
namespace Spare;

/// <summary>Plays the animations of a figure on a canvas forwards and backwards. A track without an entry is passed over.</summary>
public sealed class SkeletalAnimationController_core : Component
{
    public Skeleton? skeletonGraphic;

    public SkeletonPlayer? GetAnimationState() => skeletonGraphic?.State;

    public void PlayAnimation(int track, string animation, bool loop = false, float speed = 1, float delay = 0) =>
        Queue(track, animation, loop, delay)?.TimeScale = speed;

    public void PlayAnimationReversed(int track, string animation, float speed = 1, float delay = 0)
    {
        var entry = Queue(track, animation, loop: false, delay);
        // Backward play begins at the end, and the negative scale runs time down from there.
        entry?.Time = entry.End;
        entry?.TimeScale = -speed;
    }

    /// <summary>Keeps the direction.</summary>
    public void SetAnimationTrackSpeed(int track, float speed) => SetTrackSpeed(track, GetAnimationTrackSpeed(track) < 0 ? -speed : speed);

    public void SetTrackSpeed(int trackId, float speed) => Entry(trackId)?.TimeScale = speed;

    /// <summary>
    /// NaN stands for a track without an entry; comparing it with 0 is false, so callers take the
    /// forward branch and then find nothing to set.
    /// </summary>
    public float GetAnimationTrackSpeed(int track) => Entry(track)?.TimeScale ?? float.NaN;

    /// <summary>
    /// A reversed animation is complete at its beginning, hence progress 0.
    /// </summary>
    public void CompleteAnimation(int track) => SetTrackProgress(track, GetAnimationTrackSpeed(track) < 0 ? 0 : 1);

    public void SetTrackProgress(int trackId, float progress01) => Entry(trackId)?.Time = Entry(trackId)!.End * progress01;

    public bool IsAnimationPlaying(int track = 0) => Entry(track) is { } entry && (entry.Loop || entry.Time < entry.End);

    public void AbortAnimation(int track = 0)
    {
        if (!IsAnimationPlaying(track))
            return;
        GetAnimationState()!.SetEmpty(track, 0);
        ResetSkeleton();
    }

    public void ResetSkeleton() => GetAnimationState()?.ToRestPose();

    private SkeletonEntry? Entry(int track) => GetAnimationState()?.Current(track);

    private SkeletonEntry? Queue(int track, string animation, bool loop, float delay)
    {
        if (GetAnimationState() is not { } player)
            return null;
        if (!player.Names.Contains(animation))
        {
            DebugLogger_core.LogWarning($"Animacja {animation} na obiekcie {Object.Name} nie została znaleziona");
            return null;
        }

        // Clearing makes the new animation replace what was there instead of following it. An
        // unknown name has returned before this, leaving the track untouched.
        player.Clear(track);
        return player.Queue(track, animation, loop, delay);
    }
}
