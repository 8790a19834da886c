// What every game needs to be played from outside. PLACE stands for "X Y" on the canvas or for an item's path.
#include "app/drive/Drive.h"
#include "app/drive/DriveCommand.h"
#include "app/drive/Hand.h"
#include "app/drive/Sight.h"
#include "app/start/Start.h"
#include "engine/run/Clock.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/scene/Stage.h"
#include "native/LocalNative.h"
#include "sdk/core/config/ConfigService.h"
#include <QKeyEvent>
#include <QKeySequence>
#include <malloc.h>

// Walks the registry that every DriveCommand enters when it is constructed, so commands from other
// files are listed too, sorted by name.
static Json Help(Drive&)
{
    Json all;
    for (const auto& [name, command] : DriveCommand::All())
        all.set(name.toStdString(), command->help);
    return all;
}

// The check throws if something else would get the touch, so no finger comes down then. It stands
// outside Time, so that the search isn't charged to the next frame.
static void Press(Drive& drive, const DrivePlace& place)
{
    RequireReachable(place);
    drive.frames.Time([&] { PressAt(place.point); });
}

// Finger down and up fall between the same two frames, as no tick runs here. If Press throws,
// there is no release either.
static void Touch(Drive& drive, const DrivePlace& place)
{
    Press(drive, place);
    drive.frames.Time([&] { ReleaseAt(place.point); });
}

static void Key(Drive&, const QString& name)
{
    const auto keys = QKeySequence::fromString(name);
    // The count is checked first, since keys[0] exists only if the name gave a key.
    if (keys.count() != 1 || keys[0].key() == Qt::Key_unknown)
        throw DriveFault("there is no key '" + name + "'");
    for (auto type : { QEvent::KeyPress, QEvent::KeyRelease }) {
        // Only a name of one character types something: "a" carries the text "a", while "Return"
        // carries none.
        QKeyEvent event(type, keys[0].key(), keys[0].keyboardModifiers(), name.size() == 1 ? name : QString());
        QCoreApplication::sendEvent(&stage().window, &event);
    }
}

static void Wait(Drive& drive, double seconds)
{
    // A day is at most 86400 * 60 = 5184000 frames, which FrameWatch::Pass can count in an int. 0
    // is allowed and still gives one frame.
    if (seconds < 0 || seconds > 86400)
        throw DriveFault("only 0 to 86400 seconds can pass");
    drive.frames.Pass(seconds);
}

// Both times have been read and found valid before this runs, so it can't happen that only one
// clock is set.
static void Clock(Drive&, const QDateTime& device, const QDateTime& server)
{
    clocks().device.set(device.toMSecsSinceEpoch());
    clocks().server.set(server.toMSecsSinceEpoch());
}

static QVariant toVariant(const Json& value)
{
    if (value.isText())
        return value.toQString();
    // Whatever is neither text nor number goes over as a bool, lists and null included.
    if (!value.isNumber())
        return value.toBool();
    // JSON has one kind of number, but the receiver of a QVariant can tell them apart: 5 equals
    // its whole part and goes over as a qint64, 2.5 doesn't and stays a double.
    const qint64 whole = value.toInt();
    return double(whole) == value.toDouble() ? QVariant(whole) : QVariant(value.toDouble());
}

static void Window(Drive&, double width, double height, double notch)
{
    // The shorter side must have at least 100 pixels and the longer one at most 4000, whichever
    // way the window lies. The notch may take a quarter of the height: up to 600 of 2400.
    if (std::min(width, height) < 100 || std::max(width, height) > 4000 || notch < 0 || notch > height / 4)
        throw DriveFault("there is no such window");
    stage().window.resize(int(width), int(height));
    stage().setInsets({ 0, notch, 0, 0 });
}

static Json Ask(Drive& drive, const QString& method, const DriveText& list)
{
    // Without any text the method is called with no arguments, so "[]" needn't be written.
    const Json arguments = list.text.isEmpty() ? Json::Array() : Json::parse(list.text.toStdString());
    if (!arguments.isArray())
        throw DriveFault("the arguments must be a JSON list, like [\"coins\", 5]");
    QVariantList values;
    for (const auto& value : arguments.array())
        values << toVariant(value);
    // The result is answered as text whatever its type was.
    return Json::Object { { "answer", drive.native.CallStatic(method, values).toString() } };
}

static void Set(Drive& drive, const QString& name, const DriveText& text)
{
    Json::Fault fault;
    // What can be read as JSON keeps its type: 5 is a number and true a bool. To set the text 5,
    // it must be written with its quotation marks.
    Json value = Json::parse(text.text.toUtf8(), &fault, true);
    if (!fault.what.empty()) // a word without quotation marks is no JSON, but a text
        value = text.text;
    if (!drive.native.settings.Set(name.toStdString(), value))
        throw DriveFault("the phone has no setting '" + name + "', see settings.json");
}

