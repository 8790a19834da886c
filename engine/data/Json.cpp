/*
 * Turns JSON text into Json values and back, and gives access to them that falls back instead of
 * failing. Reader moves one pointer through the text: readValue chooses by the first character,
 * and arrays and objects call it again for what they hold. A mistake is thrown as a Failure with
 * its place; parse makes a line and column of it, wholeObjects just searches on. Writer visits the
 * value held and recurses through lists the same way. Lookups that find nothing return a shared
 * empty value, so they can be chained.
 */
#include "engine/data/Json.h"
#include <charconv>
#include <locale>
#include <sstream>

// Works on the caller's bytes without copying them, so these must outlive it. After a Failure the
// position and depth are left as they were, and the reader is not used again.
struct Json::Reader {
    struct Failure {
        const char* where;
        std::string what;
    };
    static constexpr int deepest = 200; // levels of brackets; each takes room on the program's stack

    const char *at, *end;
    bool lenient;
    int depth = 0;

    [[noreturn]] void fail(std::string what) const { throw Failure { at, std::move(what) }; }
    // The '\0' at the end saves callers a bounds check, but a zero byte in the text looks the
    // same; where the end matters, at is compared with end.
    char next() const { return at < end ? *at : '\0'; }
    bool take(char c)
    {
        if (at == end || *at != c)
            return false;
        ++at;
        return true;
    }

    void skipComment()
    {
        const std::string_view left(at, end - at);
        const bool block = left.starts_with("/*");
        const auto length = block ? left.find("*/", 2) : left.find_first_of("\r\n");
        if (block && length == left.npos)
            fail("the comment has no end");
        at = length == left.npos ? end : at + length + (block ? 2 : 0);
    }

    void skip()
    {
        for (;;) {
            while (at < end && (*at == ' ' || *at == '\n' || *at == '\r' || *at == '\t'))
                ++at;
            if (!lenient || (next() != '/' && next() != '#'))
                return;
            skipComment();
        }
    }

    // Looks ahead without moving: the characters up to the next space, bracket, comma, colon,
    // quote, '#' or '/'. It is empty if one of these or the end comes at once, which is how
    // readNumber knows that a number is over.
    std::string_view word() const
    {
        const std::string_view left(at, end - at);
        return left.substr(0, left.find_first_of(" \t\r\n{}[],:\"'#/"));
    }

    // Needs a Json just made: for the word null nothing is stored, and the value stays as it
    // began.
    void readValue(Json& into)
    {
        skip();
        const char c = next();
        if (c == '"' || (c == '\'' && lenient))
            readText(into.m_value.emplace<std::string>());
        else if (c == '{')
            readObject(into.m_value.emplace<Object>());
        else if (c == '[')
            readArray(into.m_value.emplace<Array>());
        else if (c == '-' || (c >= '0' && c <= '9') || (c == '.' && lenient))
            readNumber(into);
        else
            readWord(into);
    }

    void readWord(Json& into)
    {
        const auto found = word();
        if (found == "true" || found == "false")
            into.m_value = found == "true";
        else if (found.empty())
            fail(at == end ? "the text ends too early" : "a value is missing");
        else if (found != "null")
            fail("'" + std::string(found.substr(0, 30)) + "' is no value");
        at += found.size();
    }

    ptrdiff_t skipDigits() // returns how many there were
    {
        const char* const from = at;
        while (at < end && *at >= '0' && *at <= '9')
            ++at;
        return at - from;
    }

    // Scans the shape first and converts afterwards. Strict text needs digits before the point and
    // after it, and no leading zero: "01" has zero set and whole == 2, so it fails. Lenient text
    // may have "01", ".5" or "5.", but at least one digit. "1e" and "12ab" fail in both, the first
    // for want of a power, the second because a word is left over.
    void readNumber(Json& into)
    {
        const char* const from = at;
        take('-');
        const bool zero = next() == '0';
        const auto whole = skipDigits();
        const bool hasPoint = take('.');
        const auto part = hasPoint ? skipDigits() : 0;
        const bool hasPower = take('e') || take('E');
        if (hasPower && !take('-'))
            take('+');
        const bool complete = (!hasPower || skipDigits()) && word().empty();
        const bool plain = whole && (!zero || whole == 1) && (!hasPoint || part);
        if (!complete || !(plain || (lenient && whole + part))) {
            // Back to the start, so that the fault points there and word() quotes the number
            // whole, such as '1.2.3'.
            at = from;
            fail("'" + std::string(word().substr(0, 30)) + "' is no number");
        }
        // Whole numbers stay exact as long as they fit 64 bits; 9223372036854775808 is one too
        // large and becomes a double.
        int64_t exact = 0;
        if (!hasPoint && !hasPower && std::from_chars(from, at, exact).ec == std::errc())
            into.m_value = exact;
        else
            into.m_value = readDouble(from);
    }

