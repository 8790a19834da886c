// Chooses the language of the game and the fonts that can write it. The texts themselves: base/Localization.h.
#pragma once
#include "base/Localization.h"
#include "engine/wiring/Signal.h"
#include <QStringList>

namespace LanguageManager {

inline QString CurrentLangaugeCode() { return Localization::CurrentCode(); }
inline bool CurrentLanguageIsEnglish() { return CurrentLangaugeCode() == "en"; }

// Selects the language of the last start, or at the first start the closest to the device's own.
void SelectStartupLanguage(const QLocale& device = QLocale::system());
void CheckDownloadOrSetDefault(const QString& code); // empty: English
void CheckFontFallBack();                            // chooses the fonts for the language that was set

// Languages go by the names that players choose from a list, such as "Deutsch".
QStringList GetLanguageToDisplay();
QString GetCurrentLanguageName();
void SetNewLanguage(const QString& name); // an unknown name changes nothing
// Translates a text that Localization has given in any language into the current one. Other texts stay as they are.
QString Anew(const QString& text);

Signal<>& OnLanguageChangeFinishEvent();

}
