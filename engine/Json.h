// JSON values that keep the order of their members, and the reader and writer for them.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

class Json {
public:
    using Array = std::vector<Json>;
    using Object = std::vector<std::pair<std::string, Json>>;

    Json() = default; // null
    Json(std::nullptr_t) {}
    Json(bool value) : m_value(value) {}
    Json(int value) : m_value(int64_t(value)) {}
    Json(int64_t value) : m_value(value) {}
    Json(double value) : m_value(value) {}
    Json(const char* text) : m_value(std::string(text)) {}
    Json(std::string text) : m_value(std::move(text)) {}
    Json(Array values) : m_value(std::move(values)) {}
    Json(Object members) : m_value(std::move(members)) {}

    // `lenient` also takes what hand-edited tables contain: comments, trailing commas, unquoted names, single quotes.
    struct Fault {
        size_t position = 0;
        std::string what; // empty: none
    };
    static Json parse(std::string_view text, Fault* fault = nullptr, bool lenient = false); // null where faulty
    std::string write(int indent = -1) const;                                               // -1: one line

    bool isNull() const { return std::holds_alternative<std::nullptr_t>(m_value); }
    bool isArray() const { return std::holds_alternative<Array>(m_value); }
    bool isObject() const { return std::holds_alternative<Object>(m_value); }
    bool isText() const { return std::holds_alternative<std::string>(m_value); }
    bool isNumber() const;

    // Each gives the fallback where the value is of another kind. Numbers convert into each other, texts do not.
    bool toBool(bool fallback = false) const;
    int64_t toInt(int64_t fallback = 0) const;
    double toDouble(double fallback = 0) const;
    const std::string& toText() const; // empty where it is none
    const Array& array() const;        // empty where it is none
    const Object& object() const;

    const Json* find(std::string_view name) const;       // so that absent and null differ; linear
    const Json& operator[](std::string_view name) const; // null where absent
    Json& set(std::string_view name, Json value);        // makes it an object; a known member keeps its place
    Json& add(Json value);                               // makes it an array

    bool operator==(const Json&) const = default;

private:
    std::variant<std::nullptr_t, bool, int64_t, double, std::string, Array, Object> m_value;
};
