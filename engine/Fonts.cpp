#include "engine/Fonts.h"
#include "engine/Catalogue.h"
#include "engine/Single.h"
#include <QFontDatabase>

Fonts& fonts() { return single<Fonts>(); }

Fonts::Fonts() : m_family("Fredoka")
{
    for (const auto& file : catalogue().addresses("fonts"))
        QFontDatabase::addApplicationFontFromData(catalogue().read(file));
}

void Fonts::setLanguage(const QString& code)
{
    const bool lacksLetters = QStringList { "tr", "pl", "ru" }.contains(code);
    m_family = lacksLetters ? "Nunito" : "Fredoka";
    emit changed();
}
