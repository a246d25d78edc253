global using System.Runtime.CompilerServices;
global using Orvane.Logic;
global using Orvane.Logic.Enums;
global using Orvane.Logic.ObjectCore;
global using static Orvane.AI.AIConst;
global using static Orvane.AI.AIIdHelper;
global using static Orvane.AI.AIMoveTypeSkirmora;
