#include "engine/data/Catalogue.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"
#include <QCoreApplication>
#include <QDebug>
#include <QFile>
#include <QFileInfo>
#include <QQmlComponent>
#include <QResource>
#include <cstdio>
#include <sys/mman.h>

Catalogue& catalogue() { return single<Catalogue>(); }

static QStringList besideTheProgram()
{
    QStringList packs;
    for (const char* name : { "art", "made", "content" })
        packs << QCoreApplication::applicationDirPath() + '/' + name + ".rcc";
    return packs;
}

Catalogue::Catalogue() : Catalogue(besideTheProgram()) {}

Catalogue::Catalogue(const QStringList& packs)
{
    // Of two equal addresses Qt reads the one opened first.
    for (auto pack = packs.rbegin(); pack != packs.rend(); ++pack)
        if (QResource::registerResource(*pack))
            m_packs.prepend(*pack);
        else
            qWarning("content pack %s is missing or damaged", qPrintable(*pack));
    for (const auto& pack : m_packs)
        readIndex(pack);
}

Catalogue::~Catalogue()
{
    for (const auto& pack : m_packs)
        QResource::unregisterResource(pack);
}

bool Catalogue::open(const QString& pack)
{
    if (!QResource::registerResource(pack)) {
        qWarning() << "no content pack:" << pack;
        return false;
    }
    if (m_packs.removeOne(pack)) // opened twice by now: Qt closes the older one
        QResource::unregisterResource(pack);
    m_packs << pack;
    for (auto* names : { &m_byName, &m_byCode })
        names->clear();
    m_atlas.clear();
    m_unknown.clear();
    for (const auto& each : m_packs)
        readIndex(each);
    return true;
}

// One line for each asset, and for each sprite of an atlas: its address, its picture and perhaps a badge.
void Catalogue::readIndex(const QString& pack)
{
    QFile index(":/index/" + QFileInfo(pack).completeBaseName());
    if (!index.open(QFile::ReadOnly))
        return qWarning("content pack %s has no index", qPrintable(pack));
    const QString lines = QString::fromUtf8(index.readAll());
    for (const auto line : QStringView(lines).split(u'\n', Qt::SkipEmptyParts)) {
        const auto parts = line.split(u'\t');
        if (parts.size() == 1)
            add(line.toString());
        else
            m_atlas.insert(parts[0].toString(), { parts[1].toString(), parts.value(2).toString() });
    }
}

void Catalogue::add(const QString& address)
{
    m_byName.insert(address, address);
    const QString file = address.mid(address.lastIndexOf('/') + 1);
    const QString name = file.left(file.lastIndexOf('.'));
    QString& found = m_byName[name];
    if (address.startsWith("templates/") || !found.startsWith("templates/"))
        found = address;
    if (name.contains("-fe0f"))
        m_byCode.insert(QString(name).remove("-fe0f"), name);
}

QString Catalogue::lookUp(const QString& address) const
{
    const auto sprite = m_atlas.find(address);
    // A sprite's picture is never a sprite itself: tools/pack has followed sprites that name others.
    const QString name = sprite != m_atlas.end() ? sprite->picture : address;
    const auto found = m_byName.find(name);
    return found != m_byName.end() ? *found : m_byName.value(m_byCode.value(name));
}

bool Catalogue::has(const QString& address) const { return !lookUp(address).isEmpty(); }

QString Catalogue::find(const QString& address) const
{
    const QString found = lookUp(address);
    if (found.isEmpty() && !m_unknown.contains(address)) {
        m_unknown.insert(address);
        qWarning() << "unknown address" << address; // quoted: it may hold anything
    }
    return found;
}

QByteArray Catalogue::read(const QString& address) const
{
    QFile file(":/" + find(address));
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

QString Catalogue::url(const QString& address) const
{
    const QString found = find(address);
    return found.isEmpty() ? found : "qrc:/" + found;
}

QStringList Catalogue::addresses(const QString& folder) const
{
    QStringList all;
    for (auto i = m_byName.begin(); i != m_byName.end(); ++i)
        if (i.key() == i.value() && i.key().startsWith(folder + '/'))
            all << i.key();
    all.sort();
    return all;
}

// Qt maps the packs into memory and tells nobody where. Whoever reads a small picture there gets up to 2 MB around it,
// too. In /proc/self/maps, the line of a pack that was replaced ends with "(deleted)"; that one is left alone, since
// another thread may be closing it.
void Catalogue::freeMemory() const
{
    QFile maps("/proc/self/maps"); // "7f2eefc00000-7f2ef3eeb000 r--p … /games/vantorel/art.rcc"
    if (!maps.open(QFile::ReadOnly))
        return;
    for (const QByteArray& line : maps.readAll().split('\n')) {
        void *begin = nullptr, *end = nullptr;
        if (line.endsWith(".rcc") && std::sscanf(line.constData(), "%p-%p", &begin, &end) == 2)
            madvise(begin, static_cast<char*>(end) - static_cast<char*>(begin), MADV_DONTNEED);
    }
}

QQuickItem* Catalogue::make(const QString& templateAddress, QQuickItem* parent)
{
    const QString address = find(templateAddress);
    if (address.isEmpty())
        return nullptr;
    if (!address.startsWith("templates/")) {
        qWarning("'%s' is no template", qPrintable(address));
        return nullptr;
    }
    auto* component = m_components.take(address); // taken: it makes one item at a time, and a hook may ask for another
    if (!component)
        component = new QQmlComponent(&stage().templates, QUrl("qrc:/" + address), &stage().templates);
    auto* item = instantiate(*component, parent);
    delete std::exchange(m_components[address], component);
    return item;
}

void Catalogue::forget(const QString& templateAddress)
{
    if (auto* component = m_components.take(lookUp(templateAddress)))
        component->deleteLater(); // not at once: one of its items may be closing just now
}

Catalogue::PictureParts Catalogue::picture(const QString& address) const
{
    const auto sprite = m_atlas.find(address);
    if (sprite == m_atlas.end())
        return { find(address), {} };
    return { find(sprite->picture), sprite->badge.isEmpty() ? QString() : find(sprite->badge) };
}
