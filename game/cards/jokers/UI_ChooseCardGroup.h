// One page of the album, with those of its cards that a joker can become.
#pragma once
#include "game/cards/PageSign.h"
#include "game/cards/module/CollectCardDefinition.h"
#include "game/shell/prizes/PrizeRow.h"
#include "ui/widgets/words/UiText.h"

class Item_ChooseCard;

class UI_ChooseCardGroup : public Node {
    Q_OBJECT
    REF(PageSign, img_HeadIcon)
    REF(UiText, t_GroupName)
    REF(UiText, t_OwnCardsThisGroup)
    REF(UiText, t_SetPrize)
    REF(PrizeRow, prizes)
    REF(QQuickItem, trans_CardParent)
public:
    static constexpr double head = 150, row = 420;
    static double HeightOf(const CardGroupData& offered)
    {
        return head + std::ceil(offered.cardList.size() / 3.) * row;
    }

    using Node::Node;
    void RefreshPage(const CardGroupData& offered, bool isGoldJokey);

private:
    QList<Item_ChooseCard*> m_cells;
};
