// What the stalls of the events page have in common: whoever keeps one says a word, its prizes lie on the counter, and
// a button leads to its board. FairStall.qml is its look.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "game/items/MergeRewardItem.h"
#include "game/seasons/boards/FairBoard.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiAwning.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class StallItem : public Node {
    Q_OBJECT
    REF(UiAwning, awning)
    REF(Picture, host)
    REF(UiTitle, text_title)
    REF(UiText, text_desc)
    REF(ClockItem, text_countDown)
    REF(QQuickItem, rewardRoot)
    REF(UiButton, btn_desc)
    REF(UiButton, btn_enter)
    Q_PROPERTY(int board READ Board NOTIFY shown)
    Q_PROPERTY(FairBoard look READ Look NOTIFY shown)
    Q_PROPERTY(QString closed MEMBER m_closed NOTIFY shown) // what the stall waits for; empty: it is open
public:
    void onCreated() override;
    virtual void Show(MergeLevelType board) = 0; // also brings a shown stall up to date
    int Board() const { return int(m_board); }
    const FairBoard& Look() const { return m_look; }

    void RollOut(double delay); // the awning unrolls, and whoever keeps the stall says hello
    void Greet();
    void Close(); // the stall goes, and the gap closes
    bool IsClosing() const { return m_isClosing; }

signals:
    void shown();
    void entered(); // the stall's board is on the way
    void gone();    // the stall has closed, and may open for the next event

protected:
    void Fill(MergeLevelType board, const Rewards& prizes, const QString& closed = {});
    virtual QString Description() const = 0;
    virtual bool Enter(); // false: there is no way in

    MergeLevelType m_board = MergeLevelType::none;

private:
    FairBoard m_look;
    bool m_isClosing = false;
    QString m_closed;
};
