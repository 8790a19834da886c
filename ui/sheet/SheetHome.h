// The last page of the widget sheet: the town square, its main call and the bar of the main menu below it.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class SheetHome : public Node {
    Q_OBJECT
    REF(UiRibbon, title)
    REF(Picture, place)
    REF(UiButton, play)
    REF(UiButton, leave)
public:
    std::function<void()> onPlay, onLeave;
    void onCreated() override;
    void Visit(const QString& name, const QString& picture);
};
