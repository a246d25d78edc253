using Tools;
// Many games at once throw away much memory, and each collection stops them all.
return args is ["matrix" or "tune", ..] && ThisProgram.RunForLongWork(args) is { } status ? status : CommandTable.Run(args);
