// A short message that rises from a place of the world and goes by itself. A new one takes the place of the last.
//
//   TextTipSystem::Instance().ShowTip(stage().worldOf(button), Localization::Translate("…"), TextTipColorType::Yellow);
#pragma once
#include "engine/wiring/Single.h"
#include <QPointF>
#include <QPointer>

class UiTip;

enum class TextTipColorType { Green, Red, Yellow };

class TextTipSystem {
public:
    static TextTipSystem& Instance();
    void ShowTip(QPointF world, const QString& text, TextTipColorType color);
    void HideTip(); // called when a panel opens, which may cover what the tip speaks of

private:
    QPointer<UiTip> m_tip;
    QPointF m_world;
    double m_restsUntil = 0; // by the loop's unscaledTime; the same tip doesn't start anew before
};
