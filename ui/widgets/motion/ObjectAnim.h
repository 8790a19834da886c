// Little jumps that answer a touch. An item that still jumps is left alone.
#pragma once

class QQuickItem;

namespace ObjectAnim {

void PlayGrabbed(QQuickItem* obj);               // it was picked up or tapped
void PlayNewUIIconObjectAppear(QQuickItem* obj); // it is new here

}
