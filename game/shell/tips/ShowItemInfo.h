// The info button of an item or a reward, wherever one is shown: a tap explains the item, a bag or a pack of cards
// tells in a bubble what is inside. Where there is nothing to tell, the button is hidden.
//
//   info->RefreshPrefabName("Blender_4", { .curPanel = this });
#pragma once
#include "engine/wiring/Signal.h"
#include "game/items/MergeLevelType.h"
#include "ui/widgets/controls/UiClickable.h"

class InfoBubble;
class MergeItemDefinition;
class UIPanelBase;

struct InfoPlace {
    QPointer<UIPanelBase> curPanel {}; // the tip that holds the button; it closes when too many tips are open
    bool showBuy = false;
    MergeLevelType skinType = MergeLevelType::none; // of a wallpaper: the board whose event gives it
    bool isTipUI = false;                           // in tips and among rewards, currencies have no info button
};

class ShowItemInfo : public UiClickable {
    Q_OBJECT
    REF_OPT(QQuickItem, icon_Lightning) // marks items that need energy
public:
    using UiClickable::UiClickable;

    void RefreshPrefabName(const QString& prefabName, const InfoPlace& place = {});
    void onDisabled() override;
    bool contains(const QPointF& point) const override { return IsInReach(this, point); }

    static Signal<const QString&>& PreviewOutfit(); // the player wants to see an outfit worn, like "DressNpc_Rozez_1"

private:
    void ShowTipBtnClick(const MergeItemDefinition& item);
    void ShowCardPackageInfo(const QString& pack);
    void ShowBoxBagInfo(const QString& bag);
    template <class T> T* OpenBubble(const char* prefabName);

    InfoPlace m_place;
    QPointer<InfoBubble> m_bubble;
};
