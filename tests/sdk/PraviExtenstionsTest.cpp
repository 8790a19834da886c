#include "sdk/core/run/PraviExtenstions.h"
#include "tests/support/Game.h"

using namespace Quelto::PraviExtenstions;

struct SceneOperations : GameTest {};

TEST_F(SceneOperations, ABehaviourIsMadeOnceAndRuns)
{
    QQuickItem* item = fromText("Item { width: 10; height: 10 }");
    auto* behaviour = SafeGetComponent<Behaviour>(item);
    ASSERT_TRUE(behaviour);
    run(0.1);
    EXPECT_TRUE(behaviour->isActive());
    EXPECT_EQ(SafeGetComponent<Behaviour>(item), behaviour);
    EXPECT_EQ(SafeGetComponent<Behaviour>(behaviour), behaviour);
    EXPECT_FALSE(SafeGetComponent<Behaviour>(static_cast<QQuickItem*>(nullptr)));
}

TEST_F(SceneOperations, WhatIsNotShownTakesNoTouches)
{
    QQuickItem* item = fromText("Item {}");
    SetVisible(item, false);
    EXPECT_EQ(item->opacity(), 0);
    EXPECT_FALSE(item->isEnabled());
    SetVisible(item, true);
    EXPECT_EQ(item->opacity(), 1);
    EXPECT_TRUE(item->isEnabled());
    SetVisible(nullptr, true);
}
