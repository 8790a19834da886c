// JSON values that keep the order of their members, and the reader and writer for them.
//
//   const Json table = Json::parse(catalogue().read("items"), nullptr, true);
//   for (const Json& row : table.array())
//       row["key"].toText(), row["worth"].toInt();
#pragma once
#include <QByteArrayView>
#include <QString>
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

class Json {
public:
    using Array = std::vector<Json>;
    using Object = std::vector<std::pair<std::string, Json>>; // a name may stand twice: the last one counts

    Json() = default; // null
    Json(std::nullptr_t) {}
    Json(bool value) : m_value(value) {}
    Json(std::integral auto value) : m_value(int64_t(value)) {}
    Json(double value) : m_value(value) {}
    Json(const char* text) : m_value(std::string(text)) {}
    Json(std::string text) : m_value(std::move(text)) {}
    Json(const QString& text) : m_value(text.toStdString()) {}
    Json(Array values) : m_value(std::move(values)) {}
    Json(Object members) : m_value(std::move(members)) {}
    Json(const void*) = delete; // without this, any pointer would become `true`

    // `lenient` also takes what hand-edited tables contain: comments (# or / to the end of the line), missing and spare
    // commas, unquoted names, single quotes. Numbers too large for their kind become the nearest one there is, bytes
    // that are no UTF-8 the replacement character.
    struct Fault {
        int line = 0, column = 0;
        std::string what; // "line 3, column 7: a comma or ] is missing"; empty: none
    };
    static Json parse(QByteArrayView text, Fault* fault = nullptr, bool lenient = false); // null where faulty
    static Array wholeObjects(QByteArrayView damaged); // what is left of a list: the outermost objects that are whole
    std::string write(int indent = -1) const;          // -1: one line

    bool isNull() const { return std::holds_alternative<std::nullptr_t>(m_value); }
    bool isArray() const { return std::holds_alternative<Array>(m_value); }
    bool isObject() const { return std::holds_alternative<Object>(m_value); }
    bool isText() const { return std::holds_alternative<std::string>(m_value); }
    bool isNumber() const;

    // Each gives the fallback where the value is of another kind. Numbers convert into each other, texts do not.
    bool toBool(bool fallback = false) const;
    int64_t toInt(int64_t fallback = 0) const; // rounded; the fallback also for a number that is too large
    double toDouble(double fallback = 0) const;
    const std::string& toText() const; // empty: the value is no text
    QString toQString() const { return QString::fromStdString(toText()); }
    const Array& array() const; // empty: the value is no array
    const Object& object() const;

    const Json* find(std::string_view name) const;       // nullptr: absent, unlike a member that is null; linear
    const Json& operator[](std::string_view name) const; // null where absent
    const Json& operator[](size_t index) const;          // null behind the end
    Json& set(std::string_view name, Json value);        // makes it an object; a known member keeps its place
    Json& add(Json value);                               // makes it an array

    bool operator==(const Json& other) const; // 1 and 1.0 are equal

private:
    struct Reader;
    struct Writer;
    std::variant<std::nullptr_t, bool, int64_t, double, std::string, Array, Object> m_value;
};
