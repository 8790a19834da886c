// The game's texts by key, in the player's language.
#pragma once
#include <QString>

namespace Localization {

// English where the language lacks the text, the key itself where English does too. "/n" in a text is a line break.
QString Translate(const QString& key);
QString Translate(const QString& key, const QStringList& values); // which take the places of {0}, {1}, …

QString CurrentCode(); // "en", "pt-BR", …
void SetCurrentCode(const QString& code);

}
