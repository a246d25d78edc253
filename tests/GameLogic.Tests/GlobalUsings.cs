global using Orvane.Logic;
global using Orvane.Logic.Enums;
