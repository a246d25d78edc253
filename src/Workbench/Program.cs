/*
 * Hands the command line to the launcher, whose result becomes the exit code.
 */
using Workbench;

return Launcher.Run(args, BoardScenes.RandomGame, WorkbenchScenes.Compose);
