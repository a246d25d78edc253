global using System.Diagnostics.CodeAnalysis;
global using System.Numerics;
global using Core;
global using Engine;
global using Routine = System.Collections.Generic.IEnumerator<Engine.Wait>;
