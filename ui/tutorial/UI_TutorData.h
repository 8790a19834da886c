// What the lessons are made of. content/settings/Lessons.json holds them and explains how they are written. Each kind
// of step is a class of its own that names the word by which the file calls for it:
//
//   static const TutorStepKind wait("wait", {}, [](auto& settings) { return new UI_TutorDelayTime(settings); });
#pragma once
#include "engine/data/Json.h"
#include <QObject>
#include <QRectF>
#include <QStringList>
#include <functional>

class UI_TutorLayer;

struct TutorLight {                 // a lit place of the canvas
    enum Use { Look, Touch, Goal }; // Touch: the hand points there. Goal: the hand drags there
    QRectF place;
    Use use = Touch;
    bool isOpen = use == Touch; // the player can touch what is there
};

class UI_TutorAtomBaseData : public QObject { // one step; it lives as long as it runs
public:
    explicit UI_TutorAtomBaseData(const Json& settings = {})
        : speech(settings["say"].toQString()), isDark(settings["dark"].toBool())
    {
    }

    const QString speech; // what the guide says meanwhile: a key of the texts
    const bool isDark;    // the screen is dark, and only what the step is about can be touched
    virtual QString WindowName() const { return {}; }       // the panel that the step needs; empty: any
    virtual QList<TutorLight> Lights() const { return {}; } // asked every frame; empty: nothing to show

    virtual void OnBeginTutor(UI_TutorLayer&) {}
    virtual void OnTick() {} // called every frame in which the step's panel stands in front
    virtual void OnEndTutor(UI_TutorLayer&) {}

protected:
    void GoNext() const; // called when the player has done the step; ignored if it is over already
};
using TutorStep = std::shared_ptr<UI_TutorAtomBaseData>;

class TutorStepKind {
public:
    using Make = std::function<UI_TutorAtomBaseData*(const Json& settings)>; // null: the settings make no sense
    // `settings`: the words that this kind understands, beside "say" and "dark", which all do.
    TutorStepKind(const char* word, const QStringList& settings, Make make);
};

namespace UI_TutorData {

QStringList Names();
const Json::Array& Steps(const QString& lesson); // empty: no lesson has that name
TutorStep MakeStep(const Json& settings);        // null and one log line: the step is written wrongly

}
