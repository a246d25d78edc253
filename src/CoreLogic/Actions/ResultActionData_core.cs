namespace Orvane.Logic.ObjectCore;

/// <summary>Result (RAD): one change of the state, written down while an action is performed so that it can be undone.</summary>
public abstract class ResultActionData_core : Entity_core
{
    public override ResultActionData_core GetCopy() => (ResultActionData_core)base.GetCopy();
}
