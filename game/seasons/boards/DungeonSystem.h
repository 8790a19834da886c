// The expeditions: five boards that open as the town grows, with one aim each and no clock. Each is finished once.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardOrders.h"
#include "game/seasons/boards/DungeonDefinition.h"

class DungeonSystem : public BoardOrders {
public:
    static DungeonSystem& Instance();
    void InitDungeonSystem(); // at the start
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data);

    struct Expedition {
        const DungeonDefinition* definition;
        DungeonState state;
    };
    DungeonState StateOf(MergeLevelType type) const;
    QList<Expedition> GetCurrentDungeonState() const;   // finished and open ones, and the first that is still locked
    Signal<MergeLevelType> CheckDungeonEventByComplete; // this expedition has just been finished
    Signal<> CheckDungeonEventByOpen;                   // another expedition may have opened

    // ---- An expedition's board
    bool Serves(MergeLevelType type) const override { return IsDungeon(type); }
    bool IsOpen(MergeLevelType type) const override;
    QString Title(MergeLevelType type) const override;
    QString Story(MergeLevelType type) const override;
    QList<BoardOrder> Open(MergeLevelType type) const override;
    // Hands in the items, which finishes the expedition.
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override;
    BoardScore Score(MergeLevelType type) const override;
    void AddScore(MergeLevelType type, int hearts) override;
    Rewards Prizes(MergeLevelType type) const override;
    bool HandIn(MergeLevelType type, double popupDelay) override;
    void ShowPanel(MergeLevelType type) override;

private:
    void SaveHearts() const;

    Saved<QStringList> m_completed { "CompletedDungeon" }; // names, in the order in which they were finished
    QMap<QString, int> m_hearts;                           // by name
};
