#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/seasons/orders/SpecialOrdersManager.h"
#include "game/seasons/orders/UI_SpecialTaskItem.h"
#include "game/seasons/quick/RotateMergeDefinition.h"

void PlugInBelt()
{
    static CollectorStrip weekend { SpecialOrderData::Week }, any { SpecialOrderData::Normal };
    StripFeature::All() << &weekend << &any;
    BoardOrders::All() << &SpecialOrdersManager::Instance();
}

void LoadBeltTables() { LoadGroup({ { "RotateActive", RotateMergeDefinition::Init } }); }

void LoadBelt()
{
    LoadGroup({ { "SpecialOrdersManager", [] { SpecialOrdersManager::Instance().Init(); } } });
}
