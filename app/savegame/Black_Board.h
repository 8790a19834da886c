// Whether the operators have blocked this account: from all of the game, or only from saving it in the cloud. What was
// last known holds from the start on.
#pragma once
#include "base/Saved.h"
#include "engine/run/Service.h"
#include "engine/run/Steps.h"

class Black_Board : public Service {
    Q_OBJECT
public:
    static constexpr const char* CollectionName = "black_board";

    static Black_Board& Instance();
    bool IsBlockAccount_All() const { return m_all; }
    bool IsBlockAccount_CanPlayLocal() const { return m_cloud; }

    void CheckBlockAccountData();                        // covers the game with UIPanel_BlackBoard until the block ends
    void OnReadFirestoreSuccess(const QString& jsonStr); // reads what the cloud says now

private:
    void Set(bool all, bool cloud);
    Steps CheckBlockUI();

    Saved<bool> m_all { "core_block_account_all" }, m_cloud { "core_block_account_cloud" };
    RunPtr m_watch;
};
