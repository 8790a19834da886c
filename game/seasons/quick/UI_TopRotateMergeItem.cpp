#include "game/seasons/quick/UI_TopRotateMergeItem.h"
#include "base/AssetSystem.h"
#include "base/LanguageManager.h"
#include "base/Localization.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Stage.h"
#include "game/seasons/quick/OrderQuicklyMergeManager.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/seasons/quick/UI_RotateMergeMoveItem.h"
#include "game/shell/rewards/FlyTargets.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "ui/panels/TextTipSystem.h"

REGISTER(BeltOven)
REGISTER(UI_TopRotateMergeItem)

// ---- In the strip of orders

bool BeltStrip::IsOpen() const
{
    const auto& belt = RotateMergeManager::Instance();
    return belt.IsUnlocked() && belt.IsOpen() != m_rests;
}

QList<StripCard*> BeltStrip::Cards(QQuickItem* strip)
{
    if (!m_card)
        if (auto* card = qobject_cast<UI_TopRotateMergeItem*>(
                AssetSystem::Instance().Instantiate("UI_TopRotateMergeItem", strip))) {
            card->InitItem(m_rests);
            m_card = card;
        }
    return { m_card };
}

// ---- The oven

void UI_TopRotateMergeItem::onCreated()
{
    isOrder = false;
    btn_OpenMerge->onClick = [this] {
        if (m_rests)
            return TextTipSystem::Instance().ShowTip(stage().canvasToWorld(FlyTargets::MiddleOf(btn_OpenMerge)),
                Localization::Translate("MiniEvent/Tomorrow"), TextTipColorType::Yellow);
        Quelto::AnalyticsUtils::TrackEventWithTypes("MiniEvent_rotateMergeStart");
        OrderQuicklyMergeManager::ShowQuicklyMergePanel();
    };
    LanguageManager::OnLanguageChangeFinishEvent().listen(this, [this] { InitItem(m_rests); });
}

void UI_TopRotateMergeItem::InitItem(bool rests)
{
    m_rests = rests;
    emit changed();
    t_name->SetText(Localization::Translate(rests ? "MiniEvent/Done" : "MiniEvent/Entry"));
    clockItem->RefreshEndTime(RotateMergeManager::Instance().NextDay());
}

void BeltOven::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const UiRamp& iron = cold() ? c.grey : c.coral;
    paint::shadow(painter, rect, 34, 10, 20);
    paint::slab(painter, rect, 34, iron.edge, iron.light, iron.base);

    const QRectF mouth(rect.left() + 20, rect.top() + 66, rect.width() - 40, 96);
    paint::box(painter, mouth, 30, iron.edge);
    paint::box(painter, mouth.adjusted(6, 6, -6, 0), 26,
        cold() ? QBrush(iron.lip) : paint::down(mouth, { { 0, c.honey.base }, { 1, c.honey.light } }));
    if (!cold())
        paintPicture(painter, paint::square(mouth.center() - QPointF(0, 14), 66), { .address = "1f525" });

    const QRectF belt(rect.left() - 6, mouth.bottom() - 26, rect.width() + 12, 72);
    const UiRamp& rubber = cold() ? c.grey : c.steel;
    paint::box(painter, belt, 14, rubber.edge);
    paint::box(painter, belt.adjusted(0, 5, 0, -5), 10, rubber.lip);
    for (double x = belt.left() + 16; x < belt.right() - 8; x += 22)
        paint::box(painter, { x, belt.top() + 5, 4, belt.height() - 10 }, 2, paint::faint(rubber.edge, .5));
    if (cold())
        return;
    painter.translate(belt.center() - QPointF(44, 10));
    painter.scale(.66, .66);
    UI_RotateMergeMoveItem::Paint(painter, "Desserts_2");
    painter.translate(88 / .66, 0);
    UI_RotateMergeMoveItem::Paint(painter, "Desserts_6");
}
