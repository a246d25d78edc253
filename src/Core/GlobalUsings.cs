global using System.Diagnostics.CodeAnalysis;
global using System.Numerics;
global using Engine;
global using Orvane.Logic;
global using Orvane.Managers;
global using Routine = System.Collections.Generic.IEnumerator<Engine.Wait>;
