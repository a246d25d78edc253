global using Orvane.Logic;
global using Orvane.Logic.Enums;
global using Orvane.Logic.ObjectCore;
