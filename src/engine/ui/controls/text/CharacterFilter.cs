namespace Vantrel.UI;

/// <summary>Decides about one UTF-16 unit before it enters a text: returns it, another one, or '\0' to refuse it.</summary>
public delegate char CharacterFilter(string text, int position, char added);
