global using System.Numerics;
global using Orvane.Logic;
global using Orvane.Logic.Enums;
global using SkiaSharp;
