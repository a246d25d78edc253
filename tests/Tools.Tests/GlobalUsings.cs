global using Fixtures;
global using Orvane.Logic;
global using Tools;
