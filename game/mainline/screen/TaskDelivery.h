// What is seen while an order is served: the things that it asked for fly to its card and burst there, and then what it
// pays flies off. All of that is booked already.
#pragma once
#include "game/board/model/BoardOrders.h"

class TaskNeeds;

// Call it in the frame in which the order was served: the board still shows the things until its end. A picture of what it
// pays goes when that flies off from there.
void ShowDelivery(
    const BoardOrders::Delivered& delivered, const TaskNeeds& to, QQuickItem* card, QQuickItem* pay = nullptr);
