// A game in which the album has just opened, for its panels.
#pragma once
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/core/time/ServerClock.h"
#include "tests/support/Boards.h"
#include "ui/panels/UISystem.h"

struct OpenAlbum : BoardTest {
    OpenAlbum()
    {
        setClocks("2026-03-02T10:00:00Z");
        Quelto::ServerClock::Instance().RequestTime();
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 20 } });
        CollectCardSystem_Vorl::Instance().InitCollectCardSystem();
    }
    static CollectCardSystem& album() { return CollectCardSystem::Instance(); }
    static void find(const QString& group, int cards = 9, int copies = 1)
    {
        for (int i = 1; i <= cards; ++i)
            album().AddCardByNameAndCount(group + '_' + QString::number(i), copies);
    }
};
