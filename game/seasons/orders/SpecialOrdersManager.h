// While the card album runs, collectors ask for goods of the main board and pay in cards. They stand in the board's
// strip, beside the orders of the level: UI_SpecialTaskItem.
#pragma once
#include "engine/data/Json.h"
#include "game/board/model/BoardOrders.h"
#include "game/seasons/orders/SpecialOrderData.h"

class SpecialOrdersManager : public BoardOrders {
public:
    static SpecialOrdersManager& Instance();
    void Init(); // at the start
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    bool ChickOpen() const;     // the album runs
    void TryShowSpecialOrder(); // the player comes to the main board: collectors who are due today come, too
    void StandApart();          // another collector replaces one who stands in the strip anyway
    const SpecialOrderData* Order(const QString& type) const; // the order that can be served now; null: there is none
    QDateTime WeekOrderEnd() const;                           // when the weekend's order ends, by the server's clock
    bool TryRefreshOrderTask(const QString& id);              // another order replaces it. False: it has gone already

    // ---- The orders on the main board. Each new order has another id.
    QString IdOf(const SpecialOrderData& order) const { return order.GetSaveString(); }
    bool Serves(MergeLevelType type) const override { return type == MergeLevelType::mainLine; }
    QList<BoardOrder> Open(MergeLevelType type) const override;
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override;

private:
    const SpecialOrderData* Find(const QString& id) const; // null: it can't be served now
    int Newcomer() const;                                  // a collector who isn't in the strip yet; 0: all are
    void DrawNext();
    void BeginWeekend();
    std::optional<SpecialOrderData> Draw(const QString& type, int level) const; // none: nothing fits
    void Save() const;

    std::optional<SpecialOrderData> m_order, m_weekOrder;
    QDateTime m_weekOrderStart; // when the last weekend's order began. Without m_weekOrder, it was served
};
