/*
 * Reads the lessons and turns their settings into steps. Each kind of step registers its word, the
 * settings it allows and a maker; MakeStep finds the kind by the word and checks the settings
 * before it calls the maker. The lessons are parsed once, at the first use, and shared from then
 * on.
 */
#include "ui/tutorial/UI_TutorData.h"
#include "engine/data/Catalogue.h"
#include "engine/wiring/Single.h"
#include "ui/tutorial/UI_TutorManager.h"
#include <map>

namespace {
struct Kind {
    QStringList settings;
    TutorStepKind::Make make;
};
std::map<std::string, Kind>& kinds()
{
    // Kinds register from static objects in several source files, whose order of construction
    // isn't fixed. A static inside the function exists by the first call, whichever that is.
    static std::map<std::string, Kind> all;
    return all;
}

struct Lessons {
    Lessons()
    {
        Json::Fault fault;
        all = Json::parse(catalogue().read("settings/Lessons.json"), &fault, true);
        if (!fault.what.empty())
            qCritical("Lessons.json, %s", fault.what.c_str());
    }
    Json all;
};
}

TutorStepKind::TutorStepKind(const char* word, const QStringList& settings, Make make)
{
    // The word itself is added to the allowed settings, since MakeStep checks every member, that
    // one included.
    kinds()[word] = { settings + QStringList { word, "say", "dark" }, std::move(make) };
}

void UI_TutorAtomBaseData::GoNext() const
{
    // A step may call late, for instance from a timer; without this check it would skip the step
    // that runs by then.
    if (UI_TutorManager::Instance().CurrentStep() == this)
        UI_TutorManager::Instance().GoNextTutor();
}

QStringList UI_TutorData::Names()
{
    QStringList names;
    for (const auto& [name, steps] : single<Lessons>().all.object())
        names << QString::fromStdString(name);
    return names;
}

const Json::Array& UI_TutorData::Steps(const QString& lesson)
{
    return single<Lessons>().all[lesson.toStdString()].array();
}

// Takes the first member that names a kind, then requires that this kind knows all members.
// {"wait": 2, "say": "x"} passes; with "hand" added it fails, as "wait" doesn't list that. A step
// without a kind, with a strange member or refused by its maker ends in the same log line.
TutorStep UI_TutorData::MakeStep(const Json& settings)
{
    const auto& members = settings.object();
    const auto isKind = [](const auto& member) { return kinds().contains(member.first); };
    const auto word = std::find_if(members.begin(), members.end(), isKind);
    if (word != members.end()) {
        const auto& kind = kinds()[word->first];
        const auto isKnown
            = [&](const auto& member) { return kind.settings.contains(QString::fromStdString(member.first)); };
        if (std::all_of(members.begin(), members.end(), isKnown))
            if (auto* step = kind.make(settings))
                return TutorStep(step);
    }
    qCritical("Lessons.json has a faulty step: %s", settings.write().c_str());
    return nullptr;
}
