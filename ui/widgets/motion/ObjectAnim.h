// What happens to small things: jumps that answer a touch, where an item that still jumps is left alone, and falls.
#pragma once

class QQuickItem;

namespace ObjectAnim {

void PlayGrabbed(QQuickItem* obj);               // it was picked up or tapped
void PlayNewUIIconObjectAppear(QQuickItem* obj); // it is new here
void PlayFallOff(QQuickItem* obj);               // a padlock was opened: from then on it can't be seen

}
