/*
 * Hands the first scene and the composition step to the launcher and returns its result as the
 * exit code.
 */
using Client;

return Launcher.Run(args, Composition.FirstScene, Composition.Compose);
