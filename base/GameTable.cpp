#include "base/GameTable.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/DateTimeExtensions.h"

namespace ConvertExtensions = Quelto::ConvertExtensions;

template <class T> static bool read(const Json& cell, T& field)
{
    const auto value = ConvertExtensions::Parse<T>(ConvertExtensions::Text(cell));
    field = value.value_or(field);
    return value.has_value();
}

QString TableRow::Text(std::string_view column) const { return ConvertExtensions::Text(Cell(column)); }

QStringList TableRow::Parts(std::string_view column, QChar separator) const
{
    return Text(column).split(separator, Qt::SkipEmptyParts);
}

bool TableRow::Read(std::string_view column, QString& field) const
{
    if (!Has(column))
        return false;
    field = Text(column);
    return true;
}

bool TableRow::Read(std::string_view column, int& field) const { return read(Cell(column), field); }

bool TableRow::Read(std::string_view column, float& field) const { return read(Cell(column), field); }

bool TableRow::Read(std::string_view column, bool& field) const
{
    const QString text = Text(column).trimmed().toLower();
    if (text != "true" && text != "false")
        return false;
    field = text == "true";
    return true;
}

bool TableRow::Read(std::string_view column, QDateTime& field, Qt::TimeSpec zoneless) const
{
    const QDateTime date = Quelto::DateTimeExtensions::ParseDate(Text(column), zoneless);
    if (date.isValid())
        field = date;
    return date.isValid();
}