    double readDouble(const char* from) const
    {
        double value = 0;
        if (std::from_chars(from, at, value).ec == std::errc())
            return value;
        std::istringstream stream(std::string(from, at)); // slow, but gives the nearest number where one is too large
        // Otherwise the program's locale could expect a comma for the decimal point.
        stream.imbue(std::locale::classic());
        stream >> value;
        return value;
    }

    // Starts on the opening quote and copies whole runs between the characters that need care. The
    // other kind of quote is plain text here.
    void readText(std::string& into)
    {
        const char quote = *at++;
        for (;;) {
            const char* const from = at;
            // Without the cast, the bytes of UTF-8 characters would be negative where char is
            // signed, and pass for control characters.
            while (at < end && *at != quote && *at != '\\' && uint8_t(*at) >= ' ')
                ++at;
            into.append(from, at);
            if (at == end)
                fail("a closing quote is missing");
            if (take(quote))
                return;
            if (take('\\'))
                readEscape(into);
            else if (lenient)
                into += *at++;
            else
                fail("a line break or tab inside quotes");
        }
    }

    // Starts behind the backslash. The two strings match by position: 'n' is at 5 in names, and
    // the line feed at 5 in meant. Lenient text keeps an unknown character as it is, so \' gives a
    // plain quote.
    void readEscape(std::string& into)
    {
        static constexpr std::string_view names = "\"\\/bfnrt", meant = "\"\\/\b\f\n\r\t";
        const char c = next();
        if (const auto i = names.find(c); i != names.npos)
            into += meant[i];
        else if (c == 'u')
            return readCode(into);
        else if (lenient && at < end)
            into += c;
        else
            fail("unknown character after \\");
        ++at;
    }

    // Starts on the 'u' and ends behind the digits. from_chars stops at the first character that
    // is no hexadecimal digit, so comparing its end with at + 5 makes sure there were four.
    char32_t readUnit() // uXXXX
    {
        uint16_t unit = 0;
        if (end - at < 5 || std::from_chars(at + 1, at + 5, unit, 16).ptr != at + 5)
            fail("\\u needs four hexadecimal digits");
        at += 5;
        return unit;
    }

    void readCode(std::string& into)
    {
        char32_t code = readUnit();
        if (QChar::isHighSurrogate(code) && end - at > 1 && at[0] == '\\' && at[1] == 'u') {
            const char* const second = at++;
            const char32_t low = readUnit();
            if (QChar::isLowSurrogate(low))
                code = QChar::surrogateToUcs4(char16_t(code), char16_t(low));
            else
                at = second; // no surrogate pair: the second code is a character of its own
        }
        if (QChar::isSurrogate(code))
            code = QChar::ReplacementCharacter;
        if (code < 0x80)
            into += char(code);
        else
            into += QString::fromUcs4(&code, 1).toStdString();
    }

    // Called before each value, and takes the comma or the closing bracket. In strict text a comma
    // promises another value, so "[1,]" returns false here and then fails in readValue. Lenient
    // text may have any number of commas or none: "[1 2,,3,]" holds 1, 2 and 3.
    bool closes(char bracket, bool first) // false: another value follows
    {
        skip();
        if (lenient)
            while (take(','))
                skip();
        else if (!first && take(','))
            return false;
        if (take(bracket))
            return true;
        if (at == end || (!first && !lenient))
            fail(bracket == ']' ? "a comma or ] is missing" : "a comma or } is missing");
        return false;
    }

    void enter()
    {
        if (++depth > deepest)
            fail("too many brackets inside each other");
        ++at;
    }

    void readArray(Array& into)
    {
        enter();
        // An empty list means that no value has been read yet, so no comma is due. The new element
        // is filled in place; reading it adds only to lists inside it.
        while (!closes(']', into.empty()))
            readValue(into.emplace_back());
        --depth;
    }

    void readObject(Object& into)
    {
        enter();
        // A name that comes twice is stored twice; find() later takes the last.
        while (!closes('}', into.empty())) {
            auto& [name, value] = into.emplace_back();
            readName(name);
            skip();
            if (!take(':'))
                fail("a colon is missing");
            readValue(value);
        }
        --depth;
    }

