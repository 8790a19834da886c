#include "native/LocalNative.h"
#include "engine/data/SavingTrouble.h"
#include "engine/run/Clock.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"
#include "native/Records.h"
#include <QFile>

struct Families {
    std::vector<NativeSetting> settings;
    std::vector<std::function<void(LocalNative&)>> addMethods;
};

static Families& families()
{
    static Families all;
    return all;
}

void LocalNative::AddFamily(std::vector<NativeSetting> settings, std::function<void(LocalNative&)> addMethods)
{
    for (auto& setting : settings)
        families().settings.push_back(std::move(setting));
    families().addMethods.push_back(std::move(addMethods));
}

LocalNative::LocalNative(const QString& folder, const QString& cloudFolder)
    : store(folder + "/store.sqlite"),
      cloud(cloudFolder.isEmpty() ? folder : cloudFolder),
      settings(folder + "/settings.json", families().settings),
      m_reports(folder + "/reports")
{
    if (store.keys().isEmpty() && QFile::exists(m_reports + ".log")) { // reports: this game has been played
        qWarning("%s holds no saved values, but others of the game's files are there", qPrintable(folder));
        noteTrouble(SavingTrouble::Damaged);
    }
    for (const auto& addMethods : families().addMethods)
        addMethods(*this);
    store.gather();
    loop().startSteps(&host, [this]() -> Steps {
        co_await WaitUntil { [this] { // never true, so that this runs in every frame
            store.land();
            return false;
        } };
    });
    loop().startSteps(&host, [this]() -> Steps {
        for (;;) {
            co_await WaitSeconds { 1, true };
            settings.Refresh();
        }
    });
}

static const QString savesBefore = Records::prefix + "saves before";

static void copySaves(Store& store, const QString& from, const QString& to)
{
    store.clear(to);
    for (const QString& key : store.keys(from))
        if (const auto value = store.get(key, from))
            store.set(key, *value, to);
}

void LocalNative::ReplaceSaves(const Stays& stays, const std::function<void()>& write)
{
    beforeLanding()(); // what boards have kept back until now belongs to the old game
    Store::Batch batch(store);
    copySaves(store, {}, savesBefore);
    for (const QString& key : store.keys())
        if (!stays(key))
            store.remove(key);
    try {
        write();
    } catch (...) {
        beforeLanding().forgetAll(); // `write` has failed half-way: the new game's boards may save nothing
        throw;
    }
    batch.commit();
}

void LocalNative::BringSavesBack()
{
    if (store.keys(savesBefore).isEmpty())
        return;
    Store::Batch batch(store);
    copySaves(store, savesBefore, {});
    store.clear(savesBefore);
    batch.commit();
}

void LocalNative::ForgetSavesBefore() { store.clear(savesBefore); }

QVariant LocalNative::CallStatic(const QString& method, const QVariantList& arguments)
{
    QVariant answer;
    if (const auto found = m_methods.constFind(method); found != m_methods.cend())
        for (const auto& call : *found)
            if (call(arguments, answer))
                return answer;
    QStringList types;
    for (const auto& argument : arguments)
        types << argument.typeName();
    const QString unknown = method + "(" + types.join(", ") + ")";
    if (!m_unknown.contains(unknown)) {
        m_unknown.insert(unknown);
        qWarning("the phone's side has no %s", qPrintable(unknown));
    }
    return {};
}

void LocalNative::SendCallback(const QString& name, const QString& text)
{
    m_callbacks.enqueue({ name, text });
    loop().startSteps(&host, [this]() -> Steps {
        co_await WaitUntil { [this] { return bool(callback); } }; // true in the next frame at the earliest
        // The oldest one, not always `name`: a listener that comes in mid-frame may wake a later callback first.
        const auto oldest = m_callbacks.dequeue();
        const auto listener = callback; // a copy, as the listener may set another one
        guard(qPrintable("the game's answer to " + oldest.first), [&] { listener(oldest.first, oldest.second); });
    });
}

void LocalNative::Report(const QString& kind, const Json& values)
{
    constexpr qint64 largest = 4'000'000;
    const auto now = QDateTime::fromMSecsSinceEpoch(clocks().device.now(), Qt::UTC);
    const Json line
        = Json::Object { { "time", now.toString(Qt::ISODateWithMs) }, { "kind", kind }, { "values", values } };
    const QString name = m_reports + ".log", old = m_reports + ".old.log";
    if (QFile(name).size() > largest) {
        QFile::remove(old);
        QFile::rename(name, old);
    }
    QFile file(name);
    const std::string text = line.write() + "\n";
    const bool done = file.open(QFile::Append) && file.write(text.data(), text.size()) >= 0 && file.flush();
    if (!done && !std::exchange(m_reportFailed, true))
        qWarning("%s can't be written: %s", qPrintable(name), qPrintable(file.errorString()));
}
