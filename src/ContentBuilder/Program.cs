/*
 * Passes the command line to CommandRunner with a table of the commands and the methods that run
 * them, and returns its result as exit code.
 */
using ContentBuilder;

Command[] commands =
[
    new("build", "[WHAT...] [--again]", "makes the pictures, pieces, boards and sounds that are not up to date", BuildContentCommand.Run),
    new("prints", "FILE.png HERO[/N,N...]... [--size WxH]", "draws card pictures side by side, to look at", PrintsCommand.Run),
    new("pieces", "FILE.png [--only NAME,NAME...] [--near]", "draws the carved pieces side by side, to look at", PiecesCommand.Run),
];
return CommandRunner.Run(commands, args);
