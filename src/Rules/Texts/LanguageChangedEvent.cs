namespace Varrow.Rules;

/// <summary>The texts are in another language from now on.</summary>
public sealed class LanguageChangedEvent : GameEvent;
