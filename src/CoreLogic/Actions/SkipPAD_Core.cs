namespace Orvane.Logic;

/// <summary>The owner skips what is expected of him first, where that may be skipped.</summary>
public sealed class SkipPAD_Core(int ownerId) : PassingPAD_core(ownerId);