static void TakePicture(Drive&, const DriveText& file)
{
    // An empty name is refused before the window is grabbed. The name is the rest of the line, so
    // it may contain spaces.
    if (file.text.isEmpty() || !Photograph().save(file.text, "png", 85)) // 85: larger files, but four times as fast
        throw DriveFault("'" + file.text + "' can't be written");
}

static Json State(Drive& drive)
{
    // The faults are copied and not taken out of the log, so each answer has them from the
    // beginning again.
    Json::Array items, faults(drive.faults.lines.begin(), drive.faults.lines.end());
    for (const auto& seen : SeenItems()) {
        const QRect rect = seen.shown.toRect();
        items.push_back(Json::Object { { "path", seen.path.join('/') }, { "text", seen.text },
            { "rect", Json::Array { rect.x(), rect.y(), rect.width(), rect.height() } } });
    }
    return Json::Object { { "frame", loop().frame }, { "items", items }, { "faults", faults } };
}

static Json Memory(Drive&)
{
    // Large blocks, which malloc maps on their own, are missing from uordblks and stand in hblkhd,
    // so both are added. 3145728 bytes are answered as 3.
    const auto heap = mallinfo2();
    return Json::Object { { "MB", double(heap.uordblks + heap.hblkhd) / (1 << 20) } };
}

// Each element enters its own address into DriveCommand::All(), so the array has to be static and
// must not be moved.
static const DriveCommand generalCommands[] {
    { "help", "every command", Help },
    { "touch", "PLACE: a tap", Touch },
    { "press", "PLACE: a finger comes down", Press },
    { "move", "PLACE: it slides there", [](Drive&, const DrivePlace& place) { MoveTo(place.point); } },
    { "release", "PLACE: it goes up", [](Drive&, const DrivePlace& place) { ReleaseAt(place.point); } },
    { "drag", "PLACE PLACE: from one to the other in ten frames",
        [](Drive& drive, const DrivePlace& from, const DrivePlace& to) {
            // Only the start must be reachable; the goal is merely a point on the canvas. Both
            // places were read before, so a wrong goal can't leave the finger down.
            Press(drive, from);
            for (int i = 1; i <= 10; ++i) {
                // Counts from the start and not from the last step, so that no rounding adds up:
                // from x = 100 to 200 the finger goes to 110, 120 and so on, and with i = 10
                // exactly to 200.
                drive.frames.Time([&] { MoveTo(from.point + (to.point - from.point) * i / 10); });
                // Zero seconds still run one frame, so the game sees each step of the finger on
                // its own.
                drive.frames.Pass(0);
            }
            drive.frames.Time([&] { ReleaseAt(to.point); });
        } },
    { "key", "NAME: a key, like a, Return or Escape", Key },
    { "wait", "SECONDS: time passes, one frame at least", Wait },
    { "frames",
        "MILLISECONDS: draws every frame from now on; the answer has those since the last time that took longer",
        [](Drive& drive, double over) { return drive.frames.LateOnes(over); } },
    { "clock",
        "DEVICE SERVER: sets both clocks, like 2026-03-01T10:00:00Z; charges go by the first, days and offers by the "
        "second",
        Clock },
    { "seed", "NUMBER: chance goes the same way again from here", [](Drive&, double seed) { chance().seed(seed); } },
    { "window", "WIDTH HEIGHT NOTCH: another shape of the window, in its pixels", Window },
    { "away", "the player puts the game away; what the phone shows meanwhile comes with clock and wait",
        [](Drive&) { stage().window.showMinimized(); } },
    { "back", "the player returns", [](Drive&) { stage().window.showNormal(); } },
    { "native", "NAME TEXT: the phone's side calls back, in the next frame",
        [](Drive& drive, const QString& name, const DriveText& text) { drive.native.SendCallback(name, text.text); } },
    { "ask", "METHOD [\"argument\", 5]: what the phone's side answers", Ask },
    { "set", "NAME VALUE: a setting of the phone for this run, like payment cancel; settings.json tells them all",
        Set },
    { "table", "NAME: a table of the game, as this run has it",
        [](Drive&, const QString& name) {
            return Json::Object { { "answer", Quelto::ConfigService::GetJson(name) } };
        } },
    { "picture", "FILE: what the window shows, as PNG", TakePicture },
    { "state", "what is on the screen, and the faults so far. A PLACE is a path from here, or \"X Y\" on the canvas",
        State },
    { "memory", "how much the game has asked for and not given back; more may be kept for what comes", Memory },
    { "anew", "the game begins anew with what is saved", [](Drive&) { BeginAnew(); } },
    { "quit", "ends the program", [](Drive& drive) { drive.ended = true; } },
};
