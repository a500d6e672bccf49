namespace Vantrel.UI;

/// <summary>Decides about a UTF-16 unit that is entered: returns it, another one, or '\0' to refuse it.</summary>
public delegate char CharacterFilter(string text, int position, char added);
