// A group of cards on the stand in front of the post office: a pocket that three of its cards stick out of.
#pragma once
#include "game/cards/CardFace.h"
#include "game/cards/album/PostcardPocket.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/RedPoint.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiTitle.h"

struct CardGroupData;

class Item_CardGroup : public Node {
    Q_OBJECT
    REF(UiClickable, btn_OpenCardPanel)
    REF(CardFace, img_GroupCard) // the card in the middle
    REF(CardFace, leftCard)
    REF(CardFace, rightCard)
    REF(PostcardPocket, pocket)
    REF(UiTitle, t_GroupName)
    REF(UiBar, slider_CollectProgress)
    REF(UiTitle, t_Complete)
    REF(RedPoint, redPoint)
    Q_PROPERTY(bool isComplete MEMBER m_isComplete NOTIFY refreshed)
    // 0: the three cards lie one behind the other, 1: they are spread.
    Q_PROPERTY(double fanned MEMBER m_fanned NOTIFY fanning)
public:
    using Node::Node;
    void InitCardGroup(const CardGroupData& group, const UiRamp& colour);
    void RefreshCardGroup();
    const QString& groupName() const { return m_group; }

    void DropIn(double delay); // the pocket drops into its place, and the cards fan out

signals:
    void refreshed();
    void fanning();

private:
    QString m_group;
    bool m_isComplete = false;
    double m_fanned = 1;
};
