#include "native/NativeSettings.h"
#include <QFile>
#include <QFileInfo>
#include <QSaveFile>

NativeSettings::NativeSettings(const QString& file, std::vector<NativeSetting> known)
    : m_file(file), m_known(std::move(known))
{
    for (auto& setting : m_known)
        if (setting.read)
            setting.value = setting.read();
    if (!QFile::exists(file))
        Make({});
    else
        RenewOld();
    Combine();
    Refresh();
}

// Writes a new file. Each value stands behind a #, as a mere note, but for those that somebody has chosen.
void NativeSettings::Make(const Json& chosen) const
{
    std::string text
        = "// What the phone's side answers on this computer. What stands behind a # is as the game has it: take the # "
          "away,\n// and your own value counts within a second. Names without quotes and spare commas are fine.\n"
          "// Delete the file to get a new one.\n";
    text += chosen.isNull() ? "{" : "// settings.old.json is what an older game had written here.\n{";
    const auto add = [&](const char* before, const std::string& name, const Json& value) {
        text += before + name + ": " + value.write() + ",\n";
    };
    for (const auto& [name, value, note, _] : m_known) {
        text += std::string("\n    // ") + note + "\n";
        const Json& own = chosen[name];
        if (!value.isObject()) {
            // The version that stands there is the older game's own: kept, it would be this game's for good.
            const bool isChosen = chosen.find(name) && !(own == value) && name != std::string_view("version");
            add(isChosen ? "    " : "    # ", name, isChosen ? own : value);
            continue;
        }
        text += std::string("    ") + name + ": {\n";
        for (const auto& [entry, usual] : value.object())
            add("        # ", Json(entry).write(), usual);
        for (const auto& [entry, its] : own.object())
            if (!value.find(entry))
                add("        ", Json(entry).write(), its);
        text += "    },\n";
    }
    QSaveFile to(m_file);
    if (!to.open(QFile::WriteOnly) || to.write((text + "}\n").c_str()) < 0 || !to.commit())
        qWarning("%s can't be written: %s", qPrintable(m_file), qPrintable(to.errorString()));
}

// Older games wrote all their values into the file, which would hide those of a newer game. Nobody can tell a chosen
// price from an outdated one, so of a list only entries that the game itself doesn't have are kept. The old file stays
// beside the new one.
void NativeSettings::RenewOld() const
{
    QFile file(m_file);
    const QByteArray text = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    if (!text.startsWith(
            "// What the phone's side answers on this computer. A running game follows within a second.\n"))
        return;
    const Json values = Json::parse(text, nullptr, true);
    const QString aside = QFileInfo(m_file).path() + "/settings.old.json";
    if (!values.isObject())
        return;
    QFile::remove(aside); // one from an earlier renewal: copy() replaces no file
    if (QFile::copy(m_file, aside))
        Make(values);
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
        m_written = std::move(values);
        Combine();
    } else
        qWarning("%s is not used: %s", qPrintable(m_file), fault.what.empty() ? "it holds no { }" : fault.what.c_str());
}

bool NativeSettings::Set(std::string_view name, Json value)
{
    if (std::none_of(m_known.begin(), m_known.end(), [&](auto& setting) { return setting.name == name; }))
        return false;
    m_set.set(name, std::move(value));
    Combine();
    return true;
}

void NativeSettings::Combine()
{
    for (const auto& setting : m_known) {
        const Json* set = m_set.find(setting.name);
        const Json* own = set ? set : m_written.find(setting.name);
        Json value = setting.value;
        if (own && value.isObject())
            for (const auto& [entry, its] : own->object())
                value.set(entry, its);
        else if (own)
            value = *own;
        m_values.set(setting.name, std::move(value));
    }
    changed();
}