    void readName(std::string& into)
    {
        skip();
        if (next() == '"' || (next() == '\'' && lenient))
            return readText(into);
        // A bare name ends before its colon at the latest. It can't be empty, while "" in quotes
        // is a valid name.
        into = lenient ? word() : std::string_view();
        if (into.empty())
            fail("a name in quotes is missing");
        at += into.size();
    }
};

// Counts from the text before the mistake. Columns are characters, not bytes: the bytes 10xxxxxx
// that continue a UTF-8 character are left out, so after two letters é the column is 3, not 5.
static Json::Fault describe(std::string_view before, const std::string& what)
{
    const auto isNewCharacter = [](char c) { return (c & 0xc0) != 0x80; };
    Json::Fault fault;
    fault.line = 1 + int(std::count(before.begin(), before.end(), '\n'));
    before.remove_prefix(before.rfind('\n') + 1); // in the first line nothing goes: npos + 1 is 0
    fault.column = 1 + int(std::count_if(before.begin(), before.end(), isNewCharacter));
    fault.what = "line " + std::to_string(fault.line) + ", column " + std::to_string(fault.column) + ": " + what;
    return fault;
}

// Returns null for a mistake, but also for the text "null"; only the fault tells them apart. It is
// emptied first, so a caller can use one again.
Json Json::parse(QByteArrayView bytes, Fault* fault, bool lenient)
{
    // Bytes that are no UTF-8 are replaced by U+FFFD, so that texts in the result are valid. The
    // copy must live as long as text, which points into it.
    const std::string repaired = bytes.isValidUtf8() ? "" : QString::fromUtf8(bytes).toStdString();
    std::string_view text = repaired.empty() ? std::string_view(bytes.data(), bytes.size()) : repaired;
    if (text.starts_with("\xef\xbb\xbf")) // some editors begin a file with this mark
        text.remove_prefix(3);
    Json value;
    Reader reader { text.data(), text.data() + text.size(), lenient };
    if (fault)
        *fault = {};
    try {
        reader.readValue(value);
        reader.skip();
        if (reader.at != reader.end)
            reader.fail("more text follows after the end");
    } catch (const Reader::Failure& failure) {
        if (fault)
            *fault = describe(text.substr(0, failure.where - text.data()), failure.what);
        return nullptr;
    }
    return value;
}

// Tries a strict read at every '{'. After a success it goes on behind the object, so objects
// inside it are not listed again; after a failure it goes on one byte later, and so finds whole
// objects in a broken one: {"a":{"b":1}, gives {"b":1}. A brace inside quotes is tried as well.
Json::Array Json::wholeObjects(QByteArrayView damaged)
{
    Array found;
    const char* const end = damaged.data() + damaged.size();
    for (const char* at = damaged.data(); (at = std::find(at, end, '{')) != end;) {
        Reader reader { at, end, false };
        Json object;
        try {
            reader.readValue(object);
            found.push_back(std::move(object));
            at = reader.at;
        } catch (const Reader::Failure&) {
            ++at;
        }
    }
    return found;
}

// A negative indent writes everything on one line; 0 breaks lines without indenting them.
struct Json::Writer {
    std::string& out;
    const int indent;
    int depth = 0;

    void write(const Json& json) { std::visit(*this, json.m_value); }
    void operator()(std::nullptr_t) { out += "null"; }
    void operator()(bool value) { out += value ? "true" : "false"; }
    void operator()(int64_t value) { writeNumber(value); }
    void operator()(double value)
    {
        // JSON has no infinity or NaN, so they become null. The range for fixed notation also
        // keeps the digits within writeNumber's 32 characters. 3.0 is written as 3 and read back
        // as a whole number, which operator== takes as equal.
        const double size = std::abs(value);
        if (!std::isfinite(value))
            (*this)(nullptr);
        else if (size == 0 || (size >= 1e-5 && size < 1e15))
            writeNumber(value, std::chars_format::fixed); // 100000, not 1e+05, which not every reader takes
        else
            writeNumber(value);
    }
    void operator()(const std::string& text)
    {
        out += '"';
        const char* from = text.data();
        for (const char& c : text)
            if (uint8_t(c) < ' ' || c == '"' || c == '\\') {
                out.append(from, &c);
                writeSpecial(c);
                from = &c + 1;
            }
        out.append(from, text.data() + text.size());
        out += '"';
    }
    void operator()(const Array& values)
    {
        writeList("[]", values, [this](const Json& value) { write(value); });
    }
    void operator()(const Object& members)
    {
        writeList("{}", members, [this](const auto& member) {
            (*this)(member.first);
            out += indent < 0 ? ":" : ": ";
            write(member.second);
        });
    }

