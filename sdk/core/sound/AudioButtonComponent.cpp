/*
 * Connects the touchable item it stands in with AudioService, so that a click plays the sound
 * called soundName.
 */
#include "sdk/core/sound/AudioButtonComponent.h"
#include "engine/scene/Touch.h"
#include "sdk/core/sound/AudioService.h"

namespace Quelto {

REGISTER(AudioButtonComponent)

void AudioButtonComponent::onCreated()
{
    // On an item that is no TouchItem it does nothing. The name is read at the click, so it may be
    // set or changed after creation.
    if (auto* button = qobject_cast<TouchItem*>(item()))
        connect(button, &TouchItem::clicked, this, [this] { AudioService::Instance().PlaySound(soundName); });
}

}
