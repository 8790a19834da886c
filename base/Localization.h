// The game's texts by key, in the player's language.
#pragma once
#include <QList>
#include <QLocale>
#include <QString>
#include <functional>

namespace Localization {

// English where the language lacks the text, the key itself where English does too. "/n" in a text is a line break.
QString Translate(const QString& key);
QString Translate(const QString& key, const QStringList& values); // which take the places of {0}, {1}, …

QString CurrentCode();                    // "en", "pt-BR", …
void SetCurrentCode(const QString& code); // and keeps it for the next start
QString LastCode();                       // what was kept; empty at the first start

QString GetEnglish(const QString& key);
void SpeakLike(const std::function<QString(QString english)>& speaker); // until a language is chosen

struct Language {
    QString name, code; // as its own speakers call it
};
const QList<Language>& Languages(); // those that a player can choose, once they have texts
bool HasTexts(const QString& code);
QString ClosestCode(const QLocale& device); // empty: the game speaks nothing near it

}
