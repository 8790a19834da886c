// What the lessons are made of. content/settings/Lessons.json holds them and explains how they are written. Each kind of
// step is a class of its own that names the word by which the file calls for it:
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
    enum Use { Look, Touch, Goal }; // Touch: the hand points at it. Goal: to there it drags
    QRectF place;
    Use use = Touch;
    bool isOpen = use == Touch; // fingers reach it
};

class UI_TutorAtomBaseData : public QObject { // one step; it lives as long as it runs
public:
    explicit UI_TutorAtomBaseData(const Json& settings = {})
        : speech(settings["say"].toQString()), isDark(settings["dark"].toBool())
    {
    }

    const QString speech;                                   // what the guide says meanwhile: a key of the texts
    const bool isDark;                                      // only what it is about can be touched
    virtual QString WindowName() const { return {}; }       // the panel it plays on; empty: whichever is there
    virtual QList<TutorLight> Lights() const { return {}; } // asked every frame; empty: what it is about isn't there

    virtual void OnBeginTutor(UI_TutorLayer&) {}
    virtual void OnTick() {} // every frame in which its panel stands in front
    virtual void OnEndTutor(UI_TutorLayer&) {}

protected:
    void GoNext() const; // the player has done it; nothing happens where it is over already
};
using TutorStep = std::shared_ptr<UI_TutorAtomBaseData>;

class TutorStepKind {
public:
    using Make = std::function<UI_TutorAtomBaseData*(const Json& settings)>; // null: they make no sense
    TutorStepKind(
        const char* word, const QStringList& settings, Make make); // beside "say" and "dark", which all understand
};

namespace UI_TutorData {

QStringList Names();
const Json::Array& Steps(const QString& lesson); // empty: there is none of that name
TutorStep MakeStep(const Json& settings);        // null and one log line: it is written wrongly

}
