global using System.Diagnostics.CodeAnalysis;
global using OnlineProtocol;
global using Orvane.Logic;
global using Orvane.Logic.ObjectCore;
