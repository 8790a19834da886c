/*
 * Turns the rest of a command line into typed values and holds the map in which commands are found
 * by name. Each Read takes its word off the front of what is left, so the order of the reads is
 * the order of the words. DriveCommand reads one value for each parameter and then calls End; a
 * fault in any of them keeps the command from running.
 */
#include "app/drive/DriveCommand.h"
#include "app/drive/Sight.h"
#include "engine/run/Clock.h"
#include "engine/scene/Stage.h"

// The map lives in a function, so it exists before the first static command of any file enters
// itself.
std::map<QString, const DriveCommand*>& DriveCommand::All()
{
    static std::map<QString, const DriveCommand*> all;
    return all;
}

void DriveWords::End() const
{
    if (!m_left.isEmpty())
        throw DriveFault("too much: '" + m_left + "'");
}

template <> QString DriveWords::Read()
{
    if (m_left.isEmpty())
        throw DriveFault("a word is missing");
    const QString word = m_left.section(' ', 0, 0);
    m_left = m_left.mid(word.size()).trimmed();
    return word;
}

// Takes all that is left, so it must be the last to be read; no text is no fault.
template <> DriveText DriveWords::Read() { return { std::exchange(m_left, {}) }; }

template <> double DriveWords::Read()
{
    const auto word = Read<QString>();
    bool isNumber;
    const double number = word.toDouble(&isNumber);
    if (!isNumber || !std::isfinite(number))
        throw DriveFault("'" + word + "' is no number");
    return number;
}

template <> QDateTime DriveWords::Read()
{
    const auto word = Read<QString>();
    const auto time = timeFrom(word);
    if (!time.isValid())
        throw DriveFault("'" + word + "' is no time like 2026-03-01T10:00:00Z");
    return time;
}

template <> DrivePlace DriveWords::Read()
{
    bool isNumber;
    const auto word = Read<QString>();
    const double x = word.toDouble(&isNumber);
    // "100 200" starts with a number, so a second word is read for y; any other first word is a
    // path.
    const DrivePlace place = isNumber ? DrivePlace { { x, Read<double>() }, {} } : PlaceOf(word);
    if (!QRectF({}, stage().canvas->size()).contains(place.point))
        throw DriveFault("'" + word + "' lies outside the window");
    return place;
}
