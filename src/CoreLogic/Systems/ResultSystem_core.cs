namespace Orvane.Logic.ObjectCore;

/// <summary>One kind of result record as the engine sees it: how the recorded change is undone.</summary>
public abstract class ResultSystem_core(Type resultActionType)
{
    public Type ResultActionType => resultActionType;

    public abstract ActionStatus_core UndoResult(GameModel_core model, ResultActionData_core rad);
}

/// <inheritdoc/>
public sealed class ResultSystem<TModel, TResult>(Func<TModel, TResult, ActionStatus_core> undo) : ResultSystem_core(typeof(TResult))
    where TModel : GameModel_core
    where TResult : ResultActionData_core
{
    public override ActionStatus_core UndoResult(GameModel_core model, ResultActionData_core rad) => undo((TModel)model, (TResult)rad);
}
