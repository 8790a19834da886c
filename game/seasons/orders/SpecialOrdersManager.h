// While the card album runs, collectors ask for goods of the main board and pay in cards. Their orders stand in its strip
// beside those of the level: UI_SpecialTaskItem.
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
    void TryShowSpecialOrder(); // the player comes to the main board: whoever is due today is there from now on
    void StandApart();          // nobody is there twice: for who stands beside them anyway, somebody else comes
    const SpecialOrderData* Order(const QString& type) const; // the one that can be served now; null: there is none
    QDateTime WeekOrderEnd() const;                           // of the weekend's, by the server's clock
    bool TryRefreshOrderTask(const QString& id); // another one comes in its place. False: it isn't there any more

    // ---- On the main board, whose cards are those of the level. The id changes with each order.
    QString IdOf(const SpecialOrderData& order) const { return order.GetSaveString(); }
    bool Serves(MergeLevelType type) const override { return type == MergeLevelType::mainLine; }
    QList<BoardOrder> Open(MergeLevelType type) const override;
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override;

private:
    const SpecialOrderData* Find(const QString& id) const; // null: it can't be served now
    int Newcomer() const;                                  // who has no order there yet; 0: everybody has
    void DrawNext();
    void BeginWeekend();
    std::optional<SpecialOrderData> Draw(const QString& type, int level) const; // none: nothing fits
    void Save() const;

    std::optional<SpecialOrderData> m_order, m_weekOrder;
    QDateTime m_weekOrderStart; // of the last one. Where there is none any more, it was served
};
