/*
 * Turns a month's settings into a look, and a look into one text. Of() writes each entry to the
 * property of the same name, after valueOf() has shaped it for that property's type; key() reads
 * the properties back in their declared order. The registered converter gives key() wherever a
 * look is converted to QString.
 */
#include "game/seasons/pass/look/MonthLook.h"
#include "engine/data/Json.h"
#include "engine/scene/Node.h"
#include <QMetaProperty>

static const TypeRegistration monthLook([] { QMetaType::registerConverter<MonthLook, QString>(&MonthLook::key); });

static QVariant valueOf(const Json& json, QMetaType type)
{
    // Has to come first: a ramp's name is text too and would otherwise be returned as such.
    if (type == QMetaType::fromType<UiRamp>()) // by its name in the palette
        return palette().property(json.toText().c_str());
    if (json.isNumber())
        return json.toDouble();
    if (!json.isArray())
        return json.toQString();
    QStringList texts;
    for (const Json& text : json.array())
        texts << text.toQString();
    return texts;
}

MonthLook MonthLook::Of(const Json& json)
{
    // Properties that the settings don't name keep their defaults.
    MonthLook look;
    for (const auto& [name, value] : json.object()) {
        const auto property = staticMetaObject.property(staticMetaObject.indexOfProperty(name.c_str()));
        // An unknown name yields an invalid property, whose write fails; the entry is reported and
        // the rest still count.
        if (!property.writeOnGadget(&look, valueOf(value, property.metaType())))
            qWarning("A month's look has no '%s' like that", name.c_str());
    }
    return look;
}

QString MonthLook::key() const
{
    QStringList all;
    for (int i = 0; i < staticMetaObject.propertyCount(); ++i) {
        const QVariant value = staticMetaObject.property(i).readOnGadget(this);
        all << (value.canConvert<QStringList>() ? value.toStringList().join(' ') : value.toString());
    }
    return all.join(' ');
}
