#include "sdk/core/data/StringUtil.h"
#include "engine/data/Gzip.h"
#include <QLocale>
#include <QRegularExpression>
#include <QtEndian>

namespace Quelto::StringUtil {

static bool matches(const QString& text, const char* pattern)
{
    return QRegularExpression(QLatin1String(pattern)).match(text).hasMatch();
}
bool IsAlpha(const QString& text) { return matches(text, "^[a-zA-Z]+$"); }
bool IsNumeric(const QString& text) { return matches(text, "^[0-9]+$"); }
bool IsAlphaNumeric(const QString& text) { return matches(text, "^[a-zA-Z0-9]+$"); }
bool IsAlphaNumericWithUnderscore(const QString& text) { return matches(text, "^[a-zA-Z0-9_]+$"); }

// The length of the text in four bytes, the smallest first, then its gzip stream, all of it in Base64.
QString CompressGZIP(const QString& text)
{
    const QByteArray bytes = text.toUtf8();
    QByteArray block(4, Qt::Uninitialized);
    qToLittleEndian(qint32(bytes.size()), block.data());
    return QString::fromLatin1((block + gzip(bytes)).toBase64());
}

QString DecompressGZIP(const QString& packed, int largest)
{
    const QByteArray block
        = QByteArray::fromBase64Encoding(packed.toLatin1(), QByteArray::AbortOnBase64DecodingErrors).decoded;
    if (block.size() < 4)
        return {};
    const qint32 length = qFromLittleEndian<qint32>(block.data());
    const auto bytes = length >= 0 && length <= largest ? gunzip(block.mid(4), length) : std::nullopt;
    if (!bytes || bytes->size() != length)
        return {};
    return length ? QString::fromUtf8(*bytes) : "";
}

QString FormatXNum(int number) { return "X" + QString::number(number); }

QString FormatNum(int number, int figureLimit)
{
    const QString figures = QString::number(number);
    if (number < 0 || figureLimit < 1)
        return figures;
    if (figures.size() > figureLimit)
        return QString(figureLimit, '9') + "+";
    return QLocale(QLocale::English).toString(number);
}

QString FormatString(const QString& text, int limit)
{
    return text.size() <= limit ? text : text.left(qMax(limit - 3, 0)) + "...";
}

QString ProgressString(float progress) { return QString::number(int(progress * 100)) + "%"; }

QString FormatTime(int seconds)
{
    seconds = qMax(seconds, 0);
    const QString rest = QString::asprintf("%02d:%02d", seconds % 3600 / 60, seconds % 60);
    return seconds >= 3600 ? QString::asprintf("%02d:", seconds / 3600) + rest : rest;
}

}
