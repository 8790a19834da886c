#include "native/NativeSettings.h"
#include <QFile>
#include <QFileInfo>
#include <QSaveFile>

NativeSettings::NativeSettings(const QString& file, std::vector<NativeSetting> known)
    : m_file(file), m_known(std::move(known))
{
    if (!QFile::exists(file))
        Make();
    Refresh();
}

void NativeSettings::Make() const
{
    std::string text
        = "// What the phone's side answers on this computer. A running game follows within a second.\n"
          "// Notes, spare commas and names without quotes are fine. Delete the file to get a new one.\n{\n";
    for (const auto& setting : m_known)
        text += std::string("    // ") + setting.note + "\n    " + setting.name + ": " + setting.value.write() + ",\n";
    QSaveFile to(m_file);
    if (!to.open(QFile::WriteOnly) || to.write((text + "}\n").c_str()) < 0 || !to.commit())
        qWarning("%s can't be written: %s", qPrintable(m_file), qPrintable(to.errorString()));
}

void NativeSettings::Refresh()
{
    const QFileInfo now(m_file);
    if (!now.exists() || (now.lastModified() == m_changed && now.size() == m_size))
        return;
    m_changed = now.lastModified();
    m_size = now.size();

    QFile from(m_file);
    Json::Fault fault;
    Json values = Json::parse(from.open(QFile::ReadOnly) ? from.readAll() : QByteArray(), &fault, true);
    if (values.isObject()) {
        m_values = std::move(values);
        changed();
    } else
        qWarning("%s is not used: %s", qPrintable(m_file), fault.what.empty() ? "it holds no { }" : fault.what.c_str());
}

bool NativeSettings::Set(std::string_view name, Json value)
{
    if (std::none_of(m_known.begin(), m_known.end(), [&](auto& setting) { return setting.name == name; }))
        return false;
    m_set.set(name, std::move(value));
    changed();
    return true;
}

const Json& NativeSettings::operator[](std::string_view name) const
{
    if (const Json* set = m_set.find(name))
        return *set;
    if (const Json* found = m_values.find(name))
        return *found;
    const auto known
        = std::find_if(m_known.begin(), m_known.end(), [&](auto& setting) { return setting.name == name; });
    return known == m_known.end() ? m_values[name] : known->value;
}
