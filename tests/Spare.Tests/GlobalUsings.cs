global using System.Numerics;
global using Core;
global using Engine;
global using Fixtures;
global using Orvane.ControllersAndViews.Online.SecondArchitecture;
global using Orvane.Logic;
global using Orvane.Logic.Enums;
global using Orvane.Logic.ObjectCore;
global using Orvane.Managers;
global using Spare;
global using Workbench;

// There is one engine in a process, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
