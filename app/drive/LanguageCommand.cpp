// Shows whether screens have room for other languages, before those have their texts.
#include "app/drive/DriveCommand.h"
#include "base/LanguageManager.h"
#include "sdk/core/run/EventManager.h"
#include <QRegularExpression>

// "Serve 3" is "Serveser 3"; {0} and line breaks stay. A very long word tells where it can be broken, as a translator
// would.
static QString longer(QString text)
{
    static const QRegularExpression word(R"((?<![{/\w])\p{L}{2,})");
    qsizetype added = 0;
    const QString english = text;
    for (const auto& found : word.globalMatch(english)) {
        QString more = found.captured().left((found.capturedLength() + 1) / 2).toLower();
        if (found.capturedLength() > 8)
            more.prepend(QChar::SoftHyphen);
        text.insert(found.capturedEnd() + added, more);
        added += more.size();
    }
    return text;
}

static void Speak(Drive&, const QString& language)
{
    if (language == "long")
        Localization::SpeakLike(longer);
    else if (Localization::HasTexts(language))
        Localization::SetCurrentCode(language);
    else
        throw DriveFault("there are no texts for '" + language + "'");
    LanguageManager::CheckFontFallBack();
    LanguageManager::OnLanguageChangeFinishEvent()();
    Quelto::EventManager::ExecuteEvent("RefreshEvent_LanguageChanged");
}

static const DriveCommand speak(
    "speak", "LANGUAGE: its code, like en; or long, which is made up: all words are half as long again", Speak);
