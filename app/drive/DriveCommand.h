// The commands by which --drive plays the game. Each is one static object; a feature adds its own in a file of its own:
//
//   static const DriveCommand give("give", "ITEM COUNT: puts items into the bag",
//       [](Drive&, const QString& item, double count) { … });
//
// The words after the name are read by the types of the function before it is called, so that a faulty command changes
// nothing: double, QString (one word), DriveText (the rest of the line), DrivePlace, QDateTime. What the function
// returns is the answer.
#pragma once
#include "engine/data/Json.h"
#include <QDateTime>
#include <QPointer>
#include <QQuickItem>
#include <functional>
#include <map>
#include <stdexcept>
#include <tuple>

class Drive;

struct DriveFault : std::runtime_error { // answered as {"error": "…"}
    explicit DriveFault(const QString& what) : std::runtime_error(what.toStdString()) {}
};

struct DriveText {
    QString text;
};

struct DrivePlace { // "X Y" on the canvas, or the middle of an item by its path: "UIPanel_Shop/close"
    QPointF point;
    QPointer<QQuickItem> item;
};

class DriveWords {
public:
    explicit DriveWords(const QString& line) : m_left(line.trimmed()) {}
    template <class T> T Read(); // throws a DriveFault if the word is missing or wrong
    void End() const;            // throws if words are left

private:
    QString m_left;
};
template <> QString DriveWords::Read();
template <> double DriveWords::Read();
template <> DriveText DriveWords::Read();
template <> DrivePlace DriveWords::Read();
template <> QDateTime DriveWords::Read();

class DriveCommand {
public:
    template <class Function>
    DriveCommand(const char* name, const char* help, Function function)
        : help(help), run(Reading(std::function(function)))
    {
        All()[name] = this;
    }
    const char* const help;
    const std::function<Json(Drive&, DriveWords&)> run;

    static std::map<QString, const DriveCommand*>& All();

private:
    template <class Result, class... Words> static auto Reading(std::function<Result(Drive&, Words...)> function)
    {
        return [=](Drive& drive, DriveWords& words) -> Json {
            const std::tuple<std::decay_t<Words>...> read { words.Read<std::decay_t<Words>>()... };
            words.End();
            const auto call = [&](const auto&... each) { return function(drive, each...); };
            if constexpr (std::is_void_v<Result>) {
                std::apply(call, read);
                return Json::Object();
            } else
                return std::apply(call, read);
        };
    }
};
