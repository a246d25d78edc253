global using System.Numerics;
global using Engine;
global using Fixtures;

// There is one engine in a process, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
