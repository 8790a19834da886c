#include "engine/data/Salvage.h"
#include <QFile>
#include <QSet>
#include <QtEndian>

// SQLite's files are described at sqlite.org/fileformat2.html. The table of a Store is a tree of pages, whose records
// hold collection, key and value; what is too long for a page goes on in others.
namespace {
constexpr int pageSize = 4096;

struct Reader {
    QHash<quint32, QByteArray> pages; // by number, from 1
    Salvaged found {};

    template <class T> static T number(const QByteArray& bytes, qsizetype at)
    {
        return at >= 0 && at + qsizetype(sizeof(T)) <= bytes.size() ? qFromBigEndian<T>(bytes.constData() + at) : 0;
    }
    static quint64 shortened(const QByteArray& bytes, qsizetype& at) // seven bits a byte, the last one below 128
    {
        quint64 value = 0;
        for (int i = 0; i < 8 && at < bytes.size(); ++i) {
            const quint8 byte = bytes[at++];
            value = value << 7 | (byte & 127);
            if (byte < 128)
                break;
        }
        return value;
    }

    void readFile(const QByteArray& file)
    {
        for (qsizetype i = 0; i * pageSize < file.size(); ++i)
            pages[quint32(i + 1)] = file.mid(i * pageSize, pageSize);
    }
    void readLog(const QByteArray& log) // newer pages; those of a write that was never finished don't count
    {
        constexpr int begin = 32, header = 24;
        const auto run = number<quint64>(log, begin + 8); // pages of older logs may lie behind, with another mark
        QHash<quint32, QByteArray> unfinished;
        for (qsizetype at = begin; at + header + pageSize <= log.size() && number<quint64>(log, at + 8) == run;
             at += header + pageSize) {
            unfinished[number<quint32>(log, at)] = log.mid(at + header, pageSize);
            if (number<quint32>(log, at + 4))
                pages.insert(std::exchange(unfinished, {}));
        }
    }

    void readPage(const QByteArray& page)
    {
        const bool isInner = page.startsWith('\2'), isOuter = page.startsWith('\12');
        for (int i = 0; i < number<quint16>(page, 3) && i < pageSize / 4; ++i) {
            const int at = number<quint16>(page, (isInner ? 12 : 8) + 2 * i);
            if (!readRecord(page, isInner ? at + 4 : at) && (isInner || isOuter)) // other pages may hold no records
                ++found.damaged;
        }
    }

    bool readRecord(const QByteArray& page, qsizetype at)
    {
        constexpr int most = (pageSize - 12) * 64 / 255 - 23, least = (pageSize - 12) * 32 / 255 - 23;
        const auto size = qsizetype(shortened(page, at));
        if (size < 4 || size > 100'000'000)
            return false;
        const auto rest = least + (size - least) % (pageSize - 4);
        const auto here = size <= most ? size : rest <= most ? rest : least;
        QByteArray record = page.mid(at, here);
        if (record.size() < here)
            return false;
        QSet<quint32> seen;
        for (auto next = size > here ? number<quint32>(page, at + here) : 0; next && record.size() < size;) {
            const QByteArray more = pages.value(next);
            record += more.mid(4, size - record.size());
            seen << next;
            next = seen.contains(number<quint32>(more, 0)) ? 0 : number<quint32>(more, 0);
        }
        return keep(record, size);
    }

    bool keep(const QByteArray& record, qsizetype size)
    {
        qsizetype at = 0, lengths[3];
        const auto header = qsizetype(shortened(record, at));
        for (int i = 0; i < 3; ++i) { // collection and key are texts, the value is bytes
            const auto kind = qsizetype(shortened(record, at));
            const int smallest = i < 2 ? 13 : 12;
            if (kind < smallest || (kind - smallest) % 2)
                return false;
            lengths[i] = (kind - smallest) / 2;
        }
        const auto key = header + lengths[0], value = key + lengths[1];
        if (at != header || value + lengths[2] != size || value > record.size())
            return false;
        const auto names = QByteArrayView(record).sliced(header, value - header);
        if (!names.isValidUtf8())
            return false;
        found.values.insert({ QString::fromUtf8(names.first(lengths[0])), QString::fromUtf8(names.sliced(lengths[0])) },
            record.mid(value));
        return record.size() == size;
    }
};
}

static QByteArray bytesOf(const QString& name)
{
    QFile file(name);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

Salvaged salvage(const QString& file)
{
    Reader reader;
    reader.readFile(bytesOf(file));
    reader.readLog(bytesOf(file + "-wal"));
    for (const auto& [number, page] : reader.pages.asKeyValueRange())
        if (number > 1) // the first page only lists the tables
            reader.readPage(page);
    return reader.found;
}
