global using Orvane.AI;
global using Orvane.Logic;
global using Orvane.Logic.Enums;
global using Orvane.Logic.ObjectCore;
global using static Orvane.Logic.Enums.PlayerCharacterType;
