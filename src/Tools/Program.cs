using Tools.Commands;

return CommandTable.Run(args);
