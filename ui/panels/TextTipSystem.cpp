/*
 * Shows one tip at a time: the old one is removed, the new one is placed where its rise ends, then
 * lowered and sent up, and the end of the motion destroys it.
 */
#include "ui/panels/TextTipSystem.h"
#include "engine/run/Loop.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Stage.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/motion/UiMotion.h"
#include "ui/widgets/words/UiTip.h"

TextTipSystem& TextTipSystem::Instance() { return single<TextTipSystem>(); }

void TextTipSystem::HideTip() { destroyItem(m_tip); }

void TextTipSystem::ShowTip(QPointF world, const QString& text, TextTipColorType color)
{
    constexpr double step = 100, untilRead = 1.5; // the tip rises two steps
    const double now = loop().unscaledTime;
    // A tip shown at 10 s ignores its like until 11.5 s; another text or place gets through at
    // once.
    if (m_tip && m_tip->text() == text && m_world == world && now < m_restsUntil)
        return; // quick taps would start the tip again and again, and nobody could read it
    HideTip();
    m_world = world;
    m_restsUntil = now + untilRead;
    m_tip = new UiTip(UISystem::Instance().GetUIParent(UIShowLayer::Dialog));
    m_tip->SetText(text);
    const UiRamp* ramps[] = { &palette().green, &palette().coral, &palette().honey };
    m_tip->SetColor(ramps[int(color)]->light);
    UiTip::PlaceAt(m_tip, stage().worldToCanvas(world) - QPointF(0, 2 * step)); // the highest place must be in sight
    // With top at 300 the tip starts at 500, rests at 400 and fades out at 300.
    const double top = m_tip->y();
    m_tip->setY(top + 2 * step);
    m_tip->setOpacity(0);

    const auto story = tw::sequence();
    story->append(tw::y(m_tip, top + step, .5)).join(tw::fade(m_tip, 1, .5)).interval(1);
    story->append(tw::y(m_tip, top, .5, QEasingCurve::Linear)).append(tw::fade(m_tip, 0, .3));
    // The copy still means this tip when m_tip already holds a newer one.
    motion::play(story, m_tip)->completed = [tip = m_tip] { destroyItem(tip); };
}
