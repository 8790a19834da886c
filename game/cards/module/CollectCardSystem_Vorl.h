// Connects the card album with the rest of the game: starts it, tells lower floors of its season, and shows the player
// what it has to tell.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/items/CardSeason.h"
#include <QPointF>

class CollectCardSystem_Vorl : public CardSeason {
public:
    static CollectCardSystem_Vorl& Instance();
    CollectCardSystem_Vorl();
    void InitCollectCardSystem(); // called at the start, and after each change that may open the album
    void CheckOpen(int level);    // the level that the player has just reached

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
    void Refresh(); // called when the album has opened or closed
    void SaveWindow();

    // When the album began that was saved before this start of the game; no date: there was none.
    QDateTime m_curSeasonStartTime;
    // Lower floors may ask before the album has started.
    Saved<QDateTime> m_startTime { "CollectCardStartTime" }, m_endTime { "CollectCardEndTime" };
    Saved<int> m_startLevel { "CollectCardStartLv" };
};
