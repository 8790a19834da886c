// Chooses the language of the game and the fonts that can write it. The texts themselves: base/Localization.h.
#pragma once
#include "base/Localization.h"
#include "engine/wiring/Signal.h"
#include <QStringList>

namespace LanguageManager {

inline QString CurrentLangaugeCode() { return Localization::CurrentCode(); }
inline bool CurrentLanguageIsEnglish() { return CurrentLangaugeCode() == "en"; }

// The one of the last time; at the first start the closest to the device's own.
void SelectStartupLanguage(const QLocale& device = QLocale::system());
void CheckDownloadOrSetDefault(const QString& code); // an empty one: English
void CheckFontFallBack();                            // after the code was set

// By the names in which the languages call themselves.
QStringList GetLanguageToDisplay();
QString GetCurrentLanguageName();
void SetNewLanguage(const QString& name); // an unknown one changes nothing
// What Localization has said in any language, in the one of now. Unchanged where it has never said that.
QString Anew(const QString& text);

Signal<>& OnLanguageChangeFinishEvent();

}
