#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/seasons/orders/SpecialOrdersManager.h"
#include "game/seasons/orders/UI_SpecialTaskItem.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "game/seasons/quick/UI_TopRotateMergeItem.h"

void PlugInBelt()
{
    static BeltStrip warm { false }, cold { true };
    static CollectorStrip weekend { SpecialOrderData::Week }, any { SpecialOrderData::Normal };
    StripFeature::All().prepend(&warm); // Andrew's belt stands first in the strip, except while it rests
    StripFeature::All() << &cold << &weekend << &any;
    BoardOrders::All() << &SpecialOrdersManager::Instance();
}

void LoadBeltTables() { LoadGroup({ { "RotateActive", RotateMergeDefinition::Init } }); }

void LoadBelt()
{
    LoadGroup({ { "SpecialOrdersManager", [] { SpecialOrdersManager::Instance().Init(); } },
        { "RotateMergeManager", [] { RotateMergeManager::Instance().InitSystem(); } } });
}
