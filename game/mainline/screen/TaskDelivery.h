// Shows how an order is served: the items fly to its card and burst there, and then the pay flies off. All of that is
// booked already.
#pragma once
#include "game/board/model/BoardOrders.h"

class TaskNeeds;

// To be called in the frame in which the order was served, while the board still shows the items. `pay` is a picture of
// the pay, which is hidden when the pay flies off from there.
void ShowDelivery(
    const BoardOrders::Delivered& delivered, const TaskNeeds& to, QQuickItem* card, QQuickItem* pay = nullptr);
