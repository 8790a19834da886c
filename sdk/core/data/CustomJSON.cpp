#include "sdk/core/data/CustomJSON.h"
#include "sdk/core/data/ConvertExtensions.h"
#include <charconv>
#include <unordered_map>

namespace Quelto::CustomJSON {

namespace {

class Reader {
public:
    Reader(std::string_view text, bool omitError) : m_text(text), m_omitError(omitError) {}
    Json readValue() { return readValue(nextToken()); }

private:
    enum TOKEN {
        NONE, // a syntax error that is omitted
        COMMENTS,
        CURLY_OPEN,
        CURLY_CLOSE,
        SQUARED_OPEN,
        SQUARED_CLOSE,
        COLON,
        COMMA,
        STRING,
        NUMBER,
        TRUE,
        FALSE,
        NULL_
    };
    static constexpr int deepest = 200; // each level is one on our stack

    bool isAtEnd() const { return m_at >= m_text.size(); }
    char next() const { return isAtEnd() ? '\0' : m_text[m_at]; }

    TOKEN fail()
    {
        if (m_omitError)
            return NONE;
        throw Error("Invalid JSON: " + place());
    }

    QString place() const // "(line:column) what stands around it"
    {
        const QString text = QString::fromUtf8(m_text.data(), m_text.size());
        const qsizetype at = QString::fromUtf8(m_text.data(), m_at).size();
        const auto isBreak = [&text](qsizetype i) { return text[i] == '\n' || text[i] == '\r'; };
        qsizetype line = 1, start = 0, end = at;
        for (qsizetype i = 0; i < at; ++i)
            if (isBreak(i)) {
                line += !(i && text[i] == '\n' && text[i - 1] == '\r');
                start = i;
            }
        while (end < text.size() && end < at + 10 && !isBreak(end))
            ++end;
        const qsizetype column = at - start, from = start + qMax<qsizetype>(1, column - 10);
        return QString("(%1:%2) ").arg(line).arg(column) + text.mid(from, qMax<qsizetype>(0, end - from));
    }

    std::string_view readWord()
    {
        const auto word = m_text.substr(m_at, m_text.find_first_of(" \t\n\r{}[],:\"", m_at) - m_at);
        m_at += word.size();
        return word;
    }

    // Moves on behind ',', '}', ']' and words only. Other tokens are left to the function that reads them.
    TOKEN nextToken()
    {
        while (next() == ' ' || next() == '\t' || next() == '\n' || next() == '\r')
            ++m_at;
        if (isAtEnd())
            return fail();
        const char c = next();
        if (c == '-' || c == '.' || (c >= '0' && c <= '9'))
            return NUMBER;
        switch (c) {
        case '"':
            return STRING;
        case '#':
        case '/':
            return COMMENTS;
        case ':':
            return COLON;
        case '[':
            return SQUARED_OPEN;
        case '{':
            return CURLY_OPEN;
        case ',':
            return pass(COMMA);
        case ']':
            return pass(SQUARED_CLOSE);
        case '}':
            return pass(CURLY_CLOSE);
        }
        const auto word = readWord();
        return word == "true" ? TRUE : word == "false" ? FALSE : word == "null" ? NULL_ : fail();
    }
    TOKEN pass(TOKEN token)
    {
        ++m_at;
        return token;
    }

    void skipComment() { m_at = std::min(m_text.find_first_of("\r\n", m_at), m_text.size()); }

    Json readValue(TOKEN token)
    {
        for (; token == COMMENTS; token = nextToken())
            skipComment();
        switch (token) {
        case CURLY_OPEN:
        case SQUARED_OPEN:
            return readNested(token);
        case STRING:
            return readString();
        case NUMBER:
            return readNumber();
        case TRUE:
        case FALSE:
            return token == TRUE;
        default:
            return nullptr;
        }
    }

    Json readNested(TOKEN token)
    {
        if (m_depth == deepest) {
            fail();
            m_at = m_text.size(); // so that all levels end
            return nullptr;
        }
        ++m_at;
        ++m_depth;
        Json value = token == CURLY_OPEN ? readObject() : readArray();
        --m_depth;
        return value;
    }

    Json readObject()
    {
        Json::Object members;
        std::unordered_map<std::string, size_t> places; // a name that comes again replaces its earlier value
        for (;;) {
            const TOKEN token = nextToken();
            if (token == NONE)
                return nullptr;
            if (token == CURLY_CLOSE)
                return members;
            if (token == COMMENTS)
                skipComment();
            if (token == COMMENTS || token == COMMA)
                continue;
            std::string name = readString();
            if (nextToken() != COLON) {
                fail();
                return nullptr;
            }
            ++m_at;
            const auto [known, isNew] = places.try_emplace(name, members.size());
            if (isNew)
                members.emplace_back(std::move(name), nullptr);
            members[known->second].second = readValue();
        }
    }

    Json readArray()
    {
        Json::Array values;
        for (;;) {
            const TOKEN token = nextToken();
            if (token == SQUARED_CLOSE)
                return values;
            if (token == NONE || (token == COLON && fail() == NONE)) // a colon would be met again for ever
                return nullptr;
            if (token == COMMENTS)
                skipComment();
            else if (token != COMMA)
                values.push_back(readValue(token));
        }
    }

