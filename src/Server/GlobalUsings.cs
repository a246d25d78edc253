global using Microsoft.Extensions.Logging;
global using OnlineProtocol;
global using Orvane.Logic;
global using Orvane.Logic.Enums;
global using LogLevel = Microsoft.Extensions.Logging.LogLevel;
