namespace Orvane.Logic.ObjectCore
{
    /// <summary>A condition of an expected action, asked each time the list of choices is built.</summary>
    public abstract class ConditionComponent_core : FixedComponent_core
    {
        public abstract bool IsConditionFulfilled(GameModel_core gameModel);
    }

    /// <summary>On a timeline element: it was performed automatically.</summary>
    public sealed class DoneAutomaticallyTag_Core : FixedComponent_core;

    /// <summary>On a virtual expected action: the concrete choice that answered it.</summary>
    public sealed class ConcreteExpected_core(ExpectedActionData_core expected) : Component_core, IPassingNote
    {
        public ExpectedActionData_core Expected { get; internal set; } = expected;

        public override Component_core GetCopy() => new ConcreteExpected_core(Expected.GetCopy());

        public override void Describe(StateFields f) => Expected = f.Object(nameof(Expected), Expected);
    }

    /// <summary>How an expected action may be performed automatically.</summary>
    public sealed class AutomationTypeComponent_core(AutomationType_core automationType) : FixedComponent_core
    {
        public AutomationType_core AutomationType { get; private set; } = automationType;

        public override void Describe(StateFields f) => AutomationType = f.Value(nameof(AutomationType), AutomationType);
    }

    /// <summary>The kind of source that produced an expected action.</summary>
    public sealed class ExpectedActionDataSource_core(int sourceTypeId) : FixedComponent_core
    {
        public int SourceTypeId { get; private set; } = sourceTypeId;

        public override void Describe(StateFields f) => SourceTypeId = f.Value(nameof(SourceTypeId), SourceTypeId);
    }

    /// <summary>The earlier timeline element that an expected action depends on: when that one was skipped, this one is too.</summary>
    public sealed class ReferencedTimelineElementID_core(int referencedTimelineElementId) : FixedComponent_core
    {
        public int ReferencedTimelineElementId { get; private set; } = referencedTimelineElementId;

        public override void Describe(StateFields f) =>
            ReferencedTimelineElementId = f.Value(nameof(ReferencedTimelineElementId), ReferencedTimelineElementId);
    }
}

namespace Orvane.Logic
{
    /// <summary>On an expected action: it is cancelled and can't be performed; the model passes it by itself.</summary>
    public sealed class CancelledTag_Core : FixedComponent_core;

    /// <summary>On an expected action: its conditions didn't hold when the list of choices was last built.</summary>
    public sealed class ConditionNotFullfilled_Core : FixedComponent_core, IPassingNote;

    /// <summary>
    /// On a performed action: it may take the first expected element whoever owns it. On an expected action: it never holds up the game.
    /// </summary>
    public sealed class AlwaysLegalTag_core : FixedComponent_core;
}