    std::string readString() // up to the end of the text where the closing quote is missing
    {
        std::string read;
        m_at += !isAtEnd(); // the opening quote
        while (!isAtEnd()) {
            const size_t from = m_at;
            while (!isAtEnd() && next() != '"' && next() != '\\')
                ++m_at;
            read += m_text.substr(from, m_at - from);
            if (isAtEnd() || m_text[m_at++] == '"')
                break;
            readEscape(read);
        }
        return read;
    }

    void readEscape(std::string& into) // an unknown escape is dropped
    {
        static constexpr std::string_view names = "\"\\/bfnrt", meant = "\"\\/\b\f\n\r\t";
        if (isAtEnd())
            return;
        if (next() == 'u') {
            into += readUnits().toStdString();
            return;
        }
        if (const auto which = names.find(next()); which != names.npos)
            into += meant[which];
        do
            ++m_at;
        while ((next() & 0xc0) == 0x80); // the other bytes of the same character
    }

    QString readUnits() // all \u in a row, as two of them may be one character
    {
        QString units;
        do {
            const auto digits = m_text.substr(m_at + 1, 4);
            uint16_t unit = 0;
            if (digits.size() < 4 || std::from_chars(digits.begin(), digits.end(), unit, 16).ptr != digits.end())
                throw Error("Invalid JSON: \\u needs four hexadecimal digits " + place());
            units += QChar(unit);
            m_at += 5;
        } while (m_text.substr(m_at, 2) == "\\u" && ++m_at);
        return units;
    }

    Json readNumber()
    {
        const auto word = readWord();
        return word.find('.') == word.npos ? readNumber<int64_t>(word) : readNumber<double>(word);
    }
    template <class T> Json readNumber(std::string_view word) const
    {
        T value = 0;
        const auto [end, fault] = std::from_chars(word.begin(), word.end(), value);
        if (fault != std::errc() || end != word.end())
            throw Error(
                "Invalid JSON: '" + QString::fromUtf8(word.data(), word.size()).left(30) + "' is no number " + place());
        return value;
    }

    const std::string_view m_text;
    const bool m_omitError;
    size_t m_at = 0;
    int m_depth = 0;
};

template <class T> T convert(const Json& value) { return value.isNull() ? T() : ConvertExtensions::Require<T>(value); }

template <class T> T member(const Json& object, std::string_view key, const T& fallback)
{
    const Json& value = object[key];
    return value.isNull() ? fallback : convert<T>(value);
}

}

Json Deserialize(const QString& text, bool omitError)
{
    if (!text.isEmpty())
        return Reader(text.toStdString(), omitError).readValue();
    if (!omitError)
        throw Error("Invalid JSON: json string is null or empty.");
    return nullptr;
}

QString Serialize(const Json& value, bool toUnicodeString)
{
    const QString text = QString::fromStdString(value.write());
    if (!toUnicodeString)
        return text;
    QString plain;
    for (const QChar c : text) // letters other than ASCII stand only inside quotes
        plain += c.unicode() > 126 ? "\\u" + QString::number(c.unicode(), 16).rightJustified(4, '0') : QString(c);
    return plain;
}

QString s(const Json& value) { return convert<QString>(value); }
bool b(const Json& value) { return convert<bool>(value); }
qint64 l(const Json& value) { return convert<qint64>(value); }
int i(const Json& value) { return convert<int>(value); }
int si(const Json& value) { return convert<short>(value); }
double d(const Json& value) { return convert<double>(value); }
float f(const Json& value) { return convert<float>(value); }

QString GetString(const Json& object, std::string_view key, const QString& fallback)
{
    return member(object, key, fallback);
}
bool GetBool(const Json& object, std::string_view key, bool fallback) { return member(object, key, fallback); }
qint64 GetLong(const Json& object, std::string_view key, qint64 fallback) { return member(object, key, fallback); }
int GetInt(const Json& object, std::string_view key, int fallback) { return member(object, key, fallback); }
double GetDouble(const Json& object, std::string_view key, double fallback) { return member(object, key, fallback); }
float GetFloat(const Json& object, std::string_view key, float fallback) { return member(object, key, fallback); }

void Set(Json& list, qsizetype index, Json item)
{
    if (index < 0 || !list.isArray())
        return;
    Json::Array values = list.array();
    values.resize(qMax(values.size(), size_t(index) + 1));
    values[index] = std::move(item);
    list = std::move(values);
}

void RemoveAt(Json& list, qsizetype index)
{
    Json::Array values = list.array();
    if (index < 0 || size_t(index) >= values.size())
        return;
    values.erase(values.begin() + index);
    list = std::move(values);
}

void Remove(Json& object, std::string_view key)
{
    Json::Object members = object.object();
    if (std::erase_if(members, [key](const auto& member) { return member.first == key; }))
        object = std::move(members);
}

void ChangeKeyName(Json& object, std::string_view before, std::string_view after)
{
    Json value = object[before];
    if (value.isNull())
        return;
    Remove(object, before);
    object.set(after, std::move(value));
}

}
