// A table of the game: rows whose cells are named like the columns of the sheet they come from.
//
//   for (const TableRow row : GameConfig::GetTable("LevelAndReward"))
//       row.Read("Level", definition.Level);
//
// A cell is read as text, whatever it holds. What can't be read leaves the field as it was.
#pragma once
#include "engine/data/Json.h"
#include <QDateTime>
#include <QStringList>
#include <memory>

class TableRow {
public:
    explicit TableRow(const Json& cells) : m_cells(cells) {}
    explicit TableRow(const Json&&) = delete; // the cells must outlive the row, which has no copy

    const Json& Cell(std::string_view column) const { return m_cells[column]; } // null where absent
    bool Has(std::string_view column) const { return !Cell(column).isNull(); }
    QString Text(std::string_view column) const;                             // empty where absent
    QStringList Parts(std::string_view column, QChar separator = ';') const; // empty parts are left out
    bool IsX(std::string_view column) const { return Text(column) == "x"; }
    bool IsTrue(std::string_view column) const { return !Text(column).compare(u"true", Qt::CaseInsensitive); }

    // Whether the field was filled.
    bool Read(std::string_view column, QString& field) const;
    bool Read(std::string_view column, int& field) const;
    bool Read(std::string_view column, float& field) const;
    bool Read(std::string_view column, bool& field) const; // "true" or "false", in small or capital letters
    // `zoneless`: whose time it is where the text names no zone, UTC or Qt::LocalTime. The field is in UTC.
    bool Read(std::string_view column, QDateTime& field, Qt::TimeSpec zoneless = Qt::UTC) const;

private:
    const Json& m_cells;
};

class GameTable {
public:
    GameTable() = default;
    explicit GameTable(std::shared_ptr<const Json> rows) : m_rows(std::move(rows)) {}

    struct Rows {
        const Json* at;
        TableRow operator*() const { return TableRow(*at); }
        Rows& operator++() { return ++at, *this; }
        bool operator!=(const Rows& other) const { return at != other.at; }
    };
    Rows begin() const { return { m_rows ? m_rows->array().data() : nullptr }; }
    Rows end() const { return { m_rows ? m_rows->array().data() + m_rows->array().size() : nullptr }; }
    bool isEmpty() const { return !(begin() != end()); }

private:
    std::shared_ptr<const Json> m_rows; // these rows stay, even when a newer document comes
};
