#include "native/NativeRows.h"
#include "native/NativeFamily.h"

struct Kind { // a type of values, such as the phone's "String"
    bool (*fits)(const QVariant&);
    QVariant neutral;
};

static const Kind& kindOf(const QString& name)
{
    static const std::map<QString, Kind> kinds {
        { "void", { nullptr, {} } },
        { "String", { Fits<QString>, QString("") } },
        { "boolean", { Fits<bool>, false } },
        { "int", { Fits<int>, 0 } },
        { "long", { Fits<qint64>, qint64(0) } },
        { "float", { Fits<float>, 0.f } },
    };
    return kinds.at(name);
}

static Json toJson(const QVariant& value)
{
    switch (value.typeId()) {
    case QMetaType::QString:
        return value.toString();
    case QMetaType::Bool:
        return value.toBool();
    case QMetaType::Double:
    case QMetaType::Float:
        return value.toDouble();
    default:
        return value.toLongLong();
    }
}

struct Row {
    struct Part {
        const Kind& kind;
        std::string name;
    };
    QString method;
    QVariant answer;
    std::vector<Part> parts;

    explicit Row(const QString& text)
    {
        const QString head = text.section('(', 0, 0);
        method = head.section(' ', 1);
        answer = kindOf(head.section(' ', 0, 0)).neutral;
        for (const auto& part : text.section('(', 1).chopped(1).split(", ", Qt::SkipEmptyParts))
            parts.push_back({ kindOf(part.section(' ', 0, 0)), part.section(' ', 1).toStdString() });
    }

    bool Takes(const QVariantList& given) const
    {
        return std::equal(given.begin(), given.end(), parts.begin(), parts.end(),
            [](const QVariant& value, const Part& part) { return part.kind.fits(value); });
    }

    Json Values(const QVariantList& given) const
    {
        Json::Object values;
        for (size_t i = 0; i < parts.size(); ++i)
            if (!parts[i].name.empty())
                values.emplace_back(parts[i].name, toJson(given[i]));
        return values;
    }
};

NativeRows::NativeRows(std::initializer_list<const char*> rows)
{
    LocalNative::AddFamily({}, [rows = std::vector<Row>(rows.begin(), rows.end())](LocalNative& phone) {
        for (const auto& row : rows)
            phone.AddMethod(row.method, [&phone, row](const QVariantList& given, QVariant& answer) {
                if (!row.Takes(given))
                    return false;
                phone.Report(row.method, row.Values(given));
                answer = row.answer;
                return true;
            });
    });
}
