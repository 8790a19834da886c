#include "engine/Fonts.h"
#include "engine/Catalogue.h"
#include "engine/Single.h"
#include "engine/Stage.h"
#include <QFont>
#include <QFontDatabase>

Fonts& fonts() { return single<Fonts>(); }

static int load(const QString& file) { return QFontDatabase::addApplicationFontFromData(catalogue().read(file)); }

// The weights that screens use: running text, labels, and everything large. They stay for the whole program.
static int& lastLoaded()
{
    static int id = [] {
        for (const char* file :
            { "Fredoka_500Medium", "Fredoka_600SemiBold", "Fredoka_700Bold", "Nunito_500Medium", "Nunito_600SemiBold" })
            load(file);
        return load("Nunito_700Bold");
    }();
    return id;
}

// The same character is drawn differently in each region. The first choice sticks until a font is taken out, which
// clears the system's font cache.
static void useRegion(const QString& region)
{
    static QString used;
    if (region == std::exchange(used, region))
        return;
    for (const char* family : { "Fredoka", "Nunito" }) {
        QFont::removeSubstitutions(family);
        QFont::insertSubstitutions(family, { "Nunito", "Noto Sans CJK " + region, "Noto Color Emoji" });
    }
    QFontDatabase::removeApplicationFont(lastLoaded());
    lastLoaded() = load("Nunito_700Bold");
}

Fonts::Fonts() { useRegion(m_region); }

void Fonts::setLanguage(const QString& code)
{
    static const QHash<QString, QString> regions { { "ja", "JP" }, { "ko", "KR" }, { "zh-TW", "TC" } };
    const bool lacksLetters = QStringList { "tr", "pl", "ru" }.contains(code);
    m_family = lacksLetters ? "Nunito" : "Fredoka";
    m_region = regions.value(code, "SC");
    useRegion(m_region);
    stage().redraw();
    emit changed();
}
