// A phone that saves, with the tables, the features and an open wallet, signed in to the cloud.
#pragma once
#include "app/start/Features.h"
#include "game/shell/wallet/Currencies.h"
#include "sdk/bridge/BraxoSdkListener.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/config/ConfigService.h"
#include "tests/support/SavedGame.h"

struct OnlineGameTest : SavedGameTest {
    explicit OnlineGameTest(const char* address = nullptr) { goOnline(address); } // null: as a guest
    // For use after a restart, too.
    void goOnline(const char* address = nullptr)
    {
        PlugInFeatures();
        Quelto::ConfigService::Initialize(true);
        Currencies::Instance().Init();
        Quelto::BraxoSdkListener::Instance().Enable();
        auto& cloud = Quelto::FirebaseSystem::Instance();
        cloud.InitSystem();
        if (address)
            Quelto::BraxoSdk::Instance().SignInWithEmailAndPassword(address, "secret1");
        cloud.SignInAuto({}, {});
        run(.3);
    }
};
