namespace Orvane.Logic;

/// <summary>What a line of the log is about; lines can be filtered by it.</summary>
[Flags]
public enum DebugLogType
{
    Invalid = 1, Untyped = 2, View = 4, Controller = 8, Animation = 16, Model = 32, Localization = 64, OnlineLogic = 128,
    Sound = 256, AI = 512, UI = 1024,
}

/// <summary>Which lines are kept in memory for the log viewer.</summary>
public enum SaveLogsMode_core { DISABLED, ALL, WITH_LIMIT }
