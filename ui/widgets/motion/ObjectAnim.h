// What happens to small things: jumps that answer a touch, where an item that still jumps is left alone, and falls.
#pragma once

class QQuickItem;

namespace ObjectAnim {

void PlayGrabbed(QQuickItem* obj);               // the item was picked up or tapped
void PlayNewUIIconObjectAppear(QQuickItem* obj); // the item has just come
void PlayFallOff(QQuickItem* obj);               // an opened padlock falls, and is hidden from then on

}
