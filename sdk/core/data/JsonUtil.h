// Whole records as JSON. A record names its members once, for both directions:
//
//   struct HelpOrder {
//       QString item;
//       QList<int> counts;
//       QDateTime requestDate;
//       qint64 score = 0;
//
//       void Members(auto& member)
//       {
//           member("item", item);
//           member("counts", counts);
//           member("requestDate", requestDate); // dates travel as DateTimeOffsetStringJsonConverter has it
//           member("score", score, LongStringJsonConverter());
//       }
//   };
//
//   ToJson(order)                   FromJson<HelpOrder>(json), an Error where a member does not convert
//   Serialize(order)                Deserialize<HelpOrder>(text), the fallback where anything is wrong
//
// A member that is left out while there is nothing in it:    member("avatar", avatar, IfAny());
//
// Members can be numbers, bool, QString, enums, QDateTime, Json, other records, also shared ones, and QList and
// QMap<QString, …> of them. One that the JSON lacks keeps its value. An empty std::optional is left out.
#pragma once
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/data/JsonConverters.h"
#include "sdk/core/reports/LogUtils.h"
#include <QList>
#include <QMap>
#include <memory>

namespace Quelto {

template <class T> Json ToJson(const T& value);
template <class T> T FromJson(const Json& json);

struct IfAny {}; // no empty text, 0 or missing date is written

struct MemberWriter {
    Json json = Json::Object();

    template <class T> void operator()(const char* name, const T& value) { json.set(name, ToJson(value)); }
    template <class T> void operator()(const char* name, const std::optional<T>& value)
    {
        if (value)
            json.set(name, ToJson(*value));
    }
    template <class T> void operator()(const char* name, const T& value, IfAny)
    {
        if (!(value == T()))
            json.set(name, ToJson(value));
    }
    template <class T, class Converter> void operator()(const char* name, const T& value, Converter)
    {
        json.set(name, Converter::Write(value));
    }
};

struct MemberReader {
    const Json& json;

    template <class T> void operator()(const char* name, T& value) const
    {
        if (const Json* found = json.find(name))
            value = FromJson<T>(*found);
    }
    template <class T> void operator()(const char* name, T& value, IfAny) const { (*this)(name, value); }
    template <class T, class Converter> void operator()(const char* name, T& value, Converter) const
    {
        if (const Json* found = json.find(name))
            value = Converter::Read(*found);
    }
};

template <class T> struct PlainJson {
    static constexpr bool isRecord = requires(T record, MemberWriter writer) { record.Members(writer); };

    static Json Write(const T& value)
    {
        if constexpr (isRecord) {
            MemberWriter writer;
            const_cast<T&>(value).Members(writer); // the writer changes nothing
            return writer.json;
        } else if constexpr (std::is_enum_v<T>)
            return int(value);
        else
            return Json(value);
    }
    static T Read(const Json& json)
    {
        if constexpr (isRecord) {
            if (!json.isObject() && !json.isNull())
                throw Error("a record is expected");
            T record;
            MemberReader reader { json };
            record.Members(reader);
            return record;
        } else if constexpr (std::is_enum_v<T>)
            return T(ConvertExtensions::Require<int>(json));
        else
            return ConvertExtensions::Require<T>(json);
    }
};

template <> struct PlainJson<Json> {
    static Json Write(const Json& value) { return value; }
    static Json Read(const Json& json) { return json; }
};

template <> struct PlainJson<QDateTime> : DateTimeOffsetStringJsonConverter {
};

template <class T> struct PlainJson<std::optional<T>> {
    static Json Write(const std::optional<T>& value) { return value ? ToJson(*value) : Json(); }
    static std::optional<T> Read(const Json& json)
    {
        return json.isNull() ? std::nullopt : std::optional(FromJson<T>(json));
    }
};

template <class T> struct PlainJson<std::shared_ptr<T>> { // never null
    static Json Write(const std::shared_ptr<T>& value) { return ToJson(*value); }
    static std::shared_ptr<T> Read(const Json& json) { return std::make_shared<T>(FromJson<T>(json)); }
};

template <class T> struct PlainJson<QList<T>> {
    static Json Write(const QList<T>& values)
    {
        Json::Array list;
        for (const T& value : values)
            list.push_back(ToJson(value));
        return list;
    }
    static QList<T> Read(const Json& json)
    {
        if (!json.isArray() && !json.isNull())
            throw Error("a list is expected");
        QList<T> values;
        for (const Json& one : json.array())
            values.append(FromJson<T>(one));
        return values;
    }
};

template <class T> struct PlainJson<QMap<QString, T>> {
    static Json Write(const QMap<QString, T>& values)
    {
        Json::Object members;
        for (auto i = values.begin(); i != values.end(); ++i)
            members.emplace_back(i.key().toStdString(), ToJson(i.value()));
        return members;
    }
    static QMap<QString, T> Read(const Json& json)
    {
        if (!json.isObject() && !json.isNull())
            throw Error("named values are expected");
        QMap<QString, T> values;
        for (const auto& [name, value] : json.object())
            values[QString::fromStdString(name)] = FromJson<T>(value);
        return values;
    }
};

template <class T> Json ToJson(const T& value) { return PlainJson<T>::Write(value); }
template <class T> T FromJson(const Json& json) { return PlainJson<T>::Read(json); }
template <class T> std::optional<T> TryFromJson(const Json& json) // none where a member does not convert
{
    try {
        return FromJson<T>(json);
    } catch (const Error&) {
        return {};
    }
}

namespace JsonUtil {

Json Parse(const QString& text); // an Error where it is damaged; an empty text is null

template <class T> QString Serialize(const T& value, const QString& fallback = {}) // the fallback for null
{
    const Json json = ToJson(value);
    return json.isNull() ? fallback : QString::fromStdString(json.write());
}

template <class T> bool TrySerialize(const T& value, QString& output) // false and an empty text for null
{
    output = Serialize(value);
    return !output.isEmpty();
}

// False for an empty text, "null" and anything that can't be read; the output is T() then.
template <class T> bool TryDeserialize(const QString& text, T& output)
{
    output = T();
    try {
        const Json json = Parse(text);
        if (!json.isNull())
            output = FromJson<T>(json);
        return !json.isNull();
    } catch (const Error&) {
        return false;
    }
}

template <class T> T Deserialize(const QString& text, const T& fallback = T())
{
    T value;
    return TryDeserialize(text, value) ? value : fallback;
}

}

namespace ConvertExtensions {

// Like JsonUtil::TryDeserialize, but "null" is fine, and a damaged text costs a log line.
template <class T> bool TryDeserializeObject(const QString& source, T& value)
{
    value = T();
    try {
        if (!source.isEmpty())
            value = FromJson<T>(JsonUtil::Parse(source));
        return !source.isEmpty();
    } catch (const Error& error) {
        LogUtils::ErrorMessage("TryDeserializeObject error", error);
        return false;
    }
}

}

}
