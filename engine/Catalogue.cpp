/*
 * Mounts the content packs that lie beside the program and finds every file in them by address.
 * One table, filled at the start, leads from a full address or a bare file name to the full
 * address. Reading, urls, pictures and templates all go through find(), which warns of an unknown
 * name and gives an empty string; has() asks without a warning. Templates are compiled once and
 * kept for the next make().
 */
#include "engine/Catalogue.h"
#include "engine/Json.h"
#include "engine/Scene.h"
#include "engine/Single.h"
#include "engine/Stage.h"
#include <QCoreApplication>
#include <QDirIterator>
#include <QFile>
#include <QFileInfo>
#include <QQmlComponent>
#include <QResource>

Catalogue& catalogue() { return single<Catalogue>(); }

Catalogue::Catalogue()
{
    // The packs have to be registered before the folders are listed below. A missing one only
    // brings a warning, and just those that were registered are noted for the destructor.
    for (const char* pack : { "/art.rcc", "/content.rcc" }) {
        const QString file = QCoreApplication::applicationDirPath() + pack;
        if (QResource::registerResource(file))
            m_packs << file;
        else
            qWarning("content pack %s is missing", qPrintable(file));
    }
    for (const char* folder : { "pictures", "fonts", "templates", "tables", "texts", "levels", "sounds" })
        for (QDirIterator files(QStringLiteral(":/") + folder, QDir::Files, QDirIterator::Subdirectories);
             files.hasNext();) {
            // Cuts off ":/", so ":/texts/a/b.json" can be found as "texts/a/b.json" and as "b". If
            // two files share a bare name, the one met last has it.
            const QString address = files.next().mid(2);
            m_byName.insert(address, address);
            m_byName.insert(QFileInfo(address).completeBaseName(), address);
        }
}

Catalogue::~Catalogue()
{
    for (const auto& pack : m_packs)
        QResource::unregisterResource(pack);
}

bool Catalogue::has(const QString& address) const { return m_byName.contains(address); }

QString Catalogue::find(const QString& address) const
{
    const QString found = m_byName.value(address);
    if (found.isEmpty())
        qWarning("unknown address '%s'", qPrintable(address));
    return found;
}

QByteArray Catalogue::read(const QString& address) const
{
    // For an unknown address the result is an empty array, the same as for an empty file.
    QFile file(":/" + find(address));
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

QString Catalogue::url(const QString& address) const { return "qrc:/" + find(address); }

QStringList Catalogue::addresses(const QString& folder) const
{
    QStringList all;
    for (auto i = m_byName.begin(); i != m_byName.end(); ++i)
        if (i.key() == i.value() && i.key().startsWith(folder + '/'))
            all << i.key();
    all.sort();
    return all;
}

QQuickItem* Catalogue::make(const QString& templateAddress, QQuickItem* parent)
{
    const QString address = find(templateAddress);
    if (address.isEmpty())
        return nullptr;
    // A reference into the table, null at first, so the assignment below stores the component. The
    // key is the full address, so both names of a template share one component. The template
    // engine is its parent and deletes it.
    auto*& component = m_components[address];
    if (!component)
        component = new QQmlComponent(&stage().templates, QUrl("qrc:/" + address), &stage().templates);
    return instantiate(*component, parent);
}

Catalogue::PictureParts Catalogue::picture(const QString& address) const { return { find(address), {} }; }
