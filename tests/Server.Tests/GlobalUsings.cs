global using CoreOnline;
global using OnlineProtocol;
global using Orvane.Logic;
global using Orvane.Logic.Enums;
global using Tools;
