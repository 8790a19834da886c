#include "engine/drawing/Fonts.h"
#include "engine/data/Catalogue.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"
#include <QFontDatabase>

Fonts& fonts() { return single<Fonts>(); }

static int load(const QString& file) { return QFontDatabase::addApplicationFontFromData(catalogue().read(file)); }

// The weights that screens use: running text, labels, and everything large. They stay for the whole program.
static int& lastLoaded()
{
    static int id = [] {
        for (const char* file :
            { "Fredoka_500Medium", "Fredoka_600SemiBold", "Fredoka_700Bold", "Nunito_700Bold", "Nunito_800ExtraBold" })
            load(file);
        return load("Nunito_900Black");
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
    lastLoaded() = load("Nunito_900Black");
}

Fonts::Fonts() { useRegion(m_region); }

QFont Fonts::font(double px, int weight) const
{
    constexpr int thinner = 200; // Nunito's 700 looks like Fredoka's 500
    QFont font(m_family);
    font.setPixelSize(std::max(1, qRound(px)));
    font.setWeight(QFont::Weight(m_family == "Nunito" ? weight + thinner : weight));
    return font;
}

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
