/*
 * Translates the page's text key each time the language text is refreshed.
 */
#include "game/menu/pages/Page_Soon.h"
#include "base/Localization.h"

REGISTER(Page_Soon)

void Page_Soon::RefreshLanguageText() { speech->SetText(Localization::Translate(m_says)); }
