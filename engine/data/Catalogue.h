// What the game is filled with, found by address or simple name. The catalogue knows what exists; an address never
// becomes a path on disk.
//
//   pictures/1fa99.webp      the full address
//   1fa99                    its simple name: file name without folder and ending
//   Items[Blender_4]         a picture inside an atlas: pictures/atlases/Items.json says what it is made of
//   UIPanel_Sheet            a template, by the name of its class
//
// Where several assets have one simple name, a template is found, else the one of the later pack.
#pragma once
#include <QByteArray>
#include <QHash>
#include <QSet>
#include <QStringList>

class QQuickItem;
class QQmlComponent;

class Catalogue {
public:
    Catalogue(); // opens the packs that lie beside the program
    explicit Catalogue(const QStringList& packs);
    ~Catalogue();
    Q_DISABLE_COPY_MOVE(Catalogue)

    // Opens a pack that came later. Addresses that open packs have already keep their assets; a newer version of an
    // open pack takes that pack's place.
    bool open(const QString& pack);

    bool has(const QString& address) const;
    QString find(const QString& address) const;    // its full address; empty and one log line: there is none
    QByteArray read(const QString& address) const; // empty: there is none
    QString url(const QString& address) const;     // for the template engine, fonts and readers that want a file name
    QStringList addresses(const QString& folder) const; // all below "pictures", "tables", …
    void freeMemory() const; // takes what was read of the packs out of memory; the system's file cache still has it

    QQuickItem* make(const QString& templateAddress, QQuickItem* parent); // null and one log line: there is none
    void forget(const QString& templateAddress); // frees what makes the next item quickly; items that exist stay

    // What a picture is made of. Without a badge it is one picture; the badge is a second one, small, lower right.
    struct PictureParts {
        QString picture, badge;
    };
    PictureParts picture(const QString& address) const;

private:
    void readIndex(const QString& pack);
    void add(const QString& address);
    QString lookUp(const QString& address) const; // as find(), but logs nothing

    QHash<QString, QString> m_byName;     // full address and simple name -> full address
    QHash<QString, QString> m_byCode;     // "2764" -> "2764-fe0f", the simple name of the file that has it
    QHash<QString, PictureParts> m_atlas; // "Items[Blender_4]" -> parts
    QHash<QString, QQmlComponent*> m_components;
    QStringList m_packs;
    mutable QSet<QString> m_unknown; // already logged
};
Catalogue& catalogue();