    // Without a precision, to_chars writes the fewest digits that give the same number again: 0.1
    // stays 0.1.
    void writeNumber(auto... value)
    {
        char digits[32];
        out.append(digits, std::to_chars(digits, std::end(digits), value...).ptr);
    }

    void writeSpecial(char c)
    {
        static constexpr std::string_view special = "\"\\\b\f\n\r\t", names = "\"\\bfnrt";
        if (const auto i = special.find(c); i != special.npos)
            (out += '\\') += names[i];
        else
            ((out += "\\u00") += "01"[c >> 4]) += "0123456789abcdef"[c & 15];
    }

    template <class List, class F> void writeList(const char* brackets, const List& list, F writeOne)
    {
        out += brackets[0];
        ++depth;
        for (const auto& one : list) {
            // The address tells the first element, so the same loop serves arrays and objects.
            if (&one != &list.front())
                out += ',';
            newLine();
            writeOne(one);
        }
        // Lowered before the line break, so the closing bracket stands as far in as the line that
        // opened the list. An empty list gets no break and stays "[]".
        --depth;
        if (!list.empty())
            newLine();
        out += brackets[1];
    }

    void newLine()
    {
        if (indent >= 0)
            (out += '\n').append(size_t(depth) * indent, ' ');
    }
};

std::string Json::write(int indent) const
{
    std::string out;
    Writer { out, indent }.write(*this);
    return out;
}

bool Json::isNumber() const
{
    return std::holds_alternative<int64_t>(m_value) || std::holds_alternative<double>(m_value);
}

// Converts nothing: the number 1 and the text "true" both give the fallback.
bool Json::toBool(bool fallback) const
{
    const auto* value = std::get_if<bool>(&m_value);
    return value ? *value : fallback;
}

int64_t Json::toInt(int64_t fallback) const
{
    if (const auto* exact = std::get_if<int64_t>(&m_value))
        return *exact;
    const auto* value = std::get_if<double>(&m_value);
    // Rounds to the nearest whole number, by default halves to the even one: 2.5 gives 2. The
    // limit keeps llrint within 64 bits; NaN fails the comparison and gives the fallback.
    return value && std::abs(*value) < 0x1p63 ? std::llrint(*value) : fallback;
}

double Json::toDouble(double fallback) const
{
    if (const auto* exact = std::get_if<int64_t>(&m_value))
        return double(*exact);
    const auto* value = std::get_if<double>(&m_value);
    return value ? *value : fallback;
}

// One empty value for each type, which lives until the program ends, so a reference to it stays
// valid.
template <class T> static const T& orEmpty(const T* found)
{
    static const T empty;
    return found ? *found : empty;
}

const std::string& Json::toText() const { return orEmpty(std::get_if<std::string>(&m_value)); }
const Json::Array& Json::array() const { return orEmpty(std::get_if<Array>(&m_value)); }
const Json::Object& Json::object() const { return orEmpty(std::get_if<Object>(&m_value)); }

const Json* Json::find(std::string_view name) const
{
    const auto& members = object();
    // Searched from the back: in {"a":1,"a":2} the 2 counts. A value that is no object has no
    // members, so nothing is found.
    const auto last
        = std::find_if(members.rbegin(), members.rend(), [&](auto& member) { return member.first == name; });
    return last == members.rend() ? nullptr : &last->second;
}

const Json& Json::operator[](std::string_view name) const { return orEmpty(find(name)); }

const Json& Json::operator[](size_t index) const { return orEmpty(index < array().size() ? &array()[index] : nullptr); }

Json& Json::set(std::string_view name, Json value)
{
    // find() returns null or a member of this very object, never the shared empty value, so
    // writing through it is allowed. The member keeps its place in the order.
    if (auto* known = const_cast<Json*>(find(name)))
        return *known = std::move(value);
    // Whatever else the value held before is lost.
    if (!isObject())
        m_value = Object();
    return std::get<Object>(m_value).emplace_back(name, std::move(value)).second;
}

Json& Json::add(Json value)
{
    if (!isArray())
        m_value = Array();
    return std::get<Array>(m_value).emplace_back(std::move(value));
}

bool Json::operator==(const Json& other) const
{
    // 1 and 1.0 are held as different types but count as equal. Two whole numbers are compared
    // exactly below, without the rounding of a double. Objects are equal only if their members
    // come in the same order.
    if (isNumber() && other.isNumber() && m_value.index() != other.m_value.index())
        return toDouble() == other.toDouble();
    return m_value == other.m_value;
}
