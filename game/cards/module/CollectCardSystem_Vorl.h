// The card album's place in the game: it starts it, tells lower floors of its season, and shows what it has to tell.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/items/CardSeason.h"
#include <QPointF>

class CollectCardSystem_Vorl : public CardSeason {
public:
    static CollectCardSystem_Vorl& Instance();
    CollectCardSystem_Vorl();
    void InitCollectCardSystem(); // at the start, and after each change that may open the album
    void CheckOpen(int level);    // that was just reached

    bool TryBuyCardShopItem(const QString& id, QPointF from); // false: too few stars, and the player was told

    bool IsRunning() const override;
    bool HasCollectCard() const override;
    QDateTime StartDate() const override;
    QDateTime EndDate() const override;
    int StartLevel() const override;
    bool CanOpen(const QString& name) const override;
    std::optional<CardPack> Pack(const QString& name) const override;
    bool IsJoker(const QString& name) const override;
    QString Album() const override;
    bool CanTrade(const QString& name) const override;
    int Spare(const QString& name) const override;
    void AddCardByNameAndCount(const QString& name, int count) override;

private:
    void Refresh(); // the album has opened, or closed
    void SaveWindow();

    QDateTime m_curSeasonStartTime; // of the album that there was before this start; no date: none
    // For who asks before the album has started.
    Saved<QDateTime> m_startTime { "CollectCardStartTime" }, m_endTime { "CollectCardEndTime" };
    Saved<int> m_startLevel { "CollectCardStartLv" };
};
