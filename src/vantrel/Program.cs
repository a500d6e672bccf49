using Vantrel.Program;

// A copy may lack any of the game's libraries. Nothing here may need them, or this couldn't even begin.
ParentConsole.Join();
var lastWords = new LastWords(args);
var lacking = PublishedFiles.IsCopy ? PublishedFiles.FindLacking(AppContext.BaseDirectory) : [];
if (lacking.Length == 0) return Game.Run(args, lastWords);
lastWords.TellIncomplete(lacking);
return 1;
