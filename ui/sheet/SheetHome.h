// The last page of the widget sheet: the town square, its main call and the bar of the main menu below it.
#pragma once
#include "engine/Node.h"

class Picture;
class UiButton;
class UiRibbon;

class SheetHome : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/Picture.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    REF(UiRibbon, title)
    REF(Picture, place)
    REF(UiButton, play)
    REF(UiButton, leave)
public:
    std::function<void()> onPlay, onLeave;
    void onCreated() override;
    void Visit(const QString& name, const QString& picture);
};
