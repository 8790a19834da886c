#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "game/seasons/quick/RotateMergeDefinition.h"

void PlugInBelt() { }

void LoadBeltTables() { LoadGroup({ { "RotateActive", RotateMergeDefinition::Init } }); }

void LoadBelt() { }
