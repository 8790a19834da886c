// A button, or whatever else has a SetWaiting(), waits for an answer from afar: for 30 s at most, because none may
// come. Who brings the answer calls the function that this gives, and hears whether the answer is the first one: it may
// come late, or twice.
//
//   const auto isFirst = AwaitAnswer(btn_Save.get());
//   cloud.Save([=](bool done) { if (isFirst()) … });
#pragma once
#include "engine/run/Loop.h"
#include <QPointer>

template <class Widget> std::function<bool()> AwaitAnswer(Widget* widget, std::function<void()> noneCame = {})
{
    constexpr double patience = 30;
    const auto waits = std::make_shared<bool>(true), isNew = std::make_shared<bool>(true);
    const auto end = [=, widget = QPointer(widget)] {
        const bool ends = std::exchange(*waits, false);
        if (ends && widget)
            widget->SetWaiting(false);
        return ends;
    };
    widget->SetWaiting(true);
    loop().after(patience, widget, [=] {
        if (end() && noneCame)
            noneCame();
    });
    return [=] {
        end();
        return std::exchange(*isNew, false);
    };
}
