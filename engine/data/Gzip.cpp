/*
 * Packs and unpacks whole byte arrays in memory with zlib; both functions use the same format
 * number, so gunzip reads what gzip writes.
 */
#include "engine/data/Gzip.h"
#include <zlib.h>

static constexpr int gzipFormat = 15 + 16; // the largest window, with gzip's header and checksum

QByteArray gzip(const QByteArray& bytes)
{
    z_stream stream {};
    deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, gzipFormat, 8, Z_DEFAULT_STRATEGY);
    // deflateBound gives the worst case for this stream, so one deflate call with Z_FINISH has
    // room for everything.
    QByteArray packed(qsizetype(deflateBound(&stream, bytes.size())), Qt::Uninitialized);
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data()));
    stream.avail_in = bytes.size();
    stream.next_out = reinterpret_cast<Bytef*>(packed.data());
    stream.avail_out = packed.size();
    deflate(&stream, Z_FINISH);
    packed.resize(qsizetype(stream.total_out));
    deflateEnd(&stream);
    return packed;
}

std::optional<QByteArray> gunzip(const QByteArray& packed, qint64 largest)
{
    z_stream stream {};
    inflateInit2(&stream, gzipFormat);
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
    stream.avail_in = packed.size();
    QByteArray bytes;
    int state = Z_OK;
    // The size is checked between parts, so the result passes the limit by one part at most. Input
    // that stops early ends the loop with Z_BUF_ERROR.
    while (state == Z_OK && bytes.size() <= largest) {
        char part[32768];
        stream.next_out = reinterpret_cast<Bytef*>(part);
        stream.avail_out = sizeof part;
        state = inflate(&stream, Z_NO_FLUSH);
        bytes.append(part, sizeof part - stream.avail_out);
    }
    inflateEnd(&stream);
    if (state != Z_STREAM_END || bytes.size() > largest)
        return {};
    return bytes;
}
