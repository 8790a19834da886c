// The game's texts by key, in the player's language.
#pragma once
#include <QList>
#include <QLocale>
#include <QString>
#include <functional>

namespace Localization {

// English where the language lacks the text, the key itself where English does too. "/n" in a text is a line break.
QString Translate(const QString& key);
QString Translate(const QString& key, const QStringList& values); // the values take the places of {0}, {1}, …

QString CurrentCode();                    // "en", "pt-BR", …
void SetCurrentCode(const QString& code); // kept for the next start, too
QString LastCode();                       // the saved code; empty at the first start

QString GetEnglish(const QString& key);
void SpeakLike(const std::function<QString(QString english)>& speaker); // changes all texts, until a language is chosen

struct Language {
    QString name, code; // the name is the one that players choose from a list
};
const QList<Language>& Languages(); // languages that a player can choose, if they have texts
bool HasTexts(const QString& code);
QString ClosestCode(const QLocale& device); // empty: the game doesn't have this language

}
