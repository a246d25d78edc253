namespace Orvane.AI;

/// <summary>Grows the tree of a search and marks the best child of each vertex along the line that it chooses.</summary>
internal interface ISearchTreeAlghoritm
{
    void Calculate(CancellationToken cancel);
}
