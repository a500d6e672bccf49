namespace Vantrel.Content.Checks;

/// <summary>What a cell may hold. Tells what is wrong with it; null when nothing is.</summary>
delegate string? CellForm(string cell, MasterTables master);
