// Makes the item it stands in a tip: shown, it pops open, and a touch anywhere else closes it. No feature uses it yet.
#pragma once
#include "engine/scene/Node.h"

class PanelTipScale : public Behaviour {
    Q_OBJECT
public:
    void Close();

    void onEnabled() override;
    void onDisabled() override;
    bool eventFilter(QObject* window, QEvent* event) override;

private:
    void ScaleTo(double scale, const std::function<void()>& completed = {});
};
