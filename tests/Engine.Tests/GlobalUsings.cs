global using System.Numerics;
global using Fixtures;
global using Routine = System.Collections.Generic.IEnumerator<Engine.Wait>;

// There is one engine in a process, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
